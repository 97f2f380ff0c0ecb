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
        OnRoomsStamped = null;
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

        foreach (Room room in InBuildingOrder([.. flags.Where(flag => flag.Value).Select(flag => flag.Key)]))
            room.TurnOn(onInitialize: true, noWorkers: false);
    }

    /// <summary>
    /// A room comes after those that it stands on. Else it would build them anew, which tears down what stood there: itself, too.
    /// </summary>
    private List<Room> InBuildingOrder(List<string> ids)
    {
        List<Room> saved = [], ordered = [];
        foreach (string id in ids)
            if (roomsDictionary.TryGetValue(id, out Room? room))
                saved.Add(room);
            else
                Log.Error($"Room key failure no longer in roomsDictionary:{id}");
        foreach (Room room in saved.OrderBy(room => room.initiateLater))
            Add(room);
        return ordered;

        void Add(Room room)
        {
            if (!saved.Remove(room))
                return;
            room.roomsThatNeedToBeOn.ForEach(Add);
            ordered.Add(room);
        }
    }

    private void MapReadyHandler()
    {
        EventManager.Game.MapReadyForRoom -= MapReadyHandler;
        UpdateRoomsFMap();
        if (!GameController.IsMainHouse())
            return;
        RestoreMalfunctions();
        // Households of earlier versions can lack one that came with another.
        foreach (Room needed in rooms.Where(static room => room.isOn).SelectMany(static room => room.roomsThatNeedToBeOn).Distinct())
            Own(needed);
        CheckAllRoomsPurchased("");
    }
}
