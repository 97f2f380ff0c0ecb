using Engine.Text;
using Screens;
using UI.Store;

/// <summary>The stay is over: go home, or buy another.</summary>
public sealed class FamilyTripTimerOverScreen : StorePopup
{
    public override void Open()
    {
        Journey.Report("FAMILYTRIP.EXPIRED");
        ScreenManager.Instance.CloseScreensOfType<FamilyTripManualExitScreen>();
        base.Open();
    }

    protected override void Layout() => this.With(
        Background(),
        Popup(
            Kit.Paper(Theme.Paper, 28, 7,
                Kit.Picture("trip-sunset").At(3, 3, 734, 290),
                Kit.Ribbon("uiTripOverTitle", 370, 250, 420),
                Kit.Paragraph("uiTripOverText", 20, align: TextAlign.Centre).At(110, 340, 520, 64),
                Kit.Button("uiTripStay", Theme.Sand, BuyTimeHandler, "hourglass").At(40, 424, 296, 66),
                Kit.Button("uiTripHome", Theme.Teal, Journey.GoHome, "home").At(352, 424, 348, 66)).At(270, 96, 740, 524)));

    private static void BuyTimeHandler() => NewMenuController.OpenScreen<FamilyTripExtensionScreen>();
}
