using CheatsMenu.Attributes;
using Engine;
using Raffles;
using Screens;

/// <summary>
/// Has the backend draw a prize for each raffle ticket bought. The player's variant decides which raffle a ticket is for.
/// </summary>
public sealed class RaffleSystem : Singleton<RaffleSystem>
{
    public const string RaffleA = "RaffleA", RaffleB = "RaffleB", RaffleC = "RaffleC";

    private const string RaffleFunctionName = "RaffleDraw", RaffleTitleDataKey = "RafflePool";

    static RaffleSystem() => Statics.OnReset(() => SelectedRaffle = RaffleA);

    public static string SelectedRaffle { get; set; } = RaffleA;

    [Cheat("Selected Plan", "Raffles")]
    public static string SelectedPlanCheat
    {
        get => SelectedRaffle;
        set
        {
            SelectedRaffle = value;
            Preferences.Set("SelectedRaffle", value);
            Preferences.Save();
        }
    }

    public Raffle[] Raffles => GameSave.TitleFlagObject<Raffle[]>(RaffleTitleDataKey, []);

    /// <summary>Where the ticket window was opened from, for analytics.</summary>
    public string PreviousScreen { get; set; } = "";

    public static bool IsTicket(string itemId) => itemId.StartsWith("RaffleTicket", StringComparison.Ordinal);

    /// <summary>Records the player's variant.</summary>
    public static void SetAB() => GameSave.SendStringToSave("UsersRaffle", SelectedRaffle);

    [Cheat("Popup Raffle", "Raffles")]
    public static void PopupRaffleInfo(string id) => RafflePopup.Show(DataStorage.GetStoreItem(id)?.GetStoreItem(), "Cheat");

    public Raffle? GetRaffle(string id) => Array.Find(Raffles, one => one?.PoolId == id);

    /// <returns>The raffle that a ticket draws from; null, which is logged, if there is none.</returns>
    public Raffle? RaffleOf(StoreItemDefinition? ticket)
    {
        if (ticket?.CustomData?.RaffleIds?.GetValueOrDefault(SelectedRaffle) is not { } id)
        {
            Log.Error($"Raffle item null or id blank: {ticket?.id}");
            return null;
        }

        Raffle? raffle = GetRaffle(id) is { RaffleItems.Count: > 0 } found ? found : null;
        if (raffle is null)
            Log.Error($"Raffle not found: {id}");
        return raffle;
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
        foreach (ServerInventoryItem ticket in items.Where(item => IsTicket(item.ItemId)))
        {
            if (RaffleOf(DataStorage.GetStoreItem(ticket.ItemId)?.GetStoreItem()) is { } raffle)
                EventManager.Cloud.OnCloudScriptRequest(
                    RaffleFunctionName,
                    new RaffleRollRequestArgs(GameSave.SelectedPlan ?? "", raffle.PoolId));
        }
    }

    private void ResponseHandler(string functionName, object? args)
    {
        if (functionName != RaffleFunctionName || LottoDrawResult.Receive(args) is not { Reward: var prize } result)
            return;

        if (prize.IsOneBagOf("GoodGroceries") || prize.IsOneBagOf("Groceries"))
            GameSave.GainItem(prize.RewardItemId, "resource", 1);
        AnalyticSystem.ReportEvent("RAFFLE.BOUGHT", new() { ["Prize"] = prize.RewardItemId, ["PreviousScreen"] = PreviousScreen });
        RaffleRewardPopup popup = ScreenManager.Instance.GetScreenInstance<RaffleRewardPopup>();
        popup.SetData(result);
        popup.Open();
    }
}
