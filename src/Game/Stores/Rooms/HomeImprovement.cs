namespace UI.Store;

/// <summary>The store for the main house's rooms.</summary>
public sealed class HomeImprovement : RoomStore
{
    private const string TopRoom = "Room0_BasicUpgrade_Top_Room", Entrance = "Room2_BasicUpgrade_Entrance";

    /// <summary>The places of the house. A room's id begins with that of its place.</summary>
    private static readonly string[] s_roomIds =
    [
        "Room0", "Room1", "Room2", "Room3", "Room4", "Room5", "Room6", "Room7", "Room8", "Room9",
        "Garden10", "Garden11", "Garden12", "Garden13",
    ];

    /// <summary>Places that open when one of these rooms stands.</summary>
    private static readonly Dictionary<string, string[]> s_openedBy = new()
    {
        ["Room3"] = [Entrance],
        ["Room4"] = [Entrance],
        ["Room5"] = [TopRoom],
        ["Room7"] = [Entrance],
        ["Room9"] = ["Room7_FrontDeck_Small", "Room7_FrontDeck_Big"],
    };

    /// <summary>Places that are done for good with this room.</summary>
    private static readonly Dictionary<string, string> s_completedBy = new() { ["Room0"] = TopRoom, ["Room2"] = Entrance };

    public override string Id => "HomeReno";

    protected override string[] RoomIds => s_roomIds;

    protected override string Title => "uiStoreHome";

    protected override string SceneName => "house";

    protected override bool IsCompleted(string place) =>
        s_completedBy.TryGetValue(place, out string? last) && RoomManager.IsRoomActiveOnPlayfab(last);

    protected override string? PlaceBefore(string place) =>
        s_openedBy.TryGetValue(place, out string[]? rooms) && !rooms.Any(RoomManager.IsRoomActiveOnPlayfab)
            ? rooms[0][..rooms[0].IndexOf('_')]
            : null;

    protected override void Switch(IStoreItem item, string report, Action change)
    {
        change();
        AnalyticSystem.ReportEvent("HOUSE." + report, "RoomId", item.Id);
        RefreshRooms();
    }
}
