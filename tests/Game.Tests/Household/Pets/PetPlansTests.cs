using Engine;
using Game.Tests.Plans;

namespace Game.Tests.Household.Pets;

public sealed class PetPlansTests(EveryPlanTests.FullHouse house) : IClassFixture<EveryPlanTests.FullHouse>
{
    /// <summary>These end the pet's stay, or wait for somebody.</summary>
    private static readonly string[] s_final = ["Stall", "Pet-BeingDead", "LeavingHouseForPetDayCare"];

    private static List<Pet> Pets => VillagerManager.Instance.Pets;

    [Fact]
    public void Every_plan_of_pets_finishes()
    {
        Pet pet = Adopt("Dog")[0];
        List<string> faults = [];
        foreach (VillagerPlan plan in DataStorage.IdlePlans
            .Where(plan => (plan.requirements.mustBePet || plan.requirements.canBePet) && !s_final.Contains(plan.id)).ToList())
        {
            pet.StartPlan(plan);
            pet.planObject = FurnitureOnMapManager.Instance.GetAllFurniture().First(piece => piece.ObjectType == "PetBed_Large");
            pet.Health = 100;
            AbstractVillager.ActivePlan running = pet.Plans[0];
            if (house.Couple.Until(() => !pet.Plans.Contains(running), 1800, frame: 0.5) >= 1800)
                faults.Add($"{plan.id} is still at {pet.CurrentStep?.action}");
            faults.AddRange(house.Couple.Complaints.Distinct().Select(complaint => $"{plan.id}: {complaint}"));
            house.Couple.Complaints.Clear();
        }

        Assert.Equal("", string.Join('\n', faults));
    }

    [Fact]
    public void A_pet_that_is_offered_to_any_object_runs_only_plans_for_pets()
    {
        Pet pet = Adopt("Cat")[0];
        HashSet<string> takers = [];
        foreach (InteractiveObject thing in World.FindAll<InteractiveObject>().Where(thing => thing != pet))
        {
            pet.GiveUp();
            if (thing.InteractWithObject(pet.Position, pet, userInteraction: true))
                takers.Add(thing.ObjectType);
            Assert.All(pet.Plans, active => Assert.True(active.plan!.requirements is { mustBePet: true } or { canBePet: true }));
        }

        Assert.Superset(new HashSet<string> { "PetBowl", "PetBed_Small", "MouseToy", "ScratchingPost", "Villager" }, takers);
        Assert.Empty(house.Couple.Complaints);
    }

    [Theory]
    [InlineData("Cat Dog Turtle Horse Rodent")]
    [InlineData("Arachnid Bird Axolotl Cat:Longhair Dog:Sheepdog")]
    public void A_full_house_of_pets_lives_an_hour_without_errors_and_mostly_near_the_family(string kinds)
    {
        List<Pet> pets = Adopt(kinds.Split(' '));
        Assert.Equal(0, VillagerManager.Instance.FreePetBowls);
        int near = 0, samples = 0;
        for (int minute = 0; minute < 60; minute++, samples += pets.Count)
        {
            house.Couple.Live(60, step: 0.25);
            near += pets.Count(pet => pet.CurrentNode is { IsOutdoor: false }
                || LivingHouse.People.Exists(person => (person.Position - pet.Position).Length() < 200));
        }

        Assert.Empty(house.Couple.Complaints);
        Assert.InRange(near, samples * 6 / 10, samples);
    }

    private List<Pet> Adopt(params string[] kinds)
    {
        house.Couple.Calm();
        foreach (Pet pet in Pets.ToArray())
            pet.AbandonPet();
        GameSave.SetCurrency(Currency.PetFood, 5000);
        foreach (string kind in kinds)
            Pet.AdoptPetCheat(kind);
        Assert.Equal(kinds.Select(kind => kind.Split(':')[0]), Pets.Select(pet => pet.Type.Name()));
        return Pets;
    }
}
