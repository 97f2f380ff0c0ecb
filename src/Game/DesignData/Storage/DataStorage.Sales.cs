using Engine;

/// <content>Offers for a limited time.</content>
public sealed partial class DataStorage
{
    private readonly List<SalesInfoDefinition> saleItems = [];

    public static List<SalesInfoDefinition> SalesInfo => instance?.saleItems ?? [];

    public static SalesInfoDefinition? GetSalesItem(string id)
    {
        foreach (SalesInfoDefinition sale in SalesInfo)
            if (sale.id == id)
                return sale;
        return null;
    }

    /// <summary>The running sale of an item.</summary>
    public static SalesInfoDefinition? GetSalesForSku(string id) =>
        SalesInfo.Find(sale => sale.saleData.sku == id && GameSave.IsSaleActive(sale.id));

    /// <summary>The active sale that replaces an item.</summary>
    public static SalesInfoDefinition? GetSalesReplacementsForSku(string id)
    {
        foreach (SalesInfoDefinition sale in SalesInfo.Where(sale => sale.saleData.replacesSku == id))
        {
            if (sale.saleData.sku.Length == 0)
                Log.Error($"sku to replace {id} but replacement is blank");
            else if (GameSave.IsSaleActive(sale.id))
                return sale;
        }

        return null;
    }

    public static List<SalesInfoDefinition> GetActiveSaleInfo(bool checkToast) =>
        [.. GameSave.GetActiveSales()
            .SelectMany(active => SalesInfo.Where(sale => sale.id == active.id && (!checkToast || sale.saleData.isToast)))];

    /// <summary>Of the sales that are announced, the one that ends first.</summary>
    public static SalesInfoDefinition? GetFirstActiveSaleForToast() => GameSave.GetActiveSales()
        .OrderBy(active => active.endTime)
        .Select(active => SalesInfo.Find(sale => sale.id == active.id && sale.saleData.isToast))
        .FirstOrDefault(sale => sale is not null);

    /// <summary>A sale copy of the item, with the store position of the item that it replaces.</summary>
    /// <returns>Null when the catalogue doesn't know the item.</returns>
    public static IStoreItem? CreateStoreItemFromSale(SalesInfoDefinition sale)
    {
        if (GetStoreItem(sale.saleData.sku)?.GetStoreItem() is not { } original)
        {
            Log.Error($"The sale {sale.id} was left out: there is no item {sale.saleData.sku}");
            return null;
        }

        var copy = new StoreItemDefinition(original);
        if (sale.saleData.replacesSku.Length > 0 && GetStoreItem(sale.saleData.replacesSku) is { } replaced)
        {
            copy.overRide = true;
            copy.tabs = replaced.Tabs;
            copy.sort = replaced.Sort;
        }
        copy.CustomData.awardItem = sale.saleData.bundleId;
        return copy;
    }

    /// <returns>"noSale" when the item isn't on sale.</returns>
    public static string GetItemSaleID(string sku) =>
        GetStoreItem(sku)?.GetStoreItem() is { saleActive: true, saleInfo: { } sale } ? sale.id : "noSale";

    /// <summary>Marks the sale that an item is on as done, if it runs only once.</summary>
    public static void CompleteSale(string sku)
    {
        if (GetItemSaleID(sku) is not (var id and not "noSale"))
            return;

        if (GameSave.GetSaleProgressSave(id) is not { } progress)
        {
            Log.Error($"Couldn't find active sale {sku} {id}");
        }
        else if (progress.oneTime)
        {
            progress.completed = true;
            GameSave.SetSaleProgressSave(progress);
        }
    }

    /// <summary>Ends a sale that runs only once: its item is no longer sold.</summary>
    public static void CompleteSaleBySaleID(string saleid)
    {
        if (GameSave.GetSaleProgressSave(saleid) is not { oneTime: true } progress)
            return;

        progress.completed = true;
        GameSave.SetSaleProgressSave(progress);
        if (GetSalesItem(saleid) is { saleData: { } data })
            RemoveStoreItem(data.sku);
    }
}
