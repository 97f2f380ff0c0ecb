using System.Numerics;
using Game.Tests.Plans;

namespace Game.Tests.Household.Pets;

public sealed class PetDayTests : IDisposable
{
    private readonly Couple _house = new();

    private static List<Pet> Pets => VillagerManager.Instance.Pets;

    public void Dispose() => _house.Dispose();

    [Theory]
    [InlineData("Cat Dog Turtle Horse Rodent", 5000)]
    [InlineData("Arachnid Bird Axolotl Cat:Longhair Dog:Sheepdog", 0)]
    public void A_full_house_of_pets_lives_an_hour_without_errors_and_mostly_near_the_family(string kinds, int food)
    {
        GameSave.SetCurrency(Currency.PetFood, food);
        foreach (string kind in kinds.Split(' '))
            Pet.AdoptPetCheat(kind);
        Assert.Equal(0, VillagerManager.Instance.FreePetBowls);

        int near = 0, samples = 0;
        for (int minute = 0; minute < 60; minute++, samples += Pets.Count)
        {
            _house.Live(60, step: 0.25);
            near += Pets.Count(pet => pet.CurrentNode is { IsOutdoor: false }
                || LivingHouse.People.Exists(person => (person.Position - pet.Position).Length() < 200));
        }

        Assert.Empty(_house.Complaints);
        Assert.InRange(near, samples * 3 / 4, samples);
    }

    [Fact]
    public void No_pet_sets_out_for_a_family_that_sleeps()
    {
        _house.Calm();
        Pet.AdoptPetCheat("Dog");
        Assert.True(SetsOut());
        LivingHouse.People.ForEach(static person => person.StartPlan("SleepAdult"));
        Assert.False(SetsOut());

        static bool SetsOut()
        {
            Pets[0].GiveUp();
            Pets[0].DecideWhatToDo("PetKeepingCompany");
            return Pets[0].Plans.Count > 0;
        }
    }

    [Fact]
    public void At_night_each_pet_has_a_bed_to_itself_or_sleeps_on_the_floor()
    {
        _house.Calm();
        PlaceableInteractiveObject bed = FurnitureInUse.Put(FurnitureInUse.Take("PetBed_Small"));
        foreach (string kind in new[] { "Cat", "Dog" })
        {
            Pet.AdoptPetCheat(kind);
            Pets[^1].StartPlan("PetSleepingAtNight");
        }

        _house.LiveUntil(() => Pets.TrueForAll(static pet => pet.AnimationController.CurrentAction == "Sleep"), 120);
        Assert.Single(Pets, pet => FurnitureInUse.Distance(pet, bed) == 0);
    }

    [Fact]
    public void A_pet_waits_while_its_bed_is_being_moved()
    {
        _house.Calm();
        FurnitureInUse.Put(FurnitureInUse.Take("PetBed_Small")).dragging = true;
        Pet.AdoptPetCheat("Cat");
        Pets[0].StartPlan("PetSleepingAtNight");
        _house.Live(1);
        Assert.Equal("idle", Pets[0].GetBev());
    }

    [Theory]
    [InlineData("Rodent:Mouse", "Mouse")]
    [InlineData("Horse", "Pony")]
    [InlineData("Cat:Mouse", null)]
    [InlineData("Dragon", null)]
    [InlineData("", null)]
    public void Only_a_known_breed_is_adopted(string wanted, string? breed)
    {
        Pet.AdoptPetCheat(wanted);
        Assert.Equal(breed, GameSave.Pets.SingleOrDefault()?.Breed);
    }

    [Fact]
    public void What_a_pet_has_learned_is_buried_with_it()
    {
        Pet.AdoptPetCheat("Dog");
        Pet dog = Pets[0];
        dog.Liklihood[dog.Liklihood.Keys.First()]++;
        dog.SaveLikelihood();
        dog.UpdateRecordDeath();

        Assert.Empty(GameSave.GetNewestStringFromSave($"VLikely{dog.UniqueId}"));
    }

    [Theory]
    [InlineData("UsePetMedicine")]
    [InlineData("UsePetSoap")]
    public void Medicine_and_soap_go_to_the_pet_that_needs_them(string plan)
    {
        _house.Calm();
        for (int i = 0; i < 4; i++)
            Pet.AdoptPetCheat("Dog");
        Pets.ForEach(static pet => pet.Dirtiness = 1);
        Pets[2].SetIsSick(true);
        Pets[2].Dirtiness = 90;
        Couple.Ann.StartPlan(plan);

        _house.LiveUntil(() => !Pets[2].IsSick() || Pets[2].Dirtiness < 50, 120);
    }

    [Theory]
    [InlineData("PetSoap")]
    [InlineData("PetTreat")]
    [InlineData("PetMedicine")]
    [InlineData("PetBrush")]
    [InlineData("DeluxePetSoap")]
    [InlineData("DeluxePetTreat")]
    public void A_person_with_a_care_item_calls_the_pet_and_both_do_their_part(string item)
    {
        _house.Calm();
        Pet.AdoptPetCheat("Dog");
        Pets[0].SetIsSick(item == "PetMedicine");
        // In the bathroom, where the place at her side is behind a wall.
        Couple.Ann.SetPosition(new Vector3(1316, 1572, 0));
        Couple.Ann.StartPlan(DataStorage.GetVillagerItem(item)!.customData.behavior);

        _house.LiveUntil(() => Pets[0].GetCurrentThought() == $"BehaviorSub-{item}Pet", 120);
        _house.Live(7);
        Assert.InRange((Couple.Ann.Position - Pets[0].Position).Length(), 0, 80);
        Assert.EndsWith("Dog", Couple.Ann.GetCurrentThought());
        Assert.Empty(_house.Complaints);
    }
}
