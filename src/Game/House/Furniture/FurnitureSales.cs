using Engine;

/// <summary>Sold furniture is paid once the backend has removed it from the inventory. Until then a blocker covers the screen.</summary>
internal static class FurnitureSales
{
    private const string BlockerId = "sellfurnBlock";

    /// <summary>What hasn't been paid yet, by inventory instance id.</summary>
    private static readonly Dictionary<string, (string Item, int Price)> s_unpaid = [];

    static FurnitureSales() => Statics.OnReset(End);

    public static void Begin(ServerInventoryItem item, int price)
    {
        if (s_unpaid.Count == 0)
        {
            EventManager.Cloud.ItemsConsumed += HandleItemsConsumed;
            EventManager.Cloud.GameServerError += HandleServerError;
        }

        s_unpaid[item.ItemInstanceId] = (item.ItemId, price);
        GameSave.ConsumingInstance(item.ItemInstanceId, item.RemainingUses);
        EventManager.Cloud.OnConsumeItem(item);
        AlertPop.ShowBlocker(BlockerId, "Selling", "Processing", null, priority: true, 600);
    }

    private static void HandleItemsConsumed(List<ServerInventoryItem> gone)
    {
        foreach (ServerInventoryItem item in gone)
            if (s_unpaid.Remove(item.ItemInstanceId, out (string Item, int Price) sale))
                GameSave.GainCoins(sale.Price, "furn sale", sale.Item);
        if (s_unpaid.Count == 0)
            End();
    }

    // The backend's client tells the player.
    private static void HandleServerError(string error, string message, string details) => End();

    private static void End()
    {
        s_unpaid.Clear();
        EventManager.Cloud.ItemsConsumed -= HandleItemsConsumed;
        EventManager.Cloud.GameServerError -= HandleServerError;
        AlertPop.Hide(BlockerId);
    }
}
