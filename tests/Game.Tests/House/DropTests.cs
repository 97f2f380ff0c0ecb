using System.Numerics;
using Engine;
using Game.Tests.Household;
using Game.Tests.Life;
using Game.Tests.Plans;
using Hearthvale.Character;

namespace Game.Tests.House;

/// <summary>Somebody who is put on a thing stays to use it.</summary>
public sealed class DropTests
{
    [Theory]
    [InlineData("Room3_SE_Inside_Mini_Spa", "Spa", 30, "RelaxingInMiniSpa")]
    [InlineData("Room6_SE_Outside_Spa", "Spa", 30, "RelaxingInSpa")]
    [InlineData("Room8_BackDeck_HotTub", "HotTub", 30, "RelaxingInHotTub")]
    [InlineData("VIP_Open", "Chaise", 30, "Sub-OnLawnChairs")]
    [InlineData("VIP_Open", "YogaStuff", 30, "Sub-OnYogaMats")]
    [InlineData("Room4_SW_Work", "workStation1Object", 8, "ChildrenPlayWorkman")]
    [InlineData("Room4_SW_Work", "WorkshopLathe", 8, "ChildrenPlayWorkman")]
    [InlineData("Room7_FrontDeck_Deluxe", "FirePit", 30, "SittingAtFirePit")]
    [InlineData("Office", "OfficeWorkStation2", 15, "BrowsingWeb")]
    [InlineData("Office", "OfficeShredder", 15, "BrowsingWeb")]
    public void A_fixture_starts_its_plan(string room, string fixture, int age, string plan)
    {
        var noon = new DateTime(2026, 6, 1, 12, 0, 0, DateTimeKind.Utc);
        using var house = new LivingHouse(1, noon, ("Ann Park", VillagerGender.female, age));
        if (!RoomManager.instance!.GetRoom(room, isSilent: false)!.IsRoomActive())
            RoomManager.BuildRoomCheat(room);
        house.Live(1);
        InteractiveObject thing = RoomManager.instance.GetRoom(room, isSilent: false)!.GetInteractiveObject(fixture)!;
        Villager ann = LivingHouse.People[0];
        ann.SetPosition(thing.GetStandPointInWorld(ensureWalkablePoint: false));
        ann.UpdateCurrentNode();

        Assert.True(thing.IsPOI() && thing.InteractWithObject(ann.Position, ann, userInteraction: true));
        house.Live(8);

        Assert.Equal(plan, ann.GetCurrentPlanId());
        Assert.Empty(house.Complaints);
        if (thing is HotspotComputers desk)
        {
            // A click on the screen doesn't leave her in the dark.
            desk.Touched(new SceneObject("Hand").Add<GameInputControl>());
            Assert.True(desk.IsAtSeat(ann) && desk.PropIsActive("OfficeWorkstation1"), $"{ann.Position}");
        }
    }

    [Fact]
    public void Four_fit_into_a_hot_tub()
    {
        var noon = new DateTime(2026, 6, 1, 12, 0, 0, DateTimeKind.Utc);
        using var house = new LivingHouse(
            1, noon, [.. Enumerable.Range(0, 5).Select(static i => ($"Ann{i} Park", VillagerGender.female, 30))]);
        RoomManager.BuildRoomCheat("Room8_BackDeck_HotTub");
        house.Live(1);
        InteractiveObject tub = Island.instance!.GetInteractiveObjectFromId("HotTub")!;

        foreach (Villager person in LivingHouse.People)
            tub.InteractWithObject(person.Position, person, userInteraction: true);

        Assert.Equal(
            [.. Enumerable.Repeat("RelaxingInHotTub", 4), "ShakeHeadNoStart"],
            LivingHouse.People.Select(static person => person.GetCurrentPlanId()));
    }

    [Fact]
    public void Who_is_sent_to_the_computer_sits_down_to_work_before_anything_is_spoilt()
    {
        using var house = new MarriedCouple();
        VillagerSkills career = house.Ann.status!.career;
        career.SetSpecificCareer(VillagerCareerObject.ActiveCareers.First(one => one.careerType == CareerType.office).name);
        career.careerLevel = 30; // nobody succeeds at this level
        InteractiveObject desk = Island.instance!.GetTarget("OfficeWorkStation1")!;
        List<string> said = LivingHouse.Listen();

        LivingHouse.Drop(house.Ann, on: desk.Owner.Get<Collider>()!.Area.Centre);

        house.Await(() => ((PeepAnimationController)house.Ann.AnimationController).IsSeated, 5);
        house.Await(() => house.Ann.GetSubBev() == "Sub-WorkFail", 30);
        Assert.Equal([Utils.Localize("eSaySpoilt").Replace("[name]", "Ann", StringComparison.Ordinal)], said);
    }

    [Fact]
    public void Who_is_put_on_a_bought_screen_sits_down_at_its_desk()
    {
        using var house = new MarriedCouple();
        InventoryInteractiveObject screen = World.FindAll<InventoryInteractiveObject>(includeInactive: true)
            .First(static bought => bought.Identifier == "OfficeWestWorkstationMonitor");
        screen.Owner.SetActive(true);

        Rect picture = screen.Owner.Get<Collider>()!.Area;
        LivingHouse.Drop(house.Ann, on: new Vector2(picture.Centre.X, picture.Max.Y - 2));

        Assert.Equal("OfficeWorkStation1", house.Ann.currentObject?.Identifier);
    }

    [Fact]
    public void Who_is_lifted_from_a_piece_of_work_says_so()
    {
        using var house = new MarriedCouple();
        List<string> said = LivingHouse.Listen();
        Villager? shown = null;
        EventManager.Game.DealerSay += _ => shown = VillagerSelectionAndReportController.SelectedVillager;
        house.Tom.StartPlan("OfficeCarreerWork");
        LivingHouse.Lift(house.Tom);
        Assert.Empty(said); // he had only set out
        house.Ann.StartPlan("OfficeCarreerWork");
        house.Await(() => ((PeepAnimationController)house.Ann.AnimationController).IsSeated, 30);
        LivingHouse.Lift(house.Ann);
        Assert.Equal([Utils.Localize("eSayTakenFromWork")], said);
        Assert.Equal(house.Ann, shown);
    }

    [Fact]
    public void Nobody_at_work_loses_their_desk_while_they_are_at_the_phone()
    {
        using var house = new MarriedCouple();
        InteractiveObject desk = Island.instance!.GetTarget("OfficeWorkStation1")!;
        house.Ann.StartPlan("OfficeCarreerWork");
        house.Await(() => house.Ann.AnimationController.CurrentAction is "Phone" or "Reach", 90);

        LivingHouse.Drop(house.Tom, on: desk.Owner.Get<Collider>()!.Area.Centre);
        house.Live(1);

        Assert.Equal("OfficeCarreerWork", house.Ann.GetBev());
    }

    [Fact]
    public void The_toolbox_says_nothing_to_somebody_who_picks_up_litter_before_it()
    {
        using var house = new MarriedCouple();
        house.Live(0.2);
        PlaceableInteractiveObject toolbox = World.FindAll<PlaceableInteractiveObject>().First(piece => piece.ObjectType == "BasicToolBox");
        Vector2 middle = toolbox.Owner.Get<Collider>()!.Area.Centre;
        int index = CollectiblesManager.SpawnTrash(TrashKind.Smudge.Name, TrashKind.Smudge.Ground);
        PickupObject smudge = CollectiblesManager.Pickups.Single(piece => piece.TrashIndex == index);
        smudge.Transform.Position = new Vector3(middle, smudge.Transform.Position.Z);
        List<string> said = LivingHouse.Listen();

        LivingHouse.Drop(house.Ann, on: middle);
        house.Live(1);

        Assert.Same(smudge, house.Ann.currentObject);
        Assert.DoesNotContain(Utils.Localize("NothingIsBroken"), said);
    }

    [Fact]
    public void Whoever_is_held_over_the_ringing_phone_wonders_who_calls()
    {
        using var house = new MarriedCouple();
        InteractiveObject phone = World.Find<HotspotOfficePhone>()!;
        Assert.Equal("ObserveOfficePhone", phone.ObserveString(house.Ann));

        GameSave.IslandEventPending = ["TheCharityCall"];

        Assert.Equal("ObserveRingingPhone", phone.ObserveString(house.Ann));
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void Nobody_is_dropped_on_a_pile_without_socks(int socks, bool isThere)
    {
        using var house = new MarriedCouple();
        SockPileInterObject pile = SockPileInterObject.Instance!;
        for (int i = 0; i < socks; i++)
            pile.addSock();
        LivingHouse.Hold(house.Ann, over: pile.Owner.Get<PolygonCollider>()!.Area.Centre);
        Assert.Equal(isThere, house.Ann.GetStopDragHits().Contains(pile));
    }

    [Theory]
    [InlineData(0, -18)]
    [InlineData(-18, 0)]
    [InlineData(-18, 24)]
    public void A_drop_on_any_part_of_a_chair_is_meant_for_its_desk(int x, int y)
    {
        using var house = new MarriedCouple();
        InteractiveObject desk = Island.instance!.GetTarget("OfficeWorkStation1")!;
        LivingHouse.Hold(house.Ann, over: desk.GetSitPointInWorld(0).AsVector2() + new Vector2(x, y));
        Assert.Contains(desk, house.Ann.GetStopDragHits());
    }

    [Theory]
    [InlineData("SleepAdult")]
    [InlineData("FeelingVerySick")]
    public void Nobody_makes_the_bed_around_a_sleeper(string plan)
    {
        using var house = new MarriedCouple();
        house.Tom.Energy = 10;
        house.Tom.StartPlan(plan);
        house.Await(() => house.Tom.AnimationController.CurrentAction?.Contains("Sleep", StringComparison.Ordinal) == true, seconds: 60);
        house.Ann.Energy = 100;
        InteractiveObject bed = house.Tom.planObject!;

        bed.InteractWithObject(house.Ann.Position, house.Ann, userInteraction: true);
        Assert.Equal("SleepAdult", house.Ann.GetCurrentPlanId());

        house.Ann.StartPlan("MakingAdultBed");
        house.Live(1);
        Assert.Equal("Sub-MakingAdultBed-0", house.Ann.GetSubBev());
    }

    [Theory]
    [InlineData(12, "MakingAdultBed", "JumpOnBed")]
    [InlineData(22, "SleepAdult", "SleepKids")]
    public void Whoever_is_put_to_bed_at_night_sleeps(int hour, string parents, string childs)
    {
        var start = new DateTime(2026, 6, 1, hour, 0, 0, DateTimeKind.Utc);
        using var house = new LivingHouse(1, start, ("Ann Park", VillagerGender.female, 30), ("Ben Park", VillagerGender.male, 8));
        house.Live(0.2);
        InteractiveObject bed = Island.instance!.GetTargetsType<AdultBedIntObject>().First();
        foreach ((Villager person, string plan) in LivingHouse.People.Zip([parents, childs]))
        {
            person.Energy = 60;
            bed.InteractWithObject(person.Position, person, userInteraction: true);
            Assert.Equal(plan, person.GetCurrentPlanId());
            person.GiveUp();
        }
    }

    [Theory]
    [InlineData(30, "Sub-MakingChildrenBedNoFreeBed")]
    [InlineData(7, "JumpOnBed")]
    public void Whoever_is_awake_and_finds_no_place_beside_a_sleeper_stays_awake(int age, string plan)
    {
        var noon = new DateTime(2026, 6, 1, 12, 0, 0, DateTimeKind.Utc);
        using var house = new LivingHouse(1, noon, ("Ann Park", VillagerGender.female, age), ("Kim Park", VillagerGender.female, 8));
        house.Live(0.2);
        (Villager ann, Villager kim) = (LivingHouse.People[0], LivingHouse.People[1]);
        (ann.Energy, kim.Energy) = (100, 10);
        kim.StartPlan("SleepKids");
        house.LiveUntil(kim.IsAsleep, seconds: 60);
        InteractiveObject bed = kim.planObject!;

        bed.InteractWithObject(ann.Position, ann, userInteraction: true);
        house.Live(1);

        Assert.Equal(plan, ann.GetCurrentPlanId());
        Assert.Equal(age < 18, ann.planObject != bed);
    }

    [Fact]
    public void Who_repairs_gets_past_those_who_only_panic()
    {
        using var house = new MarriedCouple();
        Breakdowns.KitchenSink.TryStart();
        house.Ann.StartPlan("FixingKitchenSink");

        house.Await(
            () =>
            {
                if (house.Tom.GetCurrentPlanId() != "FreakOutKitchenSinkLeak")
                    house.Tom.StartPlan("FreakOutKitchenSinkLeak");
                return !Breakdowns.KitchenSink.IsActive;
            },
            120);
    }

    [Fact]
    public void Nobody_waits_for_their_turn_to_panic()
    {
        using var house = new MarriedCouple();
        Breakdowns.KitchenSink.TryStart();
        house.Tom.SetPosition(new Vector3(TakingTurns.PlaceAt(Island.instance!.GetTarget("KitchenSink")!, house.Tom), 0));
        house.Tom.SetIdlePlan(Couple.Plan("Rest", Couple.Wait(9999)), forgetPlans: true, triggerAbort: true);

        house.Ann.StartPlan("FreakOutKitchenSinkLeak");

        house.Await(() => house.Ann.AnimationController.CurrentAction == "Panic", 40);
    }

    [Theory]
    [InlineData(2, false)]
    [InlineData(1, true)] // when the house opens
    public void Nobody_panics_in_the_shower(int seed, bool isThere)
    {
        using var house = new MarriedCouple(seed);
        Breakdowns.Shower.TryStart();
        house.Ann.StartPlan("FreakOutShowerLeak");
        while (isThere && house.Ann.CurrentStep?.data.miscStr != "Panic")
            house.Ann.AdvanceCurrentPlan();

        house.Await(() => house.Ann.AnimationController.CurrentAction == "Panic", 40);

        Assert.Null(ObjectLook.FindSeat(house.Ann.Position.AsVector2()));
    }

    [Theory]
    [InlineData("KitchenFridge", "kitchensink")]
    [InlineData("BathroomSink", "toilet")]
    [InlineData("BathroomSink", "toilet", "brsink")]
    public void A_drop_on_the_middle_of_a_thing_is_not_meant_for_a_leak_beside_it(string thing, params string[] leaks)
    {
        using var house = new Couple();
        foreach (string leak in leaks)
            Breakdowns.OfKind(leak)!.TryStart();
        InteractiveObject meant = World.FindAll<InteractiveObject>().First(one => one.Identifier == thing);

        LivingHouse.Hold(Couple.Ann, over: meant.Owner.Get<PolygonCollider>()!.Area.Centre);

        Assert.Same(meant, GameController.WithinPointOfInterest(Couple.Ann.Transform));
    }

    [Fact]
    public void Clogged_bathrooms_keep_nobody_from_the_workshop()
    {
        using var house = new Couple();
        RoomManager.instance!.TurnRoomOn(RoomManager.instance.workshopIds[0], noWorkers: true);
        house.Live(1);
        Assert.True(Breakdowns.Clog.TryStart());
        Couple.Ann.status!.career.SetSpecificCareer("blacksmith");
        InteractiveObject bench = World.FindAll<InteractiveObject>().First(static one => one.Identifier == "workStation1Object");

        bench.InteractWithObject(Couple.Ann.Position, Couple.Ann, userInteraction: true);

        Assert.Equal("WorkThisWorkshop", Couple.Ann.GetBev());
    }

    [Theory]
    [InlineData("OfficeWorkStation1", CareerType.office)]
    [InlineData("KitchenCounter", CareerType.kitchen)]
    public void Who_is_sent_to_work_with_a_baby_names_the_baby(string place, CareerType trade)
    {
        using var house = new MarriedCouple();
        house.Ann.status!.career.SetSpecificCareer(VillagerCareerObject.ActiveCareers.First(one => one.careerType == trade).name);
        house.Ann.status.isPregnant = true;
        house.Ann.SetCarryingBaby(1, destroy: false);
        List<string> said = LivingHouse.Listen(to: house.Ann);
        InteractiveObject thing = Island.instance!.GetTarget(place)!;
        house.Ann.SetPosition(thing.GetStandPointInWorld(ensureWalkablePoint: false));

        Assert.Equal("eSayCaringForBaby", thing.ObserveString(house.Ann));
        thing.InteractWithObject(house.Ann.Position, house.Ann, userInteraction: true);
        house.Live(3);

        Assert.Equal([Utils.Localize("eSayCaringForBaby")], said);
    }

    [Theory]
    [InlineData("TreadmillStd", true)]
    [InlineData("KidsPool", true)]
    [InlineData("FamilyFitTV", false)]
    public void Whoever_cares_for_a_baby_knows_what_it_keeps_them_from(string item, bool refuses)
    {
        using var house = new MarriedCouple();
        Pregnancy.Impregnate(house.Ann, house.Tom, twins: false, triplets: false);
        PlaceableInteractiveObject thing = FurnishedHouse.Take(item);
        FurnishedHouse.Drop(thing, new Vector2(1150, 1060));

        Assert.Equal(refuses, thing.ObserveString(house.Ann) == "eSayCaringForBaby");
        thing.InteractWithObject(house.Ann.Position, house.Ann, userInteraction: true);

        Assert.Equal(refuses, house.Ann.GetCurrentPlanId() == "ShakeHead");
    }

    [Fact]
    public void Who_goes_to_bed_lets_their_partner_sleep_on()
    {
        using var house = new MarriedCouple();
        InteractiveObject bed = World.FindAll<InteractiveObject>().First(static one => one.ObjectType == "AdultBedFurn");
        (house.Tom.Energy, house.Ann.Energy) = (10, 10);
        bed.InteractWithObject(house.Tom.Position, house.Tom, userInteraction: true);
        house.Await(() => ((PeepAnimationController)house.Tom.AnimationController).IsSeated, 300);

        LivingHouse.Drop(house.Ann, on: house.Tom.MyCollider!.Area.Centre);

        house.Live(20);
        Assert.Equal(("SleepAdult", "SleepAdult"), (house.Tom.GetCurrentPlanId(), house.Ann.GetCurrentPlanId()));
    }

    [Theory]
    [InlineData("Room4_SW_Work", "seat1Object", "ChildrenPlayWorkman")]
    [InlineData("Room8_BackDeck_HotTub", "HotTubSteps", "RelaxingInHotTub")]
    public void Whoever_is_put_on_a_stool_or_steps_uses_what_they_belong_to(string room, string part, string plan)
    {
        var noon = new DateTime(2026, 6, 1, 12, 0, 0, DateTimeKind.Utc);
        using var house = new LivingHouse(1, noon, ("Ben Park", VillagerGender.male, 8));
        RoomManager.BuildRoomCheat(room);
        house.Live(1);
        InteractiveObject thing = RoomManager.instance!.GetRoom(room, isSilent: false)!.GetInteractiveObject(part)!;

        LivingHouse.Drop(LivingHouse.People[0], on: thing.Owner.Get<Collider>()!.Area.Centre);

        Assert.Equal(plan, LivingHouse.People[0].GetCurrentPlanId());
    }

    [Theory]
    [InlineData("AdultBedFurn")]
    [InlineData("KidsBedFurn")]
    public void A_pet_stays_on_the_bed_on_which_it_was_put(string type)
    {
        using var house = new MarriedCouple();
        Pet.AdoptPetCheat("Cat");
        Pet cat = VillagerManager.Instance.Pets[0];
        house.Live(0.2);
        Rect bed = World.FindAll<InteractiveObject>().First(one => one.ObjectType == type).Owner.Get<Collider>()!.Area;
        Vector2 blanket = bed.Centre with { Y = bed.Min.Y + bed.Height * 0.3f };

        Drop(blanket);
        Assert.Equal(blanket, cat.Position.AsVector2());

        Drop(bed.Centre with { Y = bed.Min.Y + bed.Height * 0.7f }); // on the pillows
        Assert.True(bed.Contains(cat.Position.AsVector2()) && IsSeen());

        Drop(bed.Centre with { Y = bed.MaxY + 60 }); // on the wall at the bed's head
        Assert.True(IsSeen());

        bool IsSeen() => !DepthOrder.Hides(cat.Position.AsVector2(), size: 0);

        void Drop(Vector2 place)
        {
            cat.CanDrag(new SceneObject("Hand").Add<GameInputControl>());
            cat.SetPosition(new Vector3(place, 0) - VillagerSelectionAndReportController.DragOffset);
            cat.StopDrag();
        }
    }

    [Fact]
    public void Whoever_is_held_over_the_fridge_when_a_window_opens_stands_before_it()
    {
        using var house = new MarriedCouple();
        Rect fridge = World.FindAll<InteractiveObject>().First(static one => one.Identifier == "KitchenFridge").Owner.Get<Collider>()!.Area;
        GameInputControl hand = GameController.GetInputController()!;
        hand.GrabbingItemFromInventory(house.Ann.Owner);
        house.Ann.CanDrag(hand);
        house.Ann.SetPosition(new Vector3(fridge.Centre, 0) - VillagerSelectionAndReportController.DragOffset);

        hand.CancelInput();

        Assert.False(house.Ann.Dragging || DepthOrder.Hides(house.Ann.Position.AsVector2()));
    }

    [Fact]
    public void Whoever_is_refused_by_a_thing_is_not_sent_behind_the_wall_to_a_worker()
    {
        using var house = new MarriedCouple();
        VillagerSave status = Someone.Aged(40);
        status.tempWorker = true;
        Villager maid = VillagerManager.Instance.CreateVillager(status, VillagerType.maid, dontSetId: false)!;
        house.Live(0.1);
        maid.SetPosition(new Vector3(1476, 1700, 0));

        LivingHouse.Drop(house.Ann, on: new Vector2(1466, 1705));

        Assert.Equal("Office", RoomManager.instance!.RoomAt(house.Ann.Position.AsVector2())?.roomID);
    }

    [Theory]
    [InlineData(1640, 1690, "Office")]
    [InlineData(1640, 1760, null)] // the grass behind
    [InlineData(1748, 1588, "Office")] // low on its wall, where the wall of the next room begins
    public void Whoever_is_let_go_over_a_high_wall_stands_in_the_room_before_it(int x, int y, string? room)
    {
        using var house = new MarriedCouple();
        RoomManager.BuildRoomCheat("Room1_BasicUpgrade_Paired_Rooms");
        house.Live(1);

        LivingHouse.Drop(house.Ann, on: new Vector2(x, y));

        Assert.Equal(room, RoomManager.instance!.RoomAt(house.Ann.Position.AsVector2())?.roomID);
    }
}
