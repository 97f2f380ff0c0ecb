/*
 * Supplies the price and length of another full stay to the base window. Once Pay succeeds, the
 * handler notes the price as refundable, restarts the timer and closes the time-over screen
 * beneath.
 */
using Screens;

/// <summary>Sells another full stay.</summary>
public sealed class FamilyTripExtensionScreen : TripTimePopup
{
    protected override TripEventDefinition? Trip => FamilyTripController.CurrentEventDefinition;

    /// <summary>
    /// Multiplied before dividing, with fractions dropped: 50 minutes at 5 an hour cost 4.
    /// </summary>
    protected override int Cost => Trip is { } trip ? trip.tripTimer * trip.skipCooldownHourlyCost / 60 : 0;

    protected override TimeSpan Time => TimeSpan.FromMinutes(Trip?.tripTimer ?? 0);

    public void BuyTimeHandler()
    {
        if (!Pay("FamilyTripExtension", "FamilyTripTime"))
            return;
        GameSave.FamilyTripUnusedExtension = Cost;
        FamilyTripTimer.Instance?.AddExtraTime();
        Journey.Report("FAMILYTRIP.ADD_TIME", ("CoinsPaid", Cost), ("AmountOfTimeAdded", Trip!.tripTimer));
        ScreenManager.Instance.CloseScreensOfType<FamilyTripTimerOverScreen>();
        Close();
    }

    protected override void Layout() => this.With(Sheet("uiTripExtend", Accent.Garden, Theme.Teal, BuyTimeHandler));
}
