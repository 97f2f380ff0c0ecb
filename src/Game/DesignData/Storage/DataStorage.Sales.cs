/// <content>Offers for a limited time.</content>
public sealed partial class DataStorage
{
    private readonly List<SalesInfoDefinition> salesInfo = [];

    public static List<SalesInfoDefinition> SalesInfo => instance?.salesInfo ?? [];

    public static SalesInfoDefinition? GetSalesItem(string id)
    {
        foreach (var sale in SalesInfo)
            if (sale.id == id)
                return sale;
        return null;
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
