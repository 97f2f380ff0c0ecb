/*
 * Sells a drawn selection of odd things, along with those of running events, and takes each off
 * the shelf once it is bought. Purchases are kept in GameSave.FleaMarketPurchases, which ListItems
 * filters by and LevelList empties at each new draw. A purchase is recorded first and SetData then
 * lists the goods again, which also decides whether the sold-out notice shows.
 */
using CheatsMenu.Attributes;

namespace UI.Store;

/// <summary>Offers a few odd things, each of them once.</summary>
public sealed partial class FleaMarket : RotatingStoreMenu
{
    /// <summary>
    /// Once owned, these are left out of later draws; other things can come back after skipping one
    /// selection.
    /// </summary>
    private static readonly string[] s_neededOnce = ["RockHoundCertificate", "AntiSpamSoftware"];

    public override string Id => "FleaMarket";

    protected override string DefaultsKey => GameSave.FleaMarketDefaultsKey;

    protected override DateTime PeriodStart
    {
        get => GameSave.FleaMarketStartTimer;
        set => GameSave.FleaMarketStartTimer = value;
    }

    protected override string?[]? Selection
    {
        get => GameSave.FleaMarketItems;
        set => GameSave.FleaMarketItems = value;
    }

    [Cheat("Flea Market Items Refresh", "Store")]
    public static void FleaMarketItemsRefresh() => OpenRestocked<FleaMarket>();

    public override void SetData()
    {
        base.SetData();
        // Comes after the base call, which may draw a new selection and thereby change what
        // ListItems returns.
        CheckAvailableCount();
    }

    public override void OnRefresh(IStoreItem item, StorePanel panel)
    {
        panel.SetGenerationLock(item.GenerationLock);
        panel.SetAlreadyPurchased(IsInInventory(item.Id));
    }

    public override void HandleItemsPurchased(IStoreItem item, StorePanel? panel, List<ServerInventoryItem> serverItems)
    {
        RegisterPurchasedItem(item.Id);
        SetData();
    }

    /// <summary>
    /// Event items pass without having been drawn, but a purchase hides them too until the next
    /// draw.
    /// </summary>
    protected override IEnumerable<IStoreItem> ListItems() =>
        base.ListItems()
            .Where(item => Selection!.Contains(item.Id) || StoreListing.EventItems(Id).Contains(item.Id))
            .Where(item => !PurchasedToday(item.Id));

    protected override string?[] LevelList(int amount, string?[] oldListPlusNew)
    {
        // Purchases count per selection, not per calendar day: a new draw makes them available
        // again.
        ResetPurchasedItems();
        IEnumerable<string?> excluded = oldListPlusNew.Concat(GetAlreadyOwnedItems());
        List<string?> candidates = [.. StoreListing.Items(Id).Select(static item => item.Id).Except(excluded)];
        // Places without a candidate stay null: an amount of 3 with two candidates gives two ids
        // and a null. If even the first is null, CheckNewItems draws again at the next SetData.
        string?[] drawn = new string?[amount];
        candidates.GetRandom(Math.Min(amount, candidates.Count)).CopyTo(drawn);
        return drawn;
    }

    private static bool IsInInventory(string id) => GameSave.IsServerInventoryItemAcquired(id);

    private static IEnumerable<string> GetAlreadyOwnedItems() => s_neededOnce.Where(IsInInventory);

    private static bool PurchasedToday(string id) => GameSave.FleaMarketPurchases.Contains(id);

    /// <summary>
    /// Assigns a new collection instead of adding to the old one, so that the setter of GameSave
    /// runs.
    /// </summary>
    private static void RegisterPurchasedItem(string id) => GameSave.FleaMarketPurchases = [.. GameSave.FleaMarketPurchases, id];

    private static void ResetPurchasedItems() => GameSave.FleaMarketPurchases = [];

    private void CheckAvailableCount() => soldOutMessage.SetActive(!ListItems().Any());
}
