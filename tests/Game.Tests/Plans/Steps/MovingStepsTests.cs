using System.Numerics;
using Game.Tests.Household;
using Hearthvale.Character;
using Navigation;
using TileMap;

namespace Game.Tests.Plans.Steps;

public sealed class MovingStepsTests(Couple house) : StepTest(house)
{
    private static PlanSteps Go => Step("go", new() { objectTarget = ["planObject"] });

    [Fact]
    public void A_repeated_step_picks_a_new_target()
    {
        Begin(Step("teleport", new() { objectTarget = ["KitchenTrash", "KitchenFridge"], skipStepChance = 100, skipStepCount = 0 }));
        HashSet<float> places = [];
        for (int i = 0; i < 20; i++)
        {
            Ann.DoPlanLoop();
            places.Add(Ann.Position.X);
        }

        Assert.Equal(2, places.Count);
    }

    [Theory]
    [InlineData("SwingArm", true)]
    [InlineData("LieDown", false)] // whoever has lain down stays there
    public void A_gesture_is_repeated_while_its_step_lasts(string clip, bool isRepeated)
    {
        Begin(Step("play anim", new() { miscStr = clip, time = 20 }));
        House.Live(10.4);
        Assert.Equal(isRepeated, !Ann.AnimationController.Skeleton.IsClipOver);
    }

    [Fact]
    public void Whoever_cheers_turns_back_to_the_game()
    {
        Begin(Step("play anim", new() { miscStr = "Cheer", time = 1 }), Step("play anim", new() { miscStr = "Swing", time = 60 }));
        Ann.AnimationController.SetDirection(BodyDirection.NorthEast.ToVector2());
        House.Until(() => Ann.CurrentStep?.data.miscStr == "Swing");
        House.Live(0.5);
        Assert.Equal(BodyDirection.NorthEast, Ann.AnimationController.BodyDirection);
    }

    [Fact]
    public void Whoever_leaves_after_a_cheer_does_not_turn_back_first()
    {
        Begin(Step("play anim", new() { miscStr = "Cheer", time = 1 }));
        Ann.AnimationController.SetDirection(BodyDirection.NorthEast.ToVector2());
        House.Live(0.5);
        Ann.GiveUp();
        Assert.Equal(BodyDirection.SouthEast, Ann.AnimationController.BodyDirection);
    }

    [Fact]
    public void Sleepers_lie_still_between_two_steps()
    {
        PlanSteps sleep = Step("play anim", new() { miscStr = "Sleep", time = 1 }), rest = Step("increase energy");
        Begin(Step("go", new() { objectTarget = ["planObject"], miscBool = true }), sleep, rest, rest, sleep, rest, Step("meet"));
        Ann.planObject = Place("CouchCorduroy", "SE");
        HashSet<string> seen = [];
        House.Until(() => Ann.CurrentStep?.action == "play anim");
        House.Until(() =>
        {
            seen.Add(Ann.AnimationController.Skeleton.Clip!.Name);
            return Ann.CurrentStep!.action == "meet";
        });
        Assert.Equal(["Sleep SW"], seen.Skip(1));
        House.Live(0.1);
        Assert.Null(Ann.AnimationController.CurrentAction);
    }

    [Fact]
    public void Whoever_is_called_away_from_a_book_does_not_read_on_the_way()
    {
        Begin(Step("play anim", new() { miscStr = "Read", time = 60 }));
        House.Live(1);
        Ann.InsertPlanIntoCurrentStep("GoToKitchenCenter");
        House.Until(() => Ann.AnimationController.Speed > 0.01f);
        Assert.Null(Ann.AnimationController.CurrentAction);
    }

    [Fact]
    public void Nobody_goes_on_talking_to_somebody_who_has_left()
    {
        Begin(Step("play anim", new() { miscStr = "Talk", time = 60 }));
        Ann.planObject = Tom;
        House.Live(1);
        Assert.Equal("Talk", Ann.AnimationController.CurrentAction);
        Tom.SetPosition(Ann.Position + new Vector3(300, 0, 0));
        House.Live(0.5);
        Assert.Equal("wait", Ann.CurrentStep?.action);
    }

    [Theory]
    [InlineData("Sleep", true)]
    [InlineData("Sit In Chair", false)]
    public void Only_those_who_lie_in_bed_are_under_its_quilt(string clip, bool isCovered)
    {
        Begin(Step("go", new() { objectTarget = ["planObject"], miscBool = true }), Step("play anim", new() { miscStr = clip, time = 60 }));
        Ann.planObject = Ann.FindPiece("AdultBedFurn");
        House.Until(() => Ann.CurrentStep?.data.miscStr == clip);
        House.Live(1);
        StandingFigure figure = Ann.Owner.Get<StandingFigure>()!;
        figure.Prepare();
        Assert.Equal(isCovered, figure.Spot.IsUnderQuilt);
        int skirt = Ann.AnimationController.Skeleton.Rig.FindSlot("Skirt");
        Assert.Equal(isCovered ? 0 : 1, Ann.AnimationController.Skeleton.GetSlotAlpha(skirt));
    }

    [Theory]
    [InlineData("SE", true)]
    [InlineData("NE", false)]
    public void A_baby_in_bed_is_seen_from_the_foot_alone(string facing, bool isSeen)
    {
        GameSave.AddPendingKid(Someone.Aged(0));
        Ann.SetCarryingBaby(1, destroy: false);
        PlanSteps sleep = Step("play anim", new() { miscStr = "Sleep", time = 60 });
        Begin(Step("go", new() { objectTarget = ["planObject"], miscBool = true }), sleep);
        Ann.planObject = Place("BedPineDouble", facing);
        House.Until(() => Ann.CurrentStep?.data.miscStr == "Sleep");
        House.Live(1);
        Ann.Owner.Get<StandingFigure>()!.Prepare();
        House.Live(0.1);
        Assert.Equal(isSeen, Ann.GetCarryingBabies()[0].Owner.ActiveSelf);
        GameSave.ClearPendingKids();
    }

    [Fact]
    public void Legs_are_hidden_in_a_play_car_but_not_of_those_who_pass_its_seat()
    {
        PlaceableInteractiveObject car = Place("PlayCarRed", "SE");
        House.Live(0.1);
        Ann.SetPosition(car.GetSitPointInWorld(0));
        var rig = (PeepAnimationController)Ann.AnimationController;
        rig.StopAction();
        rig.Speed = 0.5f;
        Ann.Owner.Get<StandingFigure>()!.Prepare();
        Assert.Equal(1, rig.LegAlpha);
        rig.Speed = 0;
        Ann.Owner.Get<StandingFigure>()!.Prepare();
        Assert.Equal(0, rig.LegAlpha);
    }

    [Fact]
    public void A_missing_target_does_not_move_a_person_to_the_map_corner()
    {
        Vector3 place = Ann.Position;
        Begin(Step("teleport", new() { objectTarget = ["planObject"] }));
        Ann.DoPlanLoop();
        Assert.Equal((0, ""), (Distance(place, Ann.Position), Ann.GetBev()));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_person_who_reaches_a_chair_sits_on_it(bool isSkipped)
    {
        PlaceableInteractiveObject chair = Place("CabinChair", "SE");
        Ann.SetPosition(Lawn + new Vector3(100, -60, 0));
        Begin(Step("go", new() { objectTarget = ["planObject"], miscBool = true }));
        Ann.planObject = chair;
        if (isSkipped)
            Ann.AdvanceCurrentPlan();
        Finish();
        House.Live(0.3);
        Assert.InRange(Distance(Ann.Position, chair.GetSitPointInWorld(0)), 0, 0.01f);
        Assert.True(((PeepAnimationController)Ann.AnimationController).IsSeated);
    }

    [Fact]
    public void Whoever_begins_at_a_machine_has_switched_it_on()
    {
        PlaceableInteractiveObject treadmill = Place("TreadmillStd", "SE");
        Begin(Step("activate furniture", new() { miscStr = "planObject" }));
        Ann.planObject = treadmill;
        Ann.AdvanceCurrentPlan();
        Assert.True(treadmill.GetOnState());
    }

    [Fact]
    public void Nobody_begins_in_a_wall_before_what_they_use()
    {
        HvGrid grid = HvGrid.Instance;
        InteractiveObject sink = Island.instance!.GetTarget("BathroomSink")!;
        Begin(Go);
        Ann.planObject = sink;
        Vector3 before = sink.GetStandPointInWorld(ensureWalkablePoint: false);
        grid.SetNode(
            grid.NodeFromWorldPoint(before).Gridcoord, new FMapContent { Blocking = FMapBlock.Blocked }, HvNode.TileType.Room);

        Ann.AdvanceCurrentPlan();

        Assert.True(grid.NodeFromWorldPoint(Ann.Position).IsWalkable);
        grid.ClearToCMap();
        RoomManager.instance!.StampRooms(grid);
    }

    [Fact]
    public void Whoever_is_dropped_on_a_bed_stays_on_its_side_of_the_wall()
    {
        HvGrid grid = HvGrid.Instance;
        PlaceableInteractiveObject bed = Place("KidsBedPlain", "NW");
        Vector3 beside = bed.Transform.Position + bed.GetDirectionAdjustedStandPoint(1);
        float wall = (bed.Middle.X + beside.X) / 2;
        for (float y = bed.Middle.Y - 100; y < bed.Middle.Y + 100; y += HvGrid.TileRadius)
            grid.SetNode(
                grid.NodeFromWorldPoint(new(wall, y, 0)).Gridcoord, new FMapContent { Blocking = FMapBlock.Blocked }, HvNode.TileType.Room);

        LivingHouse.Drop(Ann, on: bed.Middle);

        Assert.Equal("MakingChildrenBed", Ann.GetCurrentPlanId());
        Assert.Equal(MathF.Sign(bed.Middle.X - wall), MathF.Sign(Ann.Position.X - wall));
        grid.ClearToCMap();
        RoomManager.instance!.StampRooms(grid);
    }

    [Fact]
    public void Whoever_begins_at_a_sink_in_use_still_has_to_wait_for_it()
    {
        InteractiveObject sink = Island.instance!.GetTarget("BathroomSink")!;
        Tom.SetPosition(sink.GetStandPointInWorld(ensureWalkablePoint: false));
        Begin(Go);
        Ann.planObject = sink;

        Ann.AdvanceCurrentPlan();
        House.Live(30);

        Assert.Equal("go", Ann.CurrentStep!.action);
        Tom.SetPosition(Lawn);
        Finish();
    }

    [Fact]
    public void Nobody_begins_on_a_bed_in_a_shower_or_on_the_feet_of_others()
    {
        Tom.InitPosition();
        for (int i = 0; i < 500; i++)
        {
            Ann.InitPosition();
            Assert.True(HvGrid.IsWalkablePredicate(Ann.CurrentNode!));
            Assert.Null(ObjectLook.FindSeat(Ann.Position.AsVector2()));
            Assert.True(Distance(Ann.Position, Tom.Position) > 20);
        }
    }

    [Fact]
    public void A_few_steps_lead_behind_no_wall()
    {
        HvGrid grid = HvGrid.Instance;
        Vector3 atWall = grid.NearestWalkable(Island.instance!.GetTarget("BathroomSink")!.Transform.Position);
        for (int i = 0; i < 50; i++)
        {
            Ann.SetPosition(atWall);
            Ann.UpdateCurrentNode();
            Begin(Step("wander", new() { time = 5, xRandom = 60, yRandom = 60 }));
            Ann.DoPlanLoop();
            Assert.All(grid.Line(atWall, new Vector3(Ann.ClaimedSpot, 0)), static cell => Assert.True(cell.IsWalkable));
        }
    }

    [Fact]
    public void Those_who_gather_at_a_place_stay_on_its_side_of_a_wall()
    {
        const int Range = 60;
        HvGrid grid = HvGrid.Instance;
        HvNode place = grid.IterateOverTiles().First(cell =>
            HvGrid.IsWalkablePredicate(cell) && HvGrid.IsWalkablePredicate(Beside(cell)) && !IsOpen(cell, Beside(cell)));
        (float x, float y) = (place.WorldPosition.X, place.WorldPosition.Y);
        PlanStepsData gather = new() { positionObjectRelative = false, x = x, y = y, xRandom = Range };
        for (int i = 0; i < 20; i++)
        {
            Begin(Step("go", gather));
            Ann.DoPlanLoop();
            Assert.True(IsOpen(place, Ann.DestinationNode!), $"{place.WorldPosition} and {Ann.DestinationNode!.WorldPosition}");
        }

        HvNode Beside(HvNode cell) => grid.NodeFromWorldPoint(cell.WorldPosition + new Vector3(Range, 0, 0));

        bool IsOpen(HvNode from, HvNode to) => grid.Line(from.WorldPosition, to.WorldPosition).All(static cell => cell.IsWalkable);
    }

    [Fact]
    public void The_last_step_onto_a_seat_is_no_jump()
    {
        PlaceableInteractiveObject couch = Place("CouchCorduroy", "SE");
        Ann.SetPosition(Lawn + new Vector3(150, -100, 0));
        Begin(Step("go", new() { objectTarget = ["planObject"], miscBool = true }));
        Ann.planObject = couch;
        Vector3 before = Ann.Position;
        float longest = 0;
        House.Until(() =>
        {
            longest = MathF.Max(longest, Distance(before, Ann.Position));
            before = Ann.Position;
            return Ann.Plans[0].step > 0;
        });
        Assert.InRange(longest, 1, 15);
    }

    [Fact]
    public void Two_who_go_to_the_same_couch_take_a_seat_each()
    {
        PlaceableInteractiveObject couch = Place("CouchCorduroy", "SE");
        foreach (Villager person in LivingHouse.People)
        {
            person.SetIdlePlan(
                Couple.Plan("Sit", Step("go", new() { objectTarget = ["planObject"], miscBool = true })),
                forgetPlans: true,
                triggerAbort: true);
            person.planObject = couch;
            person.DoPlanLoop();
        }

        Assert.Equal([Ann.Identifier, Tom.Identifier], [couch.semaphoreOccupants[Ann.planSeat], couch.semaphoreOccupants[Tom.planSeat]]);
    }

    [Fact]
    public void Nobody_waits_for_a_thing_to_which_somebody_else_is_only_on_the_way()
    {
        PlaceableInteractiveObject dresser = Place("CozyDresser", "SE");
        Vector3 place = dresser.GetStandPointInWorld(ensureWalkablePoint: true);
        Tom.SetPosition(place + new Vector3(-300, 0, 0));
        Tom.SetIdlePlan(Couple.Plan("Come", Go, Couple.Wait(9999)), forgetPlans: true, triggerAbort: true);
        Tom.planObject = dresser;
        House.Until(static () => Tom.CurrentPath is not null);
        Ann.SetPosition(place + new Vector3(40, -16, 0));
        Begin(Go);
        Ann.planObject = dresser;

        Assert.InRange(Finish(), 0, 4);
        House.Until(() => Distance(Tom.Position, place) < 100);
        House.Live(10);
        Assert.Equal(0, Tom.Plans[0].step);
        Assert.False(PersonalSpace.AreTooClose(Ann, Tom));

        Ann.SetPosition(Lawn + new Vector3(300, 0, 0));
        House.Until(static () => Tom.Plans[0].step == 1);
        Assert.InRange(Distance(Tom.Position, place), 0, 10);
    }

    [Fact]
    public void Nobody_kneels_at_a_toy_box_on_the_feet_of_somebody_who_stands_there()
    {
        PlaceableInteractiveObject toys = Place("ToyBoxStd", "SE");
        Assert.True(toys.IsSemaphoreFree("Seat0", Ann.Identifier));
        Tom.SetPosition(toys.GetStandPointInWorld(ensureWalkablePoint: true));
        Vector2 place = Tom.Position.AsVector2();
        Assert.True(Vector2.Distance(StandingRoom.Find(Ann, place, toys), place) > 40);
    }

    [Fact]
    public void Nobody_sits_down_before_the_last_one_has_got_up()
    {
        PlaceableInteractiveObject chair = Place("CabinChair", "SE");
        Vector3 seat = chair.GetSitPointInWorld(0);
        // A way of more than a minute doesn't count as waiting.
        Ann.status!.dislikes = [VillagerLikes.running];
        Ann.SetPosition(Island.instance!.GetTargetWayPointV3("YardGeneral6"));
        Begin(Step("go", new() { objectTarget = ["planObject"], miscBool = true }));
        Ann.planObject = chair;
        House.Until(static () => Ann.CurrentPath is not null);
        Tom.SetPosition(seat);
        House.Until(() => Distance(Ann.Position, seat) < 60);
        House.Live(10);
        Assert.InRange(Distance(Ann.Position, seat), 1, 60);

        Tom.SetPosition(Lawn);
        Finish();
        Assert.InRange(Distance(Ann.Position, seat), 0, 0.01f);
    }

    [Fact]
    public void A_wall_that_comes_up_on_the_way_is_no_end_of_it()
    {
        HvGrid grid = HvGrid.Instance;
        Ann.SetPosition(Lawn);
        Ann.SetDestination((Lawn + new Vector3(300, 0, 0)).AsVector2(), forced: false);
        House.Until(static () => Ann.CurrentPath is not null);
        foreach (HvNode cell in grid.Line(Lawn + new Vector3(100, -20, 0), Lawn + new Vector3(100, 20, 0)))
            grid.SetNode(cell.Gridcoord, new FMapContent { Blocking = FMapBlock.Blocked }, HvNode.TileType.Room);

        Ann.UpdateDestination((Lawn + new Vector3(300, 40, 0)).AsVector2(), Ann.CurrentPath!.Count);
        House.Until(static () => !Ann.WaitingForPath);

        Assert.DoesNotContain(Ann.CurrentPath!, static cell => !cell.IsWalkable);
        Assert.Empty(House.Complaints);
        Ann.StopWalking();
        grid.ClearToCMap();
        RoomManager.instance!.StampRooms(grid);
    }

    [Fact]
    public void A_plan_that_is_skipped_into_finds_its_furniture()
    {
        PlaceableInteractiveObject chaise = Place("ChaiseCanvas", "SE");
        Begin(Step("find a furniture type", new() { miscStr = "Chaise" }));
        Ann.AdvanceCurrentPlan();
        Assert.Same(chaise, Ann.planObject);
    }

    [Theory]
    [InlineData("OfficePhone")]
    [InlineData("KitchenSink")]
    [InlineData("Sink")]
    public void People_take_turns_at_what_only_one_can_use(string type)
    {
        int turns = 0;
        HashSet<Villager> atIt = [];
        foreach (Villager person in (Villager[])[Ann, Tom])
            person.SetIdlePlan(
                Couple.Plan("Turn", GoTo(type), Couple.Wait(5), GoTo("FrontGate"), Couple.Wait(9999)),
                forgetPlans: true,
                triggerAbort: true);
        House.Until(() =>
        {
            Villager[] now = [.. LivingHouse.People.Where(person => person.CurrentStep is { action: "wait", data.time: 5 })];
            Assert.InRange(now.Length, 0, 1);
            turns += now.Count(atIt.Add);
            return LivingHouse.People.TrueForAll(person => person.CurrentStep is { data.time: 9999 });
        });
        Assert.Equal(2, turns);

        static PlanSteps GoTo(string target) => Step("go", new() { objectTarget = [target] });
    }

    [Theory]
    [InlineData(20)]
    [InlineData(-20)]
    public void Whoever_waits_for_a_sink_leaves_room_before_it(int offCentre)
    {
        InteractiveObject sink = Island.instance!.GetTarget("BathroomSink")!;
        Vector3 before = sink.GetStandPointInWorld(ensureWalkablePoint: false);
        Tom.SetPosition(before + new Vector3(offCentre, 0, 0));
        Assert.True(Vector2.Distance(StandingRoom.Find(Ann, before.AsVector2(), sink), before.AsVector2()) > 40);
    }

    [Fact]
    public void A_follower_comes_near_and_stands_there()
    {
        Tom.SetPosition(Lawn);
        Ann.SetPosition(Lawn + new Vector3(200, 0, 0));
        Begin(Step("follow villager", new() { miscFloat = 10, miscInt = 40 }));
        Ann.planObject = Tom;
        House.Live(7);
        Vector3 place = Ann.Position;
        Assert.InRange(Distance(place, Tom.Position), 30, 40);
        Assert.InRange(Finish(), 2.8, 3.4);
        Assert.Equal(0, Distance(place, Ann.Position));
    }

    [Theory]
    [InlineData(900, 0, true)] // takes six seconds
    [InlineData(900, 60, false)] // is faster
    [InlineData(100, 0, false)] // is too far away to be chosen
    public void A_walk_to_somebody_is_given_up_if_it_takes_too_long(int radius, float flight, bool isReached)
    {
        Tom.SetPosition(Lawn);
        Ann.SetPosition(Lawn + new Vector3(-300, 0, 0));
        Begin(Step("go to random peep", new() { miscInt = radius, miscFloat = 9 }));
        House.Until(() =>
        {
            Tom.SetPosition(Tom.Position + new Vector3(flight / 10, 0, 0));
            return Ann.GetBevStep() != "0/2" || Ann.GetBev() != "Steps";
        });
        Assert.Equal((isReached, isReached), (Ann.GetBev() == "Steps", Distance(Ann.Position, Tom.Position) < 76));
    }

    [Fact]
    public void Who_comes_to_chat_leaves_a_partner_who_moved_on_some_room()
    {
        Tom.SetPosition(Lawn);
        // By then he has turned to where he was moved.
        House.Live(0.1);
        Tom.AnimationController.SetDirection(new Vector2(-1, -1));
        Ann.SetPosition(Lawn + new Vector3(300, 0, 0));
        Begin(Step("go to random peep", new() { miscInt = 900, miscFloat = 20 }));
        House.Live(1);
        Tom.SetPosition(Lawn + Tom.GetDirectionAdjustedStandPoint(0) * 0.9f);
        House.Until(() => Ann.GetBevStep() != "0/2");

        Assert.InRange(Distance(Ann.Position, Tom.Position), 40, 76);
    }
}
