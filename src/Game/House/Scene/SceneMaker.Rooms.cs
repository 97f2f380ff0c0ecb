using System.Numerics;
using Engine;
using Hearthvale.GardenAndLawn;
using Metadata;

// Creates the rooms and their fixtures. They stay inactive until the save activates them.
internal sealed partial class SceneMaker
{
    /// <summary>Props of rooms with behaviour of their own, by look.</summary>
    private static readonly Dictionary<string, Func<Prop>> s_roomProps = new()
    {
        ["Sprinkler"] = static () => new PropWateringLawn(),
        ["FlowerBedSoil"] = static () => new PropFlowerBedUnderConstruction(),
        ["FlowerBedPlanted"] = static () => new PropFlowerBedFinishContruction(),
    };

    private void MakeRooms<TManager>() where TManager : RoomManager, new()
    {
        var holder = new SceneObject("Rooms");
        TManager manager = holder.Add<TManager>();
        foreach (WallDesign wall in _design.OutsideWalls)
            manager.outerWalls.Add(MakeWall(wall, holder.Transform));
        foreach (RoomDesign room in _design.Rooms)
            manager.rooms.Add(MakeRoom(room, manager));
        // Bedrooms with a toilet of their own come after them.
        manager.bathroomIds = [.. IdsOf(RoomType.Bathroom, RoomType.Spa).Union(
            _design.Rooms.Where(room => room.Fixtures.Any(fixture => fixture.Identifier == "Toilet")).Select(room => room.Id))];
        manager.workshopIds = IdsOf(RoomType.Workroom);

        string[] IdsOf(params RoomType[] types) => [.. _design.Rooms.Where(room => types.Contains(room.Type)).Select(room => room.Id)];
    }

    private static OutsideWall MakeWall(WallDesign design, Transform holder)
    {
        var owner = new SceneObject(design.Id, holder);
        owner.SetActive(false);
        owner.Transform.Position = new Vector3(design.At, 0);
        if (design.Footprint.Length > 0)
            owner.Add(new FMapGridAdder { _fmapData = Map(design.Footprint) });
        return (OutsideWall)owner.Add(new OutsideWall { identifier = design.Id, Windows = design.Windows });
    }

    private static Room MakeRoom(RoomDesign design, RoomManager manager)
    {
        var owner = new SceneObject(design.Id, manager.Transform);
        owner.SetActive(false);
        owner.Transform.Position = new Vector3(design.At, 0);
        Room room = design.Fixtures.Any(fixture => fixture.Node is not null)
            ? new FamilyTripHub { Design = design }
            : new Room { Design = design };
        room.manager = manager;
        room.roomID = design.Id;
        room.oldRoomID = design.OldId;
        room.roomSet = design.Set;
        room.roomType = design.Type;
        room.startOn = design.StartsOn;
        room.isConstructionRoom = !design.IsSaved;
        room._savesStateInPlayfab = design.IsSaved;
        room.initiateLater = design.ComesLast;
        room.requiresWorkers = design.BuildPlan.Length > 0;
        room.behaviourToBuild = design.BuildPlan;
        room.roomIsNotPurchasable = design.IsFree;
        room.requiresAdder = design.Footprints.Count > 0;
        owner.Add(room);

        PolygonCollider area = owner.Add<PolygonCollider>();
        // Furniture is cleared from the area before the room becomes active.
        area.AnswersWhenInactive = area.IsTrigger = true;
        area.SetPaths([[.. design.Area.Select(corner => corner - design.At)]]);
        room.adder = MakeFootprint(owner, design);
        foreach (RoomPropDesign prop in design.Props)
            room.props.Add(MakeProp(prop, design, owner.Transform));
        foreach (FixtureDesign fixture in design.Fixtures)
            room.objects.Add(MakeFixture(fixture, room));
        if (room.GetInteractiveObject("ToiletDoor") is StationaryInteractiveObject door)
            (room.GetInteractiveObject("Toilet") as ToiletInterObject)?.Hang(door);
        ReplaceByBought(room);
        LightMaker.Add(room, design, manager.Transform);
        if (design.Lawn is not null)
            owner.Add(new Lawn { Room = room });
        if (design.Beds.Count > 0)
            owner.Add(new GardenBed { Room = room });
        return room;
    }

    /// <summary>Even a room without a footprint needs this component, because it holds the room's area.</summary>
    private static FMapGridAdder MakeFootprint(SceneObject owner, RoomDesign design)
    {
        FMapGridAdder adder = design switch
        {
            { HasEntrances: true, Footprints: [var first, ..] } => new Room2FMapGridAdder
            {
                _fmapDataNoEntranceUnblocked = Map(first.Map),
                _fmapDataNorthEntranceUnblocked = Map(first.Map + "_north"),
                _fmapDataSouthEntranceUnblocked = Map(first.Map + "_south"),
                _fmapDataBothEntranceUnblocked = Map(first.Map + "_both"),
            },
            { Footprints: [_, _, ..] } => new MultiFMapGridAdder
            {
                _roomDependencies = [.. design.Footprints.Select(footprint => new FMapRoomDependency(Map(footprint.Map), footprint.With))],
            },
            { Footprints: [var only] } => new FMapGridAdder { _fmapData = Map(only.Map) },
            _ => new FMapGridAdder(),
        };
        adder._depthModifer = design.Depth;
        return (FMapGridAdder)owner.Add(adder);
    }

    private static Prop MakeProp(RoomPropDesign design, RoomDesign room, Transform parent)
    {
        var owner = new SceneObject(design.Id, parent);
        owner.Transform.Position = new Vector3(design.At, 0);
        Prop prop = s_roomProps.TryGetValue(design.Look, out Func<Prop>? make) ? make() : new Prop();
        prop.id = design.Id;
        prop.propType = design.Type;
        new SceneObject("Prop", owner.Transform).Add(prop);
        if (SceneCatalog.FindLook(design.Look) is { } look)
            ObjectParts.AddPicture(prop, look);
        (prop as PropWateringLawn)?.SprayAt(SprayPlaces(room));
        return prop;
    }

    /// <summary>Every other tile of a lawn, or three places along each flower bed.</summary>
    private static IEnumerable<Vector2> SprayPlaces(RoomDesign room) => room.Lawn is { } lawn
        ? from row in Enumerable.Range(0, lawn.Rows)
          from column in Enumerable.Range(0, lawn.Columns)
          where (row + column) % 2 == 0
          select lawn.PlaceOf(row, column)
        : from bed in room.Beds
          from share in (float[])[0.2f, 0.5f, 0.8f]
          select Vector2.Lerp(bed[0], bed[1], share);

    /// <summary>Purchased kitchen upgrades take the position of the fixtures they replace.</summary>
    private static void ReplaceByBought(Room room)
    {
        foreach (InventoryInteractiveObject bought in room.objects.OfType<InventoryInteractiveObject>())
        {
            StationaryInteractiveObject[] replaced = [.. room.objects.OfType<StationaryInteractiveObject>()
                .Where(old => old is not InventoryInteractiveObject && old.Transform.Position == bought.Transform.Position)];
            bought.StandsFor = replaced.FirstOrDefault();
            bought.itemsToDeactivate.AddRange(replaced.Select(static old => old.Owner.Get<ObjectLook>()?.Holder).OfType<SceneObject>());
        }
    }
}
