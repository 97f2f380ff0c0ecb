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
                Kit.Column(12,
                    Need("happiness", Theme.Mustard, out happiness, 356),
                    Need("health", Theme.Coral, out health, 356),
                    Need("fed", Theme.Orange, out fed, 356),
                    Need("energy", Theme.Teal, out energy, 356),
                    Need("training", Theme.Plum, out training, 356)).At(510, 146, 360, 240),
                Kit.Button("uiProfileUpgrade", Theme.Teal, OpenPetUpgradeMenu, "heart", 24).At(510, 434, 360, 68)).At(180, 90, 920, 540),
            Kit.Arrow(-1, () => VillagerSelectionAndReportController.Step(-1)).At(152, 313, 48, 53),
            Kit.Arrow(1, () => VillagerSelectionAndReportController.Step(1)).At(1080, 313, 48, 53),
            Kit.Close(Close).At(1075, 77, 42, 42));
        sheet.Owner.Add<Appearing>();
        return sheet;
    }

    // Grass under a blue sky.
    private static RectTransform Meadow() => Kit.Group(
        Kit.Surface(Surfaces.Box(Colour.Parse("#CFEAF2"), 0)).Fill(),
        Kit.Tray(Theme.White.WithAlpha(0.9f), 13).At(36, 57, 88, 26),
        Kit.Tray(Theme.White.WithAlpha(0.9f), 14).At(250, 30, 100, 28),
        Kit.Surface(Surfaces.Box(Colour.Parse("#A6CF78"), 90)).Pin(0.5f, 0, 0, -90, 600, 230)).Fill();
}
