/*
 * Holds the table of help lessons and builds the window that shows them. Layout makes one tab for
 * each lesson, then the guide, the page and the buttons, and keeps in fields the widgets that
 * change. Tabs call ShowLesson with their index and the page's arrows call Turn; both end in
 * ShowLesson, which writes into those fields.
 */
using Engine;
using Engine.Interface;

namespace Screens;

public sealed partial class HelpMenu
{
    /// <summary>
    /// The order here is the order of the tabs and of the arrows. Topic forms the text keys, so
    /// "Food" needs both "uiHelpFoodTitle" and "uiHelpFood"; Icon goes on the tab.
    /// </summary>
    private static readonly Lesson[] s_lessons =
    [
        new("Next", "todo", "todo", "check"),
        new("Drag", "grab", "grab", "tab-FurnStudy"),
        new("View", "search", "search", "home"),
        new("Saving", "saving", "home", "saving"),
        new("Time", "hourglass", "hourglass", "calendar"),
        new("Needs", "need-fed", "mood-Hungry", "need-fed"),
        new("Food", "food", "coin", "food"),
        new("Illness", "need-health", "mood-ABitSick", "need-health"),
        new("Praise", "praise", "praise", "mood-Elated"),
        new("Work", "need-career", "need-career", "coin"),
        new("Career", "medal", "need-career", "medal"),
        new("Partner", "rings", "mail", "rings"),
        new("Baby", "baby", "heart", "baby"),
        new("Heir", "family-tree", "family-tree", "key"),
        new("Pets", "paw", "petfood", "paw"),
        new("Repair", "service-Plumber", "warning", "service-Plumber"),
        new("Fire", "fire", "fire", "extinguisher"),
        new("Decorate", "hub-furniture", "cabinet", "tab-FurnLiving"),
        new("Room", "hub-renovate", "hub-renovate", "home"),
        new("Trip", "travel", "currency-TF", "travel"),
        new("Resort", "approval", "hub-furniture", "approval"),
    ];

    private static readonly Colour s_floor = Theme.Mix(Theme.Tray, Theme.Oak, 0.6f);

    /// <summary>
    /// One path drawn twice: coral 7 wide on white 12 wide leaves a white rim of 2.5 on either
    /// side.
    /// </summary>
    private static readonly Shape s_arrow = new(
        new ShapeLayer(Theme.White, "M-30,14 Q0,-22 30,8 M8,6 l22,4 3,-21", Line: 12),
        new ShapeLayer(Theme.Coral, "M-30,14 Q0,-22 30,8 M8,6 l22,4 3,-21", Line: 7));

    private static readonly Shape
        s_tailInk = new(new ShapeLayer(Theme.Ink, "M4,-22 L-42,0 L4,18 Z", 2.5f)),
        s_tail = new(new ShapeLayer(Theme.White, "M7,-21 L-37,0 L7,16 Z"));

    /// <summary>
    /// Set by Layout; ShowLesson uses them without a check and must not run earlier.
    /// </summary>
    private Toggle[] _lessons = [];
    private Label _title = null!, _text = null!, _count = null!;
    private Image _from = null!, _to = null!;
    private Button _previous = null!, _next = null!;

    protected override void Layout()
    {
        ToggleGroup group = Owner.Add<ToggleGroup>();
        // Built before the window, since the grid below takes the finished tabs. A tab's position
        // in this array must equal its lesson's index, because ShowLesson marks the tab by that
        // index.
        _lessons = [.. s_lessons.Select((lesson, index) => LessonTab(lesson, index, group))];
        Button more = Kit.Button("uiHelpMore", Theme.Sand, GetMoreHelpHandler, "support");
        // Without a configured help page the button has nowhere to lead, so it stays hidden.
        more.Owner.SetActive(MachineSettings.Current.HelpPage.Length > 0);
        // The order matters where things overlap: the ink tail comes before the page and the white
        // tail after it, at the same point, so that the white one covers the page's border and the
        // bubble opens into its tail.
        this.With(Popup(
            Kit.Window(Accent.People, 70).At(130, 92, 1020, 584),
            Guide.Show(270, 400, height: 366, "idle1_front").At(146, 266, 270, 400),
            Kit.Shape(s_tailInk).At(430, 304, 0, 0),
            Page().At(430, 162, 680, 248),
            Kit.Shape(s_tail).At(430, 304, 0, 0),
            Kit.Grid(5, 126, 31, 12, _lessons).At(430, 429, 680, 166),
            more.At(430, 608, 214, 54),
            Kit.Button("uiHelpThanks", Theme.Teal, Close).At(830, 608, 280, 54),
            Kit.Sign("uiHelpTitle", 640, 54, 240),
            Kit.Close(Close).At(1125, 79, 42, 42)));
    }

    /// <summary>
    /// Texts and pictures start empty, and ShowLesson fills them in.
    /// </summary>
    private Panel Page() => Kit.Paper(Theme.White, 24, 6,
        Kit.Tray(Theme.Tray, 16,
            Kit.Tray(s_floor, 16).Bottom(74),
            Kit.Tray(s_floor, 0).Bottom(58, 16),
            (_from = Kit.Picture()).At(10, 52, 110, 110),
            Kit.Shape(s_arrow).At(132, 58, 0, 0),
            (_to = Kit.Picture()).At(144, 52, 110, 110)).At(22, 22, 264, 208),
        (_title = Kit.Text("", 25)).At(308, 20, 350, 34),
        (_text = Kit.Paragraph("", 18.5f, Theme.Soft)).At(308, 56, 350, 128),
        (_count = Kit.Text("", 16, Theme.Soft)).At(308, 198, 150, 28),
        (_previous = Kit.Arrow(-1, () => Turn(-1)).Named("PreviousLesson")).At(560, 188, 44, 46),
        (_next = Kit.Arrow(1, () => Turn(1)).Named("NextLesson")).At(614, 188, 44, 46));

    private Toggle LessonTab(Lesson lesson, int index, ToggleGroup group) => Kit.Choice(
        group,
        isOn =>
        {
            // The handler also hears of a tab being switched off; acting on that would bring back
            // the lesson just left.
            if (isOn)
                ShowLesson(index);
        },
        14,
        Kit.Picture(lesson.Icon).Pin(0, 0.5f, 5, 1, 24, 24),
        Kit.Text($"uiHelp{lesson.Topic}Title", 16.5f).Fill(34, 0, 3, 3));

    /// <param name="From">The picture on the left; an arrow leads from it to the other.</param>
    private sealed record Lesson(string Topic, string Icon, string From, string To);
}
