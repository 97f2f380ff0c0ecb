using Engine;
using Engine.Interface;

public sealed partial class PetProfileMenu
{
    private ProgressBar happiness = null!, health = null!, fed = null!, energy = null!, training = null!;
    private Label breed = null!, age = null!;

    public static PetProfileMenu Create(Transform? parent) =>
        World.Compose(() => Make<PetProfileMenu>(parent, static page => page.Layout()));

    // As large as a person's page, so that the arrows stay under the pointer.
    private RectTransform Layout()
    {
        RectTransform sheet = Kit.Sheet(
            Kit.Window(Accent.Garden, 30,
                Portrait(2, Colour.Parse("#8CC3B8"), 72, Meadow()).At(58, 46, 446, 480),
                (breed = Kit.Text("", 28)).At(562, 62, 300, 36),
                (age = Kit.Text("", 17, Theme.Soft)).At(562, 100, 360, 22),
                Kit.Picture("paw").At(895, 61, 62, 62),
                Kit.Column(12,
                    CaptionedNeed("happiness", Theme.Mustard, out happiness),
                    CaptionedNeed("health", Theme.Coral, out health),
                    CaptionedNeed("fed", Theme.Orange, out fed),
                    CaptionedNeed("energy", Theme.Teal, out energy),
                    CaptionedNeed("training", Theme.Plum, out training)).At(562, 146, 400, 300),
                Kit.Button("uiProfileUpgrade", Theme.Teal, OpenPetUpgradeMenu, "heart", 24).At(562, 472, 400, 68)).At(120, 70, 1040, 580),
            Kit.Arrow(-1, () => VillagerSelectionAndReportController.Step(-1)).At(92, 303, 48, 53),
            Kit.Arrow(1, () => VillagerSelectionAndReportController.Step(1)).At(1140, 303, 48, 53),
            Kit.Close(Close).At(1135, 57, 42, 42));
        sheet.Owner.Add<Appearing>();
        return sheet;
    }

    private static RectTransform CaptionedNeed(string name, Colour colour, out ProgressBar bar) => Kit.Group(
        Kit.Text($"uiProfile{Utils.FirstLetterToUpper(name)}", 15, Theme.Soft).At(42, 2, 200, 20),
        Need(name, colour, out bar, 396).At(0, 14, 396, 34)).PreferredSize(396, 48);

    // Grass under a blue sky.
    private static RectTransform Meadow() => Kit.Group(
        Kit.Surface(Surfaces.Box(Colour.Parse("#CFEAF2"), 0)).Fill(),
        Kit.Tray(Theme.White.WithAlpha(0.9f), 13).At(36, 57, 88, 26),
        Kit.Tray(Theme.White.WithAlpha(0.9f), 14).At(250, 30, 100, 28),
        Kit.Surface(Surfaces.Box(Colour.Parse("#A6CF78"), 90)).Pin(0.5f, 0, 0, -90, 600, 230)).Fill();
}
