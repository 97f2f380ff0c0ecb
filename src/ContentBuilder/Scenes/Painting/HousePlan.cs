using System.Numerics;

namespace ContentBuilder.Scenes.Painting;

/// <summary>Queries about the spatial relations between a scene's rooms.</summary>
internal sealed class HousePlan
{
    private readonly SceneSource _scene;
    private readonly RoomStyles _styles;
    private readonly Dictionary<string, SceneRoom> _rooms;

    public HousePlan(SceneSource scene, RoomStyles styles)
    {
        _scene = scene;
        _rooms = scene.Rooms.ToDictionary(room => room.Id);
        Ground = new GroundPlane(Point(scene.File.Ground));
        _styles = styles;
        Looks = scene.Rooms.ToDictionary(room => room.Id, room => styles.Find(room));
        Areas = scene.Rooms.ToDictionary(room => room.Id, room => room.File.Area.Select(Point).ToArray());
        Walls = [.. FindWalls()];
        Doors = [.. scene.Rooms.SelectMany(room => room.File.Doors, (room, door) => (door, room.Id))
            .GroupBy(pair => pair.door.Id, (_, pairs) => (pairs.First().door, pairs.Select(pair => pair.Id).ToArray()))
            .Select(pair => new HouseDoor(pair.door, Ground.ToGround(Point(pair.door.Centre)), pair.Item2))];
    }

    public GroundPlane Ground { get; }

    public IReadOnlyList<SceneRoom> Rooms => _scene.Rooms;

    public IReadOnlyDictionary<string, RoomLook?> Looks { get; }

    public IReadOnlyDictionary<string, Vector2[]> Areas { get; }

    public IReadOnlyList<StandingWall> Walls { get; }

    public IReadOnlyList<HouseDoor> Doors { get; }

    public static Vector2 Point(float[] at) => new(at[0], at[1]);

    /// <summary>Indoor rooms that may cover a point of the ground, topmost first.</summary>
    public string[] RoomsAt(Vector2 ground) => [.. Rooms
        .Where(room => Looks[room.Id] is { IsIndoors: true } && Engine.Polygons.Contains(Areas[room.Id], Ground.ToWorld(ground)))
        .OrderByDescending(room => room.File.Order).Select(room => room.Id)];

    /// <summary>The look of an indoor room at a point of the ground.</summary>
    public RoomLook LookAt(string room, Vector2 ground) =>
        _rooms[room].File.Bath is { } bath && Engine.Polygons.Contains(Curves.Points(bath.Area), Ground.ToWorld(ground))
            ? _styles.Find(_rooms[room], bath.Look)
            : Looks[room]!;

    /// <summary>Rooms, decks and gardens that may cover a point of the scene.</summary>
    public string[] AnyAt(Vector2 world) =>
        [.. Rooms.Where(room => Looks[room.Id] is not null && Engine.Polygons.Contains(Areas[room.Id], world)).Select(room => room.Id)];

    /// <summary>Whether the two rooms are mutually exclusive.</summary>
    public bool Exclude(string one, string other) =>
        one != other && _rooms.TryGetValue(one, out SceneRoom? a) && _rooms.TryGetValue(other, out SceneRoom? b)
        && (a.File.Replaces.Contains(other) || b.File.Replaces.Contains(one));

    /// <summary>When a wall stands and a room opens a doorway in it.</summary>
    public IEnumerable<Condition> WhileOpen(StandingWall wall, string[] doorRooms) =>
        from room in doorRooms
        where !wall.Owners.All(owner => Exclude(owner, room))
        select wall.Owners.Contains(room) ? Condition.While(room) : new Condition(wall.Owners, [room], []);

    private IEnumerable<StandingWall> FindWalls()
    {
        IEnumerable<(Wall wall, string Id)> ofRooms =
            _scene.Rooms.SelectMany(room => room.File.Walls.Concat(WallsWhileBuilding(room)), (room, wall) => (wall, room.Id));
        foreach (IGrouping<string, (Wall wall, string Id)> same in ofRooms.GroupBy(pair => KeyOf(pair.wall)))
            yield return Stand(same.First().wall, [.. same.Select(pair => pair.Id).Distinct()]);
        foreach (OutsideWall wall in _scene.File.OutsideWalls)
            yield return Stand(wall, [wall.Id]);
    }

    /// <summary>
    /// The walls shown during construction: those shared by most of the rooms that the site can become, still bare. Rooms of another
    /// size count only if there are no others.
    /// </summary>
    private IEnumerable<Wall> WallsWhileBuilding(SceneRoom site)
    {
        SceneRoom[] coming = [.. _scene.Rooms.Where(room => room.File.Construction == site.Id)];
        SceneRoom[] ofItsSize = [.. coming.Where(room => Areas[room.Id].SequenceEqual(Areas[site.Id]))];
        if (ofItsSize.Length > 0)
            coming = ofItsSize;
        return coming.SelectMany(room => room.File.Walls).GroupBy(LineOf)
            .Where(same => same.Count() * 2 > coming.Length)
            .Select(same => same.First() with { Windows = [], Pictures = [] });
    }

    private StandingWall Stand(Wall wall, string[] owners) =>
        new(wall, Ground.ToGround(Point(wall.From)), Ground.ToGround(Point(wall.To)), owners);

    private static string LineOf(Wall wall) => $"{wall.Facing} {wall.Height} {string.Join(' ', wall.From)} {string.Join(' ', wall.To)}";

    private static string KeyOf(Wall wall) =>
        $"{LineOf(wall)} {string.Join(' ', wall.Windows.Concat(wall.Pictures.Select(picture => picture.At)).SelectMany(at => at))}";
}

/// <param name="Centre">On the ground, in the middle of the threshold.</param>
/// <param name="Rooms">The rooms that have this doorway.</param>
internal sealed record HouseDoor(Door File, Vector2 Centre, string[] Rooms);
