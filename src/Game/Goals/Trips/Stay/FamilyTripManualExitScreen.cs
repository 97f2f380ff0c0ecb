/*
 * Offers staying or going home, and lists what leaving now would cost. The message is rebuilt
 * every frame, so it follows the points while the window is open.
 */
using Engine.Interface;
using Screens;

/// <summary>Asks before the family leaves a trip early, and says what that costs.</summary>
public sealed class FamilyTripManualExitScreen : AbstractScreen
{
    private Label _message = null!;

    protected override void Layout() => this.With(Popup(Kit.Notice(Accent.Garden, "car", Theme.Mustard, out _message,
        Kit.Button("uiTripRemain", Theme.Sand, Close),
        Kit.Button("uiTripHome", Theme.Teal, GoHomeHandler)).Middle(480, 290)));

    protected override void OnFrame() =>
        _message.Text = string.Join('\n', TripTexts.CostOfLeaving().Prepend(Utils.Localize("uiTripLeave")));

    private static void GoHomeHandler()
    {
        // Reported before the way home starts, so that the time and funds are those at the moment
        // of leaving.
        Journey.Report(
            "FAMILYTRIP.EXITED",
            ("TripTimeLeftAfterExit", FamilyTripTimer.TimeLeft),
            ("BudgetLeftAfterExit", $"{GameSave.GetCurrency(Currency.TravelFunds)}"));
        Journey.GoHome();
    }
}
