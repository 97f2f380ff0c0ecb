/*
 * Menu cheats that build or remove rooms by id. The single-room ones go through Switch, which
 * looks up the typed id and hands the room it finds to TurnRoomOn or TurnRoomOff; without a
 * manager instance they do nothing.
 */
using CheatsMenu.Attributes;

public partial class RoomManager
{
    [Cheat("Build Room", "Rooms", "Room id")]
    public static void BuildRoomCheat(string roomId) => instance?.Switch(roomId, room => instance.TurnRoomOn(room.roomID, noWorkers: true));

    [Cheat("Build Room With Builders", "Rooms", "Room id")]
    public static void SendBuildersCheat(string roomId) =>
        instance?.Switch(roomId, room => instance.TurnRoomOn(room.roomID, noWorkers: false));

    [Cheat("Remove Room", "Rooms", "Room id")]
    public static void RemoveRoomCheat(string roomId) => instance?.Switch(roomId, room => instance.TurnRoomOff(room.roomID, null));

    /// <summary>Of the rooms that share a building site, the last one wins.</summary>
    [Cheat("Build All Rooms", "Rooms")]
    public static void BuildAllRoomsCheat()
    {
        // Without an instance the list is empty, so instance! below is never null. ToList copies
        // the matches before any room is switched.
        foreach (Room room in instance?.rooms.Where(room => room is { isConstructionRoom: false, SavesStateInPlayfab: true }).ToList()
            ?? [])
            instance!.TurnRoomOn(room.roomID, noWorkers: true);
    }

    private void Switch(string id, Action<Room> change)
    {
        // Silent, since a mistyped id gets the more helpful warning below instead of GetRoom's
        // error.
        if (GetRoom(id, isSilent: true) is { } room)
        {
            change(room);
            return;
        }

        string known = string.Join(", ", rooms.Where(room => !room.isConstructionRoom).Select(room => room.roomID));
        Engine.Log.Warning($"There is no room \"{id}\", only {known}");
    }
}
