using Engine;
using Engine.Drawing;
using Screens;

namespace UI.Store;

/// <summary>Asks once more before something is bought, or says what stops the purchase.</summary>
public sealed partial class StoreBuyPopup : ItemPopup
{
    private IStoreItem _item = null!;
    private StorePanel? _panel;
    private IStoreMenu? _storeMenu;
    private string _hint = "";
    private bool _canBuy;

    /// <param name="redirectedFrom">The item that the player clicked, if it needs this one first.</param>
    public static void Show(IStoreItem item, Sprite? picture, StorePanel? panel, IStoreMenu? storeMenu, string redirectedFrom = "")
    {
        StoreBuyPopup popup = ScreenManager.Instance.GetScreenInstance<StoreBuyPopup>();
        popup.SetData(item, picture, panel, storeMenu, redirectedFrom);
        popup.Open();
    }

    public void SetData(IStoreItem item, Sprite? picture, StorePanel? panel, IStoreMenu? storeMenu, string redirectedFrom = "")
    {
        _item = item;
        _panel = panel;
        _storeMenu = storeMenu;
        _canBuy = true;
        _hint = redirectedFrom.Length == 0
            ? Utils.Localize(storeMenu?.BuyWarning ?? "")
            : Utils.Localize("FurnUnlockTip").Replace("[name]", Utils.Localize(redirectedFrom + "ShortDesc"), StringComparison.Ordinal);
        _offerwallButton.OnStateChanged = _ => ShowOffer();
        ShowItem(item, picture);
        ShowOffer();
        if (!LacksBowl() && Purchase.Shortfall(item) > 0)
            Purchase.ReportShortfall(item);
    }

    public void BuyBtnHandler()
    {
        if (!_canBuy || Obstacle().Length > 0 || Purchase.IsPending)
            return;
        _canBuy = false;
        CloseImmediately();
        Purchase.Start(_item, HandleItemsPurchased);
    }

    public void CancelBtnHandler() => Close();

    protected override void OnEnabled() => EventManager.System.CurrencyUpdated += HandleCurrencyUpdated;

    protected override void OnDisabled() => EventManager.System.CurrencyUpdated -= HandleCurrencyUpdated;

    // An event may end while the player thinks.
    protected override void OnFrame()
    {
        bool isTimeLimited = _storeMenu is ResortImprovement && RenoEvents.IsTimeLimited(_item);
        DateTime? end = isTimeLimited ? RenoEvents.FindRunning(_item.RequiredEvent)?.EndDate : null;
        limitedTimerText.RealTime = true;
        limitedTimerText.EndTime = end ?? default;
        limitedTimerText.Owner.SetActive(end is not null);
    }

    // Wages arrive and bills are paid while the player thinks.
    private void HandleCurrencyUpdated(string currency, int amount) => ShowOffer();

    // The popup is gone by now, so this must not touch its widgets.
    private void HandleItemsPurchased(List<ServerInventoryItem> serverItems)
    {
        _storeMenu?.HandleItemsPurchased(_item, _panel.Ref(), serverItems);
        _panel.Ref()?.ForceRefresh();
    }

    private bool LacksBowl() => DataStorage.GetPetItem(_item.Id) is not null && VillagerManager.Instance.FreePetBowls == 0;

    private string Obstacle() => LacksBowl() ? "InvalidPetBowls" : Purchase.Shortfall(_item) > 0 ? "YouCantAffordThis" : "";

    private void ShowOffer()
    {
        string obstacle = Obstacle();
        bool isPossible = obstacle.Length == 0;
        _buyButton.Owner.SetActive(isPossible);
        _priceTag.Owner.SetActive(!isPossible);
        bool hasOffers = OfferwallController.IsOfferwallAvailable && !LacksBowl() && !isPossible;
        _offerwallButton.SetShown(hasOffers);
        _priceTag.At(222, 434, hasOffers ? 160 : 362, 62);
        _explanationText.Text = isPossible ? _hint : Utils.Localize(obstacle);
    }
}
