using System.Numerics;

// Searches for bathrooms, work rooms and entrances.
public partial class RoomManager
{
    private const string Entrance = "RoomEntrance";

    /// <summary>The fixture for each key of a search.</summary>
    private static readonly Dictionary<string, string> s_bathroomFixtures = new()
    {
        ["BathroomSink"] = "BathroomSink",
        ["BathroomShowerEdge"] = "Shower",
        ["BathroomToilet"] = "Toilet",
    };

    /// <summary>The nearest bathroom with the fixture; with a preferred object, the nearest where both can be used.</summary>
    /// <remarks>If possible, one where nobody sleeps.</remarks>
    /// <param name="containingObjectId">"BathroomSink", "BathroomShowerEdge" or "BathroomToilet".</param>
    public Room? FindBathroom(string containingObjectId, Vector3 loc, string? prefferedObject)
    {
        List<RoomCandidate> near =
        [
            .. ActiveBathrooms().Where(HasEntrance).Where(HasFixture).Select(Consider)
                .OrderBy(static one => BedCompany.HasSleeper(one.room)).ThenBy(static one => one.distance),
        ];
        return (near.Find(static one => one.available) ?? near.FirstOrDefault())?.room;

        // The smallest bathroom has no shower.
        bool HasFixture(Room room) => !s_bathroomFixtures.TryGetValue(containingObjectId, out string? name) || room.ContainsObject(name);

        RoomCandidate Consider(Room room) => new(
            room,
            GetDistanceBetween(loc, EntranceOf(room)),
            available: !string.IsNullOrEmpty(prefferedObject) && IsFree(room, containingObjectId) && room.ContainsObject(prefferedObject));
    }

    /// <summary>The nearest bathroom whose toilet nobody else uses or waits for and where nobody sleeps, or else the nearest.</summary>
    public Room? FindToilet(Villager who)
    {
        HashSet<Room?> awaited = [.. VillagerManager.Instance.Everybody
            .Where(other => other != who && other.GetCurrentPlanId() is "Poop" or "ToiletOccupied").Select(static other => other.planRoom)];
        return ActiveBathrooms().Where(static room => HasEntrance(room) && room.ContainsObject("Toilet"))
            .OrderBy(awaited.Contains).ThenBy(BedCompany.HasSleeper).ThenBy(room => GetDistanceBetween(who.Position, EntranceOf(room)))
            .FirstOrDefault();
    }

    public SinkInterObject? FindRandomSink(SinkInterObject? sink, Villager peep) => FindFixture("BathroomSink", sink, peep);

    public ToiletInterObject? FindRandomToilet(ToiletInterObject? toilet, Villager peep) => FindFixture("BathroomToilet", toilet, peep);

    public ShowerInterObject? FindRandomShower(ShowerInterObject? shower, Villager peep) => FindFixture("BathroomShowerEdge", shower, peep);

    /// <summary>Whether water runs with nobody under it.</summary>
    public bool IsShowerLeftOn => ActiveBathrooms().Any(static room => room.PropIsActive("Shower")
        && room.GetInteractiveObject("Shower") is ShowerInterObject { Occupant: null });

    /// <summary>Finds a running shower with a free slot and reserves it for the person.</summary>
    public ShowerInterObject? FindRunningShower(Villager peep) => ActiveBathrooms().Where(room => room.PropIsActive("Shower"))
        .Select(room => room.GetInteractiveObject("Shower")).OfType<ShowerInterObject>()
        .FirstOrDefault(shower => shower.IsSemaphoreFree("", peep.Identifier));

    /// <summary>A given person always gets the same one of the matching rooms.</summary>
    public Room? FindWorkRoom(string? containingObjectId, Villager source, string? prefferedObject)
    {
        List<Room> fitting = [.. workshopIds.Select(id => GetRoom(id, isSilent: false)).OfType<Room>()
            .Where(room => room.IsRoomActive() && (string.IsNullOrEmpty(containingObjectId) || room.ContainsObject(containingObjectId)))];
        List<Room> preferred = string.IsNullOrEmpty(prefferedObject) ? [] : fitting.FindAll(room => room.ContainsObject(prefferedObject));
        List<Room> choice = preferred.Count > 0 ? preferred : fitting;
        return choice.Count == 0 ? null : choice[source.FirstName.Length % choice.Count];
    }

    /// <returns>The entrance of the nearest room of these types, which are names of <see cref="Metadata.RoomType"/>.</returns>
    public InteractiveObject? FindClosestRoom(List<string> roomType, Vector3 location) =>
        OfTypes(roomType).Where(HasEntrance).MinBy(room => GetDistanceBetween(location, EntranceOf(room)))?.GetInteractiveObject(Entrance);

    /// <returns>The entrance of the first room of these types.</returns>
    public InteractiveObject? FindRoomType(List<string> roomType) => OfTypes(roomType).FirstOrDefault()?.GetInteractiveObject(Entrance);

    /// <summary>Each bathroom has its own "Toilet", so the name alone doesn't tell.</summary>
    public Room? FindRoomWithObject(InteractiveObject obj) => rooms.Find(room => room.objects.Contains(obj));

    /// <returns>The square of the distance on the map.</returns>
    public static float GetDistanceBetween(Vector3 a, Vector3 b) => Vector2.DistanceSquared(new Vector2(a.X, a.Y), new Vector2(b.X, b.Y));

    private T? FindFixture<T>(string key, T? other, Villager peep) where T : InteractiveObject =>
        FindBathroom(key, peep.Transform.Position, null) is { } room ? room.GetInteractiveObject(s_bathroomFixtures[key]) as T : other;

    private IEnumerable<Room> OfTypes(List<string> types) =>
        types.SelectMany(type => rooms.Where(room => room.IsRoomActive() && room.roomType.ToString() == type));

    private static bool IsFree(Room room, string key) => s_bathroomFixtures.TryGetValue(key, out string? name)
        && room.GetInteractiveObject(name) is { VillagerInteractingCount: 0 } fixture
        && !Breakdowns.OfBathrooms.Any(breakdown => breakdown.IsShownBy(fixture));

    private static Vector3 EntranceOf(Room room) => room.GetInteractiveObjectLocation(Entrance);

    private static bool HasEntrance(Room room) => EntranceOf(room) != Vector3.Zero;
}
