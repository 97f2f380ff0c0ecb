using System.Numerics;
using Engine;
using Game.Tests.Plans;
using Screens;

namespace Game.Tests.House;

public sealed class BreakdownWalkTests : HouseKeeper
{
    private static bool IsBroken => Island.instance!.IsAnyMalfunctionActive();

    [Fact]
    public void The_family_mends_what_it_can()
    {
        Furnish("Washer", new Vector2(1500, 1150));
        Player.Game.Time.Advance(400);
        (string Kind, string Dropped)[] repairs =
        [
            ("kitchensink", "KitchenSink"), ("brsink", "BathroomSink"), ("toilet", "HouseholdTools"), ("toilet", "Toilet"),
            ("shower", "Shower"),
            ("stovefire", "FireExtinguisher"), ("dryer", "WasherBroken"),
        ];
        foreach ((string kind, string dropped) in repairs)
        {
            LetBreak(kind);
            Player.Drag(Ann, Thing(dropped));
            Hurry(() => !IsBroken && !Rooms.ActiveMalfunctions(), 120, kind);
        }

        Assert.True(FurnitureOnMapManager.Instance.HasFurniture("Washer"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_extinguisher_is_taken_to_the_fire_and_comes_back(bool isCalledAway)
    {
        Player.Game.Time.Advance(400);
        LetBreak("stovefire");
        InteractiveObject extinguisher = Thing("FireExtinguisher");
        Player.Drag(Ann, extinguisher);
        Hurry(() => Ann.HasCarryingObject("FoamingExtinguisher"), 60);
        Assert.False(extinguisher.Owner.ActiveSelf);

        if (isCalledAway)
            Ann.StartPlan("Confused");

        Hurry(() => extinguisher.Owner.ActiveSelf && !Ann.IsCarryingObjects(), 60);
        Assert.Equal(isCalledAway, Breakdowns.Stove.IsActive);
        Assert.Equal(1, FurnitureOnMapManager.Instance.AmountFurniture("FireExtinguisher"));
    }

    [Fact]
    public void Nothing_is_put_where_the_extinguisher_comes_back_to()
    {
        Player.Game.Time.Advance(400);
        LetBreak("stovefire");
        InteractiveObject extinguisher = Thing("FireExtinguisher");
        Player.Drag(Ann, extinguisher);
        Hurry(() => !extinguisher.Owner.ActiveSelf, 60);

        PlaceableInteractiveObject second = Furnish("FireExtinguisher", extinguisher.Transform.Position.AsVector2());

        Assert.False(extinguisher.Owner.ActiveSelf);
        Assert.False(second.Owner.Get<Standing>()!.Ground.Overlaps(extinguisher.Owner.Get<Standing>()!.Ground));
    }

    [Theory]
    [InlineData("toilet", 1304, 1660)] // half a step to the right, on the edge of the sink
    [InlineData("toilet", 1260, 1622)] // in front of the puddle
    [InlineData("kitchensink", 1080, 1370)] // on the puddle
    public void A_drop_beside_a_leak_is_meant_for_the_leak(string kind, float x, float y)
    {
        Player.Game.Time.Advance(400);
        LetBreak(kind);
        // Nobody who is sent to a repair panics about this.
        Breakdowns.Fridge.Start();

        Player.Drag(Ann, new Vector2(x, y));

        Hurry(() => !Breakdowns.OfKind(kind)!.IsActive, 120);
    }

    [Fact]
    public void Of_two_leaking_toilets_the_one_that_takes_the_drop_is_repaired()
    {
        RoomManager.BuildRoomCheat("Room3_SE_Inside_Bath");
        CloseWindows();
        Player.Game.Time.Advance(400);
        Room bathroom = Rooms.GetRoom("Room3_SE_Inside_Bath", isSilent: false)!;
        foreach (Room room in new[] { Rooms.GetRoom("Bathroom", isSilent: false)!, bathroom })
            Rooms.BreakIn(room, Breakdowns.Toilet);

        Player.Drag(Ann, bathroom.Owner.GetInChildren<ToiletInterObject>()!);

        Hurry(() => !bathroom.PropIsActive(Breakdowns.Toilet.Sign), 120);
        Assert.True(Breakdowns.Toilet.IsActive);
    }

    [Fact]
    public void Who_is_sent_to_cook_repairs_what_they_need_for_it_or_says_why_not()
    {
        int sentToWork = 0;
        EventManager.Game.SentToWork += () => sentToWork++;
        PlaceableInteractiveObject table = Furnish("Rectangle", new Vector2(1500, 1150));
        Player.Game.Time.Advance(400);
        LetBreak("fridge");
        Send(Thing("KitchenTable"), "ShakeHead");
        Island.ClearAllMalfunctions();

        LetBreak("stovefire");
        Send(table, "FixingStove");
        Assert.DoesNotContain(Ann, table.villagerInteractingWith);
        Ann.status!.career.SetSpecificCareer("PastryDesigner");
        Send(Thing("KitchenSink"), "FixingStove");
        Hurry(() => !IsBroken, 120);
        Assert.Equal(0, sentToWork);

        Send(Thing("KitchenSink"), "WorkKitchen0");
        Assert.Equal(1, sentToWork);

        void Send(InteractiveObject thing, string plan)
        {
            // So hungry, nobody cares about breakdowns by themselves.
            Ann.Hunger = 90;
            Player.Drag(Ann, thing);
            Hurry(() => Ann.GetBev() == plan, 60, plan);
        }
    }

    [Fact]
    public void A_machine_from_the_save_burns_and_is_of_use_again_beside_its_twin()
    {
        Furnish("Washer", new Vector2(1500, 1150));
        Furnish("Washer", new Vector2(1600, 1100));
        StayAway(hours: 0.2);
        FurnitureOnMapManager furniture = FurnitureOnMapManager.Instance;
        LetBreak("dryer");
        PlaceableInteractiveObject broken = furniture.GetRandomFurnitureOfType("WasherBroken")!;
        Assert.True(broken.PropIsActive("Fire"));

        furniture.ReplaceBrokenLaundry(broken);

        Assert.Equal(2, furniture.CountObjectType("LaundryWasherFurn"));
    }

    [Fact]
    public void A_burnt_machine_is_rid_of_its_arrows_and_goes_into_the_bar()
    {
        PlaceableInteractiveObject washer = Furnish("Washer", new Vector2(1500, 1150));
        ObjectPlacementRotation arrows = global::House.GetFurnitureArrows()!;
        Player.Click("uiHudDecorate");
        Player.Click(washer);
        Assert.Equal(washer, arrows.currentObject);
        MachineFire.BreakAny();
        Player.Wait(1);
        Assert.False(arrows.GetInUse());
        PlaceableInteractiveObject burnt = FurnitureOnMapManager.Instance.GetRandomFurnitureOfType("WasherBroken")!;
        Assert.True(burnt.ContentAdder!.IsLaid, "Other furniture could be put into it.");

        Player.Drag(burnt, "ItemIcons");

        Assert.Equal(1, InventoryBar.Instance.Stock.CountOf("WasherBroken"));
    }

    [Fact]
    public void A_time_warp_mends_burnt_machines_too_and_nobody_comes_for_them()
    {
        Furnish("Washer", new Vector2(1500, 1150));
        Furnish("Washer", new Vector2(1600, 1100));
        MachineFire.BreakAny();
        MachineFire.BreakAny();
        Player.Wait(1);
        RepairCalls.SpawnRepairPerson("Appliance");
        // The next check comes in the frame in which the machines are mended.
        Player.Game.Time.Advance(400);
        Draw("dryer");
        GameSave.MalfunctionTimer = GameSystem.GetGameDateTime();

        GameController.TimeWarp(asCheat: true, cheatTime: 60);
        Player.Wait(1);

        Assert.Equal((false, 0), (IsBroken, GameSave.CalledRepairs.Count));
        Assert.Equal(2, FurnitureOnMapManager.Instance.CountObjectType("LaundryWasherFurn"));
        Assert.Equal((2, 0), (GameSave.GetServerInventoryItemCount("Washer"), GameSave.GetServerInventoryItemCount("WasherBroken")));
    }

    [Fact]
    public void Nobody_is_paid_who_has_nothing_to_repair()
    {
        Player.Game.Time.Advance(400);
        LetBreak("kitchensink");
        Player.Drag(Ann, World.Find<HotspotOfficePhone>()!);
        Hurry(() => Player.TopWindow is PhoneServiceScreen, 60);
        Player.Click("uiPhonePlumber");
        Island.ClearAllMalfunctions();
        int coins = GameSave.GetCurrency(Currency.Coins);
        Player.Click("eSayBuy");

        Player.WaitUntil(() => Player.SeesPartOf(Utils.Localize("NoNeedOfRepairServices")));
        Player.Click("eOK");
        Player.Click("uiPhonePlumber");
        Player.WaitUntil(() => Player.SeesPartOf(Utils.Localize("NoNeedOfRepairServices")));
        Assert.Equal((coins, 0), (GameSave.GetCurrency(Currency.Coins), GameSave.CalledRepairs.Count));
    }

    [Fact]
    public void The_phone_book_stays_open_while_something_else_needs_repair()
    {
        GameSave.SetCurrency(Currency.Coins, 1000);
        Breakdowns.Fridge.Start();
        Island.MakeAnts();
        Player.Drag(Ann, World.Find<HotspotOfficePhone>()!);
        Hurry(() => Player.TopWindow is PhoneServiceScreen, 60);
        Player.Click("uiPhoneAppliance");
        Player.Click("eSayBuy");
        Assert.True(Player.SeesPartOf(Utils.Localize("uiPhoneAppliance")));
        Player.Click("uiPhoneExterminator");
        Player.Click("eSayBuy");
        Player.Wait(1);

        Assert.IsNotType<PhoneServiceScreen>(Player.TopWindow);
        Assert.Equal(["ApplianceRepair", "TechFixingBugs"], GameSave.CalledRepairs);
    }

    [Fact]
    public void A_called_worker_mends_every_kind()
    {
        Furnish("Dryer", new Vector2(1500, 1150));
        Furnish("FlatScreenSmall", new Vector2(1600, 1100));
        Player.Game.Time.Advance(400);
        (string Service, string Kinds)[] services =
        [
            ("Plumber", "kitchensink brsink toilet shower cloggedbr"), ("Appliance", "stovefire fridge dryer"), ("Exterminator", "ants"),
            ("Internet", "internet"), ("Computer", "computer"), ("CableTV", "cable"),
        ];
        foreach ((string service, string kinds) in services)
            foreach (string kind in kinds.Split(' '))
            {
                LetBreak(kind);
                CallRepair(service);
                Hurry(() => !IsBroken && !Rooms.ActiveMalfunctions(), 180, kind);
                Hurry(() => GameSave.CalledRepairs.Count == 0, 180, kind);
            }
    }

    [Fact]
    public void A_worker_goes_home_when_the_family_has_mended_it_first()
    {
        Player.Game.Time.Advance(400);
        LetBreak("kitchensink");
        CallRepair("Plumber");
        Hurry(() => Workers.Exists(Breakdowns.KitchenSink.IsRepairedBy), 60);
        EventManager.Game.OnPropDeactivate(Breakdowns.KitchenSink.Sign);
        Decisions.All[Breakdowns.KitchenSink.RepairedLabel](Ann);

        Assert.DoesNotContain(Workers, Breakdowns.KitchenSink.IsRepairedBy);
        Hurry(() => GameSave.CalledRepairs.Count == 0 && Workers.Count == 0, 60);
    }

    [Fact]
    public void A_worker_who_was_paid_before_the_game_closed_comes_afterwards()
    {
        Player.Game.Time.Advance(400);
        LetBreak("fridge");
        GameSave.SetCurrency(Currency.Coins, 50);
        CallRepair("Appliance");
        Assert.Equal(["ApplianceRepair"], GameSave.CalledRepairs);
        Assert.False(RepairCalls.IsNeeded("Appliance"));

        Player.ComeBackAfter(TimeSpan.FromMinutes(30));
        Assert.True(IsBroken);
        Hurry(() => !IsBroken, 180);
    }

    [Fact]
    public void A_worker_who_is_taken_away_before_the_repair_comes_again()
    {
        Player.Game.Time.Advance(400);
        LetBreak("fridge");
        CallRepair("Appliance");
        VillagerManager.Instance.RemoveAllTempWorkers();

        Hurry(() => !IsBroken, 180);
    }

    [Theory]
    [InlineData("Dryer", "dryer", "Appliance")]
    [InlineData("FlatScreenSmall", "cable", "CableTV")]
    public void A_worker_follows_what_is_moved_before_it_is_repaired(string item, string kind, string service)
    {
        Furnish(item, new Vector2(1500, 1150));
        Player.Game.Time.Advance(400);
        LetBreak(kind);
        CallRepair(service);
        PlaceableInteractiveObject? broken = null;
        Hurry(() => (broken = Workers.Select(static worker => worker.planObject).OfType<PlaceableInteractiveObject>().FirstOrDefault())
            is not null, 120);

        Player.Click("uiHudDecorate");
        // The worker asks for the next job meanwhile.
        Player.Drag(broken!, new Vector2(1600, 1100), whileHeld: () => Player.Wait(10));
        Player.Click("Done");
        Hurry(() => !IsBroken, 180);
    }

    [Fact]
    public void A_plumber_outlasts_whoever_stands_at_the_sink()
    {
        InteractiveObject sink = Thing("KitchenSink");
        Breakdowns.KitchenSink.Start();
        RepairCalls.SpawnRepairPerson("Plumber");
        Ann.SetPosition(sink.Transform.Position + new Vector3(sink.GetStandPoint(Ann), 0));
        Ann.UpdateCurrentNode();
        Ann.SetIdlePlan(Couple.Plan("Rest", Couple.Wait(150)), forgetPlans: true, triggerAbort: true);

        Hurry(() => !IsBroken, 400);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_repairer_who_is_driven_away_comes_again(bool isPraised)
    {
        Breakdowns.KitchenSink.Start();
        RepairCalls.SpawnRepairPerson("Plumber");
        Villager worker = Workers.Single();
        Hurry(() => worker.AnimationController.CurrentAction?.StartsWith("Repair", StringComparison.Ordinal) == true, 120);
        for (int i = 0; i < 3 && worker.GetBev() != "RunAway"; i++)
        {
            if (isPraised)
                worker.InvokeReward(addBehavior: false);
            else
                worker.InvokeScolding();
        }

        Hurry(() => worker == null, 120);
        Hurry(() => !IsBroken, 400);
    }

    [Fact]
    public void One_repairer_sees_to_all_that_is_theirs_until_they_leave()
    {
        Player.Game.Time.Advance(400);
        LetBreak("computer");
        Breakdowns.Internet.TryStart();
        CallRepair("Computer");
        Assert.False(RepairCalls.IsNeeded("Internet"));
        Hurry(() => !IsBroken, 240);

        Hurry(() => VillagerManager.Instance.tempWorkers.Exists(worker => worker.GetCurrentPlanId() == "NPCLeaving"), 60);
        Breakdowns.Internet.TryStart();
        Assert.True(RepairCalls.IsNeeded("Internet"));
    }

    [Fact]
    public void A_second_call_stays_owed_when_the_first_worker_goes_home()
    {
        RepairCalls.SpawnRepairPerson("Plumber");
        RepairCalls.SpawnRepairPerson("Plumber");
        RepairCalls.EndVisit(VillagerType.plumbingRepair);

        Assert.Equal(["PlumbingRepair"], GameSave.CalledRepairs);
    }

    [Fact]
    public void A_set_that_is_put_up_during_an_outage_shows_it_over_its_programme_and_stays_off()
    {
        Island.BreakCable();
        PlaceableInteractiveObject set = Furnish("FlatScreenSmall", new Vector2(1600, 1100));

        Assert.True(set.PropIsActive("MalfunctionCableTV"));
        Assert.Equal("MalfunctionCableTV", set.props.MinBy(prop => prop!.Transform.Position.Z)!.id);
        Assert.False(set.GetOnState());
    }

    [Fact]
    public void A_film_takes_the_place_of_the_sign_of_an_outage()
    {
        Island.BreakCable();
        Prop sign = Furnish("FlatScreenSmall", new Vector2(1600, 1100)).props.Find(prop => prop!.id == "MalfunctionCableTV")!;
        EventManager.Cloud.OnCloudScriptRequest("Deeplinking", "gift^Movie1");
        Player.WaitUntil(() => GameSave.IsServerInventoryItemAcquired("Movie1"));

        Player.Use("Movie1", Ann);
        Hurry(() => !sign.Owner.ActiveSelf, 30);
        Hurry(() => sign.Owner.ActiveSelf, 400);
    }

    [Fact]
    public void Nothing_breaks_in_the_first_minutes_or_beyond_its_cap()
    {
        Draw("fridge");
        Island.instance!.CheckForMalfunction();
        Assert.False(IsBroken);

        Player.Game.Time.Advance(400);
        GameSave.SetWorldState(WorldState.Fridge, Rooms.MalfunctionCap("Fridge"));
        Island.instance.CheckForMalfunction();
        Draw("cable");
        Island.instance.CheckForMalfunction();
        Assert.False(IsBroken);
    }

    private static void Draw(string kind) => SimLoopInfo.GetMalfunctionWeightData().malWeights = new() { [kind] = 1 };

    /// <summary>Brings the next check forward and loads its dice.</summary>
    private void LetBreak(string kind)
    {
        Draw(kind);
        GameSave.MalfunctionTimer = GameSystem.GetGameDateTime();
        Hurry(() => IsBroken, 20, kind);
    }
}
