using Engine;
using Engine.Interface;

namespace Screens;

public sealed partial class HelpMenu
{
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
        new("Fire", "warning", "warning", "service-Appliance"),
        new("Decorate", "hub-furniture", "cabinet", "tab-FurnLiving"),
        new("Room", "hub-renovate", "hub-renovate", "home"),
        new("Trip", "travel", "currency-TF", "travel"),
    ];

    private static readonly Colour s_floor = Theme.Mix(Theme.Tray, Theme.Oak, 0.6f);

    private static readonly Shape s_arrow = new(
        new ShapeLayer(Theme.White, "M-30,14 Q0,-22 30,8 M8,6 l22,4 3,-21", Line: 12),
        new ShapeLayer(Theme.Coral, "M-30,14 Q0,-22 30,8 M8,6 l22,4 3,-21", Line: 7));

    private static readonly Shape
        s_tailInk = new(new ShapeLayer(Theme.Ink, "M4,-22 L-42,0 L4,18 Z", 2.5f)),
        s_tail = new(new ShapeLayer(Theme.White, "M7,-21 L-37,0 L7,16 Z"));

    private Toggle[] _lessons = [];
    private ScrollView _scrollRect = null!;
    private Label _title = null!, _text = null!, _count = null!;
    private Image _from = null!, _to = null!;
    private Button _previous = null!, _next = null!;

    protected override void Layout()
    {
        ToggleGroup group = Owner.Add<ToggleGroup>();
        _lessons = [.. s_lessons.Select((lesson, index) => LessonTab(lesson, index, group))];
        // Beside each other in two rows, so that the next one is never far.
        GridLayout tabs = Kit.Grid((_lessons.Length + 1) / 2, 136, 42, 8, [.. _lessons.Index().OrderBy(tab => tab.Index % 2).Select(tab => tab.Item)]);
        tabs.Padding = new Padding(7);
        _scrollRect = Kit.Scroll(isHorizontal: true, tabs);
        Button more = Kit.Button("uiHelpMore", Theme.Sand, GetMoreHelpHandler, "support");
        more.Owner.SetActive(MachineSettings.Current.HelpPage.Length > 0);
        this.With(Popup(
            Kit.Window(Accent.People, 70).At(130, 92, 1020, 584),
            Guide.Show(270, 372, height: 400, "idle1_front").At(146, 296, 270, 372),
            Kit.Shape(s_tailInk).At(430, 304, 0, 0),
            Page().At(430, 178, 680, 306),
            Kit.Shape(s_tail).At(430, 304, 0, 0),
            _scrollRect.At(423, 492, 694, 108),
            more.At(430, 606, 214, 54),
            Kit.Button("uiHelpThanks", Theme.Teal, Close).At(830, 604, 280, 56),
            Kit.Sign("uiHelpTitle", 640, 54, 240),
            Kit.Close(Close).At(1125, 79, 42, 42)));
    }

    private Panel Page() => Kit.Paper(Theme.White, 24, 6,
        Kit.Tray(Theme.Tray, 16,
            Kit.Tray(s_floor, 16).Bottom(74),
            Kit.Tray(s_floor, 0).Bottom(58, 16),
            (_from = Kit.Picture()).At(14, 78, 118, 118),
            Kit.Shape(s_arrow).At(150, 84, 0, 0),
            (_to = Kit.Picture()).At(168, 78, 118, 118)).At(24, 24, 300, 250),
        (_title = Kit.Text("", 25)).At(352, 34, 304, 36),
        (_text = Kit.Paragraph("", 18.5f, Theme.Soft)).At(352, 76, 304, 146),
        (_count = Kit.Text("", 16, Theme.Soft)).At(352, 240, 150, 28),
        (_previous = Kit.Arrow(-1, () => Turn(-1)).Named("PreviousLesson")).At(558, 228, 44, 48),
        (_next = Kit.Arrow(1, () => Turn(1)).Named("NextLesson")).At(612, 228, 44, 48));

    private Toggle LessonTab(Lesson lesson, int index, ToggleGroup group) => Kit.Choice(
        group,
        isOn =>
        {
            if (isOn)
                ShowLesson(index);
        },
        14,
        Kit.Picture(lesson.Icon).Pin(0, 0.5f, 7, 2, 30, 30),
        Kit.Text($"uiHelp{lesson.Topic}Title", 16.5f).Fill(42, 0, 4, 4));

    /// <param name="From">The picture on the left; an arrow leads from it to the other.</param>
    private sealed record Lesson(string Topic, string Icon, string From, string To);
}
