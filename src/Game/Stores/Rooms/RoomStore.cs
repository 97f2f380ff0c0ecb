using Engine;

namespace UI.Store;

/// <summary>A store for rooms: buys them, changes between those that are bought, and removes them.</summary>
public abstract partial class RoomStore : GenericStoreMenu
{
    private const int AlertWidth = 700;
    private const string FurnitureWarning = "HomeImprove_FurnitureWarn";

    private readonly List<RoomPanel> _panels = [];

    protected static RoomManager Manager => RoomManager.instance!;

    /// <summary>The places of the house. A room's id begins with that of its place.</summary>
    protected abstract string[] RoomIds { get; }

    /// <summary>A text key.</summary>
    protected abstract string Title { get; }

    /// <summary>The scene whose land the plan is drawn on.</summary>
    protected abstract string SceneName { get; }

    /// <returns>The number of the room's place, or -1.</returns>
    private int ParseID(string id) => Array.FindIndex(RoomIds, place => id.StartsWith(place, StringComparison.Ordinal));

    public override void SetData()
    {
        foreach (IStoreItem item in ListItems())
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
        foreach ((string place, PlacePin pin) in RoomIds.Zip(_buttons))
        {
            pin.Owner.SetActive(!IsCompleted(place));
            pin.Show(PlaceBefore(place), isBuilt: FindRoomAt(place) is not null, Missing(place));
        }
    }

    public override string BuyWarning(IStoreItem item) =>
        new[] { WorkroomWarning(item), OtherRoomsWarning(item), Utils.Localize(FurnitureWarning) }.First(static line => line.Length > 0);

    public override void OnBuyClicked(IStoreItem item, StorePanel panel)
    {
        bool isBought = RoomManager.IsRoomPurchased(item.Id);
        if (panel.CollectionLocked || (!isBought && (StoreLocks.NeedsGeneration(item) || Manager.RoomIsPurchaseable(item.Id))))
            Offer(item, panel);
        else if (!isBought)
            ShowMissingRoom(item, panel);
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

    public override void HandleItemsPurchased(IStoreItem item, StorePanel? panel, List<ServerInventoryItem> serverItems) =>
        Switch(item, "RenovateRoom", () => Manager.PurchaseRoom(item.GetStoreItem()));

    protected override string ReceiptFor(IStoreItem item) =>
        Manager.GetRoom(item.Id, isSilent: true) is { RequiresWorkers: true } ? Utils.Localize("uiStoreBuilders") : base.ReceiptFor(item);

    protected override IEnumerable<IStoreItem> ListItems() => StoreListing.Items(Id);

    /// <summary>Whether nothing more can ever be built there.</summary>
    protected virtual bool IsCompleted(string place) => false;

    /// <returns>The place where something has to be built first; null if this one is open.</returns>
    protected abstract string? PlaceBefore(string place);

    /// <summary>Builds, changes or removes a room, reports it and refreshes the store.</summary>
    protected abstract void Switch(IStoreItem item, string report, Action change);

    /// <summary>The room that stands at a place or is being built there.</summary>
    protected static Room? FindRoomAt(string place) => Manager.rooms.Find(room => room is { isConstructionRoom: false, startOn: false }
        && room.roomID.StartsWith(place + "_", StringComparison.Ordinal) && RoomManager.IsRoomActiveOnPlayfab(room.roomID));

    protected void RefreshRooms()
    {
        if (this.Ref() is null)
            return;
        TurnOffPanels();
        // One change can switch rooms of other places too.
        _panels.ForEach(panel => panel.ForceRefresh());
    }

    private static bool IsGarden(string id) => id.Contains("Garden", StringComparison.Ordinal);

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

    private string? Missing(string place)
    {
        string?[] missing = [.. from panel in PanelsOf(Array.IndexOf(RoomIds, place))
            let room = panel.StoreItem
            orderby room.Approval
            select RoomManager.IsRoomPurchased(room.Id) ? null : StoreLocks.Missing(room)];
        return missing.Contains(null) ? null : missing.FirstOrDefault();
    }

    private static void ShowMissingRoom(IStoreItem item, StorePanel panel)
    {
        string needed = Manager.GetRoom(item.Id, isSilent: false)!.GetFirstBlockingRoomName();
        string reason = Utils.Localize("CantPurchaseRoom").Replace("[room]", needed, StringComparison.Ordinal);
        InvalidGenerationPopup.Show(item, panel.Picture, reason, needed);
    }

    /// <returns>A warning if somebody would lose the last workroom that they can work in; else an empty text.</returns>
    private static string WorkroomWarning(IStoreItem item)
    {
        string[] workrooms = Array.FindAll(Manager.workshopIds, RoomManager.IsRoomActive);
        IEnumerable<string> lost = Manager.GetRoom(item.Id, isSilent: false)?.RoomsThatGo().Select(static room => room.roomID) ?? [];
        if (workrooms.Length == 0 || workrooms.Except(lost).Any())
            return "";
        Villager? worker = VillagerManager.Instance.villagers.Find(static one => one.WorksHere() && one.CareerType == CareerType.workshop);
        return worker is null
            ? ""
            : Utils.Localize("HomeImprove_WorkroomWarn").Replace("[name]", worker.FirstName, StringComparison.Ordinal);
    }

    /// <returns>A warning if other rooms go with the one that is removed or replaced; else an empty text.</returns>
    private static string OtherRoomsWarning(IStoreItem item)
    {
        if (Manager.GetRoom(item.Id, isSilent: false) is not { } room)
            return "";
        string others = string.Join(", ", room.RoomsThatGo()
            .Where(other => other != room && other.IsOn && !room.roomsThatCantBeOn.Contains(other))
            .Select(static other => ItemPictures.NameOf(other.roomID)));
        return others.Length == 0
            ? ""
            : Utils.Localize("HomeImprove_OtherRoomsWarn").Replace("[rooms]", others, StringComparison.Ordinal);
    }

    /// <param name="question">The id of the alert, the key of its question and the name of its report.</param>
    private void Confirm(IStoreItem item, string question, string yes, Action change)
    {
        string[] lines =
        [
            StoreItemLook.Description(item),
            Utils.Localize(question),
            OtherRoomsWarning(item),
            WorkroomWarning(item),
            $"({Utils.Localize(FurnitureWarning)})",
        ];
        string message = string.Join("\n\n", lines.Where(static line => line.Length > 0));
        AlertPop.Show(
            question, StoreItemLook.Name(item), message, [Utils.Localize(yes), CancelString], HandleAnswer, priority: false, AlertWidth);

        void HandleAnswer(string id, int button)
        {
            if (id == question && button == 0)
                Switch(item, question, change);
        }
    }
}
