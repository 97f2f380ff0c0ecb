/*
 * Describes the player to the engagement service and turns changes in currency, purchases and
 * logins into analytics. Properties go through UpdateUserProperties, which replaces nothing that
 * isn't named in the call, while most happenings go through ReportEvent. The full description is
 * sent when the game pauses; single values follow as they change. Values are turned into text in
 * the invariant culture, so they read the same on every device.
 */
using Backend;
using Engine;

/// <content>Player properties, and the analytics events reported for game events.</content>
public sealed partial class AnalyticSystem
{
    /// <summary>Balances that become properties of the player.</summary>
    private static readonly (string Currency, string Property)[] s_balances =
        [
            (Currency.Lavastone, "lavastoneBalance"),
            (Currency.TechPoints, "techPointBalance"),
            (Currency.Food, "foodBalance"),
            (Currency.PetFood, "petFoodBalance"),
        ];

    public static void ReportUserData(string param, string value) => UpdateUserProperties(new() { [param] = value });

    public static void UpdateUserProperties(Dictionary<string, string> props)
    {
        // Properties given before the system is initialised are dropped, not queued. The empty
        // case matters to HandleCurrencies, which may find nothing to send.
        if (Instance is not { m_bInitted: true } || props.Count == 0)
            return;
        DebugTool.Log($"User properties: {string.Join(", ", props)}");
        Telemetry.Write(TelemetryService.Engagement, "profile", props.ToDictionary(pair => pair.Key, object? (pair) => pair.Value));
    }

    /// <summary>Something was bought with the game's own money.</summary>
    public static void VirtualCurrencyPurchase(string item, string currency, int cost, int quantity)
    {
        // Purchases by testers and marked players would distort the figures, so they are only
        // logged.
        if (GameSave.UserIsTester || GameSave.UserIsPOI)
        {
            Log.Warning($"ignore VirtualCurrencyPurchase events for testers or poi {GameSave.UserIsTester} {GameSave.UserIsPOI} {item}");
            return;
        }

        Telemetry.Write(TelemetryService.Engagement, "VirtualCurrencyPurchase", new Dictionary<string, object?>
        {
            ["item"] = item,
            ["currency"] = currency,
            ["cost"] = cost,
            ["quantity"] = quantity,
        });
    }

    private void HandlePaused(bool paused)
    {
        // Until the connection flag is set, neither the save nor the profile is touched.
        if (!m_connect)
            return;
        // Stamped on pausing and on resuming alike, in server time.
        GameSave.LastTimePlayed = GameSystem.GetRealServerDateTime();
        if (paused)
        {
            Dictionary<string, string> player = DescribePlayer();
            // Without a household the property is left out, rather than sent as 0.
            if (VillagerManager.Present is { } household)
                player["populationSize"] = TextOf(household.VillagersCount(adult: false));
            UpdateUserProperties(player);
            return;
        }

        // Reached only on resuming, so each return to the game counts as a session.
        GameSave.IncreaseSession();
        GameSave.CheckLastDayPlayed();
    }

    private static Dictionary<string, string> DescribePlayer() => new()
    {
        ["daysActive"] = TextOf(GameSave.DaysActive),
        ["launch"] = TextOf(GameSave.GameLaunch),
        ["sessions"] = TextOf(GameSave.Sessions),
        ["fbLoggedIn"] = TextOf(FacebookController.LoggedIn),
        ["playfabId"] = GameSave.UUID ?? "",
        ["deviceID"] = InstallationId.ReadOrCreate(BackendConnection.PlayerFolder),
        ["resetsCount"] = TextOf(GameSave.ResetCount),
        ["isTester"] = TextOf(GameSave.UserIsTester),
        ["isPoi"] = TextOf(GameSave.UserIsPOI),
        ["coinBalance"] = TextOf(GameSave.GetCurrency(Currency.Coins)),
        ["appsflyer_id"] = "", // no attribution service, so no id
    };

    private static void HandleCurrencySpent(string currency, int amount, string reason, string id) =>
        ReportCurrency("CURRENCY.SPENT", currency, amount, reason, id);

    private static void HandleCurrencyGained(string currency, int amount, string reason, string id) =>
        ReportCurrency("CURRENCY.GIVEN", currency, amount, reason, id);

    private static void ReportCurrency(string name, string currency, int amount, string reason, string id)
    {
        // Food changes with every meal, too often to report.
        if (currency is not (Currency.Food or Currency.PetFood))
            ReportEvent(name, new() { ["currency"] = currency, ["amount"] = TextOf(amount), ["source"] = reason, ["id"] = id });
    }

    /// <summary>
    /// Sends only balances that are both listed and present: coins 50 and tech points 12 give just
    /// techPointBalance "12".
    /// </summary>
    private static void HandleCurrencies(Dictionary<string, int> values) => UpdateUserProperties(s_balances
        .Where(balance => values.ContainsKey(balance.Currency))
        .ToDictionary(balance => balance.Property, balance => TextOf(values[balance.Currency])));

    private static void HandleItemsPurchased(List<ServerInventoryItem> items)
    {
        foreach (ServerInventoryItem item in items)
        {
            // An item unknown to the store is logged and skipped, and the rest of the list is
            // still handled. Of the known items, only those whose id starts with "Workshop" are
            // reported.
            if (DataStorage.GetStoreItem(item.ItemId) is null)
                Log.Error($"Bad item id trying to report? {item.ItemId}");
            else if (item.ItemId.StartsWith("Workshop", StringComparison.Ordinal))
                ReportEvent("UPGRADES.Workshop", "ItemId", item.ItemId);
        }
    }

    private static void HandleFacebookAuthentication(bool success, bool triggerLink)
    {
        // A failed login leaves no event.
        if (success)
            ReportEvent("SOCIAL.FACEBOOK_LOGIN");
    }

    private static void HandleVillagersMaxUpdated() => ReportUserData("maxPopulationSize", TextOf(GameSettings.villagerSize));
}
