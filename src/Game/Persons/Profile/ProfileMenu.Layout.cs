using Engine;
using Engine.Interface;

public sealed partial class ProfileMenu
{
    private readonly List<SceneObject> _adultOnlyFields = [];
    private ProgressBar happiness = null!, health = null!, fed = null!, energy = null!, progress = null!;
    private Fact age = null!, gender = null!, married = null!, children = null!, wantKids = null!;
    private Label profession = null!, level = null!, salary = null!, _noWorkroom = null!, _babies = null!;
    private Stickers likes = null!, dislikes = null!;
    private Panel _takingCareOfBabyRow = null!;
    private Toggle _takingCareOfBabyToggle = null!;
    private Button _upgradeButton = null!;

    public static ProfileMenu Create(Transform? parent) => World.Compose(() => Make<ProfileMenu>(parent, static page => page.Layout()));

    private RectTransform Layout()
    {
        RectTransform sheet = Kit.Sheet(
            Kit.Window(Accent.People, 30,
                Kit.Group(Rings()).At(505, 62, 30, 460),
                Portrait(-2.4f, null, 76, Kit.Wallpaper(Colour.Parse("#CDE6E0"), Colour.Parse("#D9A273"))).At(46, 38, 400, 476),
                Facts().At(562, 46, 444, 410),
                (_upgradeButton = Kit.Button("uiProfileUpgrade", Theme.Teal, null, "gift", 24)).At(558, 472, 444, 68))
                .At(120, 70, 1040, 580),
            Kit.Arrow(-1, () => Turn(-1)).At(92, 303, 48, 53),
            Kit.Arrow(1, () => Turn(1)).At(1140, 303, 48, 53),
            Kit.Close(Close).At(1135, 57, 42, 42));
        sheet.Owner.Add<Appearing>();
        return sheet;
    }

    private StackLayout Facts()
    {
        RectTransform work = Work();
        _takingCareOfBabyToggle = Kit.Switch(_ => ToggleTakingCareOfBaby());
        _takingCareOfBabyRow = Kit.Tray(null, 14,
            Kit.Picture("baby").Pin(0, 0.5f, 12, 0, 36, 36),
            (_babies = Kit.Text("", 17.5f)).Fill(58, 0, 90, 0),
            _takingCareOfBabyToggle.Pin(1, 0.5f, -12, 0, 66, 34)).PreferredSize(444, 50);
        StackLayout family = Kit.Column(4,
            age = Kit.Line(),
            gender = Kit.Line(),
            married = Kit.Line(),
            children = Kit.Line(),
            wantKids = Kit.Line().Tooltip("uiProfileWantsKids"));
        _adultOnlyFields.AddRange([work.Owner, married.Owner, children.Owner, wantKids.Owner]);
        return Kit.Column(10,
            work,
            Kit.Row(22,
                Kit.Column(4,
                    NamedNeed("happiness", Theme.Mustard, out happiness),
                    NamedNeed("health", Theme.Coral, out health),
                    NamedNeed("fed", Theme.Orange, out fed),
                    NamedNeed("energy", Theme.Teal, out energy)).PreferredSize(200, 160),
                family.PreferredSize(216, 166)),
            Words("uiProfileLikes", likes = Kit.Stickers()),
            Words("uiProfileDislikes", dislikes = Kit.Stickers(Theme.HeadOf(Accent.Family), Theme.HeadOf(Accent.Post))),
            _takingCareOfBabyRow);
    }

    private static RectTransform NamedNeed(string name, Colour colour, out ProgressBar bar) => Kit.Group(
        Kit.Picture("need-" + name).Pin(0, 0.5f, -2, 0, 34, 34),
        Kit.Text($"uiProfile{Utils.FirstLetterToUpper(name)}", 15, Theme.Soft).At(40, 0, 160, 21),
        (bar = Kit.Bar(colour, 13)).At(40, 23, 160, 13)).PreferredSize(200, 37);

    private RectTransform Work() => Kit.Group(
        (profession = Kit.Text("", 27)).At(0, 0, 330, 34),
        Kit.Row(8,
            level = Kit.Text("", 17, Theme.Soft),
            Kit.Text("·", 17, Theme.Soft),
            Kit.Picture("coin").PreferredSize(22, 22),
            salary = Kit.Text("", 17, Theme.Soft)).At(0, 35, 360, 22),
        (progress = Kit.Bar(Theme.Mustard)).At(2, 64, 332, 13),
        (_noWorkroom = Kit.Text("", 17)).At(0, 59, 444, 22)).PreferredSize(444, 78);

    private static RectTransform Words(string caption, Stickers words)
    {
        Label label = Kit.Note(caption, 17, Theme.Soft);
        float width = label.PreferredWidth + 14;
        return Kit.Group(
            label.Left(width),
            words.Fill(width, 0, 0, 0)).PreferredSize(444, 32);
    }

    private static Component?[] Rings() =>
        [.. Enumerable.Range(0, 8)
            .SelectMany(static i => new Component[]
            {
                Kit.Tray(Theme.Empty, 7).At(8, i * 62, 14, 14),
                Kit.Tray(Colour.Parse("#C3CEDA"), 3).At(3, i * 62 + 4, 24, 6),
            })];

    private static void Turn(int direction) => VillagerSelectionAndReportController.Step(direction);
}
