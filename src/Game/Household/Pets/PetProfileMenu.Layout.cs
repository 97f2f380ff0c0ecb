using Engine;
using Engine.Interface;

public sealed partial class PetProfileMenu
{
    private ProgressBar happiness = null!, health = null!, fed = null!, energy = null!, training = null!;
    private Label breed = null!, age = null!;

    public static PetProfileMenu Create(Transform? parent) =>
        World.Compose(() => Make<PetProfileMenu>(parent, static page => page.Layout()));

    private RectTransform Layout()
    {
        RectTransform sheet = Kit.Sheet(
            Kit.Window(Accent.Garden, 30,
                Portrait(2, Colour.Parse("#8CC3B8"), 72, Meadow()).At(44, 42, 420, 452),
                (breed = Kit.Text("", 28)).At(510, 52, 300, 36),
                (age = Kit.Text("", 17, Theme.Soft)).At(510, 90, 360, 22),
                Kit.Picture("paw").At(803, 53, 62, 62),
                Kit.Column(8,
                    CaptionedNeed("happiness", Theme.Mustard, out happiness),
                    CaptionedNeed("health", Theme.Coral, out health),
                    CaptionedNeed("fed", Theme.Orange, out fed),
                    CaptionedNeed("energy", Theme.Teal, out energy),
                    CaptionedNeed("training", Theme.Plum, out training)).At(510, 130, 360, 280),
                Kit.Button("uiProfileUpgrade", Theme.Teal, OpenPetUpgradeMenu, "heart", 24).At(510, 434, 360, 68)).At(180, 90, 920, 540),
            Kit.Arrow(-1, () => VillagerSelectionAndReportController.Step(-1)).At(152, 313, 48, 53),
            Kit.Arrow(1, () => VillagerSelectionAndReportController.Step(1)).At(1080, 313, 48, 53),
            Kit.Close(Close).At(1075, 77, 42, 42));
        sheet.Owner.Add<Appearing>();
        return sheet;
    }

    private static RectTransform CaptionedNeed(string name, Colour colour, out ProgressBar bar) => Kit.Group(
        Kit.Text($"uiProfile{Utils.FirstLetterToUpper(name)}", 15, Theme.Soft).At(42, 2, 200, 20),
        Need(name, colour, out bar, 356).At(0, 14, 356, 34)).PreferredSize(356, 48);

    // Grass under a blue sky.
    private static RectTransform Meadow() => Kit.Group(
        Kit.Surface(Surfaces.Box(Colour.Parse("#CFEAF2"), 0)).Fill(),
        Kit.Tray(Theme.White.WithAlpha(0.9f), 13).At(36, 57, 88, 26),
        Kit.Tray(Theme.White.WithAlpha(0.9f), 14).At(250, 30, 100, 28),
        Kit.Surface(Surfaces.Box(Colour.Parse("#A6CF78"), 90)).Pin(0.5f, 0, 0, -90, 600, 230)).Fill();
}
