using System.Numerics;
using Hearthvale.Character;

namespace Game.Tests.Plans;

public sealed class PlanLoopTests : IClassFixture<Couple>
{
    private readonly Couple _house;

    public PlanLoopTests(Couple house)
    {
        _house = house;
        house.Calm();
    }

    private static Villager Ann => Couple.Ann;

    private static Villager Tom => Couple.Tom;

    [Fact]
    public void An_interrupted_step_starts_over()
    {
        Ann.SetIdlePlan(Couple.Plan("Outer", Couple.Wait(4), Couple.Wait(9999)), forgetPlans: true, triggerAbort: true);
        _house.Live(3);
        Ann.SetIdlePlan(Couple.Plan("Inner", Couple.Wait(2)), forgetPlans: false, triggerAbort: false);
        Assert.InRange(_house.Until(() => Ann.GetBev() == "Outer"), 1.8, 2.3);
        Assert.InRange(_house.Until(() => Ann.GetBevStep() == "1/2"), 3.8, 4.3);
    }

    [Theory]
    [InlineData(0, 2, 2)]
    [InlineData(1, -2, 0)]
    [InlineData(2, 99, 4)]
    public void Steps_can_lead_elsewhere(int from, int skipped, int to)
    {
        PlanSteps[] steps = [.. Enumerable.Range(0, 4).Select(_ => Couple.Wait(9999))];
        steps[from] = Couple.Step("wait", new PlanStepsData { time = 0.1f, skipStepChance = 100, skipStepCount = skipped });
        Ann.SetIdlePlan(Couple.Plan("Jumps", steps), forgetPlans: true, triggerAbort: true);
        AbstractVillager.ActivePlan running = Ann.Plans[0];
        running.step = from;
        Ann.CurrentStep = running.plan!.steps[from];
        _house.Until(() => running.step != from, patience: 5);
        Assert.Equal(to, running.step);
    }

    [Fact]
    public void Inserting_plans_does_not_modify_their_definitions()
    {
        VillagerPlan definition = DataStorage.GetIdlePlan("ShakeHeadNoStart")!;
        int length = definition.steps.Count;
        Ann.SetIdlePlan(definition, forgetPlans: true, triggerAbort: true);
        Ann.InsertPlanIntoCurrent("Face-SW");
        Ann.InsertPlanIntoCurrent("Face-NE");
        Ann.InsertPlanAtEnd("Face-NW");
        Assert.Equal(
            ["Face-NE", "Face-SW", "Face-NW"],
            Ann.Plans[0].plan!.steps.Select(step => step.planId).Where(id => id.StartsWith("Face")).Distinct());
        Assert.Equal(Ann.Plans[0].plan!.steps.Count, Ann.Plans[0].times.Count);
        Assert.Equal(length, DataStorage.GetIdlePlan("ShakeHeadNoStart")!.steps.Count);
    }

    [Fact]
    public void Forgetting_plans_frees_the_seat_and_drops_objects_but_never_a_baby()
    {
        Assert.True(
            FurnitureOnMapManager.Instance.LinkPeepToFurniture("CouchFurn", Ann, out PlaceableInteractiveObject? couch, out int seat));
        Ann.planObject = couch;
        Ann.SetCarrying("Book", destroy: false, checkForExisting: true, null);
        Ann.SetCarryingBaby(1, destroy: false);
        Assert.False(couch!.IsSemaphoreFree($"Seat{seat}", Tom.Identifier));

        Ann.ForgetPlans(triggerAbort: true, ignoreCarrying: false, clearCurrentOject: true, hasNewPlan: false);

        Assert.True(couch.IsSemaphoreFree($"Seat{seat}", Tom.Identifier));
        Assert.False(Ann.HasCarryingObject("Book"));
        Assert.True(Ann.IsCaringForBaby());
        Ann.RemoveAllCarrying();
        Tom.ForgetPlans(triggerAbort: true, ignoreCarrying: false, clearCurrentOject: true, hasNewPlan: false);
    }

    [Fact]
    public void Moving_furniture_aborts_the_plan_of_its_user()
    {
        PlaceableInteractiveObject couch = FurnitureOnMapManager.Instance.GetRandomFurnitureOfType("CouchFurn")!;
        Ann.planObject = Tom;
        Ann.currentObject = couch;
        couch.dragging = true;
        Ann.DoPlanLoop();
        couch.dragging = false;
        Assert.Empty(Ann.Plans);
    }

    [Fact]
    public void A_plan_put_before_another_does_not_go_on_with_its_step()
    {
        static VillagerPlan Follow(string id, float seconds) =>
            Couple.Plan(id, Couple.Step("follow villager", new PlanStepsData { miscFloat = seconds, miscInt = 5000 }), Couple.Wait(9999));
        Ann.SetIdlePlan(Follow("Long", 9999), forgetPlans: true, triggerAbort: true);
        Ann.planObject = Tom;
        _house.Live(1);
        Ann.SetIdlePlan(Follow("Short", 2), forgetPlans: false, triggerAbort: false);
        Assert.InRange(_house.Until(() => Ann.GetBevStep() == "1/2", patience: 10), 1.8, 2.5);
    }

    [Fact]
    public void Missing_references_do_not_block_a_person()
    {
        Ann.SetIdlePlan(
            Couple.Plan(
                "Odd", Couple.Step("fly to the moon"), Couple.Step("decision", new PlanStepsData { miscStr = "Nonsense" }),
                Couple.Step("give"), Couple.Step("empty garbage"), Couple.Step("exchange baby"), Couple.Wait(9999)),
            forgetPlans: true, triggerAbort: true);
        Assert.InRange(_house.Until(() => Ann.GetBevStep() == "5/6"), 0, 2);

        Ann.SetIdlePlan(
            Couple.Plan("Lost", Couple.Step("go", new PlanStepsData { objectTarget = ["Atlantis"] })),
            forgetPlans: true,
            triggerAbort: true);
        Assert.InRange(_house.Until(() => Ann.GetBev() != "Lost"), 0, 2);
    }

    [Theory]
    [InlineData(2, 0)]
    [InlineData(0, 45)]
    [InlineData(100, 0)]
    [InlineData(-100, 60)]
    public void Persons_who_meet_stand_side_by_side_and_look_at_each_other(int x, int y)
    {
        Tom.SetPosition(Ann.Position + new Vector3(x, y, 0));
        Arrange(Couple.Step("meet"), Couple.Wait(9999));
        Assert.InRange(_house.Until(() => Ann.GetBevStep() == "1/2" && Tom.GetBevStep() == "1/2"), 0, 10);

        Vector2 way = (Tom.Position - Ann.Position).AsVector2();
        Assert.InRange(MathF.Abs(way.X), 30, 60);
        Assert.InRange(MathF.Abs(way.Y), 0, 20);
        Assert.True(Vector2.Dot(way, Ann.AnimationController.BodyDirection.ToVector2()) > 0, "She looks away.");
        Assert.True(Vector2.Dot(way, Tom.AnimationController.BodyDirection.ToVector2()) < 0, "He looks away.");
    }

    [Fact]
    public void Nobody_waits_long_for_somebody_who_does_not_come()
    {
        Arrange(Couple.Wait(1), Couple.Step("meet"));
        Tom.SetIdlePlan(Couple.Plan("Late", Couple.Wait(9999)), forgetPlans: true, triggerAbort: false);
        Assert.InRange(_house.Until(() => Ann.GetBev() != "Date"), 0, 5);
        Assert.Equal("Late", Tom.GetBev());

        Arrange(Couple.Wait(1), Couple.Step("meet"));
        Tom.SetIdlePlan(Couple.Plan("Late", Couple.Wait(9999)), forgetPlans: false, triggerAbort: false);
        Assert.InRange(_house.Until(() => Ann.GetBev() != "Date"), 100, 130);
    }

    /// <summary>Both have a date with each other.</summary>
    private static void Arrange(params PlanSteps[] steps)
    {
        foreach ((Villager person, Villager other) in new[] { (Ann, Tom), (Tom, Ann) })
        {
            person.SetIdlePlan(Couple.Plan("Date", steps), forgetPlans: true, triggerAbort: true);
            person.currentObject = other;
        }
    }
}
