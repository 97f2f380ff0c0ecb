/// <summary>Sells the rest of the wait between two trips.</summary>
public sealed class FamilyTripCooldownPopup : TripTimePopup
{
    /// <summary>The control that opened the trip, for analytics.</summary>
    public string ButtonID { get; set; } = "";

    protected override TripEventDefinition? Trip => FamilyTripController.EventDefinition;

    protected override int Cost => FamilyTripController.GetCooldownBypassCost();

    protected override TimeSpan Time => FamilyTripController.GetCooldownTimer();

    public void BuyBypassHandler()
    {
        int cost = Cost;
        double skipped = Time.TotalSeconds;
        if (Trip is not { } trip || !Journey.CanLeave || !Pay("FamilyTripCooldownBypass", "FamilyTripCooldown"))
            return;
        FamilyTripController.BuyToBypassCooldown();
        Journey.Report("FAMILYTRIP.SKIP_COOLDOWN", ("CoinsPaid", cost), ("TimeSkippedInSeconds", skipped));
        Screens.ScreenManager.Instance.CloseScreensOfType<FamilyTripPopup>();
        CloseImmediately();
        Journey.Begin(trip, ButtonID);
    }

    protected override void OnFrame()
    {
        if (Trip is null || !Journey.CanLeave || !FamilyTripController.ActiveCooldownApplied())
            CloseImmediately();
        else
            base.OnFrame();
    }

    protected override void Layout() => this.With(Sheet("uiTripCooldown", Accent.People, Theme.Coral, BuyBypassHandler));
}
