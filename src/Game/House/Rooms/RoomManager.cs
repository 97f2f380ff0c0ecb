using Engine;

/// <summary>
/// Owns the rooms of one house: keeps which are on, switches them, and tells persons where to find a bathroom or a place to
/// work. The two houses add what is special about them.
/// </summary>
public partial class RoomManager : Component
{
    private static readonly SceneInstance<RoomManager> s_instance = new();

    private const string MalfunctionCapKey = "MalfunctionCaps";

    /// <summary>Rooms by id, including old ids.</summary>
    private readonly Dictionary<string, Room> roomsDictionary = [];

    private bool initializing;

    static RoomManager() => Statics.OnReset(() =>
    {
        OnRoomsUpdated = null;
    });

    /// <summary>The manager of the present scene, or null.</summary>
    public static RoomManager? instance => s_instance.Value;

    public List<Room> rooms = [];

    public List<OutsideWall> outerWalls = [];

    public string[] bathroomIds = [], workshopIds = [];

    /// <summary>Whether the saved rooms have been activated.</summary>
    public bool HasLoaded { get; private set; }

    /// <summary>Activates the saved rooms; on a trip, where nothing is saved, all of them.</summary>
    public void Load()
    {
        if (GameSystem.ActiveGameControl?.GameScene != GameScenes.FAMILYTRIP)
            LoadFlags();
        else
            rooms.ForEach(hub => hub.TurnOn(onInitialize: true, noWorkers: true));
        HasLoaded = true;
        EventManager.Game.OnRoomManagerLoaded();
    }

    protected override void OnWake()
    {
        EventManager.Game.MapReadyForRoom += MapReadyHandler;
        s_instance.Set(this);
        initializing = true;
        foreach (Room room in rooms)
            if (roomsDictionary.TryAdd(room.roomID, room) && room.oldRoomID.Length > 0)
                roomsDictionary.TryAdd(room.oldRoomID, room);
        foreach (Room room in rooms)
            room.SetConstructionData();
        _malfunctionCaps = GameSave.TitleFlagObject<Dictionary<string, int>>(MalfunctionCapKey, []);
        initializing = false;
        EventManager.Game.OnRoomManagerInitialized();
    }

    protected override void OnRemoved() => EventManager.Game.MapReadyForRoom -= MapReadyHandler;

    private void LoadFlags()
    {
        GameSave.LoadRoomSave();
        if (GameSave.GetRoomSave() is not { } flags)
            return;
        foreach (Room room in rooms.Where(room => room.SavesStateInPlayfab))
            flags.TryAdd(room.roomID, room.startOn);

        List<Room> last = [];
        foreach (string id in flags.Where(flag => flag.Value).Select(flag => flag.Key).ToList())
            if (!roomsDictionary.TryGetValue(id, out Room? room))
                Log.Error($"Room key failure no longer in roomsDictionary:{id}");
            else if (room.initiateLater)
                last.Add(room);
            else
                room.TurnOn(onInitialize: true, noWorkers: false);
        foreach (Room room in last)
            room.TurnOn(onInitialize: true, noWorkers: false);
    }

    private void MapReadyHandler()
    {
        EventManager.Game.MapReadyForRoom -= MapReadyHandler;
        if (GameController.IsMainHouse())
            HouseManager.UpdateVIP();
        UpdateRoomsFMap();
        if (!GameController.IsMainHouse())
            return;
        RestoreMalfunctions();
        CheckAllRoomsPurchased("");
    }
}
