using System.Numerics;
using Engine;
using Hearthvale.Weather;
using Navigation;
using Screens;

namespace Game.Tests.Goals.Trips;

public sealed class TripWalkTests : TripTest
{
    [Theory]
    [InlineData(LakeDay, "TripLake", "TentTwoPersons")]
    [InlineData("2027-01-10 10:00", "TripSnow", "CandlesScented")]
    [InlineData("2027-09-14 10:00", "TripFair", "ToyRobot")]
    public void A_new_family_enjoys_every_attraction_and_the_points_become_prizes(string day, string trip, string prize)
    {
        Begin(day);
        ReadGoals();
        Player.Click(World.Find<FamilyTripIntObject>()!);
        Player.Click("uiTravelTrip");
        Player.Click("uiTripGo");
        Player.SetOut(funds: 150);
        Player.Click("uiTripPoints");
        Assert.True(Player.Sees("140"));
        Player.CloseWindow();
        Player.Click("uiSetsTitle");
        Assert.True(Player.Sees("TentStarGazerShortDesc"));
        Player.CloseWindow();

        foreach (FamilyTripNode node in World.FindAll<FamilyTripHub>().SelectMany(hub => hub.Nodes).ToList())
            Enjoy(node);
        Picnic();
        FetchFind(trip);
        LetTimeRunOut();
        Player.Click("uiTripStay");
        Player.Click("uiTripExtendBuy");
        Player.WaitUntil(() => FamilyTripTimer.TimeLeft.TotalMinutes > 24);
        Player.Wait(1);
        Player.CloseWindows();
        Player.LeaveTrip();

        Assert.IsType<FamilyTripGiveRewardsScreen>(Player.TopWindow);
        Player.Click("uiRewardTake");
        Assert.Equal((1, 0, 0), (Owned(prize), GameSave.FamilyTripPoints, Funds));
        Assert.True(CollectiblesManager.GetNumAcquiredInCollection(trip) > 0);

        // By then the family has earned enough to pay off the rest of the wait.
        Player.ComeBackAfter(TimeSpan.FromHours(2));
        Player.CloseWindows();
        Player.OpenTrip();
        Assert.False(Player.CanClick("uiTripGo"));
        Player.Click("uiTripSkip");
        Player.Click("uiTripCooldownBuy");
        Player.SetOut(funds: 0);
    }

    [Fact]
    public void Whoever_is_brought_wins_more_than_a_stroller_but_only_once_in_a_while()
    {
        Start();
        Player.TakeTrip(funds: 0);
        FamilyTripNode berries = Attraction("BerryBushes");
        Assert.Equal((1, 3, 1), (PointsFor(Stroll), PointsFor(Bring), PointsFor(Bring)));
        for (int seconds = 0; seconds < 360; seconds++)
            Player.Game.Tick(1);
        Assert.Equal((0, 3), (PointsFor(Stroll), PointsFor(Bring)));

        static void Stroll() => Founder.StartPlan("LakeBerries");

        void Bring()
        {
            Player.Drag(Founder, berries);
            Player.WaitUntil(() => Founder.GetCurrentPlanId() == "LakeBerries");
        }

        int PointsFor(Action begin)
        {
            begin();
            int before = GameSave.FamilyTripPoints;
            Finish();
            return GameSave.FamilyTripPoints - before;
        }
    }

    [Theory]
    [InlineData(LakeDay)]
    [InlineData("2027-01-10 10:00")]
    [InlineData("2027-09-14 10:00")]
    public void Nobody_walks_through_benches_and_the_like(string day)
    {
        Start(day);
        Player.TakeTrip(funds: 0);
        Pathfinding.AnswersInStep = false;
        Assert.Empty(World.FindAll<Standing>()
            .Where(static thing => thing is { IsTall: true, HangsOnWall: false } and not StandingFigure && LeadsAWayThrough(thing))
            .Select(static thing => thing.Name)
            // They come and go.
            .Except(["Sledge0", "Sledge1"]));

        static bool LeadsAWayThrough(Standing thing)
        {
            GroundBox ground = thing.Ground.WithoutRim(4);
            Vector3 centre = new(ground.Centre, 0), across = new(0, ground.Area.Height / 2 + 20, 0);
            return Pathfinding.Instance.FindPath(centre + across, centre - across).Result?
                .Any(node => ground.Contains(node.WorldPosition.AsVector2())) == true;
        }
    }

    [Fact]
    public void A_small_child_is_too_young_for_the_axe_even_if_the_player_brings_it()
    {
        Start();
        Player.TakeTrip(funds: 0);
        FamilyTripNode wood = Attraction("WoodPile");
        int age = Founder.Age;
        Assert.Equal("LakeChoppingWood", wood.DecidePlan(Founder, "", out _, out _));
        Founder.Age = 5 * VillagerInfo.GetAgeData().ageSlices;
        string plan = wood.DecidePlan(Founder, "", out string why, out _);
        Founder.Age = age;
        Assert.Equal(("", "eSayTooYoung"), (plan, why));
    }

    [Fact]
    public void Snow_at_home_outlasts_a_sunny_trip()
    {
        Start();
        WeatherManager.WeatherCheat = EWeather.Snowing;
        Player.TakeTrip(funds: 0);
        Assert.Equal(EWeather.Sunny, WeatherManager.Current);
        Player.LeaveTrip();
        Assert.Equal(EWeather.Snowing, WeatherManager.Current);
    }

    [Fact]
    public void Wind_blows_at_the_snow_lodge_and_one_track_leads_home()
    {
        Start("2027-01-10 10:00");
        Player.TakeTrip(funds: 0);
        List<SoundSource> sources = World.FindAll<SoundSource>(includeInactive: true);
        Assert.Equal(["Wind"], sources
            .Where(source => source is { Playing: true, soundInfo.Collection: SoundCollections.SC_AMBIANT })
            .Select(source => source.soundInfo!.ID));

        List<string> tracks = [];
        sources.ForEach(source => source.AudioStarted += (_, sound) => tracks.AddRange(sound.Music ? [sound.ID] : []));
        // Where pictures load slowly, the house appears later.
        Player.Game.Ticked += () => Player.Game.Time.Advance(0.5);
        Player.LeaveTrip();
        Assert.Single(tracks);
    }

    [Fact]
    public void A_find_counts_on_a_trip_as_soon_as_somebody_has_it()
    {
        Start();
        Player.TakeTrip(funds: 0);
        CollectiblesManager.SpawnTripCollectable();
        PickupObject find = CollectiblesManager.Pickups[0];
        string collection = find.CollectionName;
        Player.Drag(Founder, find);
        Player.WaitUntil(() => CollectiblesManager.GetNumAcquiredInCollection(collection) == 1, seconds: 60);
        Assert.True(find.IsCarried);

        Player.Wait(0.1);
        Player.Game.Kill();
        Player.Launch();
        Player.EnterHouse();
        Player.WaitUntil(() => CollectiblesManager.HasLoaded);
        Assert.Equal(1, CollectiblesManager.GetNumAcquiredInCollection(collection));
    }

    [Fact]
    public void Who_is_called_out_of_the_lake_stands_on_the_raft()
    {
        Start();
        Player.TakeTrip(funds: 0);
        Founder.StartPlan("LakePaddling");
        Player.WaitUntil(() => Founder.IsSwimming, seconds: 60);
        Founder.StartPlan("ShakeHead");
        Assert.True(HvGrid.Instance.NodeFromWorldPoint(Founder.Position).IsWalkable);
    }

    [Fact]
    public void Whoever_swam_beside_others_swims_back_to_the_raft()
    {
        Start();
        Player.TakeTrip(funds: 0);
        Founder.StartPlan("LakePaddling");
        Player.WaitUntil(() => Founder.IsSwimming, seconds: 60);
        Founder.SetPosition(Founder.Position + new Vector3(-36, 28, 0));
        Player.WaitUntil(() => Founder.CurrentStep!.action == "go", seconds: 60);
        Assert.True(HvGrid.Instance.NodeFromWorldPoint(Founder.Position).IsWalkable);
    }

    [Fact]
    public void A_rider_can_be_lifted_off_the_carousel()
    {
        Start("2027-09-14 10:00");
        Player.TakeTrip(funds: 100);
        FamilyTripNode carousel = Attraction("Carousel");
        Player.Drag(Founder, carousel);
        Player.WaitUntil(() => carousel.GetOnState(), seconds: 40);
        Player.Click(Founder);
        Assert.True(carousel.GetOnState());

        Player.Drag(Founder, Attraction("GiantPumpkin"));
        Player.WaitUntil(() => Founder.GetCurrentPlanId() == "FairPumpkinGuess");
    }

    [Fact]
    public void The_chosen_sledge_takes_its_rider_down_and_stands_on_top_again_if_they_are_lifted_off()
    {
        Start("2027-01-10 10:00");
        Player.TakeTrip(funds: 100);
        FamilyTripNode blue = Attraction("Sledge1");
        Vector3 top = blue.Transform.Position;
        Player.Drag(Founder, blue);
        Player.WaitUntil(() => blue.Transform.Position.Y < top.Y - 100, seconds: 40);
        Founder.InvokeReward(addBehavior: true);
        Player.Wait(0.5);
        Assert.StartsWith("SitOnGround", Founder.AnimationController.CurrentAction);
        Assert.Equal(blue.GetSitPointInWorld(0).AsVector2(), Founder.Position.AsVector2());

        Player.Drag(Founder, Attraction("Snowman"));
        Assert.Equal(top, blue.Transform.Position);
    }

    [Fact]
    public void A_hooked_duck_may_bring_a_prize()
    {
        Start("2027-09-14 10:00");
        Player.TakeTrip(funds: 900);
        for (int games = 0; games < 60 && Player.TopWindow is not BasicRewardPopup; games++)
        {
            Founder.StartPlan("FairDucks");
            Finish();
        }

        Assert.IsType<BasicRewardPopup>(Player.TopWindow);
        Player.WaitUntil(() => Owned("FruitCandy") + Owned("BirthdayBalloonsStd") + Owned("ToyRobot") == 1);
    }

    [Theory]
    [InlineData(LakeDay, "LakeDucks")]
    [InlineData("2027-01-10 10:00", "SnowFox")]
    [InlineData("2027-09-14 10:00", "FairBalloons")]
    public void Visitors_picnics_and_fireworks_give_points(string day, string visit)
    {
        Start(day);
        Player.TakeTrip(funds: 900);
        Founder.StartPlan(visit);
        Player.Wait(0.5);
        AnimatedObject visitor = Assert.IsType<AnimatedObject>(Founder.planObject);
        Finish();
        Assert.Equal(3, GameSave.FamilyTripPoints);
        Assert.True(visitor == null);

        foreach (string plan in (string[])["FT-Generic-SitPicnicTable", "WatchFireworks"])
        {
            int before = GameSave.FamilyTripPoints;
            Founder.StartPlan(plan);
            Finish();
            Assert.True(GameSave.FamilyTripPoints > before, $"{plan} gave no point");
        }
    }

    [Fact]
    public void A_hot_tub_steams_on_after_a_bather_who_was_praised()
    {
        Start("2027-01-10 10:00");
        Player.TakeTrip(funds: 200);
        Founder.StartPlan("SnowHotTub");
        Player.WaitUntil(static () => Founder.planObject is not null);
        Founder.InvokeReward(addBehavior: true);
        Founder.StartPlan("ShakeHead");
        Player.Wait(1);

        Assert.True(Attraction("SteamTub").GetOnState());
    }

    [Theory]
    [InlineData(LakeDay)]
    [InlineData("2027-01-10 10:00")]
    [InlineData("2027-09-14 10:00")]
    public void A_whole_family_amuses_itself(string day)
    {
        Start(day);
        Player.Quit();
        Player.Launch();
        foreach ((string name, int years) in (ReadOnlySpan<(string, int)>)[("Bo", 30), ("Cy", 15), ("Di", 7), ("Ed", 2), ("Flo", 70)])
            Residents.Add(name, VillagerGender.male, years);
        Player.EnterHouse();
        ReadGoals();
        Player.TakeTrip(funds: 60);
        for (int frames = 0; frames < 6000; frames++)
            Player.Game.Tick(0.1);
        Player.CloseWindows();

        // By themselves, even six people don't win the second prize within ten minutes.
        Assert.InRange(GameSave.FamilyTripPoints, 10, 59);
        Player.LeaveTrip();
        Assert.Equal(6, VillagerManager.Instance.villagers.Count);
    }

    private static FamilyTripNode Attraction(string name) => World.FindAll<FamilyTripNode>().First(node => node.Name == name);

    private void Enjoy(FamilyTripNode node)
    {
        string plan = node.Design.Behaviours[0];
        Assert.True(Founder.IsBehaviourTimeOfDay(DataStorage.GetIdlePlan(plan)!.requirements), $"Nobody chooses {plan} at noon");
        Player.CloseWindows();
        ReadGoals();
        Player.WaitUntil(() => !Founder.IsHidden(), seconds: 60);
        Player.Drag(Founder, node);
        Player.WaitUntil(() => Founder.GetCurrentPlanId() == plan, seconds: 30, $"{plan} at {node.Name}");
        Assert.Same(node, Founder.currentObject);
        bool hasMoved = false;
        List<FamilyTripNode> alike = [.. World.FindAll<FamilyTripNode>().Where(one => one.ObjectType == node.ObjectType)];
        Finish(() => hasMoved |= alike.Exists(one => one.GetOnState()));
        Assert.True(hasMoved || node is not FamilyTripAnimatedNode, $"{node.Name} never moved");
    }

    private void Picnic()
    {
        Player.CloseWindows();
        Player.WaitUntil(() => !Founder.IsHidden(), seconds: 60);
        Player.Drag(Founder, World.FindAll<StationaryInteractiveObject>().First(static thing => thing.ObjectType == "PicnicTable"));
        Player.WaitUntil(() => Founder.GetCurrentPlanId() == "FT-Generic-SitPicnicTable", seconds: 30);
    }

    // The plan's id can't tell its end: the next plan is drawn in the same frame, and may be the same one again.
    private void Finish(Action? watch = null)
    {
        AbstractVillager.ActivePlan running = Founder.Plans[0];
        Player.Game.PlayUntil(IsOver, seconds: 200, frame: 0.1, wanted: $"the end of {running.plan?.id}");

        bool IsOver()
        {
            watch?.Invoke();
            return !Founder.Plans.Contains(running);
        }
    }

    private void FetchFind(string trip)
    {
        Player.CloseWindows();
        ReadGoals();
        Player.WaitUntil(() => !Founder.IsHidden(), seconds: 60);
        Player.WaitUntil(() => CollectiblesManager.Pickups.Any(pickup => pickup.CollectionName == trip), seconds: 120);
        Player.Drag(Founder, CollectiblesManager.Pickups.First(pickup => pickup.CollectionName == trip));
        Player.WaitUntil(() => CollectiblesManager.GetNumAcquiredInCollection(trip) > 0, seconds: 120);
    }
}
