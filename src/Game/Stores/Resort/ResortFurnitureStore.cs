using Screens;

namespace UI.Store.Furniture;

/// <summary>The resort's furniture store: a page for every room, and one for each room that stands.</summary>
public sealed class ResortFurnitureStore : TabbedStoreMenu
{
    private const string GenericPage = "FurnGeneric";

    public override string Id => "h2_Furniture";

    /// <summary>Opens the store at an item, or at its first page if none lists it.</summary>
    public static void OpenStoreAtItem(string itemId)
    {
        if (ScreenManager.Instance.ScreenIsOpen<ResortFurnitureStore>())
            return;
        ResortFurnitureStore store = NewMenuController.OpenStore<ResortFurnitureStore>();
        if (store.Pages.LastOrDefault(page => page.Items.Any(item => item.Id == itemId)) is { } found)
            store.ShowPage(found.Id, found.Items.TakeWhile(item => item.Id != itemId).Count());
    }

    public override void Open()
    {
        base.Open();
        GameSave.MarkEventsOpened(Id);
    }

    public override void OnBuyClicked(IStoreItem item, StorePanel panel)
    {
        if (panel.FurnLocked && DataStorage.GetStoreItem(item.RequiredFurn) is { } required)
            GenericBuyPopup(required, panel, this, redirectedFrom: item.Id);
        else if (panel.CollectionLocked)
            SelectCollection(item);
        else
            GenericBuyPopup(item, panel, this);
    }

    public override void OnRefresh(IStoreItem item, StorePanel panel)
    {
        panel.SetCollectionLock(item.CollectionLock);
        panel.SetRequiredFurnLock(item.RequiredFurn);
        panel.SetApprovalLock(item.Approval);
        panel.UpdateIfOwned();
        panel.UpdateFurnitureSetTag();
        if (Array.Find(GameSave.ResortStores ?? [], page => page.id == Pages[SelectedTab].Id) is { eventId.Length: > 0 } shown
            && RenoEvents.FindRunning(shown.eventId) is null)
            panel.SetRenoUnavailable();
    }

    protected override IEnumerable<StorePage> ListPages() => (GameSave.ResortStores ?? [])
        .Where(page => !page.isEventStore && page.minVersion <= DataStorage.VersionBundle)
        .Where(page => page.id == GenericPage || ResortManager.HasRoomFor(page))
        .OrderByDescending(page => page.id == GenericPage || RenoEvents.FindRunning(page.eventId) is not null)
        .Select(page => new StorePage(page.id, page.localizedString, FurnitureStore.ItemsOf(page, GameSettings.ResortFurnitureStoreName)));

    protected override void Layout() =>
        this.With(TabbedShop("uiStoreResortFurniture", Theme.Teal, ApprovalDisplay.Create().At(940, 520, 124, 34)));

    protected override void OnEnabled() => HvEventSystem.OnEventStatusChange += HandleEventStatusChange;

    protected override void OnDisabled() => HvEventSystem.OnEventStatusChange -= HandleEventStatusChange;

    private void HandleEventStatusChange(HvEventSystem.EventData eventData)
    {
        // The first check announces every event, and the player should keep their place.
        if (!ListPages().Select(page => page.Id).SequenceEqual(Pages.Select(page => page.Id)))
            RefreshStores();
    }
}
