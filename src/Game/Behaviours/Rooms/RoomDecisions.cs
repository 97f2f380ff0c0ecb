/// <summary>Building and finishing rooms.</summary>
internal static class RoomDecisions
{
    public static IEnumerable<Decision> Table() =>
    [
        new("RoomDonePopup", _ => Villager.RoomDonePopup()),
    ];
}
