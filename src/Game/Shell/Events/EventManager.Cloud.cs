public static partial class EventManager
{
    /// <summary>Backend requests and their responses, which always arrive in a later frame.</summary>
    public static class Cloud
    {
        public static event StringDelegate? GameServerLoggedIn;
        public static void OnGameServerLoggedIn(string player_id) => GameServerLoggedIn?.Invoke(player_id);

        public static event StringStringDictionary? CustomTitleData;
        public static void OnCustomTitleData(Dictionary<string, string> values) => CustomTitleData?.Invoke(values);

        /// <summary>
        /// A request is just an event: without a subscriber it is dropped and no error is raised.
        /// Callers subscribe to GetTimeResponse first and raise this afterwards.
        /// </summary>
        public static event VoidDelegate? GetTimeRequest;
        public static void OnGetTimeRequest() => GetTimeRequest?.Invoke();

        /// <summary>
        /// Reaches every current subscriber, whoever asked. The two handlers in GameSystem remove
        /// themselves when called, so that the answer to somebody else's later request doesn't run
        /// them again.
        /// </summary>
        public static event DateTimeDelegate? GetTimeResponse;
        public static void OnGetTimeResponse(DateTime time) => GetTimeResponse?.Invoke(time);

        public static event StringObjectDelegate? CloudScriptRequest;
        public static void OnCloudScriptRequest(string function, object? args) => CloudScriptRequest?.Invoke(function, args);

        /// <summary>
        /// Responses to all functions come through here, so a handler must compare the function
        /// name first. Two calls of the same function can't be told apart by that name.
        /// </summary>
        public static event StringObjectDelegate? CloudScriptResponse;
        public static void OnCloudScriptResponse(string function, object? args) => CloudScriptResponse?.Invoke(function, args);

        public static event VoidDelegate? CurrenciesRequest;
        public static void OnCurrenciesRequest() => CurrenciesRequest?.Invoke();

        public static event VoidDelegate? CurrenciesAndServerInventoryRequest;
        public static void OnCurrenciesAndServerInventoryRequest() => CurrenciesAndServerInventoryRequest?.Invoke();

        public static event StringIntDictionaryDelegate? CurrenciesResponse;
        public static void OnCurrenciesResponse(Dictionary<string, int> values) => CurrenciesResponse?.Invoke(values);

        /// <summary>
        /// A plain delegate field, not an event: outside code can invoke it, or assign it with =,
        /// which drops the other subscribers, so add handlers with +=. The same holds for
        /// ItemsPurchased, ConsumeItem and ItemsConsumed.
        /// </summary>
        public static Action<List<ServerInventoryItem>>? UpdateServerInventory;
        public static void OnUpdateServerInventory(List<ServerInventoryItem> items) => UpdateServerInventory?.Invoke(items);

        public static event VoidDelegate? ServerInventoryUpdated;
        public static void OnServerInventoryUpdated() => ServerInventoryUpdated?.Invoke();

        public static event Action<StoreItemDefinition>? PurchaseItem;
        public static void OnPurchaseItem(StoreItemDefinition itemDef) => PurchaseItem?.Invoke(itemDef);

        public static Action<List<ServerInventoryItem>>? ItemsPurchased;
        public static void OnItemsPurchased(List<ServerInventoryItem> items) => ItemsPurchased?.Invoke(items);

        public static Action<ServerInventoryItem>? ConsumeItem;
        public static void OnConsumeItem(ServerInventoryItem itemDef) => ConsumeItem?.Invoke(itemDef);

        public static Action<List<ServerInventoryItem>>? ItemsConsumed;
        public static void OnItemsConsumed(List<ServerInventoryItem> items) => ItemsConsumed?.Invoke(items);

        public static event VoidDelegate? TimeWarpFinished;
        public static void OnTimeWarpFinished() => TimeWarpFinished?.Invoke();

        public static event StringDelegate? SwrveDeepLink;
        public static void OnSwrveDeepLink(string args) => SwrveDeepLink?.Invoke(args);

        /// <summary>
        /// All three values are strings, so the compiler can't catch a wrong order. Handlers run
        /// one after another within the raiser's call, and an exception in one keeps the later ones
        /// from running.
        /// </summary>
        public static event StringStringStringDelegate? GameServerError;
        public static void OnGameServerError(string error, string message, string object_string) =>
            GameServerError?.Invoke(error, message, object_string);
    }
}
