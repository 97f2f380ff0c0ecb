using System.Numerics;
using Hearthvale.GardenAndLawn;
using Hearthvale.Weather;
using Navigation;
using Screens;
using UI.Store;

namespace Game.Tests.House.Resort;

public sealed class ResortWalkTests : ResortKeeper
{
    [Fact]
    public void A_family_builds_up_its_resort_and_finds_both_houses_again_after_a_restart()
    {
        Player.OpenStore(RoomStore);
        Assert.False(Player.CanClick("uiRoomsh2_SmallRoom2"));
        Player.Click("uiRoomsh2_LargeRoom1");
        Assert.True(Player.Sees("Approval 10"));
        CloseWindows();
        Build(CozyBedroom);
        BuyAndPlace("CozyBedQuilt", MiddleOf(CozyBedroom), "Cosy bedroom");
        BuyAndPlace("ResortGuestBooks", new Vector2(1540, 1420));
        Hurry(() => Guests.Count > 0, 120);

        Player.OpenStore("uiStoreResortSpecial");
        Player.Buy("h2_MaidService");
        Player.Buy("h2_GardeningService");
        Player.CloseWindow();
        Player.Click("uiStoreHospitality");
        Player.Buy("HospitalitySoap");
        Hurry(() => Workers.Exists(worker => worker.villagerType == VillagerType.maid), 10);
        Hurry(() => GameSave.GetSecondHouseTrashCount() == 0, 1500);
        GameSave.TriggerOnce("ResortOldBell");
        ResortStoryEventsManager.ForceStory("ResortGuestBook");
        Ann.StartPlan("Idle");
        Player.Drag(Ann, Thing("OfficeWorkStation1"));
        Player.WaitUntil(() => Player.TopWindow is ResortEmailScreen, 90);
        Player.Click("eEventResortGuestBookChoiceA");
        Player.Click("eOK");
        CloseWindows();
        Player.Drag(Ann, Thing("Tent"));
        Hurry(() => Ann.GetBev().Contains("VIPInsideTent") || Ann.GetSubBev().Contains("VIPInsideTent"), 30);
        string[] atTheResort = Furniture;

        // Rubbish on the ground costs approval all the time.
        Hurry(() => GameSave.GetSecondHouseTrashCount() == 0, 1500);
        VisitorCheats.RemoveAllGuestsCheat();
        GoHome();
        Assert.False(GameSave.MaidPurchased);
        string[] atHome = Furniture;
        Assert.Contains("BedPineDouble", atHome);
        Assert.Empty(atHome.Intersect(atTheResort));
        StayAway(hours: 8);
        Assert.Equal(atHome, Furniture);
        Assert.True(GameSave.ResortApproval >= 10, $"The approval is {GameSave.ResortApproval}.");

        Return();
        Assert.Equal(atTheResort, Furniture);
        Assert.True(RoomManager.IsRoomActive(CozyBedroom));
        Assert.Equal(0.03f, ApprovalController.Instance!.hospitalityMultiplier);
        Buy(Cafeteria);
        Assert.True(RoomManager.IsRoomPurchased(Cafeteria));
    }

    [Fact]
    public void Whoever_listens_to_a_story_without_a_bed_stands_beside_the_others()
    {
        FurnitureInUse.RemoveAll();
        Ann.StartPlan("TellStory");
        Villager[] listeners =
            [.. Enumerable.Range(0, 2).Select(static _ => VillagerManager.Instance.CreateVillager("", VillagerGender.male, 8))];
        foreach (Villager listener in listeners)
        {
            listener.SetPosition(Ann.Position);
            listener.UpdateCurrentNode();
            listener.StartPlan("ListenStory");
        }

        Player.Game.Play(20);
        Assert.All(listeners, static listener => Assert.Equal("ListenStory", listener.GetCurrentPlanId()));
        Assert.True(Vector3.Distance(listeners[0].Position, listeners[1].Position) > 20);
    }

    [Fact]
    public void What_stands_in_the_grounds_is_used_or_explained()
    {
        foreach ((string thing, string plan) in new[]
        {
            ("BarStool1", "SittingAtBeachBar"), ("BeachBar1", "MixingAtBeachBar"), ("Stage1", "SingingOnStage"),
            ("SpaBasin1", "RelaxingInSpaBasin"), ("DayBed1", "LyingOnSunbed"), ("BoardRack1", "ShakeHead"), ("BoatHouse1", "ShakeHead"),
        })
        {
            Player.Drag(Ann, Thing(thing));
            Assert.Equal(plan, Ann.GetCurrentPlanId());
            if (plan != "ShakeHead")
                Player.Wait(6);
            Assert.Equal(plan, Ann.GetCurrentPlanId());
        }

        Assert.True(Thing("Stage1").IsSemaphoreFree("Seat0", "Tom"));
        Player.Drag(Ann, Thing("Stage1"));
        Player.WaitFor("eSayTaken");

        WeatherManager.WeatherCheat = EWeather.Raining;
        foreach (string thing in (string[])["Stage1", "SpaBasin1", "BarStool1"])
        {
            Player.Drag(Ann, Thing(thing));
            Assert.Equal("GettingOutOfRain", Ann.GetCurrentPlanId());
        }
    }

    [Fact]
    public void Nobody_takes_a_baby_into_the_warm_basin()
    {
        GameSave.AddPendingKid(new VillagerSave());
        Ann.SetCarryingBaby(1, destroy: false);
        Assert.Equal("eSayCaringForBaby", Thing("SpaBasin1").ObserveString(Ann));
    }

    [Theory]
    [InlineData("h2_Garden1_Flower")]
    [InlineData("h2_Garden2_Flower")]
    public void Dry_flower_beds_are_watered_by_whoever_is_dropped_there(string garden)
    {
        GameSave.ResortApproval = 100;
        Build(garden);
        GardenBed beds = LawnAndGardenManager.GetActiveGardens().Single();
        Hurry(() => !beds.IsBeingWatered && beds.WaterLevel > 0, 60);
        beds.WaterLevel = 0;
        Player.Drag(Ann, MiddleOf(garden));
        Hurry(() => beds.WaterLevel > 0, 60);
    }

    [Fact]
    public void Guests_say_goodbye_as_the_resorts_plan_has_it()
    {
        VisitorCheats.SpawnGuest();
        Guests[0].StartPlan("NPCLeaving");

        Assert.Equal(DataStorage.GetGuestPlan("NPCLeaving")!.steps.Count, Guests[0].Plans[0].plan!.steps.Count);
        Assert.NotEqual(DataStorage.FindPlan("NPCLeaving")!.steps.Count, Guests[0].Plans[0].plan!.steps.Count);
    }

    [Fact]
    public void Rain_calls_no_guest_back_from_the_gate()
    {
        VisitorCheats.SpawnGuest();
        WeatherManager.WeatherCheat = EWeather.Raining;
        Guests[0].StartPlan("NPCLeaving");
        Guests[0].SetPosition(Thing("FrontGate").GetStandPointInWorld(ensureWalkablePoint: true));
        Guests[0].CurrentStep = Guests[0].Plans[0].plan!.steps[^1];
        Assert.True(Shelter.IsUnderTheSky(Guests[0].Position));
        Shelter.CallIn(Guests[0]);
        Assert.Equal("NPCLeaving", Guests[0].GetCurrentPlanId());
    }

    [Fact]
    public void Nobody_turns_off_the_shower_over_a_guest()
    {
        VisitorCheats.SpawnGuest();
        Guests[0].Dirtiness = 90;
        Guests[0].StartPlan("ShowerAnyBathroom");
        Hurry(() => Thing("Shower").PropIsActive("Shower"), 90);
        Assert.False(Rooms.IsShowerLeftOn);
    }

    [Fact]
    public void A_guest_who_complains_is_not_shown_as_happy()
    {
        VisitorCheats.SpawnGuest();
        EventManager.Game.OnVillagerSelected(Guests[0]);
        Guests[0].StartPlan("NPCLeaving");
        Player.WaitFor("Happy");
        Guests[0].StartPlan("GuestHungry");
        Player.WaitFor("Hungry");
    }

    [Fact]
    public void Guests_sleep_bathe_eat_and_leave()
    {
        GameSave.ResortApproval = 10;
        Build(CozyBedroom, Cafeteria);

        AwaitRelief(guest => guest.Hunger = 70, guest => guest.Hunger < 60);
        AwaitRelief(guest => guest.Dirtiness = 90, guest => guest.Dirtiness < 60);
        AwaitRelief(guest => guest.Energy = 2, guest => guest.Energy > 10);
        Hurry(() => Guests.Count > 0, 120);
        Villager first = Guests[0];
        Hurry(() => first == null, 1500);
        Assert.Empty(Player.Game.Errors);
    }

    [Fact]
    public void Every_room_is_bought_built_and_walked_through()
    {
        EventManager.Cloud.OnCloudScriptRequest("Deeplinking", "gift^h2_Cabin1_HauntedCabin");
        List<string> left = [.. StoreListing.Items("H2_Reno").Select(item => item.Id).OrderBy(id => !id.Contains("Room1"))];
        Assert.Equal(19, left.Count);
        while (left.Count > 0)
        {
            GameSave.ResortApproval = 200;
            CloseWindows();
            string[] round = [.. left.DistinctBy(id => id.Split('_')[1])];
            foreach (string room in round)
                Order(RoomManager.IsRoomPurchased(room) ? "Change" : "uiStoreBuy", room);
            Hurry(() => round.All(RoomManager.IsRoomActive), 500);
            VillagerManager.Instance.RemoveAllTempWorkers();
            foreach (string room in round)
                AssertReachable(room);
            left.RemoveAll(round.Contains);
        }

        Assert.Equal(7, Rooms.GetNumUpgrades());
    }

    [Fact]
    public void Changing_a_room_warns_of_its_own_furniture_and_leaves_no_guest_in_a_wall()
    {
        const string Luxury = "h2_SmallRoom1_LuxuryBedroom";
        Build(CozyBedroom);
        BuyAndPlace("CozyBedQuilt", MiddleOf(CozyBedroom), "Cosy bedroom");
        Hurry(() => Guests.Count > 0, 120);
        Guests[0].SetPosition(new Vector3(MiddleOf(CozyBedroom), 0));
        GameSave.ResortApproval = 100;
        CloseWindows();

        Player.OpenStore(RoomStore);
        Player.OrderRoom(Luxury);
        Player.Click("eCancel");
        Assert.True(RoomManager.IsRoomPurchased(Luxury));
        Assert.Contains("CozyBedQuilt", Furniture);

        CloseWindows();
        Player.OpenStore(RoomStore);
        Player.OrderRoom(Luxury, "Change");
        Player.Click("uiResortGoOn");
        // The player may go home now.
        int known = GameSave.ResortPopularity;
        Assert.Equal(ApprovalController.Instance!.GetFurniturePopularity(), known);
        Hurry(() => RoomManager.IsRoomActive(Luxury), 400);
        Assert.DoesNotContain("CozyBedQuilt", Furniture);
        Assert.All(Guests, guest => Assert.True(HvGrid.Instance.NodeFromWorldPoint(guest.Position).IsWalkable || guest.planObject != null));
    }

    [Fact]
    public void Removing_a_room_warns_of_its_own_furniture()
    {
        Build(CozyBedroom);
        BuyAndPlace("CozyBedQuilt", MiddleOf("h2_Lobby"), "Cosy bedroom");
        BuyAndPlace("CozyBedQuilt", MiddleOf("h2_Lobby"), "Cosy bedroom");

        Player.OpenStore(RoomStore);
        Player.OrderRoom(CozyBedroom, "Remove");
        Player.Click("eCancel");
        Assert.Contains("CozyBedQuilt", Furniture);

        Player.OrderRoom(CozyBedroom, "Remove");
        Player.Click("uiResortGoOn");
        Assert.DoesNotContain("CozyBedQuilt", Furniture);
    }

    [Fact]
    public void Furniture_that_a_new_wall_would_hide_is_put_away()
    {
        BuyAndPlace("ResortKidsBed", new Vector2(1930, 1450));
        Build(CozyBedroom);
        Assert.DoesNotContain("ResortKidsBed", Furniture);
    }

    /// <summary>Gives every guest a need, newcomers too, since any one of them may leave before seeing to it.</summary>
    private void AwaitRelief(Action<Villager> giveNeed, Predicate<Villager> isRelieved)
    {
        HashSet<Villager> needy = [];
        bool isDone = false;
        Hurry(() =>
        {
            Guests.FindAll(needy.Add).ForEach(giveNeed);
            return isDone |= Guests.Exists(isRelieved);
        }, 1500);
    }

    private void AssertReachable(string room)
    {
        Vector3 middle = HvGrid.Instance.FindNearestNodeAt(new Vector3(MiddleOf(room), 0), HvGrid.IsWalkablePredicate)!.WorldPosition;
        IEnumerable<Vector3> fixtures = Rooms.GetRoom(room, isSilent: false)!.objects
            .Where(thing => thing.ObjectType is "Toilet" or "HotTub" or "KitchenTable")
            .Select(thing => thing.GetStandPointInWorld(ensureWalkablePoint: true));
        foreach (Vector2 goal in fixtures.DefaultIfEmpty(middle).Select(static place => place.AsVector2()))
        {
            Island.instance!.AddOrUpdateWaypoint("Visit", goal);
            Ann.StartPlan("ConfusedTrashIsEmpty");
            Ann.InsertWalk("Visit");
            // Nobody stops where the beach bar would hide them.
            Hurry(() => Vector2.Distance(Ann.Position.AsVector2(), goal) < 135, 120, room);
        }
    }
}
