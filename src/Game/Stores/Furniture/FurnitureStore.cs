/*
 * Builds the store's pages from GameSave.FurnStores and the furniture in the catalogue. An item
 * carries the ids of its pages, so the content of a page is a filter over AllItems, worked out
 * anew on each call. ListPages puts the pages of running events before the standard ones, while
 * OpenStoreAtItem goes from an item to its page and its position there.
 */
using Engine;
using Engine.Interface;
using Raffles;
using Screens;
using StoreEvent = HvEventSystem.TimeLimitedFurnitureStoreEventInstance;

namespace UI.Store.Furniture;

/// <summary>The furniture store of the main house.</summary>
public sealed class FurnitureStore : TabbedStoreMenu
{
    private const string Tab = "Furniture";

    public override string Id => Tab;

    protected override StoreSaleMenu Sale { get; } = new FurnitureStoreSaleMenu();

    /// <summary>
    /// An unknown store gives an empty sequence, and entries that aren't furniture are dropped.
    /// </summary>
    public static IEnumerable<FurnitureItemDefinition> AllItems(string store = Tab) =>
        DataStorage.StoresMapping.GetValueOrDefault(store, []).OfType<FurnitureItemDefinition>();

    /// <summary>
    /// Event pages and pages that ask for a newer bundle version are left out.
    /// </summary>
    public static IEnumerable<FurnStore> StandardPages() =>
        (GameSave.FurnStores ?? []).Where(page => !page.isEventStore && page.minVersion <= DataStorage.VersionBundle);

    /// <summary>Whether a standard page lists the item.</summary>
    public static bool ItemInStore(string itemId) => PageOf(itemId) is not null;

    /// <summary>Opens the store at an item, or at the sale if no standard page lists it.</summary>
    public static void OpenStoreAtItem(string itemId)
    {
        // A store that is already open stays where it is and doesn't move to the item.
        if (ScreenManager.Instance.ScreenIsOpen<FurnitureStore>())
            return;
        FurnitureStore store = NewMenuController.OpenStore<FurnitureStore>();
        // The index is always found, since PageOf only returns a page that the item names.
        if (PageOf(itemId) is { } page)
            store.ShowPage(page.id, ItemsOf(page).FindIndex(item => item.Id == itemId));
    }

    public override void Open()
    {
        base.Open();
        GameSave.MarkEventsOpened(Tab);
    }

    public override void OnRefresh(IStoreItem item, StorePanel panel)
    {
        panel.SetRequiredFurnLock(item.RequiredFurn);
        panel.UpdateIfOwned();
        panel.UpdateFurnitureSetTag();
    }

    protected override IEnumerable<StorePage> ListPages() => EventPages().Concat(StandardPages().Select(page => Page(page)));

    protected override void Layout() => this.With(TabbedShop("uiStoreFurniture", Theme.Coral, RaffleButton()?.At(872, 514, 200, 42)));

    private static Button? RaffleButton() => RafflePopup.TicketForSale is { } ticket
        ? Kit.Button("uiStoreRaffle", Theme.Mustard, () => RafflePopup.Show(ticket, "Furniture"), "ticket")
        : null;

    private static StorePage Page(FurnStore page, DateTime? eventEnd = null) => new(page.id, page.localizedString, ItemsOf(page), eventEnd);

    /// <summary>
    /// An event whose shop id is unknown or belongs to a standard page is logged and skipped, so
    /// the other events still get their pages.
    /// </summary>
    private static IEnumerable<StorePage> EventPages()
    {
        foreach (StoreEvent running in HvEventSystem.GetActiveEventInstancesOf<StoreEvent>())
        {
            FurnStore? page = GameSave.FurnStores?.FirstOrDefault(page => page.id == running.ShopId);
            if (page is { isEventStore: true })
                yield return Page(page, running.EndDate);
            else
                Log.Error($"ShopId: {running.ShopId} is not {(page is null ? "a valid furniture store id" : "an event store")}");
        }
    }

    /// <summary>
    /// If several standard pages list the item, the last one wins. An item that only event pages
    /// list gives null.
    /// </summary>
    private static FurnStore? PageOf(string itemId) => AllItems().FirstOrDefault(item => item.Id == itemId) is { } item
        ? StandardPages().LastOrDefault(page => item.FurnitureStoreTabs.Contains(page.id))
        : null;

    /// <summary>
    /// The generation lock outweighs the order on the page, and that outweighs the cost: an item
    /// with lock 1 at 900 coins comes before one with lock 2 at 10.
    /// </summary>
    internal static List<FurnitureItemDefinition> ItemsOf(FurnStore page, string store = Tab) =>
    [
        .. AllItems(store)
            .Where(item => item.FurnitureStoreTabs.Contains(page.id))
            .OrderBy(item => item.GenerationLock)
            .ThenBy(item => item.FurnitureTabOrder.GetValueOrDefault(page.id))
            .ThenBy(item => item.Cost),
    ];
}
