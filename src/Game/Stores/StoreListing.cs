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

    /// <summary>The backend applies the same rules when it sells the item.</summary>
    public static IStoreItem AdjustPrice(IStoreItem item, string tab) => tab switch
    {
        "Food" when item.Id.StartsWith("Meds", StringComparison.Ordinal) => WithHealthPlan(item),
        "Food" when item.Id.Contains("Groceries", StringComparison.Ordinal) =>
            Repriced(item, GameSave.TitleFlagFloat("FoodClubDiscount", 0.5f)),
        "Special" when item.Id.StartsWith("Maid", StringComparison.Ordinal) => WithMaidBonus(item),
        _ => item,
    };

    public static IStoreItem WithHealthPlan(IStoreItem item) =>
        Repriced(item, GameSave.TitleFlagFloat("HealthPlanDiscount", 0.75f));

    public static IStoreItem Repriced(IStoreItem item, float factor) =>
        new DiscountedStoreInventoryUpgradeItemDefinition(item.GetStoreItem(), Scale(item.Cost, factor));

    /// <summary>Halves are rounded to the even number.</summary>
    public static int Scale(int cost, float factor) => (int)MathF.Round(cost * factor);

    private static IStoreItem WithMaidBonus(IStoreItem item) =>
        VillagerManager.Instance.abi.amountOfAdditionalMaidSalary is not 0 and var bonus
            ? new DiscountedStoreInventoryUpgradeItemDefinition(item.GetStoreItem(), Math.Max(0, item.Cost + bonus))
            : item;

    private static bool IsIn(IStoreItem item, string tab) => item.Tabs?.Contains(tab) == true;

    private static bool IsSaleReplacement(IStoreItem item) =>
        item.Override && DataStorage.GetSalesForSku(item.Id) is { saleData.replacesSku.Length: > 0 };

    private static IStoreItem ReplacedBySale(IStoreItem item) =>
        DataStorage.GetSalesReplacementsForSku(item.Id) is { } sale ? DataStorage.CreateStoreItemFromSale(sale) ?? item : item;
}
