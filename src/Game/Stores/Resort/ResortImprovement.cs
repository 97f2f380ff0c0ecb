/*
 * Supplies the resort's places, rules and texts to the shared room store. ListItems drops rooms
 * whose event isn't running, PlaceBefore says which place must be built first, and OnRefresh sets
 * the locks and the button of a panel. Switch wraps the actual change of a room: it may ask
 * through ResortImprovementWarningPopup first, then applies, reports and refreshes.
 */
namespace UI.Store;

/// <summary>The store for the resort's rooms. They wait for approval, for collections, and some for a live event.</summary>
public sealed class ResortImprovement : RoomStore
{
    private const string FirstSmallRoom = "h2_SmallRoom1", FirstLargeRoom = "h2_LargeRoom1";

    private static readonly string[] s_roomIds =
    [
        FirstLargeRoom, "h2_LargeRoom2", FirstSmallRoom, "h2_SmallRoom2", "h2_Cabin1", "h2_Cabin2", "h2_Patio", "h2_Garden1", "h2_Garden2",
    ];

    /// <summary>Places that open when a room stands at each of these.</summary>
    private static readonly Dictionary<string, string[]> s_openedBy = new()
    {
        ["h2_LargeRoom2"] = [FirstSmallRoom],
        ["h2_SmallRoom2"] = [FirstSmallRoom],
        ["h2_Cabin1"] = [FirstSmallRoom, FirstLargeRoom],
        ["h2_Cabin2"] = [FirstSmallRoom, FirstLargeRoom],
    };

    public override string Id => "H2_Reno";

    protected override string[] RoomIds => s_roomIds;

    protected override string Title => "uiStoreResortRooms";

    protected override string SceneName => "resort";

    public override void OnRefresh(IStoreItem item, StorePanel panel)
    {
        base.OnRefresh(item, panel);
        panel.SetCollectionLock(item.CollectionLock);
        // Approval matters until the purchase; a room once bought is not locked by it again. A
        // room that stands and can't be removed keeps a disabled button.
        if (!RoomManager.IsRoomPurchased(item.Id))
            panel.SetApprovalLock(item.Approval);
        else if (RoomManager.IsRoomActiveOnPlayfab(item.Id) && !Manager.CanRemoveRoom(item.Id))
            panel.SetBuyButtonText("Applied", isEnabled: false);
    }

    /// <summary>
    /// A limited room that the player has acquired no longer counts as time-limited, so it stays
    /// listed after its event.
    /// </summary>
    protected override IEnumerable<IStoreItem> ListItems() =>
        base.ListItems().Where(item => !RenoEvents.IsTimeLimited(item) || RenoEvents.FindRunning(item.RequiredEvent) is not null);

    /// <summary>
    /// Here every listed place needs a room, unlike in HomeImprovement, where one of the rooms is
    /// enough. With a small room but no large one, h2_Cabin1 gives h2_LargeRoom1; null means the
    /// place is open.
    /// </summary>
    protected override string? PlaceBefore(string place) =>
        s_openedBy.GetValueOrDefault(place, []).FirstOrDefault(other => FindRoomAt(other) is null);

    /// <summary>Warns first if furniture that is made for the room that goes would be hidden with it.</summary>
    protected override void Switch(IStoreItem item, string report, Action change)
    {
        // The old room and its furniture count must be read before change() runs, as the place may
        // hold another room afterwards. First throws if the item's id begins with none of the
        // places.
        Room? old = FindRoomAt(s_roomIds.First(place => item.Id.StartsWith(place, StringComparison.Ordinal)));
        int returned = old?.FurnitureReturnedCount() ?? 0;
        if (old is not null && (returned > 0 || old.HasWaitingFurniture()))
            ResortImprovementWarningPopup.Show(old.roomID, Finish);
        else
            Finish();

        // Runs at once or as the popup's confirmed action. On cancel it isn't called, so there is
        // no change, report or refresh.
        void Finish()
        {
            change();
            AnalyticSystem.ReportEvent("RESORT." + report, new Dictionary<string, object>
            {
                ["RoomId"] = item.Id,
                ["FurnRemoved"] = returned,
                ["WasRoom"] = old?.roomID ?? "",
            });
            RefreshRooms();
        }
    }
}
