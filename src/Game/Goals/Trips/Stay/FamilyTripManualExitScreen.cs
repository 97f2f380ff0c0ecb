using Engine.Interface;
using Screens;

/// <summary>Asks before the family leaves a trip early.</summary>
public sealed class FamilyTripManualExitScreen : AbstractScreen
{
    protected override void Layout()
    {
        this.With(Popup(Kit.Notice(Accent.Garden, "car", Theme.Mustard, out Label message,
            Kit.Button("uiTripRemain", Theme.Sand, Close),
            Kit.Button("uiTripHome", Theme.Teal, GoHomeHandler)).Middle(420, 240)));
        message.Text = Utils.Localize("uiTripLeave");
    }

    private static void GoHomeHandler()
    {
        Journey.Report(
            "FAMILYTRIP.EXITED",
            ("TripTimeLeftAfterExit", FamilyTripTimer.TimeLeft),
            ("BudgetLeftAfterExit", $"{GameSave.GetCurrency(Currency.TravelFunds)}"));
        Journey.GoHome();
    }
}
