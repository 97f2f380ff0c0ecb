using System.Numerics;
using Engine;
using Game.Tests.Plans;
using Hearthvale.Character;
using Navigation;

namespace Game.Tests.Household.Pets;

public sealed class PetPlansTests(EveryPlanTests.FullHouse house) : IClassFixture<EveryPlanTests.FullHouse>
{
    /// <summary>These end the pet's stay, or wait for somebody.</summary>
    private static readonly string[] s_final = ["Stall", "Pet-BeingDead", "LeavingHouseForPetDayCare"];

    [Fact]
    public void Every_plan_of_pets_finishes()
    {
        Pet pet = Adopt("Dog");
        List<string> faults = [];
        foreach (VillagerPlan plan in DataStorage.IdlePlans
            .Where(plan => (plan.requirements.mustBePet || plan.requirements.canBePet) && !s_final.Contains(plan.id)).ToList())
        {
            pet.StartPlan(plan);
            pet.planObject = FurnitureOnMapManager.Instance.GetAllFurniture().First(piece => piece.ObjectType == "PetBed_Large");
            pet.Health = 100;
            AbstractVillager.ActivePlan running = pet.Plans[0];
            if (!house.Couple.Game.HappensWithin(1800, () => !pet.Plans.Contains(running), frame: 0.5))
                faults.Add($"{plan.id} is still at {pet.CurrentStep?.action}");
            faults.AddRange(house.Couple.Complaints.Distinct().Select(complaint => $"{plan.id}: {complaint}"));
            house.Couple.Complaints.Clear();
        }

        Assert.Equal("", string.Join('\n', faults));
    }

    [Fact]
    public void A_new_pet_gets_a_bowl() => Assert.Contains(Adopt("Cat").GetStatus().PetBowlId, global::House.PetBowlIds);

    [Fact]
    public void Unpacked_pet_food_makes_pets_full_and_happy()
    {
        Pet pet = Adopt("Cat");
        pet.Hunger = pet.Happiness = 50;
        Decisions.All["PuttingAwayPetFood"](Couple.Ann);
        Assert.Equal((45, 55), (pet.Hunger, pet.Happiness));

        pet.LeftHouse();
        Decisions.All["PuttingAwayPetFood"](Couple.Ann);
        Assert.Equal((45, 55), (pet.Hunger, pet.Happiness));
        pet.ResetLeftHome();
    }

    [Theory]
    [InlineData("AdmiringPet")]
    [InlineData("CheckPet")]
    public void A_pet_stays_with_whoever_strokes_it(string plan)
    {
        Adopt("Cat");
        house.Couple.Calm();
        foreach (Pet pet in VillagerManager.Instance.Pets)
        {
            pet.SetPosition(Couple.Ann.Position + new Vector3(100, 50, 0));
            // Nobody runs after a pet for long.
            pet.SetIdlePlan(Couple.Plan("Rest", Couple.Wait(9999)), forgetPlans: true, triggerAbort: true);
        }

        Couple.Ann.StartPlan(plan);
        house.Couple.Until(static () => Couple.Ann.CurrentStep?.data.miscStr == "Stroke");
        house.Couple.Live(3);

        Assert.Equal(plan, Couple.Ann.GetBev());
        Vector3 way = Couple.Ann.planObject!.Transform.Position - Couple.Ann.Position;
        Assert.InRange(way.Length(), 0, 50);
        Assert.True(way.Y < 0, "She hides the pet.");
    }

    [Fact]
    public void Who_calls_a_pet_goes_to_it_if_it_comes_no_nearer()
    {
        Pet pet = Adopt("Cat");
        house.Couple.Calm();
        pet.SetPosition(Couple.Ann.Position + new Vector3(200, 0, 0));
        pet.UpdateCurrentNode();
        Couple.Ann.StartPlan(Couple.Plan("PlayWithPet", Couple.Wait(0)));
        Couple.Ann.ConnectToPet(pet);
        house.Couple.Until(static () => Couple.Ann.CurrentStep?.action == "meet");
        pet.SetIdlePlan(Couple.Plan("Rest", Couple.Wait(9999)), forgetPlans: true, triggerAbort: true);
        house.Couple.Live(1);

        Assert.NotEqual("meet", Couple.Ann.CurrentStep?.action);
    }

    [Fact]
    public void Who_strokes_a_pet_can_reach_it_until_the_end()
    {
        Pet pet = Adopt("Cat");
        house.Couple.Calm();
        Villager ann = Couple.Ann;
        // It takes longer at some times than at others.
        for (int i = 0; i < 8; i++)
        {
            pet.SetPosition(ann.Position + new Vector3(150, 0, 0));
            pet.UpdateCurrentNode();
            ann.InteractWithPet(pet);
            house.Couple.Until(() => ann.CurrentStep?.data.miscStr == "Stroke");
            Vector2 way = (pet.Position - ann.Position).AsVector2();
            Assert.InRange(way.Length(), 0, 50);
            Assert.True(Vector2.Dot(way, ann.AnimationController.BodyDirection.ToVector2()) > 0);

            house.Couple.Until(() => ann.CurrentStep?.data.miscStr != "Stroke");
            Assert.Equal("GoToPlanObject", pet.GetCurrentPlanId());
        }
    }

    [Fact]
    public void Who_steps_beside_a_pet_stays_on_its_side_of_a_wall()
    {
        Pet pet = Adopt("Cat");
        HvNode corner = HvGrid.Instance.FindNearestNodeAt(Couple.Ann.Position, static cell => cell.IsWalkable
            && HvGrid.Instance.NodeFromWorldPoint(cell.WorldPosition - new Vector3(HvGrid.TileSize, 0, 0)) is { IsWalkable: false })!;
        pet.SetPosition(corner.WorldPosition);
        Couple.Ann.currentObject = pet;
        Decisions.All["MoveToTheLeft"](Couple.Ann);

        Vector3 place = Island.instance!.GetTargetWayPointV3("leftBaby");
        Assert.All(HvGrid.Instance.Line(pet.Position, place), static cell => Assert.True(cell.IsWalkable));
    }

    [Fact]
    public void Nobody_calls_a_pet_away_from_somebody_else()
    {
        Pet pet = Adopt("Cat");
        house.Couple.Calm();
        Couple.Tom.InteractWithPet(pet);
        house.Couple.Live(1);

        Assert.DoesNotContain(pet, Enumerable.Range(0, 20).Select(static _ => PetCareDecisions.ChoosePet(Couple.Ann)));
    }

    [Fact]
    public void Who_goes_to_a_pet_goes_after_it_if_it_moves_on()
    {
        Pet pet = Adopt("Cat");
        pet.SetIdlePlan(Couple.Plan("Rest", Couple.Wait(9999)), forgetPlans: true, triggerAbort: true);
        pet.SetPosition(new Vector3(2000, 1000, 0));
        Couple.Ann.SetPosition(new Vector3(1800, 1000, 0));
        Couple.Ann.StartPlan("WorriedPetSick");
        Couple.Ann.planObject = pet;
        house.Couple.Live(2);
        pet.SetPosition(new Vector3(2200, 1000, 0));
        house.Couple.Until(static () => Couple.Ann.CurrentStep?.data.miscStr == "Kneel");

        Assert.InRange(Vector3.Distance(Couple.Ann.Position, pet.Position), 0, 90);
    }

    [Fact]
    public void Nobody_stands_in_the_wall_beside_a_pet()
    {
        Pet pet = Adopt("Cat");
        HvNode wall = HvGrid.Instance.FindNearestNodeAt(Couple.Ann.Position, static cell => !cell.IsWalkable)!;
        pet.SetPosition(wall.WorldPosition);

        Vector2 place = StandingRoom.Find(Couple.Ann, wall.WorldPosition.AsVector2(), pet);
        Assert.True(HvGrid.Instance.NodeFromWorldPoint(new Vector3(place, 0)).IsWalkable);
    }

    [Fact]
    public void Two_beside_a_pet_never_share_a_place()
    {
        Pet pet = Adopt("Cat");
        foreach (HvNode cell in HvGrid.Instance.FilterTiles(HvGrid.IsWalkablePredicate).Where(static (_, index) => index % 500 == 0))
        {
            pet.SetPosition(cell.WorldPosition);
            Vector2 taken = StandingRoom.Find(Couple.Ann, pet.Position.AsVector2(), pet);
            Couple.Ann.SetPosition(new Vector3(taken, 0));
            Assert.True(Vector2.Distance(taken, StandingRoom.Find(Couple.Tom, pet.Position.AsVector2(), pet)) > 24, $"{pet.Position}");
        }
    }

    [Fact]
    public void A_pet_sits_beside_the_feet_of_somebody_at_a_wall()
    {
        Pet pet = Adopt("Cat");
        HvNode wall = HvGrid.Instance.FindNearestNodeAt(Couple.Ann.Position, static cell => !cell.IsWalkable)!;
        Couple.Ann.SetPosition(HvGrid.Instance.NearestWalkable(wall.WorldPosition));

        Vector2 place = StandingRoom.Beside(Couple.Ann, pet, wall.WorldPosition.AsVector2());
        Assert.InRange(Vector2.Distance(Couple.Ann.Position.AsVector2(), place), 24, 90);
    }

    [Fact]
    public void A_pet_sits_beside_a_stool_and_not_on_it()
    {
        Pet pet = Adopt("Dog");
        Vector3 stool = KitchenTableIntObject.instance!.GetSitPointInWorld(3);
        Couple.Ann.SetPosition(stool);

        foreach (float side in (float[])[-20, 20])
        {
            Vector2 place = StandingRoom.Beside(Couple.Ann, pet, stool.AsVector2() + new Vector2(side, 0));
            Assert.InRange(Vector2.Distance(stool.AsVector2(), place), 24, 90);
        }
    }

    [Fact]
    public void Nobody_chases_a_pet_that_hangs_from_the_players_hand()
    {
        Adopt("Cat");
        foreach (Pet pet in VillagerManager.Instance.Pets)
        {
            pet.GiveUp();
            pet.Plans.Clear();
            pet.Dragging = true;
        }

        Decisions.All["ChasingAfterPet"](Couple.Ann);
        VillagerManager.Instance.Pets.ForEach(pet => pet.Dragging = false);

        Assert.Empty(house.Couple.Complaints);
    }

    [Fact]
    public void A_pet_that_is_just_between_two_plans_runs_from_whoever_chases_it()
    {
        Adopt("Cat");
        VillagerManager.Instance.Pets.ForEach(static pet => pet.Plans.Clear());

        Decisions.All["ChasingAfterPet"](Couple.Ann);

        Assert.Contains(VillagerManager.Instance.Pets, static pet => pet.GetCurrentPlanId() == "TriggerPetRun");
        Assert.Empty(house.Couple.Complaints);
    }

    [Fact]
    public void A_pet_that_is_offered_to_any_object_runs_only_plans_for_pets()
    {
        Pet pet = Adopt("Cat");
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
    [InlineData("KitchenCounter", false)]
    [InlineData("PetBowl_00", true)]
    [InlineData("OutdoorTrash", true)]
    public void A_held_pet_thinks_only_about_what_is_for_it(string thing, bool isForPets)
    {
        Pet pet = Adopt("Cat");
        InteractiveObject below = Island.instance!.GetInteractiveObjectFromId(thing)!;
        pet.SetPosition(new Vector3(below.Owner.Get<Collider>()!.Area.Centre, 0) - VillagerSelectionAndReportController.DragOffset);

        Assert.Equal(isForPets ? below : null, GameController.WithinPointOfPetInterest(pet.Transform));
    }

    [Theory]
    [InlineData("Sub-NappingCouch-0", "CouchFurn")]
    [InlineData("GetADrink", "")]
    public void Somebody_on_the_way_to_something_else_goes_to_a_sick_pet_instead(string plan, string type)
    {
        Pet pet = Adopt("Cat");
        foreach (Villager person in VillagerManager.Instance.villagers)
        {
            person.StartPlan(plan);
            person.planObject = FurnitureOnMapManager.Instance.GetAllFurniture().FirstOrDefault(piece => piece.ObjectType == type);
        }

        pet.StartPlan("PetAskingForHelp");
        house.Couple.Until(() => VillagerManager.Instance.villagers.Exists(person => person.planObject == pet), 20);

        Assert.Contains(VillagerManager.Instance.villagers, person => person.GetCurrentPlanId() == "WorriedPetSick");
        Assert.Empty(house.Couple.Complaints);
    }

    [Fact]
    public void A_sick_pet_calls_nobody_who_works_or_does_as_told()
    {
        Pet pet = Adopt("Cat");
        LivingHouse.Drop(Couple.Ann, on: World.Find<ShowerInterObject>()!.Middle);
        Assert.True(Couple.Ann.IsDoingAsTold);
        Couple.Tom.StartPlan("OfficeCarreerWork");

        pet.StartPlan("PetAskingForHelp");
        house.Couple.Until(() => pet.CurrentStep!.action != "sound on" && pet.CurrentStep.action != "decision", 20);

        Assert.DoesNotContain(VillagerManager.Instance.villagers, static person => person.GetCurrentPlanId() == "WorriedPetSick");
    }

    private Pet Adopt(string kind)
    {
        house.Couple.Calm();
        VillagerManager.Instance.Pets.FirstOrDefault()?.AbandonPet();
        GameSave.SetCurrency(Currency.PetFood, 5000);
        Pet.AdoptPetCheat(kind);
        return Assert.Single(VillagerManager.Instance.Pets);
    }
}
