using System.Text;
using Backend;

public sealed partial class PlayFabClientPlugin
{
    private const int ComparisonIndex = 97;

    /// <summary>For developers: whether game and backend agree on what the player owns.</summary>
    public static void CompareServerToClientInventory() => Instance?._backend.GetPlayerData(PlayerDataParts.Inventory,
        data => CompareInventoryList(data.Inventory), error => Instance?.HandleError(error, RequestId.Inventory, ComparisonIndex));

    private void HandlePurchaseItem(StoreItemDefinition itemDef) =>
        EventManager.Cloud.OnCloudScriptRequest("PurchaseItem", new Rewards.PurchaseItemRequest { item = itemDef });

    private void HandleConsumeItem(ServerInventoryItem? item)
    {
        if (item is not null)
            EventManager.Cloud.OnCloudScriptRequest("ConsumeItem", new Rewards.ConsumeItemRequest { item = item });
    }

    private void HandleCurrenciesRequest()
    {
        progressTracker.SetupNewQueries(1);
        BeginStep("Loading_Currencies", RequestId.Currencies, out int index);
        _backend.GetPlayerData(PlayerDataParts.Currencies,
            data => HandleGetPlayerCombinedInfo(data, RequestId.Currencies, index),
            error => FailStep(error, RequestId.Currencies, index, 1));
    }

    private void HandleGetPlayerCombinedInfo(PlayerData data, int id, int index)
    {
        progressTracker.FinishQuery(1);
        m_watchDog.StopTimer(id, index);
        EventManager.Cloud.OnCurrenciesResponse(data.Currencies);
    }

    private void HandleCurrenciesAndInventoryRequest()
    {
        progressTracker.SetupNewQueries(1);
        progressTracker.StartQuery(1);
        m_watchDog.StartTimer(RequestId.Inventory, out int index, 0);
        BackendNotice.HideTidying();
        _backend.GetPlayerData(PlayerDataParts.Inventory | PlayerDataParts.Currencies, data =>
        {
            m_watchDog.StopTimer(RequestId.Inventory, index);
            progressTracker.FinishQuery(1);
            ProcessInventoryList(data.Inventory);
            EventManager.Cloud.OnCurrenciesResponse(data.Currencies);
        }, error => FailStep(error, RequestId.Inventory, index, 1));
    }

    private static void CompareInventoryList(List<ItemInstance> items)
    {
        var server = items.Select(item => (item.ItemId, item.ItemInstanceId)).ToList();
        var client = GameSave.ServerInventory.Select(item => (item.ItemId, item.ItemInstanceId)).ToList();
        var text = new StringBuilder();
        foreach ((string id, string instance) in client.Except(server))
            text.Append($"Client Item Not On Server {id} {instance}\n");
        foreach ((string id, string instance) in server.Except(client))
            text.Append($"Server Item Not On Client {id} {instance}\n");
        CheatReport.Show("compare", "Inventory Compare Result", text.Length == 0 ? "SUCCESS" : text.ToString());
    }
}
