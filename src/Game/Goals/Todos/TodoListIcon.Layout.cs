/*
 * Builds the two looks of the HUD's to-do widget: a note with a header and a foldable body, and a
 * crumpled ball with a countdown. Make creates both once and leaves them hidden. SetData later
 * switches them on or off through the fields kept here, and ShowLines refills the rows and the
 * count.
 */
using Engine;
using Engine.Interface;
using Engine.Text;
using UI.Store;

public sealed partial class TodoListIcon
{
    /// <summary>
    /// Three rows of 40 with two gaps of 2 take 124 of the 126 that the body's margins leave of its
    /// height of 148, so a fourth wouldn't fit.
    /// </summary>
    private const int MostLines = 3;

    private static readonly Colour s_paper = Colour.Parse("#FBE08C"), s_header = Colour.Parse("#F7CF6E");

    /// <summary>
    /// The ball's outline appears twice, first in ink with a line width and then in paper colour,
    /// with the creases as the last layer.
    /// </summary>
    private static readonly Shape s_ball = new(
        new ShapeLayer(Theme.Ink, "M-22,-18 L-2,-27 20,-20 30,0 18,21 -8,26 -29,8 Z", 2.5f),
        new ShapeLayer(s_paper, "M-22,-18 L-2,-27 20,-20 30,0 18,21 -8,26 -29,8 Z"),
        new ShapeLayer(Theme.Oak, "M-14,-13 L0,-3 17,-10 M0,-3 L-3,16 M-20,7 L-10,4", Line: 2));

    private RectTransform _note = null!, _todoCrumple = null!;
    private Button _todoBody = null!;
    private StackLayout _lines = null!;
    private Label _count = null!;
    private StoreTimer _todoTimer = null!;

    /// <summary>250 wide and 190 high.</summary>
    public static TodoListIcon Make()
    {
        TodoListIcon icon = Kit.Make<TodoListIcon>("Todo");
        return icon.With(
            icon.Note(),
            icon.Crumple());
    }

    private static Button Sheet(string name, Colour colour, Action clicked, params ReadOnlySpan<Component?> contents)
    {
        Panel sheet = Kit.Surface(Surfaces.Inked(colour, 7), contents).Named(name);
        Button button = sheet.Owner.Add<Button>().WithSound();
        button.Clicked = clicked;
        // Swaps in a new surface at each change of state; any state other than pressed or hover
        // brings back the plain colour.
        button.StateChanged += state => sheet.Surface = Surfaces.Inked(
            state == WidgetState.Pressed ? Theme.Shade(colour) : state == WidgetState.Hover ? Theme.Light(colour) : colour, 7);
        return button;
    }

    /// <summary>
    /// An open task is bold with an empty box. A finished one is softer and gets a tick, whose
    /// place is null otherwise.
    /// </summary>
    private static RectTransform Line(TodoLine line)
    {
        Label text = Kit.Paragraph(line.Title, 15, line.IsDone ? Theme.Soft : Theme.Ink);
        text.Format = text.Format with { LineHeight = 1.1f };
        text.IsBold = !line.IsDone;
        text.VerticalAlign = 0.5f;
        return Kit.Group(
            Kit.Tray(Theme.White, 8).Pin(0, 0.5f, 2, 0, 16, 16),
            line.IsDone ? Kit.Picture("check").Pin(0, 0.5f, -2, 2, 26, 26) : null,
            text.Fill(28, 0, 0, 0)).PreferredSize(226, 40);
    }

    /// <summary>
    /// The body starts at 34 under a header 44 high, so they overlap by 10. Its top margin of 16
    /// puts the first row at 50, clear of the header.
    /// </summary>
    private RectTransform Note() => _note = Kit.Group(
        (_todoBody = Sheet("TodoTasks", s_paper, HandleTap, (_lines = Kit.Column(2)).Fill(12, 16, 10, 6))
            .Tooltip("uiHudTodoMore")).Top(148, 34).Hidden(),
        Sheet("TodoHeader", s_header, HandleTapHeader,
            Kit.Picture("todo").Pin(0, 0.5f, 8, 0, 30, 30),
            Kit.Text("uiHudTodo").Fill(44, 0, 80, 0),
            (_count = Kit.Text("", 16, align: TextAlign.Right)).Right(70, 14),
            Kit.Surface(Surfaces.Inked(Theme.Coral, 7)).Pin(0.5f, 1, 0, 7, 14, 14)).Top(44)).Fill().Rotated(-1.5f).Hidden();

    private RectTransform Crumple()
    {
        _todoTimer = Kit.Countdown("");
        _todoTimer.RealTime = true;
        return _todoCrumple = Kit.Group(
            Kit.Shape(s_ball).Pin(0.5f, 1, 0, -28, 0, 0),
            _todoTimer.Bottom(30)).Named("TodoCrumple").Tooltip("uiHudTodoNext").Pin(1, 1, 0, 0, 116, 84).Hidden();
    }

    private void ShowLines(List<TodoLine> lines)
    {
        // Counts the whole list, not just the rows shown: with five tasks, two of them done, it
        // gets 2 and 5.
        _count.Text = Kit.CountText(lines.Count(static line => line.IsDone), lines.Count);
        _lines.Refill(lines.Take(MostLines), Line);
    }
}
