using System.Globalization;
using System.Numerics;
using Engine;
using Metadata;

// Named places: a door, the spot before a wall that children draw on.
public partial class Island
{
    private const string RoomPrefix = "room:";

    public List<WayPoint> waypoints { get; } = [];

    /// <summary>Parent of the waypoint markers, created on request.</summary>
    public Transform? wayPointHolder;

    /// <summary>The most recently added waypoint of that name; for "room:" and a room's id, a new spot in that room each time.</summary>
    public WayPoint? GetTargetWayPoint(string? id)
    {
        if (string.IsNullOrEmpty(id))
            return null;
        if (!id.StartsWith(RoomPrefix, StringComparison.Ordinal))
            return waypoints.FindLast(point => point.iD == id);
        return RoomManager.instance?.GetRoom(id[RoomPrefix.Length..], isSilent: false)?.GetRandomSpot() is { } spot
            ? new WayPoint(id, (int)spot.X, (int)spot.Y)
            : null;
    }

    /// <returns>(0, 0, 0) for an unknown place.</returns>
    public Vector3 GetTargetWayPointV3(string? id) => GetTargetWayPoint(id) is { } point ? new Vector3(point.Loc(), 0) : default;

    /// <summary>Moves the first waypoint of that name, or adds one.</summary>
    public void AddOrUpdateWaypoint(string id, Vector2 loc)
    {
        int x = (int)loc.X;
        int y = (int)loc.Y;
        if (waypoints.Find(point => point.iD == id) is { } known)
        {
            known.xPos = x;
            known.yPos = y;
        }
        else
            waypoints.Add(new WayPoint(id, x, y));
    }

    /// <summary>Creates markers for the waypoints in the scene hierarchy.</summary>
    public void CreateWayPoints()
    {
        Log.Error($"this room has points {Name}");
        foreach (WayPoint point in waypoints)
        {
            var mark = new SceneObject(point.iD, wayPointHolder);
            mark.Transform.Position = new Vector3(point.Loc(), 0);
            mark.Add(new StationaryInteractiveObject { identifier = point.iD });
        }
    }

    /// <summary>Parses lines of a name and two integers.</summary>
    internal static IEnumerable<WayPoint> ReadWayPoints(string text)
    {
        foreach (string line in text.Split(['\n', '\r'], StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            string[] fields = line.Split(' ');
            if (fields.Length < 3)
                Log.Error($"Waypoint line \"{line}\" needs a name and two numbers; it was left out");
            else
                yield return new WayPoint(fields[0], Number(fields[1]), Number(fields[2]));
        }

        static int Number(string field) => int.TryParse(field, CultureInfo.InvariantCulture, out int number) ? number : 0;
    }

    private void GenerateWayPoints()
    {
        string? asset = GameController.IsMainHouse() ? "wpts" : GameController.IsSecondHouse() ? "house2wpts"
            : FamilyTripController.CurrentEventDefinition?.id is { Length: > 0 } trip ? trip + "wpts" : null;
        if (asset is null)
            return;
        if (AssetLoader.GetAsset<string>(asset, this) is { } text)
            waypoints.AddRange(ReadWayPoints(text));
        else
            Log.Error($"There are no waypoints \"{asset}\", so nobody finds the places of this map");
    }
}
