using CheatsMenu.Attributes;
using Engine;

/// <summary>Has the backend draw a prize for each lotto ticket bought, and tells the player the result.</summary>
public sealed class LottoManager : Component
{
    private const string NoReward = "NOREWARD";

    private static readonly Dictionary<string, (string PoolKey, int Premium)> s_tickets = new()
    {
        ["Gambling"] = ("LottoPoolData", 0),
        ["PremiumGambling"] = ("LottoPoolDataPremium", 1),
        ["ResortGambling"] = ("h2LottoPoolDataResort", 2),
    };

    /// <summary>The ticket that was bought last.</summary>
    private string lottoId = "";

    /// <summary>The tier that the family's fame has earned. It is only recorded: every draw takes the first pool.</summary>
    public int CurrentLottoPool { get; set; }

    [Cheat("Reset Odds", "LottoManager")]
    public static void ResetOdds() => EventManager.Cloud.OnCloudScriptRequest("LottoReset", null);

    /// <summary>Whether the item is a ticket whose pool is missing or empty. The backend would fail on its draw.</summary>
    public static bool LacksPrizes(string itemId) => s_tickets.TryGetValue(itemId, out (string PoolKey, int Premium) ticket)
        && GameSave.TitleFlagLottoPools(ticket.PoolKey).LottoPools is not [{ LottoItems.Count: > 0 }, ..];

    /// <returns>What the player is told about a prize; null for an unknown item.</returns>
    public static string? Describe(LottoItem prize)
    {
        if (prize.RewardItemId == NoReward)
            return Utils.Localize("NotAWinner");
        if (prize.RewardItemId == Currency.Coins)
            return WithAmount("LottoWinnings");
        if (prize.IsOneBagOf("GoodGroceries"))
            return Utils.Localize("WonABagOfGoodGroceries");
        if (prize.IsOneBagOf("Groceries"))
            return Utils.Localize("WonABagOfGroceries");
        return prize.FindItem() is { } item
            ? WithAmount(prize.AmountToGive < 2 ? "LottoWin1Item" : "LottoWinNItems")
                .Replace("[item]", item.NameText, StringComparison.Ordinal)
            : null;

        string WithAmount(string key) => Utils.Localize(key)
            .Replace("[value]", Utils.NumberFormat(prize.AmountToGive), StringComparison.Ordinal);
    }

    protected override void OnEnabled()
    {
        EventManager.Cloud.ItemsPurchased += ItemPurchasedHandler;
        EventManager.Cloud.CloudScriptResponse += ResponseHandler;
    }

    protected override void OnDisabled()
    {
        EventManager.Cloud.ItemsPurchased -= ItemPurchasedHandler;
        EventManager.Cloud.CloudScriptResponse -= ResponseHandler;
    }

    private void ItemPurchasedHandler(List<ServerInventoryItem> items)
    {
        foreach (ServerInventoryItem item in items)
        {
            if (!s_tickets.TryGetValue(item.ItemId, out (string PoolKey, int Premium) ticket))
                continue;
            lottoId = item.ItemId;
            var request = new LottoDrawRequestArgs(
                GameSave.SelectedPlan ?? "",
                ticket.Premium,
                GameSave.GetTitleDataNameFromId(ticket.PoolKey));
            EventManager.Cloud.OnCloudScriptRequest("LottoDraw", request);
        }
    }

    private void ResponseHandler(string functionName, object? args)
    {
        if (functionName == "LottoReset")
            Log.Info("Lotto Odds Reset");
        else if (functionName == "LottoDraw" && LottoDrawResult.Receive(args) is { } result)
            LottoDrawResponse(result);
    }

    private void LottoDrawResponse(LottoDrawResult result)
    {
        LottoItem prize = result.Reward;
        AnalyticSystem.ReportEvent("LOTTERY.DRAW", new Dictionary<string, object>
        {
            ["Prize"] = prize.RewardItemId,
            ["AmountGiven"] = prize.AmountToGive,
            ["AmountDrawn"] = result.AmountConsumed,
            ["id"] = lottoId,
        });
        if (prize.RewardItemId != NoReward)
            EventManager.Cloud.OnCurrenciesRequest();
        if (prize.RewardItemId == Currency.Coins)
            EventManager.System.OnCurrencyGained(Currency.Coins, prize.AmountToGive, "LottoReward", "");

        if (Describe(prize) is { } text)
            AlertPop.ShowAlert("LottoManager", "", text);
        else
            Log.Error($"couldn't find matching item {prize.RewardItemId}");
    }
}
