using System.Numerics;
using Game.Tests.Household;
using Game.Tests.Plans;

namespace Game.Tests.Persons;

public sealed class CarryingTests(TestHouse house) : IClassFixture<TestHouse>
{
    private const string Thing = "Book";

    private Villager MoveIn(int babies = 0)
    {
        VillagerSave save = Someone.Aged(30);
        save.isPregnant = babies > 0;
        save.impregnated = save.age;
        save.twins = babies;
        save.careGiverChangeTime = DateTime.MaxValue;
        house.MoveIn(1, save);
        return house.Manager.villagers[0];
    }

    [Fact]
    public void Every_object_that_plans_carry_can_be_picked_up()
    {
        Villager person = MoveIn();
        string[] things =
        [
            .. DataStorage.IdlePlans.SelectMany(plan => plan.steps).Where(step => step.action == "carry")
                .SelectMany(step => step.data.miscStr.Split(',')).Except(["", "baby", "RandomFoodCarryable"]),
        ];
        Assert.Contains(Thing, things);
        foreach (string thing in things)
            person.SetCarrying(thing, destroy: false, checkForExisting: false, "");
        Assert.Equal(things, person.GetCarryingObjectIds());
    }

    [Fact]
    public void An_object_is_put_down_by_the_name_it_was_picked_up_with()
    {
        Villager person = MoveIn();
        person.SetCarrying(Thing, destroy: false, checkForExisting: false, "");
        person.SetCarrying(Thing, destroy: false, checkForExisting: false, "");
        person.SetCarrying(Thing, destroy: false, checkForExisting: false, "Spare");
        house.Live(0.1);
        Assert.Equal([Thing, "Spare"], person.GetCarryingObjects().Select(thing => thing.Identifier));
        Assert.Equal(2, person.Owner.GetAllInChildren<CarriedObject>().Count);

        person.SetCarrying(Thing, destroy: true, checkForExisting: false, "");
        Assert.Equal(["Spare"], person.GetCarryingObjectIds());
        person.SetCarrying(Thing, destroy: true, checkForExisting: false, "Spare");
        Assert.False(person.AnimationController.IsCarrying);
    }

    [Fact]
    public void What_a_child_carries_is_small_enough_to_look_over()
    {
        house.MoveIn(1, Someone.Aged(4));
        Villager child = house.Manager.villagers[0];
        child.SetCarrying(Thing, destroy: false, checkForExisting: false, "");
        house.Live(0.1);
        Assert.InRange(child.GetCarryingObject(Thing)!.Transform.LocalScale.Y, 0.5f, 0.75f);
    }

    [Fact]
    public void Other_carried_objects_are_put_down_before_a_baby()
    {
        Villager mother = MoveIn(babies: 1);
        Assert.IsType<VillagerBaby>(mother.GetCarryingObject(notBaby: true));
        mother.SetCarrying(Thing, destroy: false, checkForExisting: false, "");
        Assert.Equal(Thing, mother.GetCarryingObject(notBaby: true)!.Identifier);
        Assert.False(mother.GetCarryingObject(Thing)!.Owner.ActiveSelf);

        mother.SetIdlePlan(Couple.Plan("PutDown", Couple.Step("drop"), Couple.Wait(9999)), forgetPlans: false, triggerAbort: false);
        house.Live(0.1);
        Assert.Equal(["VillagerBaby_0"], mother.GetCarryingObjectIds());
    }

    [Fact]
    public void A_baby_stays_where_it_is_while_its_mother_eats_and_drinks()
    {
        Villager mother = MoveIn(babies: 1);
        Vector2 resting = PlaceOfBaby(mother, "Sit In Chair SW");
        Assert.All(["Eat SW", "Drink SW"], action => Assert.InRange(Vector2.Distance(resting, PlaceOfBaby(mother, action)), 0, 10));
    }

    [Fact]
    public void A_baby_lies_in_a_hammock_as_in_bed()
    {
        Villager mother = MoveIn(babies: 1);
        Assert.Equal(PlaceOfBaby(mother, "Sleep SW").X, PlaceOfBaby(mother, "Lie SW").X, 3f);
    }

    [Fact]
    public void Nobody_reads_with_a_baby_in_their_arms()
    {
        Villager mother = MoveIn(babies: 1);
        PlanSteps pastime = Couple.Step("play anim", new() { miscStr = "Read,Watch", time = 0.1f });
        VillagerPlan plan = Couple.Plan("Rest", [.. Enumerable.Repeat(pastime, 10), Couple.Wait(9999)]);
        mother.SetIdlePlan(plan, forgetPlans: true, triggerAbort: true);
        for (int i = 0; i < 20; i++)
        {
            house.Live(0.1);
            Assert.NotEqual("Read", mother.AnimationController.CurrentAction);
        }
    }

    private Vector2 PlaceOfBaby(Villager mother, string action)
    {
        mother.SetIdlePlan(Couple.Plan("Rest", Couple.Wait(9999)), forgetPlans: true, triggerAbort: true);
        house.Live(0.1);
        mother.AnimationController.PlayAction(action);
        house.Live(0.8);
        return mother.GetCarryingBabies()[0].Transform.LocalPosition.AsVector2();
    }

    [Theory]
    [InlineData(true, 2)]
    [InlineData(false, 0)]
    public void Empty_hands_hold_only_the_babies_that_are_expected(bool isStillPregnant, int babies)
    {
        Villager mother = MoveIn(babies: 2);
        mother.SetCarrying(Thing, destroy: false, checkForExisting: false, "");
        mother.status!.isPregnant = isStillPregnant;
        mother.RemoveAllCarrying();
        mother.RemoveAllCarrying();
        house.Live(0.1);
        Assert.Equal((babies, babies), (mother.carryingObjects.Count, mother.Owner.GetAllInChildren<VillagerBaby>().Count));
    }

    [Fact]
    public void Triplets_do_not_hide_each_others_faces()
    {
        const float Face = 12;
        Villager mother = MoveIn(babies: 3);
        house.Live(0.1);
        List<Vector3> places = mother.GetCarryingBabies().ConvertAll(static baby => baby.Transform.LocalPosition);
        Assert.Equal(3, places.Count);
        Assert.All(places, place => Assert.All(places.Where(other => other != place), other =>
            Assert.True(Vector3.Distance(place, other) > Face)));
    }

    [Fact]
    public void A_baby_is_before_a_mother_who_turns_to_the_player_to_jump()
    {
        Villager mother = MoveIn(babies: 1);
        mother.SetIdlePlan(Couple.Plan("Stay", Couple.Wait(9999)), forgetPlans: true, triggerAbort: false);
        house.Live(0.1);
        mother.AnimationController.SetDirection(new Vector2(1, 0.5f));
        mother.AnimationController.PlayAction("Jump");
        house.Live(0.1);
        Assert.InRange(mother.GetCarryingBabies()[0].Transform.LocalPosition.Z, -1, 0);
    }

    [Theory]
    [InlineData(1, 2, 4, 4)]
    [InlineData(0, 3, 0, 0)]
    [InlineData(2, 3, -4, 4)]
    [InlineData(3, 4, 8, 0)]
    [InlineData(4, 5, -8, 0)]
    public void Several_carried_objects_spread_to_both_sides(int index, int count, int x, int y) =>
        Assert.Equal(new Vector3(x, y, y / 1000f), Villager.GetCarryingObjectOffset(index, count));
}
