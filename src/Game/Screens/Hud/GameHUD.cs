/*
 * Fits the shared HUD to the place the player is in and keeps it current. Enabling it subscribes
 * to the game's events, then reads the present state once, because events tell only of later
 * changes; disabling it unsubscribes. SetHUD sorts the scene into main house, resort or trip,
 * switches the groups accordingly and ends with the offers and badges. Each frame only blinks the
 * notices and refreshes the stats.
 */
using Engine;
using Screens;

/// <summary>The HUD: money, notifications and navigation buttons. All places share one.</summary>
public sealed partial class GameHUD : Component
{
    /// <summary>Shows the HUD elements that this scene needs.</summary>
    public void SetHUD()
    {
        // Whatever is neither of the two houses counts as a trip, so exactly one of the three is
        // true.
        bool isMain = GameController.IsMainHouse(), isResort = GameController.IsSecondHouse(), isTrip = !isMain && !isResort;
        if (!isMain)
            _storeNotification.Count = 0;
        _inventoryBar.SetActive(!isTrip);
        // The pantry button lies inside the inventory group, so it also needs that group to be
        // active.
        _pantryButton.SetActive(isMain);
        if (!isTrip)
            InventoryBar.Present?.ResetInit(isResort ? 2 : 1);
        _offers.Get<ComboToast>()!.RefreshDisplay();
        _offers.Get<FirstTimeOffer>()!.RefreshDisplay();
        _storeButton.Interactable = !isTrip;
        _storeButton.Owner.Get<Tooltip>()!.Enabled = isTrip;
        _bankButton.Owner.SetActive(!isResort);
        _tripBar.SetActive(isTrip);
        _tripSpace.SetActive(isTrip);
        _tripTools.SetActive(isTrip);
        _resortGroup.SetActive(isResort);
        if (isTrip)
            ShowTrip();
        else
            ShowHome();
        _gotoTripButton.Initialize();
        // Comes after the store badge was cleared above, and marks it again only in the main
        // house.
        ShowBadges();
    }

    public void UpdateCurrencyDisplay()
    {
        int balance = SaveController.GetCurrency(Currency.Coins);
        // Without loaded control data or an entry for coins there is no limit, so never full. With
        // a maximum of 1000, a balance of 1000 is full and 999 isn't.
        bool isFull = DataStorage.MainControl?.CurrenciesMaximum.TryGetValue(Currency.Coins, out int maximum) == true && balance >= maximum;
        coins.ShowAmount(balance);
        _coinMax.Text = isFull ? Utils.Localize("CoinMax") : "";
    }

    /// <param name="value">Whether the player may praise and scold here.</param>
    public void SetScoldAndPraiseInteractable(bool value)
    {
        _scold.Owner.SetActive(value);
        _praise.Owner.SetActive(value);
    }

    public void TripIsEntered() => FamilyTripController.SetTripEntered();

    public void SetTripEnteredStatusFalse() => FamilyTripController.SetTripEnteredStatusFalse();

    public void SetTimerActive() => FamilyTripController.StartCooldownTimer();

    public void OpenFurnitureSetsFT() => FurnitureSetsMenu.OpenFT();

    public void GoHomeHandler() => ScreenManager.Instance.GetScreenInstance<ResortExitScreen>().Open();

    protected override void OnEnabled()
    {
        showStats = false;
        EventManager.System.CurrencyUpdated += HandleCurrencyUpdated;
        EventManager.Game.EmailAdded += HandleEmailAdded;
        EventManager.Game.PhoneStatusChanged += HandlePhoneStatusChanged;
        EventManager.Game.StartCooldown += HandleStartCooldown;
        EventManager.Game.ScreenViewed += HandleScreenViewed;
        FurnitureSetsManager.OnFurnitureSetProgressChanged += HandleFurnitureSetChanged;
        InventoryBar.OnVisibilityChanged += HandleInventoryVisibilityChanged;
        // Called by hand because the bar may already be open, or may not exist, which counts as
        // closed.
        HandleInventoryVisibilityChanged(InventoryBar.Present?.IsVisible == true);
        UpdateCurrencyDisplay();
        if (GameSave.Settings is { } settings)
            EventManager.Audio.OnMusicToggled(settings.music);
        HideStats();
        SetHUD();
    }

    protected override void OnDisabled()
    {
        // Must mirror the list in OnEnabled. A handler left out here would run on a disabled HUD,
        // and twice for each event once the HUD is enabled again.
        EventManager.System.CurrencyUpdated -= HandleCurrencyUpdated;
        EventManager.Game.EmailAdded -= HandleEmailAdded;
        EventManager.Game.PhoneStatusChanged -= HandlePhoneStatusChanged;
        EventManager.Game.StartCooldown -= HandleStartCooldown;
        EventManager.Game.ScreenViewed -= HandleScreenViewed;
        FurnitureSetsManager.OnFurnitureSetProgressChanged -= HandleFurnitureSetChanged;
        InventoryBar.OnVisibilityChanged -= HandleInventoryVisibilityChanged;
    }

    protected override void OnFrame()
    {
        BlinkIcons();
        RefreshStats();
    }

    private void ShowHome()
    {
        // Passes the current state through the event handlers, so mail or a call that came while
        // the HUD was off still shows. The mail alert sounds here too if the icon was hidden.
        HandleEmailAdded(DataStorage.GetMailHere());
        HandlePhoneStatusChanged(DataStorage.IsPhoneRinging);
        if (ScreenManager.IsNotNull())
            TripPoints.PayOut();
    }

    // Mail and calls wait at home.
    private void ShowTrip()
    {
        _emailIcon.SetActive(false);
        _phoneIcon.SetActive(false);
        // Shown only if an active set belongs to a family trip; a missing manager or a set without
        // data counts as no.
        _furnSetsButton.SetActive(
            FurnitureSetsManager.Present?.GetActiveFurnitureSets().Exists(static set => set.SetData?.FamilyTrip == true) == true);
    }

    /// <summary>
    /// The arguments aren't used: a change in any currency reads the coin balance anew.
    /// </summary>
    private void HandleCurrencyUpdated(string currency, int amount) => UpdateCurrencyDisplay();

    // The open inventory bar replaces the HUD, except for the balances.
    private void HandleInventoryVisibilityChanged(bool isOpen)
    {
        _decorated.Owner.SetActive(isOpen);
        if (isOpen)
            HudDisplay.Hide();
        else
            HudDisplay.Show();
    }

    private void HandleStartCooldown()
    {
        TripIsEntered();
        SetTripEnteredStatusFalse();
        SetTimerActive();
    }
}
