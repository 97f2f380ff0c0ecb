using System.Numerics;
using Game.Tests.Plans;
using Hearthvale.Character;
using Hearthvale.House;
using Hearthvale.Weather;

namespace Game.Tests.Behaviours;

public sealed class PastimesTests(Couple house) : DecisionTest(house)
{
    [Theory]
    [InlineData("", false, "| Sub-ReadMagazine-3")]
    [InlineData("SE", false, "| Sub-ReadMagazine-7SE")]
    [InlineData("SW", false, "| Sub-ReadMagazine-7NW")]
    [InlineData("SE", true, "| Sub-ReadMagazine-4 Sub-ReadMagazine-3")]
    public void A_reader_looks_where_the_chair_does(string facing, bool isTaken, string plans)
    {
        if (facing.Length > 0 && Place("ChairReading", facing) is var chair && isTaken)
            Fill(chair);
        Assert.Equal(plans, Decide(Ann, "SubReadMagazine1"));
    }

    [Fact]
    public void Nobody_sets_out_for_a_chat_while_the_others_sleep()
    {
        VillagerPlan chat = DataStorage.FindPlan("ChattingWithSomebody")!;
        Tom.SetPosition(Ann.Position);
        Assert.True(Ann.HasCompanyFor(chat));
        Tom.StartPlan("SleepAdult");
        Assert.False(Ann.HasCompanyFor(chat));
    }

    [Fact]
    public void Whoever_is_called_to_a_game_plays_at_that_table() =>
        Assert.All(Enumerable.Range(0, 4).Select(_ => Place("PingpongTableStd")).ToList(), table =>
        {
            Decide(Ann, "PlayingPingpong", table);
            Assert.Same(table, Ann.planObject);
        });

    [Theory]
    [InlineData("PinballStd", "PlayingPinball")]
    [InlineData("PachinkoStd", "PlayingPachinko")]
    [InlineData("SlotMachineFruit", "PlayingSlots")]
    [InlineData("ResortTelescope", "UseTelescope")]
    public void Nobody_chooses_a_machine_that_somebody_else_has(string item, string plan)
    {
        Place(item);
        VillagerPlan game = DataStorage.FindPlan(plan)!;
        Assert.True(SeatSearch.CanBegin(game, Ann));
        Tom.StartPlan(plan);
        House.Live(0.3);
        Assert.False(SeatSearch.CanBegin(game, Ann));
    }

    [Fact]
    public void Children_leave_the_slot_machine_to_adults()
    {
        Place("SlotMachineFruit");
        int age = Ann.status!.age;
        Ann.status.age = 9 * VillagerInfo.GetAgeData().ageSlices;

        Assert.Equal("gives up", Decide(Ann, "PlayingPinballGames"));

        Ann.status.age = age;
    }

    [Theory]
    [InlineData("TreadmillStd", "RunningOnTreadmill")]
    [InlineData("BubbleMakerStd", "PlayWithBubbleMaker")]
    [InlineData("VideoGamesBed", "VideoGamesBedExperience-1")]
    public void A_machine_that_is_broken_off_stops_by_itself(string item, string plan)
    {
        PlaceableInteractiveObject machine = Place(item);
        Ann.SetIdlePlanWithObject(plan, machine, forgetPlans: true, triggerAbort: true);
        House.Until(machine.GetOnState);

        House.Calm();

        House.Until(() => !machine.GetOnState(), 100);
    }

    [Theory]
    [InlineData("ListenToRadio", "RadioValveOld", "RadioOn")]
    [InlineData("RidingCarousel", "CarouselSmall", "CarouselOn")]
    [InlineData("SwimmingPool", "PoolLargeStd", "WaterSplash")]
    [InlineData("HavingAMealMarbleTable", "MarbleDiningTable", "MealMarbleTable")]
    [InlineData("DrinkAtPatioChair", "PatioChairsStd", "PatioDrinks")]
    [InlineData("PlayingBoardGame", null, "Game")]
    public void Whoever_is_through_first_leaves_it_to_the_other(string plan, string? item, string state)
    {
        InteractiveObject piece = item is null ? KitchenTableIntObject.instance! : Place(item);
        EventManager.Game.OnPropActivate(state);
        Ann.StartPlan(plan);
        House.Live(5);
        Tom.StartPlan(plan);
        House.Until(() => LivingHouse.People.TrueForAll(person =>
            person.planObject == piece && person.CurrentStep?.action is "play anim" or "swim"));
        // Otherwise both may be through at the same time.
        Ann.StepFinished();

        House.Until(() => !piece.PropIsActive(state));

        Assert.InRange(LivingHouse.People.Count(person => person.GetBev() == plan), 0, 1);
    }

    [Theory]
    [InlineData("CarouselSmall", "RidingCarousel", "CarouselOn", 2)]
    [InlineData("PingpongTableStd", "PlayPingpong-SE", "BallFlying", 2)]
    [InlineData("ToyRobot", "KidsPlayWithToys", "RobotOn", 0)]
    public void A_toy_runs_as_long_as_somebody_plays_with_it(string item, string plan, string state, int praises)
    {
        PlaceableInteractiveObject piece = Place(item);
        Ann.SetIdlePlanWithObject(plan, piece, forgetPlans: true, triggerAbort: true);
        House.Until(() => piece.PropIsActive(state) && Ann.CurrentStep!.action == "play anim");
        string playing = Ann.CurrentStep!.data.miscStr;
        for (; praises > 0; praises--)
        {
            House.Live(28);
            Ann.InvokeReward(addBehavior: true);
        }

        House.Until(() => !piece.PropIsActive(state));

        Assert.Equal(plan, Ann.GetBev());
        Assert.NotEqual(playing, Ann.CurrentStep!.data.miscStr);
    }

    [Theory]
    [InlineData("TurnOffTV", "Aerobics", "TVFlatScreenStd", "TVOn")]
    [InlineData("ClearDiningTableRect", "HavingAMealRect", "Rectangle", "MealRectTable")]
    [InlineData("CleanUpMeal", "HavingAMealKitchen", null, "Meal0")]
    public void Whoever_comes_meanwhile_keeps_it(string ending, string use, string? item, string state)
    {
        InteractiveObject piece = item is null ? KitchenTableIntObject.instance! : Place(item);
        EventManager.Game.OnPropActivate(state);
        Ann.StartPlan(ending);
        House.Until(static () => Ann.CurrentStep?.data.miscStr == "Reach");
        Tom.StartPlan(use);

        House.Until(() => Ann.GetBev() != ending);

        Assert.True(piece.PropIsActive(state));
    }

    [Fact]
    public void A_film_goes_on_without_cable_when_a_viewer_is_praised()
    {
        PlaceableInteractiveObject television = Place("TVFlatScreenStd");
        EventManager.Game.OnPropActivate(Breakdowns.Cable.Sign);
        television.TurnOn();
        Ann.SetIdlePlanWithObject("WatchMovie", television, forgetPlans: true, triggerAbort: true);
        PropTV screen = television.props.OfType<PropTV>().First();
        House.Until(() => Ann.CurrentStep?.action == "play anim" && screen.defaultAnim!.Owner.ActiveInHierarchy);

        Ann.InvokeReward(addBehavior: true);
        House.Live(1);

        Assert.True(screen.defaultAnim!.Owner.ActiveInHierarchy);
    }

    [Theory]
    [InlineData("BBQing")]
    [InlineData("SetBBQ")]
    public void Nobody_works_at_a_grill_that_somebody_else_has(string decision)
    {
        Fill(Place("BBQSmallStd"));
        Assert.Equal("gives up", Decide(Ann, decision));
    }

    [Theory]
    [InlineData("")]
    [InlineData("BarCart")]
    public void Drinks_reach_the_patio_with_and_without_a_bar(string bar)
    {
        PlaceableInteractiveObject? cart = bar.Length > 0 ? Place(bar) : null, chairs = Place("PatioChairsStd");
        Ann.StartPlan("PreparingDrinks");
        House.Until(static () => Ann.CurrentStep?.data.miscStr == "Stir");
        Assert.Same(cart, Ann.planObject);
        House.Until(() => chairs!.PropIsActive("PatioDrinks"));
    }

    [Fact]
    public void Candles_burn_in_a_power_cut()
    {
        PlaceableInteractiveObject candles = Place("CandlesScented");
        EventManager.Game.OnPropActivate(LampInteractiveObject.PowerCut);
        Ann.StartPlan("LampDispatch");
        House.Until(() => candles.Look!.FindPicture("LampLight")!.Renderer.Owner.ActiveInHierarchy);
        EventManager.Game.OnPropDeactivate(LampInteractiveObject.PowerCut);
    }

    [Fact]
    public void Nobody_comes_to_admire_a_bed_in_which_somebody_sleeps()
    {
        PlaceableInteractiveObject bed = Place("BedPineDouble"), couch = Place("CouchTwoSeatBlue");
        Tom.StartPlan("SleepAdult");
        House.Until(() => Tom.planObject == bed);
        Ann.SetPosition(bed.Transform.Position);
        Ann.StartPlan("AdmiringStuffAtObject");
        House.Until(() => Ann.planObject is not null);
        Assert.Same(couch, Ann.planObject);
    }

    [Theory]
    [InlineData("CouchTwoSeatBlue", "AdmiringStuff")]
    [InlineData("PianoUprightStd", "Sub-PlayingPiano-0")]
    public void Whoever_nods_and_claps_at_a_thing_keeps_looking_at_it(string item, string plan)
    {
        PlaceableInteractiveObject piece = Place(item);
        Ann.StartPlan(plan);
        Ann.planObject = piece;
        House.Until(static () => Ann.CurrentStep?.action == "play anim");
        Assert.True(LooksAtIt());
        House.Until(() => Ann.GetBev() != plan || !LooksAtIt());
        Assert.NotEqual(plan, Ann.GetBev());

        bool LooksAtIt() => Vector2.Dot(Ann.AnimationController.BodyDirection.ToVector2(), piece.Middle - Ann.Position.AsVector2()) > 0;
    }

    [Fact]
    public void Nobody_reads_outside_in_the_dark()
    {
        LightSourceManager.ReverseDayNight = true;
        House.Live(1);

        string plans = Decide(Ann, "ReadingBook");

        LightSourceManager.ReverseDayNight = false;
        House.Live(1);
        Assert.Contains("GoToOfficeRug", plans, StringComparison.Ordinal);
    }

    [Fact]
    public void Nobody_dusts_the_bar_on_the_patio_in_the_rain()
    {
        Place("BarCart");
        WeatherManager.WeatherCheat = EWeather.Raining;
        Assert.Equal("|", Decide(Ann, "DustingFurniture"));
    }

    [Fact]
    public void Listeners_come_to_where_the_story_is_told()
    {
        PlaceableInteractiveObject nearest = Place("KidsBedPlain"), told = Place("KidsBedPlain");
        Tom.SetPosition(nearest.Transform.Position);
        Ann.SetPosition(told.Transform.Position);

        Ann.StartPlan("TellStory");
        Decide(Tom, "ListenStory");

        Assert.Same(told, Tom.planObject);
    }

    [Fact]
    public void Nobody_listens_on_when_the_teller_has_left()
    {
        Place("KidsBedPlain");
        Ann.StartPlan("TellStory");
        Tom.StartPlan("ListenStory");
        House.Until(static () => Tom.AnimationController.CurrentAction == "Watch");

        Ann.StartPlan("Idle");
        House.Live(1);
        Assert.NotEqual("Watch", Tom.AnimationController.CurrentAction);
    }

    [Fact]
    public void All_giggle_in_one_room()
    {
        foreach (string room in (string[])["Room0_BasicUpgrade_Top_Room", "Room2_BasicUpgrade_Entrance", "Room5_NW_BasicUpgrade"])
            RoomManager.instance!.TurnRoomOn(room, noWorkers: true);

        Ann.StartPlan("GiggleParty");
        Tom.StartPlan("GiggleParty");
        House.Live(0.2);
        Assert.Equal(Ann.GetSubBev(), Tom.GetSubBev());
    }

    [Fact]
    public void Nobody_plays_pingpong_without_the_other()
    {
        PlaceableInteractiveObject table = Place("PingpongTableStd");
        Ann.SetPosition(table.Transform.Position);
        Tom.SetPosition(table.Transform.Position - new Vector3(400, 0, 0));

        Ann.StartPlan("PingpongDispatch");
        House.Until(() => table.PropIsActive("BallFlying"));
        Assert.NotEqual("go", Tom.CurrentStep!.action);

        House.Live(5);
        Tom.StartPlan("Idle");
        House.Live(4);
        Assert.False(table.PropIsActive("BallFlying"));
    }

    [Fact]
    public void Whoever_has_climbed_a_play_frame_sits_until_they_slide()
    {
        Decide(Ann, "PlayOnPlayStructureTeleportTop", Place("PlayStructurePine"));
        House.Live(0.3);
        Assert.True(((PeepAnimationController)Ann.AnimationController).IsSeated);
    }

    [Fact]
    public void Whoever_has_slid_down_sits_until_they_leave()
    {
        PlaceableInteractiveObject frame = Place("PlayStructurePine");
        var rig = (PeepAnimationController)Ann.AnimationController;
        Climb();
        House.Until(static () => Ann.CurrentStep?.data.miscStr == "Laugh");
        Assert.True(rig.IsSeated);
        Climb();
        Assert.InRange(House.Until(() => !rig.IsSeated), 0, 0.6);

        void Climb()
        {
            Ann.StartPlan("PlayOnPlayStructure");
            Ann.planObject = frame;
        }
    }

    [Theory]
    [InlineData("Guitar", "StrumElectric")]
    [InlineData("GuitarAcousticStd", "Strum")]
    public void A_guitar_is_taken_from_its_stand_and_put_back_by_whoever_is_called_away(string item, string clip)
    {
        PlaceableInteractiveObject guitar = Place(item, "SE");
        Ann.StartPlan("PlayingGuitar");
        House.Until(() => Ann.AnimationController.CurrentAction == clip);
        Assert.False(guitar.PropIsActive("GuitarOnStand"));

        Ann.GiveUp();

        Assert.True(guitar.PropIsActive("GuitarOnStand"));
    }

    [Fact]
    public void Whoever_sits_down_to_a_board_game_lets_go_of_the_toy()
    {
        PlaceableInteractiveObject toy = Place("Plane");
        Decide(Ann, "PlayingBoardGameFindSeat", toy);
        Assert.True(toy.IsSemaphoreFree("", Ann.Identifier));

        Decisions.All["PlayingBoardGameFindSeat"](Ann);

        Assert.False(toy.DoesSemaphoreContain(Ann.Identifier));
    }
}
