using Backend;

namespace UI.Store;

/// <summary>Which items a tab of the catalogue offers, in which order and at what price.</summary>
public static class StoreListing
{
    /// <summary>Items for later generations come last.</summary>
    public static List<IStoreItem> Items(string tab)
    {
        IEnumerable<IStoreItem> listed = DataStorage.StoreItems
            .Where(item => IsIn(item, tab) && !IsSaleReplacement(item))
            .Select(ReplacedBySale)
            .Concat(DataStorage.VillagerItems.Select(item => item.storeItem).Where(item => IsIn(item, tab)));
        return
        [
            .. listed
                .OrderBy(item => StoreLocks.NeedsGeneration(item) ? item.GenerationLock : 0)
                .ThenBy(item => item.Sort![item.Tabs!.IndexOf(tab)])
                .ThenBy(item => item.Cost),
            .. EventItems(tab).Select(DataStorage.GetStoreItem).OfType<IStoreItem>().Where(item => !IsIn(item, tab)),
        ];
    }

    /// <summary>The ids that running events add to a tab. They cost what the catalogue says.</summary>
    public static IEnumerable<string> EventItems(string tab) =>
        HvEventSystem.GetActiveEventInstancesOf<HvEventSystem.TimeLimitedItemsEventInstance>()
            .SelectMany(running => running.Items).Where(item => item.StoreId == tab).Select(item => item.ItemId).Distinct();

    /// <summary>Fixes the price of an item that has a price rule, so that the purchase names the level that was shown.</summary>
    /// <param name="level">The level that is sold, if the item has levels.</param>
    public static IStoreItem AdjustPrice(IStoreItem item, int level = 1) => PriceRule.Find(item.Id) is null
        ? item
        : new DiscountedStoreInventoryUpgradeItemDefinition(item.GetStoreItem(), item.GetStoreItem().PriceAt(level));

    private static bool IsIn(IStoreItem item, string tab) => item.Tabs?.Contains(tab) == true;

    private static bool IsSaleReplacement(IStoreItem item) =>
        item.Override && DataStorage.GetSalesForSku(item.Id) is { saleData.replacesSku.Length: > 0 };

    private static IStoreItem ReplacedBySale(IStoreItem item) =>
        DataStorage.GetSalesReplacementsForSku(item.Id) is { } sale ? DataStorage.CreateStoreItemFromSale(sale) ?? item : item;
}
