/*
 * Builds the trip's HUD once in Create and refreshes it every frame from the save, the timer and
 * the current trip. Nothing is pushed to it, so other code needn't tell it about changes. The
 * points have their own component, which updates itself. The buttons only open screens; the trip
 * is ended from there.
 */
using Engine;
using Engine.Interface;
using Engine.Text;

/// <summary>The HUD's part for a trip: travel funds, points, the countdown, the finds and the way home.</summary>
public sealed class TripBar : Component
{
    private Panel _purse = null!;
    private Label _funds = null!, _time = null!, _name = null!;
    private Button _finds = null!;

    public static TripBar Create()
    {
        TripBar bar = Kit.Make<TripBar>(nameof(TripBar));
        // The fields are assigned while the children are being built, so they're all set when
        // Create returns.
        return bar.With(
            (bar._purse = Kit.Pill("currency-TF", out bar._funds)).Tooltip("uiTripFunds").At(34, 72, 128, 34),
            FamilyTripPointsController.Create().At(26, 118, 136, 46),
            Kit.Paper(Theme.Oak, 12, 5,
                Kit.Picture("hourglass").Pin(0, 0.5f, 12, 0, 40, 40),
                (bar._time = Kit.TitleOn(Theme.Oak)).Fill(56, 0, 12, 0))
                .Pin(0.5f, 1, 60, -14, 200, 58),
            (bar._name = Kit.Text("", 17, Theme.White, TextAlign.Centre)).Outlined().Pin(0.5f, 1, 60, -80, 240, 24),
            (bar._finds = Kit.Round("cabinet", Theme.Plum, 28, OpenFinds)).Tooltip("uiTripFinds").Pin(1, 0, -20, 216, 56, 56),
            Kit.Button("uiHudHome", Theme.Mustard, GoHomeHandler, "home").Named("TripHome").Pin(1, 0, -18, 146, 160, 54));
    }

    protected override void OnFrame()
    {
        // Without a trip the bar keeps its last texts.
        if (FamilyTripController.CurrentEventDefinition is not { } trip)
            return;
        _purse.Owner.SetActive(trip.travelFundsEnabled);
        // Hidden when the trip has no collection, because the notebook would close again at once.
        _finds.Owner.SetActive(CollectiblesManager.GetTripCollection() is not null);
        _funds.Text = Utils.NumberFormat(GameSave.GetCurrency(Currency.TravelFunds));
        _time.Text = Utils.GetShortenedTimeText(FamilyTripTimer.TimeLeft);
        _name.Text = TripTexts.Name(trip);
    }

    private static void OpenFinds() => NewMenuController.OpenScreen<FamilyTripCollectionMenu>();

    // Once the time is over, staying on must be offered again.
    private static void GoHomeHandler()
    {
        // A timer that has run out or was stopped leads to the time-over screen, which also sells
        // more time.
        if (FamilyTripTimer.TimerActive)
            NewMenuController.OpenScreen<FamilyTripManualExitScreen>();
        else
            NewMenuController.OpenScreen<FamilyTripTimerOverScreen>();
    }
}
