/*
 * Finds the lawns and flower beds of the active rooms whose id contains "lawn" or "flower" in any
 * letter case; without a room manager both lists are empty.
 */
using Engine;

namespace Hearthvale.GardenAndLawn;

public partial class LawnAndGardenManager
{
    public static List<Lawn> GetActiveLawns() => [.. ActiveRooms("lawn").SelectMany(room => room.Owner.GetAll<Lawn>())];

    public static List<GardenBed> GetActiveGardens() =>
        [.. ActiveRooms("flower").Select(room => room.Owner.Get<GardenBed>()).OfType<GardenBed>()];

    private static IEnumerable<Room> ActiveRooms(string kind) =>
        RoomManager.instance.Ref()
            ?.rooms.Where(room => room.IsRoomActive() && room.roomID.Contains(kind, StringComparison.OrdinalIgnoreCase))
        ?? [];
}
