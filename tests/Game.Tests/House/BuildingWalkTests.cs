using System.Numerics;
using Engine;
using Navigation;
using Screens;
using UI.Store;

namespace Game.Tests.House;

public sealed class BuildingWalkTests : HouseKeeper
{
    private const string Entrance = "Room2_BasicUpgrade_Entrance", Paired = "Room1_BasicUpgrade_Paired_Rooms";
    private const string EastBathroom = "Room1_EastBathroomUpgrade", TopRoom = "Room0_BasicUpgrade_Top_Room";
    private const string SmallDeck = "Room8_BackDeck_Small", LargeDeck = "Room8_BackDeck_Large", HotTub = "Room8_BackDeck_HotTub";

    [Fact]
    public void A_room_is_bought_built_and_furnished_with_what_stood_there()
    {
        Player.Drag(Ann, Thing("BedPineDouble"));
        Buy(TopRoom);
        Assert.True(RoomManager.IsRoomActive("Room0_Construction"));
        Assert.False(FurnitureOnMapManager.Instance.HasFurniture("BedPineDouble"));

        Hurry(() => Workers.Count(builder => IsIn(TopRoom, builder)) == 5, 90);
        Assert.False(RoomManager.IsRoomActive(TopRoom));
        Hurry(() => Player.TopWindow is HomeRenoScreenAnimated, 300);
        Assert.True(RoomManager.IsRoomActive(TopRoom));
        Hurry(() => !Workers.Exists(IsBuilder), 120);

        Player.LookAt(MiddleOf(TopRoom));
        Player.Drag(Player.FindInBar("BedPineDouble"), MiddleOf(TopRoom));
        Assert.True(FurnitureOnMapManager.Instance.HasFurniture("BedPineDouble"));
    }

    [Fact]
    public void A_room_is_celebrated_though_the_player_left_or_its_builders_were_called_away()
    {
        Buy(TopRoom);
        Hurry(() => Workers.Count == 5, 5);
        Player.ComeBackAfter(TimeSpan.Zero);
        Hurry(() => Player.TopWindow is HomeRenoScreenAnimated, 10);
        Assert.True(RoomManager.IsRoomActive(TopRoom));
        Assert.Empty(GameSave.UncelebratedRooms);
        Assert.Equal(ELifeEventId.eLifeEvent_HomeRenovation, Assert.Single(GameSave.DailyEmail.eventHistory).eventId);

        GameSave.DailyEmail.Reset();
        Buy(Paired);
        Hurry(() => Workers.Count == 5, 5);
        Assert.Equal(-1, GameSave.DailyEmail.FindLifeEventToReport());
        Workers.ForEach(static builder => builder.GiveUp());
        Hurry(() => Player.TopWindow is HomeRenoScreenAnimated, 60);
        Assert.Equal(0, GameSave.DailyEmail.FindLifeEventToReport());
    }

    [Fact]
    public void Rooms_that_were_finished_behind_a_window_are_celebrated_once()
    {
        Buy(TopRoom, Paired);
        Player.OpenStore(RoomStore);
        Rooms.FinishConstructionOnAllRooms();
        Rooms.FinishConstructionOnAllRooms();
        Player.CloseWindow();
        Player.CloseWindow();
        Player.WaitUntil(() => Player.TopWindow is HomeRenoScreenAnimated);
        Player.CloseWindow();
        Player.Wait(3);
        Assert.Null(Player.TopWindow);
    }

    [Fact]
    public void Every_room_of_the_catalogue_is_bought_built_and_walked_through()
    {
        // Up to ten crews come up the path at once.
        Player.Allow("Two people are in one spot");
        while (GameSave.FamilyTree.CurrentGeneration < 3)
            GameSave.FamilyRecords.GetObjects().Insert(0, new FamilyRecord());
        List<string> left = [.. StoreListing.Items("HomeReno").Select(item => item.Id)];
        Assert.Equal(41, left.Count);
        while (left.Count > 0)
        {
            // One for each place that is open, all at the same time.
            string[] round = [.. left.Where(CanBeOrdered).DistinctBy(id => id.Split('_')[0])];
            Assert.NotEmpty(round);
            Build(round);
            // The builders would go home on foot, which is slow to watch.
            VillagerManager.Instance.RemoveAllTempWorkers();
            foreach (string room in round)
                WalkInto(room);
            left.RemoveAll(round.Contains);
        }

        static bool CanBeOrdered(string room) =>
            Rooms.RoomIsPurchaseable(room) && (!room.Contains("Path") || RoomManager.IsRoomPurchased("Room7_FrontDeck_Small"));
    }

    [Fact]
    public void Gardeners_dig_a_flower_bed_before_they_plant_it()
    {
        const string Garden = "Garden10_NE_Flower";
        Room site = Rooms.GetRoom("Garden10_NE_Construction", isSilent: false)!;
        Prop soil = site.props.OfType<PropFlowerBedUnderConstruction>().Single();
        Prop plants = site.props.OfType<PropFlowerBedFinishContruction>().Single();
        Buy(Garden);

        Hurry(() => soil.isActive, 90);
        Assert.False(plants.isActive);
        Hurry(() => plants.isActive, 90);
        Assert.False(soil.isActive || RoomManager.IsRoomActive(Garden));
        Hurry(() => RoomManager.IsRoomActive(Garden), 200);
    }

    [Fact]
    public void The_guest_lounge_opens_on_the_second_day()
    {
        Assert.Null(HouseManager.FindVIP());

        StayAway(hours: 25);
        CloseWindows();

        Assert.Equal("VIP_Open", HouseManager.FindVIP()?.roomID);
        Player.Drag(Ann, HouseManager.FindVIP()!.GetInteractiveObject("Tent")!);
        Assert.Equal("Sub-VIPInsideTent", Ann.GetBev());
    }

    [Fact]
    public void Rooms_that_are_ordered_one_upon_the_other_stand_when_the_player_returns_a_day_later()
    {
        Buy(Paired, Entrance, EastBathroom);
        Assert.True(RoomManager.IsRoomActive(Paired));

        StayAway(hours: 24);

        Assert.All([Paired, Entrance, EastBathroom], room => Assert.True(RoomManager.IsRoomActive(room)));
        Assert.DoesNotContain(Rooms.rooms, room => room.isConstructionRoom && room.IsRoomActive());
    }

    [Fact]
    public void What_is_hidden_by_a_room_that_was_finished_while_the_player_was_away_is_back_in_its_box()
    {
        Furnish("ChairRocking", new Vector2(500, 1564));
        // The builders' walls are lower there.
        Rooms.TurnRoomOn("Room5_NW_RoundUpgrade", noWorkers: false);
        Player.Wait(1);
        Assert.True(FurnitureOnMapManager.Instance.HasFurniture("ChairRocking"));

        Player.ComeBackAfter(TimeSpan.Zero);

        Assert.False(FurnitureOnMapManager.Instance.HasFurniture("ChairRocking"));
        Assert.True(GameSave.IsServerInventoryItemAcquired("ChairRocking"));
    }

    [Fact]
    public void Whatever_ends_the_only_workroom_warns_of_lost_earnings()
    {
        const string Workroom = "Room1_EastWorkroomUpgrade";
        Build(Paired, Workroom);
        Ann.status!.career.SetSpecificCareer("CandleMaker");
        Player.OpenStore(RoomStore);
        var store = (HomeImprovement)Player.TopWindow!;

        string[] warned = [.. new[] { Workroom, EastBathroom, Paired, TopRoom }
            .Where(room => store.BuyWarning(DataStorage.GetStoreItem(room)!).Contains("Ann", StringComparison.Ordinal))];
        Assert.Equal([Workroom, EastBathroom, Paired], warned);
    }

    [Theory]
    [InlineData("Remove", "Room3_SE_Inside_Basic", new[] { "Room3_SE_Inside_Basic" }, "Room6_SE_Outside_Spa", "too: Spa.")]
    [InlineData("Change", SmallDeck, new[] { SmallDeck, LargeDeck }, HotTub, "too: Back deck with a hot tub.")]
    [InlineData("uiStoreBuy", SmallDeck, new[] { LargeDeck }, HotTub, "too: Back deck with a hot tub.")]
    public void Whoever_removes_or_replaces_a_room_is_told_which_others_go_with_it(
        string answer, string chosen, string[] built, string onto, string warning)
    {
        foreach (string room in (string[])[Entrance, .. built, onto])
        {
            EventManager.Cloud.OnCloudScriptRequest("Deeplinking", "gift^" + room);
            Player.WaitUntil(() => GameSave.IsServerInventoryItemAcquired(room));
            Rooms.TurnRoomOn(room, noWorkers: true);
        }

        GameSave.SetCurrency(Currency.Coins, 1000);
        Player.OpenStore(RoomStore);
        Player.Click("uiRooms" + chosen[..5]);
        Player.Click(chosen);
        Player.Click(World.FindAll<RoomPanel>().Single(panel => panel.IsMain).BuyButton);
        Assert.True(Player.SeesPartOf(warning));

        Player.Click(answer);
        Player.WaitUntil(() => !RoomManager.IsRoomActive(onto));
    }

    [Fact]
    public void A_broken_bathroom_that_is_removed_takes_its_fault_along_and_can_be_had_back()
    {
        Build(Paired, EastBathroom);
        Room bathroom = Rooms.GetRoom(EastBathroom, isSilent: false)!;
        while (!bathroom.PropIsActive("MalfunctionToilet"))
        {
            Island.ClearAllMalfunctions();
            Rooms.CreateBathroomMalfunction("MalfunctionToilet");
        }

        Ann.Dirtiness = 80;
        Player.Drag(Ann, bathroom.GetInteractiveObject("Shower")!);
        Order("Remove", EastBathroom);
        Assert.False(Rooms.ActiveMalfunctions());
        Assert.NotEqual("Shower", Ann.GetBev());

        Order("Change", EastBathroom);
        Hurry(() => RoomManager.IsRoomActive(EastBathroom), 300);
        Assert.False(Island.instance!.IsAnyMalfunctionActive());
        WalkInto("Kitchen");
    }

    [Fact]
    public void Nobody_is_left_in_a_wall_that_goes_up_where_they_stand()
    {
        Buy(Paired);
        Hurry(() => Workers.Count == 5, 5);
        Ann.GiveUp();
        Ann.SetPosition(new Vector3(1860, 1384, 0));
        Rooms.FinishConstructionOnAllRooms();
        Player.Game.Tick();

        Assert.True(HvGrid.Instance.NodeFromWorldPoint(Ann.Position).IsWalkable);
        WalkInto("Kitchen");
    }

    [Fact]
    public void Neither_a_pet_nor_a_sock_is_left_in_the_walls_of_a_room_that_changes()
    {
        Pet.AdoptPetCheat("Cat:Tabby");
        CloseWindows();
        Rooms.TurnRoomOn(Paired, noWorkers: true);
        Player.Game.Tick();
        Vector3 sink = Rooms.GetRoom(EastBathroom, isSilent: false)!.GetInteractiveObject("BathroomSink")!.Transform.Position;
        AbstractVillager cat = VillagerManager.Instance.VillagersAndPets.OfType<Pet>().Single();
        cat.GiveUp();
        cat.SetPosition(sink + new Vector3(0, -12, 0));
        for (int i = 0; i < 150; i++)
            CollectiblesManager.SpawnTrash("Sock", TileMap.FMapMaterial.Interior);

        Rooms.TurnRoomOn(EastBathroom, noWorkers: true);
        Player.Game.Tick();

        Assert.True(HvGrid.Instance.NodeFromWorldPoint(cat.Position).IsWalkable);
        Assert.All(World.FindAll<PickupObject>(), piece =>
            Assert.True(HvGrid.Instance.NodeFromWorldPoint(piece.Transform.Position).IsWalkable));
    }

    [Fact]
    public void Somebody_who_is_dropped_on_a_workbench_goes_to_mend_what_is_broken()
    {
        Rooms.TurnRoomOn(Entrance, noWorkers: true);
        Rooms.TurnRoomOn("Room4_SW_Work", noWorkers: true);
        EventManager.Game.OnPropActivate("MalfunctionKitchenSink");
        Player.Wait(1);

        Player.Drag(Ann, Rooms.GetRoom("Room4_SW_Work", isSilent: false)!.GetInteractiveObject("workStation1Object")!);

        Assert.Equal("FixingKitchenSink", Ann.GetBev());
    }

    [Fact]
    public void A_room_or_place_that_needs_another_says_so()
    {
        Player.OpenStore("uiStoreHome");
        Assert.False(Player.CanClick("Inner south-east: first build \"Entrance\""));
        Player.Hover("Inner south-east: first build \"Entrance\"");
        Player.Click("uiRoomsRoom6");
        Player.Click(World.FindAll<RoomPanel>().Single(panel => panel.IsMain).BuyButton);

        Assert.IsType<InvalidGenerationPopup>(Player.TopWindow);
        Assert.True(Player.SeesPartOf("Inner south-east room"));
    }

    private static bool IsBuilder(Villager worker) => worker.villagerType == VillagerType.constructionWorker;

    private static bool IsIn(string room, Villager person) =>
        Rooms.GetRoom(room, isSilent: false)!.Owner.Get<PolygonCollider>()!.Contains(person.Position.AsVector2());

    private void WalkInto(string room)
    {
        Vector3 goal = HvGrid.Instance.FindNearestNodeAt(new Vector3(MiddleOf(room), 0), HvGrid.IsWalkablePredicate)!.WorldPosition;
        Island.instance!.AddOrUpdateWaypoint("Visit", goal.AsVector2());
        Ann.StartPlan("ConfusedTrashIsEmpty");
        Ann.InsertWalk("Visit");
        // Nobody stops right before a seat, and the middle of a terrace may be a fire pit with some.
        Hurry(() => Vector2.Distance(Ann.Position.AsVector2(), goal.AsVector2()) < 60, 120, room);
    }
}
