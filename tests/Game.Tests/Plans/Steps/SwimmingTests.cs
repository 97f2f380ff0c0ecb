using System.Numerics;
using Hearthvale.Character;
using Navigation;

namespace Game.Tests.Plans.Steps;

/// <summary>Slides, dives and other leaps, and what happens in the water.</summary>
public sealed class SwimmingTests(Couple house) : StepTest(house)
{
    private static PlanSteps Go => Step("go", new() { objectTarget = ["planObject"] });

    private static PlanSteps Dive => Step("dive", new() { miscInt = 30, miscInt2 = 40 });

    private static PlanSteps SwimBack => Step("swim", new() { time = 9001, timeRandom = 7 });

    [Theory]
    [InlineData(2, 10)]
    [InlineData(0, 0)]
    [InlineData(-2, -10)]
    public void A_slide_ends_exactly_at_its_end(int seconds, float way)
    {
        Ann.SetPosition(Lawn);
        Do(Step("slide", new() { miscFloat = 5, miscInt = seconds }));
        Assert.Equal(Lawn.X + way, Ann.Position.X);
    }

    [Fact]
    public void Nobody_slides_on_foot()
    {
        Ann.SetPosition(Lawn);
        Begin(Step("slide", new() { miscStr = "Skate", miscFloat = 20, miscFloat2 = 10, miscInt = 3 }));
        House.Live(1);
        Assert.Equal(("Skate", BodyDirection.NorthEast), (Ann.AnimationController.CurrentAction, Ann.AnimationController.BodyDirection));
    }

    [Theory]
    [InlineData("Pool", "SE")]
    [InlineData("Pool", "SW")]
    [InlineData("PoolLargeStd", "SE")]
    [InlineData("DeluxePool", "SW")]
    [InlineData("KidsPool", "SE")]
    public void A_dive_ends_in_the_water_and_the_splashing_with_the_swim(string item, string facing)
    {
        PlaceableInteractiveObject pool = Place(item, facing);
        Ann.SetPosition(pool.GetStandPointInWorld(ensureWalkablePoint: true));
        Begin(Go, Dive, Step("swim", new() { time = 40 }), SwimBack);
        Ann.planObject = pool;
        House.Until(() => Ann.CurrentStep!.action == "swim");
        House.Live(8);
        Assert.Equal(("2/5", true), (Ann.GetBevStep(), pool.GetOnState()));
        Finish();
        Assert.False(pool.GetOnState());
    }

    [Fact]
    public void Who_dives_into_a_pool_does_not_stand_on_the_water()
    {
        PlaceableInteractiveObject pool = Place("Pool", "SE");
        Begin(Go, Dive, Step("swim", new() { time = 40 }), SwimBack);
        Ann.planObject = pool;
        House.Until(() => Ann.CurrentStep!.action == "dive");
        House.Live(2);
        Assert.True(Ann.IsSwimming);
    }

    [Theory]
    [InlineData("dive")]
    [InlineData("swim")]
    public void Nobody_turns_their_head_to_their_back_in_the_water(string step)
    {
        PlaceableInteractiveObject pool = Place("Pool", "SE");
        Begin(Go, Dive, Step("swim", new() { time = 40 }));
        Ann.planObject = pool;
        House.Until(() => Ann.CurrentStep!.action == step);
        House.Live(0.5);
        Assert.True(((PeepAnimationController)Ann.AnimationController).HeadFollowsAnimation);
    }

    [Fact]
    public void Hats_are_taken_off_to_swim()
    {
        Begin(Go, Dive, Step("swim", new() { time = 40 }), SwimBack);
        Ann.planObject = Place("Pool", "SE");
        House.Until(() => Ann.IsSwimming);
        Assert.True(IsBareheaded());
        Ann.StartPlan("ShakeHead");
        House.Live(0.2);
        Assert.False(IsBareheaded());

        bool IsBareheaded()
        {
            DepthOrder.Arrange();
            return ((PeepAnimationController)Ann.AnimationController).IsBareheaded;
        }
    }

    [Fact]
    public void Nobody_dives_from_a_raft_onto_another_swimmer()
    {
        PlanSteps[] paddle =
        [
            Step("dive", new() { miscInt = 50, miscInt2 = -10, miscStr2 = "HotTub" }),
            Step("play anim", new() { miscStr = "Swim", time = 60 }),
        ];
        Vector3 raft = Ann.Position;
        foreach (Villager diver in (Villager[])[Ann, Tom])
        {
            diver.SetPosition(raft);
            diver.SetIdlePlan(Couple.Plan("Steps", paddle), forgetPlans: true, triggerAbort: true);
            House.Until(() => diver.IsSwimming);
        }

        Assert.InRange(Distance(Ann.Position, Tom.Position), 40, 50);
    }

    [Fact]
    public void The_water_splashes_once_the_diver_is_in_it()
    {
        PlaceableInteractiveObject pool = Place("PoolLargeStd", "SE");
        Begin(Go, Dive, Step("swim", new() { time = 40 }), SwimBack);
        Ann.planObject = pool;
        House.Until(pool.GetOnState);
        Assert.Equal("swim", Ann.CurrentStep!.action);
    }

    [Fact]
    public void Who_is_called_out_of_the_water_stands_beside_it()
    {
        PlaceableInteractiveObject pool = Place("Pool", "SE");
        Ann.SetPosition(pool.GetStandPointInWorld(ensureWalkablePoint: true));
        Begin(Go, Dive, Step("swim", new() { time = 40 }), SwimBack);
        Ann.planObject = pool;
        House.Until(() => Ann.IsSwimming);
        Assert.InRange(Distance(Ann.Position, pool.GetSitPointInWorld(0)), 0, 60);
        Ann.StartPlan("ShakeHead");
        Assert.InRange(Distance(Ann.Position, pool.GetSitPointInWorld(0)), 70, 200);
        Assert.False(pool.GetOnState());
    }

    [Fact]
    public void Who_is_called_back_during_the_dive_stands_where_it_began()
    {
        PlaceableInteractiveObject pool = Place("Pool", "SE");
        Begin(Go, Dive);
        Ann.planObject = pool;
        House.Until(() => Ann.CurrentStep!.action == "dive");
        Vector3 edge = Ann.Position;
        House.Live(1.2);
        Assert.InRange(Distance(Ann.Position, edge), 40, 100);
        Ann.StartPlan("ShakeHead");
        Assert.Equal(0, Distance(Ann.Position, edge));
    }

    [Fact]
    public void A_pool_that_is_carried_away_leaves_its_swimmer_on_the_lawn()
    {
        PlaceableInteractiveObject pool = Place("Pool", "SE");
        Begin(Go, Dive, Step("swim", new() { time = 40 }), SwimBack);
        Ann.planObject = pool;
        House.Until(() => Ann.IsSwimming);
        Vector3 place = Ann.Position;
        pool.dragging = true;
        pool.Transform.Position += new Vector3(-400, 100, 0);
        Ann.DoPlanLoop();
        Assert.Equal((false, 0), (Ann.IsSwimming, Distance(Ann.Position, place)));
    }

    [Theory]
    [InlineData("SE")]
    [InlineData("SW")]
    public void A_dive_beside_a_slide_ends_in_the_water_too(string facing)
    {
        PlaceableInteractiveObject pool = Place("KidsPoolDeluxe", facing);
        Ann.SetPosition(pool.GetStandPointInWorld(ensureWalkablePoint: true));
        Begin(Go, Dive, Step("swim", new() { time = 40 }), SwimBack);
        Ann.planObject = pool;
        House.Until(() => Ann.CurrentStep!.action == "swim");
        House.Live(0.5);
        Assert.InRange(Distance(Ann.Position, pool.GetSitPointInWorld(0)), 0, 20);
    }

    [Fact]
    public void A_leap_beside_crowded_stairs_does_not_end_in_the_wall()
    {
        Ann.SetPosition(new Vector3(1084, 1180, 0));
        Do(Step("dive", new() { miscInt = 25, miscInt2 = 30, miscStr = "Southeast" }));
        Assert.True(HvGrid.Instance.NodeFromWorldPoint(Ann.Position).IsWalkable);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Minutes_without_a_frame_leave_a_swimmer_near_the_pool(int step)
    {
        PlaceableInteractiveObject pool = Place("PoolLargeStd", "SE");
        Ann.SetPosition(pool.GetStandPointInWorld(ensureWalkablePoint: true));
        Begin(Go, Dive, Step("swim", new() { time = 5 }), SwimBack);
        Ann.planObject = pool;
        House.Until(() => Ann.Plans[0].step == step);
        House.Live(0.3);
        House.Skip(TimeSpan.FromMinutes(4));
        Finish();
        Assert.InRange(Distance(Ann.Position, pool.GetSitPointInWorld(1)), 0, 200);
    }
}
