using System.Numerics;
using Engine;
using Metadata;

// Queries: which rooms are active, bought or purchasable.
public partial class RoomManager
{
    /// <param name="name">A room id; old ids work too.</param>
    public Room? GetRoom([ContentId("room")] string name, bool isSilent)
    {
        if (roomsDictionary.TryGetValue(name, out Room? room))
            return room;
        if (!isSilent)
            Log.Error($"Trying to pull null room: {name}");
        return null;
    }

    public OutsideWall? GetWall(string name)
    {
        if (outerWalls.Find(wall => wall.identifier == name) is { } found)
            return found;
        Log.Error($"wall not found {name}");
        return null;
    }

    /// <summary>Those of the rooms and outside walls that stand, at the foot of their walls.</summary>
    public IEnumerable<Vector2> Windows =>
        rooms.Where(static room => room.IsRoomActive()).SelectMany(static room => room.Design?.Windows ?? [])
            .Concat(outerWalls.Where(static wall => wall.Owner.ActiveInHierarchy).SelectMany(static wall => wall.Windows));

    /// <summary>The room at a point under a roof, or null. Where one was built into another, it is the inner one.</summary>
    public Room? RoomAt(Vector2 point) => rooms
        .Where(room => room.IsRoomActive() && room.roomType != RoomType.Outside && room.Contains(point))
        .MinBy(static room => room.Design!.Depth);

    /// <summary>The garden whose flower beds are at this point, or null.</summary>
    public Room? BedsAt(Vector2 point) =>
        rooms.Find(room => room.Design is { Beds.Count: > 0 } && room.IsRoomActive() && room.Contains(point));

    /// <summary>Whether the room is active.</summary>
    public static bool IsRoomActive([ContentId("room")] string rID)
    {
        if (instance == null || rID.Length == 0)
            return false;
        if (instance.roomsDictionary.TryGetValue(rID, out Room? room))
            return room.IsRoomActive();
        // Plans of the main house ask for its rooms elsewhere too.
        if (GameController.IsMainHouse())
            Log.Error($"ID IS NOT IN MANAGER: {rID}");
        return false;
    }

    /// <summary>Whether the save knows the room, so that it may be switched.</summary>
    public static bool IsRoomInitialized([ContentId("room")] string rID)
    {
        if (instance == null)
        {
            Log.Error("RoomManager instance not initialized");
            return false;
        }

        if (instance.roomsDictionary.GetValueOrDefault(rID) is { SavesStateInPlayfab: false }
            || GameSave.GetRoomSave()?.ContainsKey(rID) == true)
            return true;
        Log.Error($"ID IS NOT IN MANAGER: {rID}");
        return false;
    }

    /// <summary>Whether the save has the room, built or not.</summary>
    public static bool IsRoomActiveOnPlayfab([ContentId("room")] string rID)
    {
        if (instance == null)
            return false;
        if (instance.roomsDictionary.GetValueOrDefault(rID) is { SavesStateInPlayfab: false })
            Log.Error($"$ID: {rID} is not a room type saved in playfab");
        else if (GameSave.GetRoomSave()?.TryGetValue(rID, out bool isOn) == true)
            return isOn;
        else
            Log.Error($"ID IS NOT IN MANAGER: {rID}");
        return false;
    }

    public static bool IsRoomPurchased([ContentId("room")] string rID)
    {
        if (instance == null || GameSave.GetRoomSave()?.ContainsKey(rID) != true)
            return false;
        if (GameSave.IsServerInventoryItemAcquired(rID))
            return true;
        if (instance!.roomsDictionary.TryGetValue(rID, out Room? room))
            return room.RoomIsNotPurchasable;
        // On a trip, the happiness of the family still counts what it has bought for the main house.
        if (GameController.IsOwnedHouse())
            Log.Error($"room doesn't exist? {rID}");
        return false;
    }

    /// <summary>Whether all rooms that it needs are bought.</summary>
    public bool RoomIsPurchaseable(string id) =>
        GetRoom(id, isSilent: false)?.RoomsThatNeedToBeOn.TrueForAll(room => IsRoomPurchased(room.roomID)) == true;

    public bool IsRoomUnlocked(int roomNum)
    {
        List<string> upgrades = GetRoomUpgrades(roomNum);
        return roomNum == 9 ? upgrades.Count > 1 && upgrades.Contains("Room9_Path_Lamps") : upgrades.Count > 0;
    }

    public List<string> GetRoomUpgrades(int roomNum) =>
        [.. GameSave.ServerInventory.Select(item => item.ItemId).Where(id => id.StartsWith($"Room{roomNum}", StringComparison.Ordinal))];

    public static bool HaveWorkshop() => instance is { } manager && Array.Exists(manager.workshopIds, IsRoomActive);

    /// <summary>Whether builders are at work on one.</summary>
    public static bool IsWorkshopOrdered() =>
        instance?.rooms.Exists(static room => room is { roomType: RoomType.Workroom, IsWaitingForBuilders: true }) == true;

    /// <summary>Whether the house has one, on or off.</summary>
    public bool HaveSpa() => GetSpa() is not null;

    public Room? GetSpa() => Bathrooms().FirstOrDefault(room => room.roomType == RoomType.Spa);

    public bool HaveRoomOfType(RoomType type) => type switch
    {
        RoomType.Spa => HaveSpa(),
        RoomType.Workroom => HaveWorkshop(),
        _ => true,
    };

    /// <summary>The ground that builders clear for a room.</summary>
    public IEnumerable<PolygonCollider> BuildingSites() =>
        rooms.Where(static room => room.IsWaitingForBuilders)
            .SelectMany(static room => new[] { room.Area, room.constructionRoom.Ref()?.Area })
            .OfType<PolygonCollider>();

    public bool HaveSecondBathroom() => Array.FindAll(bathroomIds, IsRoomActive).Length > 1;

    /// <summary>Takes a free shower, toilet or sink.</summary>
    public static bool IsBathroomSemaphoreAvailable(string sema, string id) =>
        sema is "Shower" or "Toilet" or "Sink" && instance?.ActiveBathrooms().Any(room => room.IsSemaphoreFree(sema, id)) == true;

    /// <summary>The last room that was bought may complete the house.</summary>
    public virtual void CheckAllRoomsPurchased(string justPurchased)
    {
    }

    public virtual bool CanRemoveRoom(string rID) => true;

    public virtual int GetNumRooms() => 0;

    public virtual int GetNumUpgrades() => 0;

    private IEnumerable<Room> Bathrooms() => bathroomIds.Select(id => GetRoom(id, isSilent: false)).OfType<Room>();

    internal IEnumerable<Room> ActiveBathrooms() => Bathrooms().Where(room => room.IsRoomActive());
}
