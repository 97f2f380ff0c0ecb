/// <remarks>What belongs to a house is read from the downloaded save when the house is first shown.</remarks>
public sealed partial class GameSave
{
    private Dictionary<string, bool>? roomDictionarySave;
    private Dictionary<string, bool>? h2_roomDictionarySave;
    private bool roomsLoaded;
    private bool h2_roomsLoaded;
    private List<Malfunction> malfunctionList = [];

    public static void LoadRooms() => RoomManager.instance?.Load();

    public static void LoadRoomSave()
    {
        if (Instance is not { } save)
            return;

        if (GameController.IsSecondHouse())
        {
            if (!save.h2_roomsLoaded)
                save.h2_roomDictionarySave = save.ReadLoaded<Dictionary<string, bool>>("h2activeRooms") ?? [];
            save.h2_roomsLoaded = true;
            save.MeetRecords();
            return;
        }

        if (save.roomsLoaded)
            return;

        save.roomsLoaded = true;
        save.roomDictionarySave = save.ReadLoaded<Dictionary<string, bool>>("activeRooms") ?? [];
        save.malfunctionList = save.ReadLoaded<List<Malfunction>>("malfunctionData") ?? [];
        save.MeetRecords();
    }

    /// <summary>Whether each room is enabled. Null until the house has been shown.</summary>
    public static Dictionary<string, bool>? GetRoomSave()
    {
        if (Instance is not { } save)
            return [];

        return GameController.IsSecondHouse() ? save.h2_roomDictionarySave : save.roomDictionarySave;
    }

    public static void SaveRoomState()
    {
        if (Exists() && GetRoomSave() is { } rooms)
            SendRecordNow(GameController.IsSecondHouse() ? "h2activeRooms" : "activeRooms", rooms);
    }

    /// <summary>One list for both houses.</summary>
    public static List<Malfunction> GetMalfunctionSave() => Instance?.malfunctionList ?? [];

    public static void SaveMalfunctionState()
    {
        if (Instance is { } save)
            SendRecordNow("malfunctionData", save.malfunctionList);
    }

    public static void ResetMalfunctions() => Instance?.malfunctionList = [];

    /// <summary>A value from the downloaded save; null if it is missing or unreadable (which is logged).</summary>
    private T? ReadLoaded<T>(string key)
        where T : class =>
        loadedData?.TryGetValue(key, out SaveValue? value) == true ? value.GetRecord<T>(key) : null;
}
