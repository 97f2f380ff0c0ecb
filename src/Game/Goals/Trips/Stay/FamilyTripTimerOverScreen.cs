/*
 * Opens when the countdown reaches zero, or from the HUD's home button once the timer has stopped.
 * It reports the expiry, closes the question about leaving early, which no longer applies, and
 * shows the faces of those present.
 */
using Engine.Interface;
using Engine.Text;
using Screens;
using UI.Store;

/// <summary>The stay is over: go home, or buy another.</summary>
public sealed class FamilyTripTimerOverScreen : StorePopup
{
    /// <summary>
    /// Ten faces of width 50 take 500 of the row's 700, which leaves room for the gaps.
    /// </summary>
    private const int MostFaces = 10;

    private StackLayout _faces = null!;

    public override void Open()
    {
        Journey.Report("FAMILYTRIP.EXPIRED");
        ScreenManager.Instance.CloseScreensOfType<FamilyTripManualExitScreen>();
        base.Open();
        _faces.Refill(VillagerManager.Instance.villagers.Where(static person => person.Exists(checkLeftHome: true)).Take(MostFaces), Face);
    }

    protected override void Layout() => this.With(
        Background(),
        Popup(
            Kit.Paper(Theme.Paper, 28, 7,
                Kit.Picture("trip-sunset").At(3, 3, 734, 290),
                Kit.Ribbon("uiTripOverTitle", 370, 250, 420),
                Kit.Paragraph("uiTripOverText", 20, align: TextAlign.Centre).At(110, 340, 520, 64),
                (_faces = Kit.MiddleRow(14)).At(20, 412, 700, 60),
                Kit.Button("uiTripStay", Theme.Sand, BuyTimeHandler, "hourglass").At(40, 494, 296, 66),
                Kit.Button("uiTripHome", Theme.Teal, Journey.GoHome, "home").At(352, 494, 348, 66)).At(270, 62, 740, 594)));

    private static Portrait Face(Villager person)
    {
        Portrait face = Kit.Portrait(25);
        face.Sprite = person.SelectionSprite;
        return face.PreferredSize(50, 50);
    }

    /// <summary>
    /// This screen stays open beneath the offer; the extension screen closes it only after payment,
    /// so cancelling leads back here.
    /// </summary>
    private static void BuyTimeHandler() => NewMenuController.OpenScreen<FamilyTripExtensionScreen>();
}
