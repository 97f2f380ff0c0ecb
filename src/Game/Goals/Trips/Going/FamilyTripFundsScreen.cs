using System.Globalization;
using Screens;
using UI.Store;

/// <summary>Asks how many coins go into the travel purse, and sets out.</summary>
public sealed partial class FamilyTripFundsScreen : StorePopup
{
    private int _fundsAmount;
    private string _buttonID = "";

    private bool CanPay => GameSave.GetCurrency(Currency.Coins) >= _fundsAmount;

    /// <summary>Babies and pets don't travel.</summary>
    private static bool SomebodyStays =>
        VillagerManager.Instance.PeepCaringForBaby() is not null || VillagerManager.Instance.Pets.Exists(static pet => !pet.IsDead());

    /// <param name="buttonID">The control that opened the trip, for analytics.</param>
    public static void Open(string buttonID)
    {
        if (FamilyTripController.EventDefinition is not { } trip)
            return;
        FamilyTripFundsScreen screen = ScreenManager.Instance.GetScreenInstance<FamilyTripFundsScreen>();
        screen._buttonID = buttonID;
        screen._stay.Text = TripTexts.Titled("uiTripFundsStay", trip)
            .Replace("[value]", $"{trip.tripTimer}", StringComparison.Ordinal);
        screen._minder.Owner.SetActive(SomebodyStays);
        screen._slider.Init(trip.maxTravelFunds);
        screen.HandleSlid(trip.suggestedTravelFunds);
        screen.Open();
    }

    public void ConfirmFundsHandler()
    {
        if (!CanPay)
            return;
        CloseImmediately();
        if (FamilyTripController.EventDefinition is not { } trip || !Journey.CanLeave)
            return;
        SoundController.Play("Coin");
        Journey.Depart(trip, _buttonID, _fundsAmount);
    }

    protected override void OnFrame()
    {
        if (FamilyTripController.EventDefinition is null)
        {
            FamilyTripPopup.CloseAfterSeason(this);
            return;
        }

        _balance.ShowAmount(GameSave.GetCurrency(Currency.Coins));
        _field.Label!.Colour = CanPay ? Theme.Ink : Theme.Deep(Theme.Coral);
        _notEnough.Owner.SetActive(!CanPay);
        _buy.Owner.SetActive(CanPay);
    }

    private void HandleSlid(int amount)
    {
        _field.SetSilently($"{amount}");
        UpdateFunds(amount);
    }

    // Anything but a whole number from 0 up counts as nothing.
    private void HandleTyped(string text) =>
        UpdateFunds(int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out int amount) ? amount : 0);

    private void UpdateFunds(int amount)
    {
        _fundsAmount = amount;
        _slider.NewValueInput(amount);
        _buy.Face().ShowPrice(amount);
        OnFrame();
    }
}
