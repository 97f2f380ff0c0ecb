/*
 * Shows an item with its price and lets the player buy it, or names the obstacle. Show fills the
 * popup through SetData and opens it; from then on OnFrame compares the current obstacle with the
 * displayed one and calls ShowOffer when they differ. BuyBtnHandler closes the popup and starts a
 * Purchase, whose answer comes back to HandleItemsPurchased and from there to the seller and the
 * panel.
 */
using Engine;
using Engine.Drawing;
using Screens;

namespace UI.Store;

/// <summary>Asks once more before something is bought, or says what stops the purchase.</summary>
public sealed partial class StoreBuyPopup : ItemPopup
{
    private const string TooExpensive = "YouCantAffordThis";

    private IStoreItem _item = null!;
    private StorePanel? _panel;
    private ISeller? _storeMenu;
    /// <summary>
    /// The hint is shown while buying is possible. The obstacle is the text key now on display,
    /// kept so that OnFrame can notice a change.
    /// </summary>
    private string _hint = "", _obstacle = "";
    private bool _canBuy;

    /// <param name="redirectedFrom">The item that the player clicked, if it needs this one first.</param>
    public static void Show(IStoreItem item, Sprite? picture, StorePanel? panel, ISeller? storeMenu, string redirectedFrom = "")
    {
        StoreBuyPopup popup = ScreenManager.Instance.GetScreenInstance<StoreBuyPopup>();
        popup.SetData(item, picture, panel, storeMenu, redirectedFrom);
        popup.Open();
    }

    public void SetData(IStoreItem item, Sprite? picture, StorePanel? panel, ISeller? storeMenu, string redirectedFrom = "")
    {
        _item = item;
        _panel = panel;
        _storeMenu = storeMenu;
        _canBuy = true;
        // After a redirection the hint names the item that the player wanted: "Lamp" is looked up
        // as "LampShortDesc". Otherwise the seller may give a warning; without a seller there is
        // none.
        _hint = redirectedFrom.Length == 0
            ? storeMenu?.BuyWarning(item) ?? ""
            : Utils.Localize("FurnUnlockTip").Replace("[name]", Utils.Localize(redirectedFrom + "ShortDesc"), StringComparison.Ordinal);
        _offerwallButton.OnStateChanged = _ => ShowOffer();
        ShowItem(item, picture);
        ShowOffer();
        // Relies on ShowOffer having set the obstacle. It stands here and not in ShowOffer, which
        // runs repeatedly, so that one showing reports at most once.
        if (_obstacle == TooExpensive)
            Purchase.ReportShortfall(item);
    }

    public void BuyBtnHandler()
    {
        // Asks for the obstacle afresh, since it may have changed after the last frame.
        if (!_canBuy || Obstacle().Length > 0 || Purchase.IsPending)
            return;
        // A second click on the same offer does nothing until SetData allows buying again.
        _canBuy = false;
        CloseImmediately();
        Purchase.Start(_item, HandleItemsPurchased);
    }

    public void CancelBtnHandler() => Close();

    // While the player thinks, wages arrive, bills are paid, events end and people die.
    protected override void OnFrame()
    {
        if (Obstacle() != _obstacle)
            ShowOffer();
        bool isTimeLimited = _storeMenu is ResortImprovement && RenoEvents.IsTimeLimited(_item);
        // Without an end the timer gets a default time and is hidden below.
        DateTime? end = isTimeLimited ? RenoEvents.FindRunning(_item.RequiredEvent)?.EndDate : null;
        limitedTimerText.RealTime = true;
        limitedTimerText.EndTime = end ?? default;
        limitedTimerText.Owner.SetActive(end is not null);
    }

    // The popup is gone by now, so this must not touch its widgets.
    private void HandleItemsPurchased(List<ServerInventoryItem> serverItems)
    {
        // The seller applies the purchase first, so that the refreshed panel shows the result.
        _storeMenu?.HandleItemsPurchased(_item, _panel.Ref(), serverItems);
        _panel.Ref()?.ForceRefresh();
        _storeMenu?.ShowReceipt(_item);
    }

    /// <summary>
    /// Items that aren't pets need no bowl.
    /// </summary>
    private bool LacksBowl() => DataStorage.GetPetItem(_item.Id) is not null && VillagerManager.Instance.FreePetBowls == 0;

    /// <returns>The text key of what stops the purchase, or an empty string.</returns>
    private string Obstacle()
    {
        // The order decides which reason is given: a pet that is too dear and has no free bowl
        // reports the bowl, so no offers for coins appear.
        if (LacksBowl())
            return "InvalidPetBowls";
        // Without a seller the comparison with false fails, and the item counts as needed.
        if (_storeMenu?.IsNeeded(_item) == false)
            return "DontNeedThis";
        return Purchase.Shortfall(_item) > 0 ? TooExpensive : "";
    }

    private void ShowOffer()
    {
        _obstacle = Obstacle();
        bool isPossible = _obstacle.Length == 0;
        _buyButton.Owner.SetActive(isPossible);
        _priceTag.Owner.SetActive(!isPossible);
        bool hasOffers = OfferwallController.IsOfferwallAvailable && _obstacle == TooExpensive;
        _offerwallButton.SetShown(hasOffers);
        // Beside the offer button the tag shrinks to 160 and ends at 382, 12 before the button at
        // 394; alone it takes the buy button's full width of 362.
        _priceTag.At(222, 434, hasOffers ? 160 : 362, 62);
        _explanationText.Text = isPossible ? _hint : Utils.Localize(_obstacle);
    }
}
