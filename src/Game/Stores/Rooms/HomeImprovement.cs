using Engine;

namespace UI.Store;

/// <summary>The store for the main house's rooms: buys them, changes between those that are bought, and removes them.</summary>
public sealed partial class HomeImprovement : GenericStoreMenu
{
    private const string TopRoom = "Room0_BasicUpgrade_Top_Room", Entrance = "Room2_BasicUpgrade_Entrance";
    private const int AlertWidth = 700;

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

    private readonly List<RoomPanel> _panels = [];

    public override string Id => "HomeReno";

    public override string BuyWarning => "HomeImprove_FurnitureWarn";

    private static RoomManager Manager => RoomManager.instance!;

    /// <returns>The number of the room's place, or -1.</returns>
    public static int ParseID(string id) => Array.FindIndex(s_roomIds, place => id.StartsWith(place, StringComparison.Ordinal));

    public override void SetData()
    {
        foreach (IStoreItem item in StoreListing.Items(Id))
            AddItem(item);
        TurnOffPanels();
    }

    /// <summary>Shows what can be built at a place, beginning with the first room that the household lacks.</summary>
    public void ButtonClick(int place)
    {
        List<RoomPanel> variants = PanelsOf(place);
        ShowPlace(place);
        Select(variants.Find(panel => !RoomManager.IsRoomPurchased(panel.StoreItem.Id)) ?? variants.FirstOrDefault());
    }

    public void TurnOffPanels()
    {
        ShowPlace(-1);
        CheckRoomButtons();
    }

    public void CheckRoomButtons()
    {
        foreach ((string place, PlacePin pin) in s_roomIds.Zip(_buttons))
        {
            pin.Owner.SetActive(!s_completedBy.TryGetValue(place, out string? last) || !RoomManager.IsRoomActiveOnPlayfab(last));
            pin.Show(
                isLocked: s_openedBy.TryGetValue(place, out string[]? rooms) && !rooms.Any(RoomManager.IsRoomActiveOnPlayfab),
                isBuilt: PanelsOf(ParseID(place)).Exists(panel => RoomManager.IsRoomActiveOnPlayfab(panel.StoreItem.Id)));
        }
    }

    public override void OnBuyClicked(IStoreItem item, StorePanel panel)
    {
        if (!RoomManager.IsRoomPurchased(item.Id))
            BuyRoom(item, panel);
        else if (RoomManager.IsRoomActiveOnPlayfab(item.Id))
            Confirm(item, "RemoveRoom", "Remove", () => Manager.TurnRoomOff(item.Id, null));
        else
            Confirm(item, "ChangeRoom", "Change", () => Manager.TurnRoomOn(item.Id, noWorkers: IsGarden(item.Id)));
    }

    public override void OnRefresh(IStoreItem item, StorePanel panel)
    {
        if (!RoomManager.IsRoomPurchased(item.Id))
            return;
        panel.SetGenerationLock(0);
        panel.SetBuyButtonText(RoomManager.IsRoomActiveOnPlayfab(item.Id) ? "Remove" : "ChangeTo");
    }

    public override void HandleItemsPurchased(IStoreItem item, StorePanel? panel, List<ServerInventoryItem> serverItems)
    {
        Manager.PurchaseRoom(item.GetStoreItem());
        Conclude("RenovateRoom", item);
    }

    private static bool IsGarden(string id) => id.StartsWith("Garden", StringComparison.Ordinal);

    private List<RoomPanel> PanelsOf(int place) => _panels.FindAll(panel => ParseID(panel.StoreItem.Id) == place);

    private void AddItem(IStoreItem item)
    {
        int place = ParseID(item.Id);
        if (place < 0 || _panels.Exists(panel => panel.StoreItem.Id == item.Id) || !RoomManager.IsRoomInitialized(item.Id))
            return;
        RoomPanel panel = AddPanel(place);
        panel.SetStorePanel(item, this);
        _panels.Add(panel);
        Manager.AddStorePanel(item.Id, panel);
    }

    private void Select(RoomPanel? chosen) => _panels.ForEach(panel => panel.IsMain = panel == chosen);

    private void BuyRoom(IStoreItem item, StorePanel panel)
    {
        if (StoreLocks.NeedsGeneration(item) || Manager.RoomIsPurchaseable(item.Id))
        {
            GenericBuyPopup(item, panel, this);
            return;
        }

        string needed = Manager.GetRoom(item.Id, isSilent: false)!.GetFirstBlockingRoomName();
        string reason = Utils.Localize("CantPurchaseRoom").Replace("[room]", needed, StringComparison.Ordinal);
        InvalidGenerationPopup.Show(item, panel.Picture, reason, needed);
    }

    /// <param name="question">The id of the alert, the key of its question and the name of its report.</param>
    private void Confirm(IStoreItem item, string question, string yes, Action change)
    {
        string message = $"{StoreItemLook.Name(item)}\n\n{StoreItemLook.Description(item)}\n\n{Utils.Localize(question)}"
            + $"\n\n({Utils.Localize(BuyWarning)})";
        AlertPop.Show(question, "", message, [Utils.Localize(yes), CancelString], HandleAnswer, priority: false, AlertWidth);

        void HandleAnswer(string id, int button)
        {
            if (id != question || button != 0)
                return;
            change();
            Conclude(question, item);
        }
    }

    private void Conclude(string report, IStoreItem item)
    {
        AnalyticSystem.ReportEvent("HOUSE." + report, new Dictionary<string, object> { ["RoomId"] = item.Id });
        if (this.Ref() is null)
            return;
        TurnOffPanels();
        // One change can switch rooms of other places too.
        _panels.ForEach(panel => panel.ForceRefresh());
    }
}
