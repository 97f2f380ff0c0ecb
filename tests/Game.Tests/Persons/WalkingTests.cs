using System.Numerics;
using Game.Tests.Household;
using Hearthvale.Character;
using Navigation;
using TileMap;

namespace Game.Tests.Persons;

public sealed class WalkingTests(TestHouse house) : IClassFixture<TestHouse>
{
    private Villager MoveIn(params VillagerSave[] persons)
    {
        house.MoveIn(1, persons.Length > 0 ? persons : [Someone.Aged(30)]);
        Villager walker = house.Manager.villagers[0];
        walker.PlaceOn(HvGrid.Instance.GetNode(10, 10));
        return walker;
    }

    /// <returns>Seconds until it arrives, or none.</returns>
    private double? Walk(Villager walker, double mostSeconds = 30)
    {
        for (double seconds = 0; seconds < mostSeconds; seconds += 1 / 30.0)
        {
            house.Live(1 / 30.0);
            if (walker.FollowPath())
                return seconds;
        }

        return null;
    }

    private static GridIndex Cell(Villager walker) => HvGrid.Instance.NodeFromWorldPoint(walker.Position).Gridcoord;

    [Fact]
    public void Somebody_walks_to_a_place_at_their_pace()
    {
        Villager walker = MoveIn();
        walker.SetDestination(new Vector2(40 * 8 + 1, 10 * 8 + 6), forced: false);
        Assert.True(walker.WaitingForPath);
        Assert.InRange(Walk(walker) ?? 0, 30 * 8 / 50.0 - 0.1, 30 * 8 / 50.0 + 0.4);
        Assert.Equal(new GridIndex(40, 10), Cell(walker));
    }

    [Fact]
    public void Whoever_walks_due_east_keeps_their_facing()
    {
        AbstractAnimationController rig = MoveIn().AnimationController;
        house.Live(1 / 30.0);
        List<BodyDirection> facings = [];
        foreach (float up in (float[])[1.7f, -1e-4f, 1e-4f, -1.7f, 1e-4f])
        {
            rig.SetMoveAndDirection(new Vector2(1.7f, up));
            facings.Add(rig.BodyDirection);
        }

        (BodyDirection north, BodyDirection south) = (BodyDirection.NorthEast, BodyDirection.SouthEast);
        Assert.Equal([north, north, north, south, south], facings);
    }

    [Fact]
    public void Whoever_passes_somebody_on_a_jagged_path_is_not_thrown_to_and_fro()
    {
        Villager walker = MoveIn(Someone.Aged(30), Someone.Aged(31));
        house.Manager.villagers[1].PlaceOn(HvGrid.Instance.GetNode(21, 15));
        var sidestep = new Sidestep(walker);
        List<Vector2> seen = [];
        for (int frame = 0; frame < 120; frame++)
        {
            walker.SetPosition(walker.Position + (frame / 5 % 2 == 0 ? new Vector3(1.2f, 1.2f, 0) : new Vector3(1.7f, 0, 0)));
            house.Live(1 / 30.0);
            seen.Add(sidestep.Next());
        }

        Assert.InRange(seen.Max(static aside => aside.Length()), 8, 40);
        Assert.InRange(seen.Zip(seen.Skip(1), Vector2.Distance).Max(), 0, 8);
    }

    [Fact]
    public void Whoever_has_somebody_beside_them_neither_trembles_at_a_wall_nor_jumps_at_its_end()
    {
        Villager walker = MoveIn(Someone.Aged(30), Someone.Aged(31));
        foreach (HvNode cell in HvGrid.Instance.Range(0, 20, 0, 10))
            cell.IsInScenery = true;
        var sidestep = new Sidestep(walker);
        List<Vector2> seen = [];
        for (int frame = 0; frame < 90; frame++)
        {
            walker.SetPosition(walker.Position + new Vector3(1.7f, 0, 0));
            house.Manager.villagers[1].SetPosition(walker.Position + new Vector3(0, 8, 0));
            house.Live(1 / 30.0);
            seen.Add(sidestep.Next());
        }

        Assert.InRange(seen[^1].Length(), 8, 9);
        Assert.InRange(seen.Zip(seen.Skip(1), Vector2.Distance).Max(), 0, 2);
    }

    [Fact]
    public void Only_the_latest_path_request_counts()
    {
        Villager walker = MoveIn();
        walker.SetDestination(new Vector2(700, 84), forced: false);
        walker.SetDestination(new Vector2(84, 300), forced: false);
        Assert.NotNull(Walk(walker));
        Assert.Equal(new GridIndex(10, 37), Cell(walker));

        walker.SetDestination(new Vector2(700, 84), forced: false);
        walker.StopWalking();
        house.Live(1);
        Assert.False(walker.WaitingForPath);
        Assert.Null(walker.CurrentPath);
    }

    [Fact]
    public void A_path_that_is_found_after_the_step_has_ended_is_not_taken()
    {
        Villager walker = MoveIn();
        walker.SetDestination(new Vector2(700, 84), forced: false);
        walker.StepFinished();
        house.Live(1);
        // Others would stop where somebody stands who claims another place.
        Assert.Equal(walker.Position.AsVector2(), walker.ClaimedSpot);
    }

    [Fact]
    public void A_cancelled_path_search_does_not_block_the_walker()
    {
        Villager walker = MoveIn();
        walker.SetDestination(new Vector2(164, 84), forced: false);
        walker.PathfindingTcs!.Cancel();
        Assert.NotNull(Walk(walker));
        Assert.Equal(new GridIndex(20, 10), Cell(walker));
    }

    [Fact]
    public void The_destination_can_change_while_walking()
    {
        Villager walker = MoveIn();
        walker.SetDestination(new Vector2(700, 84), forced: false);
        Assert.Null(Walk(walker, mostSeconds: 1));
        walker.UpdateDestination(new Vector2(244, 300), 4);
        Assert.NotNull(Walk(walker));
        Assert.Equal(new GridIndex(30, 37), Cell(walker));
        // A gap would be crossed in a straight line, through whatever stands there.
        Assert.All(walker.CurrentPath!.Zip(walker.CurrentPath!.Skip(1)), step =>
            Assert.InRange(Vector3.Distance(step.First.WorldPosition, step.Second.WorldPosition), 8, 12));
    }

    [Fact]
    public void A_person_stopped_while_cutting_a_corner_does_not_stay_in_the_wall()
    {
        Villager walker = MoveIn();
        for (int y = 0; y < 14; y++)
            HvGrid.Instance.SetNode(13, y, new FMapContent { Blocking = FMapBlock.Blocked }, HvNode.TileType.Room);
        walker.SetDestination(new Vector2(132, 84), forced: false);
        while (Cell(walker) is not { x: 13, y: < 14 })
            Assert.Null(Walk(walker, mostSeconds: 0.01));

        Vector3 corner = walker.Position;
        walker.ForgetPlans(triggerAbort: true, ignoreCarrying: false, clearCurrentOject: true, hasNewPlan: false);
        Assert.True(HvGrid.Instance.NodeFromWorldPoint(walker.Position).IsWalkable);
        Assert.InRange(Vector3.Distance(corner, walker.Position), 0, 16);
    }

    [Fact]
    public void Two_who_want_the_same_spot_stand_side_by_side()
    {
        Villager walker = MoveIn(Someone.Aged(30), Someone.Aged(30, VillagerGender.male));
        Villager other = house.Manager.villagers[1];
        other.ForgetPlans(triggerAbort: true, ignoreCarrying: false, clearCurrentOject: true, hasNewPlan: false);
        other.PlaceOn(HvGrid.Instance.GetNode(20, 10));
        walker.SetDestination(new Vector2(164, 84), forced: false);
        Assert.NotNull(Walk(walker));
        Assert.InRange(Vector3.Distance(walker.Position, other.Position), 8, 40);
    }

    [Theory]
    [InlineData(2, 700, 84)]
    [InlineData(3, 84, 700)]
    [InlineData(3, 164, 700, 22)] // along a wall on their right
    public void Those_who_go_the_same_way_are_seen_side_by_side(int count, float x, float y, int? wall = null)
    {
        MoveIn([.. Enumerable.Range(0, count).Select(_ => Someone.Aged(30))]);
        for (int row = 0; wall is { } column && row < 90; row++)
            HvGrid.Instance.SetNode(column, row, new FMapContent { Blocking = FMapBlock.Blocked }, HvNode.TileType.Room);
        foreach (Villager walker in house.Manager.villagers)
        {
            walker.PlaceOn(HvGrid.Instance.GetNode(20, 20));
            walker.SetDestination(new Vector2(x, y), forced: false);
        }

        for (int frame = 0; frame < 60; frame++)
        {
            house.Live(1 / 30.0);
            house.Manager.villagers.ForEach(walker => walker.FollowPath());
            DepthOrder.Arrange();
        }

        Vector3[] drawn = [.. house.Manager.villagers.Select(walker => walker.AnimationController.Transform.Position)];
        Assert.All(drawn.Zip(drawn.Skip(1)), pair => Assert.InRange(Vector3.Distance(pair.First, pair.Second), 20, 60));
    }

    [Fact]
    public void Two_who_walk_along_a_jagged_wall_do_not_sway()
    {
        Villager walker = MoveIn(Someone.Aged(30), Someone.Aged(30));
        for (int row = 0; row < 90; row++)
            HvGrid.Instance.SetNode(row + 3 + row / 2 % 2, row, new FMapContent { Blocking = FMapBlock.Blocked }, HvNode.TileType.Room);
        foreach (Villager one in house.Manager.villagers)
        {
            one.PlaceOn(HvGrid.Instance.GetNode(20, 20));
            one.SetDestination(new Vector2(700, 700), forced: false);
        }

        float aside = 0, swayed = 0;
        for (int frame = 0; frame < 150; frame++)
        {
            house.Live(1 / 30.0);
            house.Manager.villagers.ForEach(one => one.FollowPath());
            DepthOrder.Arrange();
            float before = aside;
            aside = walker.AnimationController.Transform.LocalPosition.X;
            if (frame >= 60)
                swayed += MathF.Abs(aside - before);
        }

        Assert.InRange(swayed, 0, 95);
    }

    [Theory]
    [InlineData(30, VillagerLikes.none, false, "crawl", 20)]
    [InlineData(30, VillagerLikes.none, false, "run slowly", 75)]
    [InlineData(30, VillagerLikes.none, false, null, 50)]
    [InlineData(30, VillagerLikes.running, false, "crawl", 150)]
    [InlineData(61, VillagerLikes.none, false, "run", 20)]
    [InlineData(61, VillagerLikes.running, false, "run", 150)]
    [InlineData(30, VillagerLikes.running, true, "run", 75)]
    public void Age_taste_and_gait_set_the_pace(int years, VillagerLikes like, bool isHired, string? gait, int speed)
    {
        VillagerSave save = Someone.Aged(years);
        save.likes = [like];
        Villager walker = MoveIn(save);
        save.tempWorker = isHired;
        Assert.Equal(speed, walker.GetSpeed(gait));
        save.tempWorker = false;
    }

    [Fact]
    public void A_person_lower_on_the_map_is_drawn_in_front()
    {
        Villager walker = MoveIn();
        walker.SetPosition(new Vector3(100, 2500, 0));
        Assert.InRange(walker.Position.Z, -100, -99.998f);
        walker.Dragging = true;
        walker.SetPosition(new Vector3(100, 2500, 0));
        Assert.InRange(walker.Position.Z, -110, -109.998f);
        walker.Dragging = false;
    }
}
