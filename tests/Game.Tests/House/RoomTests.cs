using System.Numerics;
using Engine;
using Engine.Drawing;
using Game.Tests.Plans;
using Navigation;

namespace Game.Tests.House;

public sealed class RoomTests : IDisposable
{
    private static readonly Vector2 s_gate = new(620, 560);

    private readonly FurnishedHouse _house = new();

    private static RoomManager Manager => RoomManager.instance!;

    public void Dispose() => _house.Dispose();

    [Fact]
    public void Each_room_of_the_store_is_built_alone_at_its_place_and_can_be_walked_into()
    {
        // The test waits for answers.
        _house.Game.FindsPathsInStep = false;
        List<string> faults = [];
        foreach (Room room in Manager.rooms.Where(room => room is { isConstructionRoom: false, SavesStateInPlayfab: true }))
        {
            Manager.TurnRoomOn(room.roomID, noWorkers: true);
            _house.Live(0.1);

            if (!room.IsRoomActive() || !GameSave.GetRoomSave()![room.roomID])
                faults.Add($"{room.roomID} is off");
            if (room.roomsThatCantBeOn.Find(other => other.IsRoomActive()) is { } other)
                faults.Add($"{room.roomID} stands in {other.roomID}");
            if (room.roomsThatNeedToBeOn.Find(other => !other.IsRoomActive()) is { } missing)
                faults.Add($"{room.roomID} stands without {missing.roomID}");
            if (room.RequiresAdder && !CanBeEntered(room))
                faults.Add($"{room.roomID} can't be entered");
        }

        Assert.Empty(faults);
        Assert.Empty(_house.Complaints);
    }

    [Fact]
    public void Whoever_wants_a_shower_near_the_small_bathroom_finds_one_elsewhere()
    {
        Manager.TurnRoomOn("Room3_SE_Inside_Bath", noWorkers: true);
        Room small = Manager.GetRoom("Room3_SE_Inside_Bath", isSilent: false)!;
        Vector3 near = small.GetInteractiveObjectLocation("RoomEntrance");

        Assert.Same(small, Manager.FindBathroom("BathroomSink", near, null));
        Assert.NotNull(Manager.FindBathroom("BathroomShowerEdge", near, null)?.GetInteractiveObject("Shower"));
    }

    [Fact]
    public void People_wash_and_chat_where_nobody_sleeps()
    {
        Manager.TurnRoomOn("Room3_SE_Inside_Bath", noWorkers: true);
        Room small = Manager.GetRoom("Room3_SE_Inside_Bath", isSilent: false)!;
        Vector3 near = small.GetInteractiveObjectLocation("RoomEntrance");
        PlaceableInteractiveObject bed = FurnishedHouse.Take("BedOakDouble");
        bed.SetPosition(near);
        Villager sleeper = VillagerManager.Instance.villagers[0];
        sleeper.SetIdlePlan("SleepAdult", forgetPlans: true, triggerAbort: true);
        sleeper.planObject = bed;

        Assert.NotSame(small, Manager.FindBathroom("BathroomSink", near, null));
        Villager awake = VillagerManager.Instance.villagers[1];
        awake.SetPosition(Manager.GetRoom("Kitchen", isSilent: false)!.GetInteractiveObjectLocation("RoomEntrance"));
        Assert.False(AbstractVillager.WantsToBeAlone(awake));

        Manager.TurnRoomOn("Room1_EastWorkroomUpgrade", noWorkers: true);
        bed.SetPosition(Entrance("Room1_BasicUpgrade_Paired_Rooms"));
        awake.SetPosition(Entrance("Room1_EastWorkroomUpgrade"));
        Assert.False(AbstractVillager.WantsToBeAlone(awake));
        awake.SetPosition(bed.Transform.Position);
        Assert.True(AbstractVillager.WantsToBeAlone(awake));

        static Vector3 Entrance(string room) => Manager.GetRoom(room, isSilent: false)!.GetInteractiveObjectLocation("RoomEntrance");
    }

    [Fact]
    public void A_room_shows_its_construction_stage_until_the_builders_finish()
    {
        Room room = Manager.GetRoom("Room0_BasicUpgrade_Top_Room", isSilent: false)!, old = Manager.GetRoom("Room0_Old", isSilent: false)!;
        Manager.TurnRoomOff(room.roomID, null);
        Manager.TurnRoomOn(old.roomID, noWorkers: true);
        PlaceableInteractiveObject piece = FurnishedHouse.Take("CoffeeTablePine");
        FurnishedHouse.Drop(piece, new Vector2(1010, 1480));

        Manager.TurnRoomOn(room.roomID, noWorkers: false);
        _house.Live(0.1);

        Assert.Equal((false, false, true), (old.IsRoomActive(), room.IsRoomActive(), room.constructionRoom!.IsRoomActive()));
        Assert.True(piece == null, "What stood in the old room is back in the inventory.");

        room.FinishConstruction(removeWorkers: true);
        _house.Live(0.1);

        Assert.Equal((true, false), (room.IsRoomActive(), room.constructionRoom.IsRoomActive()));
    }

    [Theory]
    [InlineData("Room4_SW_Work", "Wall_Entrance_NW")]
    [InlineData("Room5_NW_BasicUpgrade", "Wall_Kitchen_NW")]
    public void The_old_outer_wall_doesnt_come_back_when_the_builders_leave(string id, string wall)
    {
        Manager.TurnRoomOn(id, noWorkers: false);
        Assert.False(Manager.GetWall(wall)!.Owner.ActiveSelf);

        Manager.GetRoom(id, isSilent: false)!.FinishConstruction(removeWorkers: true);

        Assert.False(Manager.GetWall(wall)!.Owner.ActiveSelf);
    }

    [Theory]
    [InlineData("Room8_BackDeck_Small", true)]
    [InlineData("Room8_BackDeck_Large", false)]
    public void Builders_of_a_deck_put_away_only_what_stands_where_they_lay_it(string deck, bool stays)
    {
        FurnishedHouse.Drop(FurnishedHouse.Take("Picnic_table"), new Vector2(1700, 1200));

        Manager.TurnRoomOn(deck, noWorkers: false);

        Assert.Equal(stays, FurnitureOnMapManager.Instance.HasFurniture("Picnic_table"));
    }

    [Fact]
    public void Builders_of_the_round_room_work_inside_the_straight_walls_of_their_site()
    {
        Room room = Manager.GetRoom("Room5_NW_RoundUpgrade", isSilent: false)!;
        Manager.TurnRoomOn(room.roomID, noWorkers: false);

        Assert.All(Enumerable.Range(0, 50), _ => Assert.True(room.constructionRoom!.Contains(room.GetRandomSpot())));
    }

    [Fact]
    public void A_bathroom_covers_the_rug_of_the_room_that_it_is_built_into()
    {
        Room bathroom = Manager.GetRoom("Room3_SE_Inside_Bath", isSilent: false)!;
        Manager.TurnRoomOn(bathroom.roomID, noWorkers: true);
        _house.Live(0.1);

        Vector3 rug = Assert.Single(Pictures("house_rug"), at => bathroom.Contains(at.AsVector2()));
        Vector3 floor = Assert.Single(Pictures("house_floor"), at => at.AsVector2() == bathroom.Design!.Area[0]);
        Assert.True(floor.Z < rug.Z);

        static IEnumerable<Vector3> Pictures(string name) => World.FindAll<SpriteRenderer>()
            .Where(one => one.Owner.ActiveInHierarchy && one.Name.StartsWith(name, StringComparison.Ordinal))
            .Select(static one => one.Transform.Position);
    }

    [Fact]
    public void A_finished_room_takes_away_no_crib_that_was_put_there_meanwhile()
    {
        Room room = Manager.GetRoom("Room0_BasicUpgrade_Top_Room", isSilent: false)!;
        Manager.TurnRoomOff(room.roomID, null);
        Manager.TurnRoomOn(room.roomID, noWorkers: false);
        _house.Live(0.1);
        List<PlaceableInteractiveObject> cribs = [];
        foreach (Vector2 corner in room.Area!.Outlines().First())
        {
            cribs.Add(FurnishedHouse.Take("Crib"));
            FurnishedHouse.Drop(cribs[^1], corner);
        }

        _house.Live(0.1);
        cribs.RemoveAll(static crib => crib == null);
        Assert.NotEmpty(cribs);

        room.FinishConstruction(removeWorkers: true);
        _house.Live(0.1);

        Assert.All(cribs, static crib => Assert.True(crib != null));
    }

    [Fact]
    public void Persons_stop_admiring_furniture_that_a_building_site_returns()
    {
        // Nobody leaves their work to admire something.
        LivingHouse.People.ForEach(person => person.GiveUp());
        PlaceableInteractiveObject piece = FurnishedHouse.Take("CoffeeTablePine");
        FurnishedHouse.Drop(piece, new Vector2(1010, 1480));
        _house.Live(0.3);
        Assert.Contains(LivingHouse.People, person => person.planObject == piece);

        Manager.TurnRoomOn("Room0_BasicUpgrade_Top_Room", noWorkers: false);
        _house.Live(30);

        Assert.True(piece == null);
        Assert.Empty(_house.Complaints);
    }

    [Fact]
    public void The_walk_grid_is_rebuilt_once_however_many_rooms_change()
    {
        int updates = 0;
        void Count() => updates++;
        RoomManager.OnRoomsUpdated += Count;
        foreach (string id in new[] { "Room9_Path_Cobble", "Room9_Path_Gravel", "Garden13_NW_Lawn" })
            Manager.TurnRoomOn(id, noWorkers: true);

        _house.Live(0.3);

        RoomManager.OnRoomsUpdated -= Count;
        Assert.Equal(1, updates);
    }

    [Fact]
    public void A_malfunction_is_saved_until_it_is_repaired()
    {
        Assert.True(Manager.CreateBathroomMalfunction("MalfunctionToilet"));
        Room bathroom = Manager.GetBathroomMalfunction()!;
        Assert.Same(bathroom, Manager.FindMalfunctioningBathroom("malfunctionToiletProp"));
        Assert.Equal(bathroom.roomID, Assert.Single(GameSave.GetMalfunctionSave()).Room);
        // As by an event while it is broken already.
        Manager.AddToPlayfabMalfunctions(bathroom.roomID, "MalfunctionToilet", save: true);

        bathroom.DeactivateProp("MalfunctionToilet");
        Manager.RemoveFromPlayFabList(bathroom.roomID, "MalfunctionToilet");

        Assert.Null(Manager.GetBathroomMalfunction());
        Assert.False(Manager.ActiveMalfunctions());
    }

    [Fact]
    public void A_fixture_at_its_repair_cap_never_breaks_again()
    {
        int cap = Manager.MalfunctionCap(nameof(WorldState.DefaultToilet));
        foreach (Room room in Manager.rooms.Where(room => room.IsRoomActive() && room.roomID.StartsWith("Room", StringComparison.Ordinal))
            .ToList())
            Manager.TurnRoomOff(room.roomID, null);
        GameSave.SetWorldState(WorldState.DefaultToilet, cap);

        Assert.True(cap > 0);
        Assert.False(Manager.CreateBathroomMalfunction("MalfunctionToilet"));
    }

    private static bool CanBeEntered(Room room)
    {
        PolygonCollider area = room.adder!.Owner.GetInParents<PolygonCollider>()!;
        HvGrid grid = HvGrid.Instance;
        for (float x = area.Area.X; x < area.Area.MaxX; x += HvGrid.TileSize)
            for (float y = area.Area.Y; y < area.Area.MaxY; y += HvGrid.TileSize)
                if (area.Contains(new Vector2(x, y)) && grid.NodeFromWorldPoint(new Vector3(x, y, 0)) is { IsWalkable: true } cell)
                    return Pathfinding.Instance.FindPath(new Vector3(s_gate, 0), cell.WorldPosition).Result is not null;
        return false;
    }
}
