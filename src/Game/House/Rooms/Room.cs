using Engine;
using Metadata;

/// <summary>
/// One room, deck, path or garden, or the stage that is seen while builders are at work there. It is off while its object is
/// inactive; only the <see cref="RoomManager"/> and other rooms switch it.
/// </summary>
public partial class Room : Component
{
    public string roomID = "";

    /// <summary>Its id in older saves.</summary>
    public string oldRoomID = "";

    /// <summary>The building site of which it is one variant, such as "Room0".</summary>
    public string roomSet = "";

    /// <summary>The builders' plan for its building site; set when they are stopped.</summary>
    public string roomNumber = "";

    /// <summary>A new household has it.</summary>
    public bool startOn;

    public RoomType roomType = RoomType.None;

    /// <summary>It is the construction stage of another room.</summary>
    public bool isConstructionRoom;

    public bool isOn;

    /// <summary>Its builders aren't done.</summary>
    public bool underConstruction;

    /// <summary>Switched on after all other rooms when a game is loaded.</summary>
    public bool initiateLater;

    public bool _savesStateInPlayfab = true;
    public bool requiresWorkers = true;
    public bool requiresAdder = true;
    public bool roomIsNotPurchasable;
    public bool roomCanBeRemoved = true;
    public int _requiredGeneration = -1;

    /// <summary>The plan of its builders.</summary>
    public string behaviourToBuild = "";

    /// <summary>Walls that are shown with the room.</summary>
    public List<OutsideWall> walls = [];

    /// <summary>Walls that the room removes.</summary>
    public List<OutsideWall> wallsToTurnOff = [];

    public Room? constructionRoom;
    public List<Room> roomsThatCantBeOn = [];
    public List<Room> roomsThatNeedToBeOn = [];
    public List<Room> roomsThatMustAlsoBeRemoved = [];
    public List<Room> roomsThatNeedToTurnOnWhenOff = [];

    public FMapGridAdder? adder;
    public RoomManager manager = null!;
    public List<Prop> props = [];
    public List<InteractiveObject> objects = [];

    /// <summary>Its content definition: area, lights, beds, lawn.</summary>
    public RoomDesign? Design { get; init; }

    private Action<bool>? _activeChanged;

    /// <summary>Raised with true when the room is switched on, with false when it is switched off.</summary>
    public event Action<bool> OnActiveChanged
    {
        add => _activeChanged += value;
        remove => _activeChanged -= value;
    }

    public bool SavesStateInPlayfab => _savesStateInPlayfab;

    public int RequiredGeneration => _requiredGeneration;

    public bool RequiresAdder => requiresAdder;

    public List<Room> RoomsThatNeedToBeOn => roomsThatNeedToBeOn;

    public bool RequiresWorkers => requiresWorkers;

    public bool IsOn => isOn;

    public bool RoomIsNotPurchasable => roomIsNotPurchasable;

    public bool RoomCanBeRemoved => roomCanBeRemoved;

    public List<OutsideWall> Walls => walls;

    /// <summary>Takes its neighbours from the construction table.</summary>
    public void SetConstructionData()
    {
        RoomConstructionInfo data = DataStorage.GetRoomConstructionInfo(roomID);
        roomCanBeRemoved = data.canRemove;
        walls = Walls(data.wallsOn);
        wallsToTurnOff = Walls(data.wallOff);
        constructionRoom = data.constructRoom.Length > 0 ? manager.GetRoom(data.constructRoom, isSilent: false) : null;
        roomsThatCantBeOn = Rooms(data.roomsOff);
        roomsThatNeedToBeOn = Rooms(data.roomsOn);
        roomsThatMustAlsoBeRemoved = Rooms(data.roomsRemove);
        roomsThatNeedToTurnOnWhenOff = Rooms(data.roomsToggle);

        List<OutsideWall> Walls(List<string> ids) => [.. ids.Select(manager.GetWall).OfType<OutsideWall>()];
        List<Room> Rooms(List<string> ids) => [.. ids.Select(id => manager.GetRoom(id, isSilent: false)).OfType<Room>()];
    }

    /// <summary>Whether it is active, not just waiting for its builders.</summary>
    public bool IsRoomActive() => Owner.ActiveSelf && isOn;

    /// <summary>Whether it has been ordered, but isn't there yet.</summary>
    public bool IsWaitingForBuilders => isOn && !Owner.ActiveSelf;

    /// <summary>Name of the first room that has to be bought before this one, or an empty string.</summary>
    public string GetFirstBlockingRoomName() =>
        roomsThatNeedToBeOn.Find(room => !RoomManager.IsRoomPurchased(room.roomID)) is { } missing
            ? Utils.Localize(missing.roomID + "ShortDesc")
            : "";

    protected override void OnWake()
    {
        if (roomID.Length == 0)
            Log.Error($"Room \"{Name}\" has no id");
        if (manager == null)
            Log.Error($"RoomManager not attached to {roomID} in the inspector!");
    }
}
