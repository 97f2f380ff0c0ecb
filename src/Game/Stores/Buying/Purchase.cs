/*
 * Carries a purchase through to the backend's confirmation, one at a time. Start turns away what
 * can't be bought, settles salaries at once in the save, and sends all else through Send, which
 * marks the purchase as pending, blocks the screen, locks uploads and listens for the answer.
 * HandleItemsPurchased or HandleServerError then calls End, which undoes all of that. A new way
 * out of a pending purchase has to go through End too, or the blocker and the lock would stay.
 */
using Engine;

namespace UI.Store;

/// <summary>
/// One purchase, from the player's yes to the backend's answer. Meanwhile a blocker covers the screen and uploads are held back.
/// </summary>
public sealed class Purchase
{
    public const string BlockerId = "purchaseBlock";
    private const string SaveLock = "item_purchase";

    /// <summary>
    /// Set from Send until StopListening; while it is set, Start refuses further purchases.
    /// </summary>
    private static Purchase? s_pending;
    private readonly IStoreItem _item;
    private readonly Action<List<ServerInventoryItem>>? _bought;

    /// <summary>
    /// A reset of the static state drops the pending purchase and its handlers, so that a late
    /// answer no longer reaches it.
    /// </summary>
    static Purchase() => Statics.OnReset(() => s_pending?.StopListening());

    private Purchase(IStoreItem item, Action<List<ServerInventoryItem>>? bought)
    {
        _item = item;
        _bought = bought;
    }

    public static bool IsPending => s_pending is not null;

    /// <summary>
    /// A salary comes from the title's flags and takes precedence over the item's own cost. Checks
    /// and displays should ask here and not read Cost.
    /// </summary>
    public static int PriceOf(IStoreItem item) => WorkerContracts.SalaryOf(item) ?? item.Cost;

    /// <summary>How much the household lacks; 0 if it can pay.</summary>
    public static int Shortfall(IStoreItem item) => Math.Max(0, PriceOf(item) - GameSave.GetCurrency(item.Currency));

    /// <summary>
    /// With a price of 500 and 350 in hand, ShortBy is 150 and Amount 350.
    /// </summary>
    public static void ReportShortfall(IStoreItem item) => AnalyticSystem.ReportEvent("STORE.NotEnoughCurrency", new()
    {
        ["ItemId"] = item.Id,
        ["ItemCost"] = PriceOf(item),
        ["Currency"] = item.Currency,
        ["ShortBy"] = Shortfall(item),
        ["Amount"] = GameSave.GetCurrency(item.Currency),
        ["Country"] = GameSystem.GetCountryCode(),
    });

    /// <param name="bought">Called with the granted items once the backend has confirmed. Salaries raise SalaryRenewed instead.</param>
    /// <returns>False if the household can't pay, another purchase is pending or nothing can be stored.</returns>
    public static bool Start(IStoreItem item, Action<List<ServerInventoryItem>>? bought = null)
    {
        // The storage check comes last, so it runs only if nothing else stands in the way.
        if (IsPending || Shortfall(item) > 0 || PlayFabClientPlugin.TellIfNothingCanBeStored())
            return false;
        // Sent before the backend answers, so purchases that it then refuses are reported too.
        AnalyticSystem.ReportEvent("STORE.BuyItem", new()
        {
            ["CoinsSpend"] = item.Cost,
            ["ItemId"] = item.Id,
            ["Currency"] = item.Currency,
        });
        // A salary of 0 doesn't match and takes the ordinary way through the backend.
        if (WorkerContracts.SalaryOf(item) is > 0 and var salary)
            PaySalary(item, salary);
        else
            new Purchase(item, bought).Send();
        return true;
    }

    /// <summary>
    /// Needs no answer from the backend, so there is no pending purchase, blocker or save lock, and
    /// the bought callback isn't called.
    /// </summary>
    private static void PaySalary(IStoreItem item, int salary)
    {
        GameSave.UseCurrency(item.Currency, salary, "MaidGardenerSalary", item.Id);
        EventManager.Game.OnSalaryRenewed();
    }

    private void Send()
    {
        // All of this precedes the request, so that even an answer that came during the call would
        // find its handlers and a pending purchase to end.
        s_pending = this;
        AlertPop.ShowBlocker(BlockerId, "Purchasing", "Processing", onClose: null, priority: true, 600);
        SaveController.LockSave(SaveLock);
        EventManager.Cloud.ItemsPurchased += HandleItemsPurchased;
        EventManager.Cloud.GameServerError += HandleServerError;
        // The two discounted kinds go through cloud scripts with arguments of their own; any other
        // item is an ordinary purchase.
        switch (_item)
        {
            case DiscountedStoreItemDefinition:
                EventManager.Cloud.OnCloudScriptRequest("BuyDiscountedItem",
                    new BuyDiscountedItemRequestArgs(_item.Id, GameSave.SelectedPlan ?? "", _item.GetStoreItem().StoreId));
                break;
            case DiscountedStoreInventoryUpgradeItemDefinition:
                EventManager.Cloud.OnCloudScriptRequest("BuyDiscountedUpgradeItem",
                    new BuyDiscountedInventoryUpgradeItemRequestArgs(_item.Id, _item.Currency, _item.Cost));
                break;
            default:
                EventManager.Cloud.OnPurchaseItem(_item.GetStoreItem());
                break;
        }
    }

    private void HandleItemsPurchased(List<ServerInventoryItem> items)
    {
        // The event isn't tied to this purchase. A grant without this item is ignored, and the
        // wait goes on.
        if (!items.Exists(item => item.ItemId == _item.Id))
            return;
        // Ends first, so that the callback runs with the screen and uploads released and may start
        // another purchase.
        End();
        SoundController.Play("Coin");
        _bought?.Invoke(items);
        if (IsInvisibleOnceBought())
            NewMenuController.ShowTutorial("tutorial_first_hideinv");
        EventManager.System.OnCurrencyPreSpent(_item.Currency, _item.Cost, "BuyItem", _item.Id);
        // For items that contain coins themselves: a bundle with 5000 coins reports a gain of 5000
        // besides its own cost.
        if (_item.GetStoreItem().rewards.TryGetValue(Currency.Coins, out int coins))
            EventManager.System.OnCurrencyGained(Currency.Coins, coins, "CurrencyBundle", _item.Id);
    }

    // The backend's client tells the player.
    private void HandleServerError(string error, string message, string details) => End();

    /// <summary>Whether it lasts, but is neither kept in a box nor seen, as rooms and helpers are.</summary>
    private bool IsInvisibleOnceBought() =>
        _item is { HideInInventory: true, AvailableCount: 1 }
        && RoomManager.instance?.GetRoom(_item.Id, isSilent: true) is null
        && !HiredHelp.IsContract(_item.Id);

    /// <summary>
    /// The counterpart of Send; the lock and the blocker are released by the same keys that set
    /// them.
    /// </summary>
    private void End()
    {
        StopListening();
        SaveController.UnlockSave(SaveLock);
        AlertPop.Hide(BlockerId);
    }

    /// <summary>
    /// Without unsubscribing, a finished purchase would react again to the answer for a later one.
    /// </summary>
    private void StopListening()
    {
        s_pending = null;
        EventManager.Cloud.ItemsPurchased -= HandleItemsPurchased;
        EventManager.Cloud.GameServerError -= HandleServerError;
    }
}
