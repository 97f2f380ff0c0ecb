/*
 * Receives the answers of cloud scripts and passes their results on to the save, the analytics and
 * the event listeners. HandleCloudScriptResponse picks a handler by function name, and most
 * handlers parse the JSON with Read. An empty error text counts as success; otherwise the consume,
 * currency and purchase handlers raise a server error and apply nothing. Purchased and granted
 * items go into GameSave before the related events are raised.
 */
using Newtonsoft.Json;

/// <content>Applies cloud script results to the game.</content>
public sealed partial class PlayFabClientPlugin
{
    protected override void HandleCloudScriptResponse(string function, object? arguments)
    {
        string json = arguments?.ToString() ?? "";
        switch (function)
        {
            case "ConsumeItem":
                HandleConsumed(json);
                break;
            case "UpdateUserCurrency":
                HandleCurrenciesUpdated(json);
                break;
            case "Deeplinking":
                HandleGranted(json);
                break;
            case "CleanupConsumables":
                // The answer itself isn't read; fresh currencies and inventory are requested
                // instead.
                EventManager.Cloud.OnCurrenciesAndServerInventoryRequest();
                break;
            case "DeletePlayerAccount":
                CleanUpForDeleteAccount();
                break;
            // Tested after the fixed names, so those win. A function that matches nothing is
            // ignored.
            case var _ when IsPurchase(function):
                HandlePurchased(json);
                break;
        }
    }

    private static void HandleConsumed(string json)
    {
        Rewards.PurchaseItemResponse answer = Read<Rewards.PurchaseItemResponse>(json);
        if (answer.error.Length == 0)
            EventManager.Cloud.OnItemsConsumed(answer.items);
        else
            EventManager.Cloud.OnGameServerError("Purchase Item Error", answer.error, "");
    }

    private void HandleCurrenciesUpdated(string json)
    {
        // Comes before the error check, so that a failed update finishes its query too and doesn't
        // leave the progress waiting.
        progressTracker.FinishQuery(1);
        Rewards.PurchaseItemResponse answer = Read<Rewards.PurchaseItemResponse>(json);
        if (answer.error.Length > 0)
        {
            EventManager.Cloud.OnGameServerError("Update Currency Error", answer.error, json);
            return;
        }

        // Reached on success alone, so after an error the sent currencies remain unconfirmed.
        SaveController.ConfirmSentCurrencies();
        EventManager.Cloud.OnCurrenciesResponse(answer.currencies);
        EventManager.Save.OnCurrenciesSaved(isResponse: true);
    }

    private static void HandlePurchased(string json)
    {
        Rewards.PurchaseItemResponse answer = Read<Rewards.PurchaseItemResponse>(json);
        if (answer.error.Length > 0)
        {
            EventManager.Cloud.OnGameServerError("Purchase Item Error", answer.error, json);
            return;
        }

        foreach (ServerInventoryItem item in answer.items)
            TakePurchased(item);
        // The first reward of the last item fires its trigger as well. If A and B were bought and
        // B rewards C and D, the triggers of A, B and C are fired, but not D's.
        if (answer.items is [.., var last] && Definition(last.ItemId) is { itemRewards: [var reward, ..] })
            FireTrigger(Definition(reward));

        EventManager.Cloud.OnItemsPurchased(answer.items);
        EventManager.Cloud.OnCurrenciesResponse(answer.currencies);
        if (answer.appliedcurrency.Length > 0)
            EventManager.System.OnCurrencySpent(answer.appliedcurrency);
    }

    private static void TakePurchased(ServerInventoryItem item)
    {
        // The item is added even if the store has no definition for it; just the trigger and the
        // analytics are skipped then.
        GameSave.AddServerItemToClient(item);
        if (Definition(item.ItemId) is not { } definition)
            return;

        FireTrigger(definition);
        if (!string.IsNullOrEmpty(definition.currency))
            AnalyticSystem.VirtualCurrencyPurchase(definition.id, definition.currency, definition.cost, 1);
    }

    private static void HandleGranted(string json)
    {
        Rewards.DeepLinkingResponse answer = Read<Rewards.DeepLinkingResponse>(json);
        // An item needs both the flag of the whole answer and its own result. Currencies are
        // applied regardless of either.
        foreach (ServerInventoryItem item in answer.grantResults.Where(item => answer.itemgranted && item.Result))
            GameSave.AddServerItemToClient(item);
        if (answer.currencies.Count > 0)
            EventManager.Cloud.OnCurrenciesResponse(answer.currencies);
    }

    /// <summary>
    /// Null if the store item is unknown or has no definition, which callers must check.
    /// </summary>
    private static StoreItemDefinition? Definition(string itemId) => DataStorage.GetStoreItem(itemId)?.GetStoreItem();

    private static void FireTrigger(StoreItemDefinition? definition)
    {
        // A missing definition, missing custom data and an empty trigger name all fail this
        // pattern, so nothing is fired.
        if (definition?.CustomData?.triggerOnPurchase is { Length: > 0 } trigger)
            GameSave.TriggerOnce(trigger);
    }

    /// <summary>
    /// Empty text and a JSON null both give a new T with its default values, while malformed JSON
    /// throws.
    /// </summary>
    private static T Read<T>(string json)
        where T : new() =>
        JsonConvert.DeserializeObject<T>(json) ?? new T();
}
