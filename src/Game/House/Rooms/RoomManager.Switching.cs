using Engine;

// Rooms come and go: bought, won, replaced by others, or finished while the player was away.
public partial class RoomManager
{
    public void TurnRoomOn([ContentId("room")] string rID, bool noWorkers)
    {
        if (IsRoomInitialized(rID))
        {
            if (!roomsDictionary.TryGetValue(rID, out Room? room))
            {
                Log.Error($"roomsDictionary does not contain key: {rID}");
                return;
            }

            room.TurnOn(initializing, noWorkers);
            Remember(room, isOn: true);
        }

        UpdateRoomsFMap();
    }

    /// <param name="room">The replacement room, if any.</param>
    public void TurnRoomOff([ContentId("room")] string rID, Room? room)
    {
        if (IsRoomInitialized(rID))
        {
            if (roomsDictionary.TryGetValue(rID, out Room? old))
            {
                if (old.IsRoomActive())
                    ForgetMalfunctions(old);
                old.TurnOff(room, old.roomSet);
                Remember(old, isOn: false);
            }
            else
            {
                Log.Error($"roomsDictionary does not contain key: {rID}");
            }
        }

        UpdateRoomsFMap();
    }

    public static void IfRoomActiveClose(string roomId)
    {
        if (instance?.GetRoom(roomId, isSilent: true) is { } room && room.IsRoomActive())
            instance!.TurnRoomOff(roomId, room);
    }

    public void PurchaseRoom(StoreItemDefinition item)
    {
        if (IsRoomInitialized(item.id) && IsRoomPurchased(item.id))
        {
            Log.Info($"purchase room {item.id}");
            TurnOnBought(item.id);
        }
        else
        {
            Log.Error($"Room is not initialized: {item.id}");
        }

        CheckAllRoomsPurchased(item.id);
    }

    /// <summary>A room that the player has won.</summary>
    public void RewardRoom(string itemId)
    {
        if (IsRoomInitialized(itemId))
            TurnOnBought(itemId);
        else
            Log.Error($"Room is not initialized: {itemId}");
        CheckAllRoomsPurchased(itemId);
    }

    /// <summary>
    /// Gives the family a room that stands though it was never bought, such as one that came with a room that was won. Otherwise nothing
    /// that needs it could be bought either.
    /// </summary>
    public static void Own(Room room)
    {
        if (!IsRoomPurchased(room.roomID) && DataStorage.GetStoreItem(room.roomID) is not null)
            EventManager.Cloud.OnCloudScriptRequest("Deeplinking", "gift^" + room.roomID);
    }

    /// <summary>Finishes all construction after a time jump.</summary>
    public void FinishConstructionOnAllRooms()
    {
        foreach ((string id, bool isOn) in GameSave.GetRoomSave()?.ToList() ?? [])
            if (isOn && roomsDictionary.GetValueOrDefault(id) is { } room && !room.IsRoomActive())
                room.FinishConstruction(removeWorkers: true);
        Villager.RoomDonePopup();
    }

    public void SendToSave(bool reallySave)
    {
        if (reallySave)
            GameSave.SaveRoomState();
    }

    private void TurnOnBought(string id) => TurnRoomOn(id, GetRoom(id, isSilent: false) is not { RequiresWorkers: true });

    private void Remember(Room room, bool isOn)
    {
        if (room.isConstructionRoom || !room.SavesStateInPlayfab || GameSave.GetRoomSave() is not { } flags)
            return;
        flags[room.roomID] = isOn;
        ChangeStoreUI(room.roomID, isOn);
    }
}
