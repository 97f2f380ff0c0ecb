using Engine;

using UI.Store;

// The stores for rooms show the house with a mark for each room.
public partial class RoomManager
{
    public Dictionary<string, HomeUIElement> HomeUIDictionary { get; } = [];

    private readonly Dictionary<string, StorePanel> storePanelDictionary = [];

    public void AddHomeUIToDict(HomeUIElement room) => HomeUIDictionary[room.roomID] = room;

    public void AddStorePanel(string rID, StorePanel panel) => storePanelDictionary[rID] = panel;

    /// <summary>Whether the room is for sale.</summary>
    public bool checkStorePanel(string rID)
    {
        if (GetRoom(rID, isSilent: false) is { isConstructionRoom: true } or { startOn: true })
            return false;
        if (storePanelDictionary.ContainsKey(rID))
            return true;
        Log.Error($"storePanelDictionary does not contain room ID: {rID}");
        return false;
    }

    /// <summary>A room that isn't built is shown as a dotted outline.</summary>
    public void ChangeStoreUI(string ID, bool on)
    {
        if (HomeUIDictionary.GetValueOrDefault(ID).Ref() is not { } mark)
            return;
        mark.Owner.SetActive(on);
        mark.dottedLinesPicture.Ref()?.SetActive(!on);
    }

    public void OnHomeStoreEnable()
    {
        foreach ((string id, bool isOn) in GameSave.GetRoomSave() ?? [])
            if (isOn)
                ChangeStoreUI(id, on: true);
    }
}
