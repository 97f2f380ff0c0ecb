/*
 * Sells resort furniture on tabbed pages that ListPages filters and sorts from the saved store
 * data. OnRefresh puts locks and tags on an item's panel, and blocks it when the open page belongs
 * to an event that is over. Other code can enter through OpenStoreAtItem, which opens the store
 * and then turns to the page and position of an item.
 */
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
        // The last match wins, so a room's page sorted behind the generic one is preferred to it.
        // The count of items before the match is its index: the third item gives 2.
        if (store.Pages.LastOrDefault(page => page.Items.Any(item => item.Id == itemId)) is { } found)
            store.ShowPage(found.Id, found.Items.TakeWhile(item => item.Id != itemId).Count());
    }

    public override void Open()
    {
        base.Open();
        GameSave.MarkEventsOpened(Id);
    }

    public override void OnRefresh(IStoreItem item, StorePanel panel)
    {
        panel.SetCollectionLock(item.CollectionLock);
        panel.SetRequiredFurnLock(item.RequiredFurn);
        panel.SetApprovalLock(item.Approval);
        panel.UpdateIfOwned();
        panel.UpdateFurnitureSetTag();
        if (OpenPage.IsEventOver)
            panel.SetRenoUnavailable();
    }

    /// <summary>
    /// True sorts first, so the generic page and those with a running event lead; the sort is
    /// stable and otherwise keeps the saved order. A page whose event has ended is still listed if
    /// its room exists, but marked with IsEventOver.
    /// </summary>
    protected override IEnumerable<StorePage> ListPages() => (GameSave.ResortStores ?? [])
        .Where(page => !page.isEventStore && page.minVersion <= DataStorage.VersionBundle)
        .Where(page => page.id == GenericPage || ResortManager.HasRoomFor(page))
        .OrderByDescending(page => page.id == GenericPage || RenoEvents.FindRunning(page.eventId) is not null)
        .Select(page => new StorePage(page.id, page.localizedString, FurnitureStore.ItemsOf(page, GameSettings.ResortFurnitureStoreName))
        {
            IsEventOver = page.eventId.Length > 0 && RenoEvents.FindRunning(page.eventId) is null,
        });

    protected override void Layout() =>
        this.With(TabbedShop("uiStoreResortFurniture", Theme.Teal, ApprovalDisplay.Create().At(940, 520, 124, 34)));
}
