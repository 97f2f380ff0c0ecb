using Engine;
using Engine.Interface;

namespace CheatsMenu;

public sealed partial class CheatMenuBuilder
{
    private const float LogHeight = 174;

    private RectTransform _window = null!;
    private InputField _searchField = null!;
    private StackLayout _container = null!, _rows = null!, _consoleContent = null!;
    private RectTransform _console = null!, _lists = null!;

    /// <summary>Creates the console, closed and on top of everything. It survives scene changes.</summary>
    public static CheatMenuBuilder Create() => World.Compose(() =>
    {
        Canvas canvas = Kit.Canvas("Cheats", "AlertPop", order: 100);
        World.Keep(canvas.Owner);
        CheatMenuBuilder console = canvas.Owner.Add<CheatMenuBuilder>();
        canvas.With(console._window = console.Layout());
        return console;
    });

    private RectTransform Layout() => Kit.Group(
        Kit.Surface(Surfaces.Get("console", () => new Surface(
            new SurfaceLayer(Colour.Parse("#1A1430"), 15, new Padding(-2)), new SurfaceLayer(ConsoleKit.Ground.WithAlpha(0.97f), 13))),
            ConsoleKit.Label("Cheats", 20, isBold: true).At(18, 8, 84, 34),
            (_searchField = ConsoleKit.Input("search groups")).At(104, 10, 250, 30),
            ConsoleKit.Label("Type to filter, Enter opens a single hit.", colour: ConsoleKit.Soft).At(372, 10, 420, 30),
            ConsoleKit.Button("Log", ShowConsole, ConsoleKit.Raised).Pin(1, 1, -52, -12, 60, 26),
            ConsoleKit.Button("x", Hide, Theme.Coral).Pin(1, 1, -14, -12, 26, 26),
            (_lists = Kit.Group(
                ConsoleKit.Rule().Top(1.6f),
                Scroll(_container = Kit.Column(1)).Left(214, 8, 8, 8),
                ConsoleKit.Rule().Left(1.6f, 230),
                Scroll(_rows = Kit.Column(6)).Fill(246, 8, 16, 8))).Fill(0, 50, 0, LogHeight),
            _console = LogPanel().Rect()).Middle(1138, 666)).Fill().Hidden();

    private Panel LogPanel() => ConsoleKit.Box(ConsoleKit.Deep.WithAlpha(0.6f), 12,
        ConsoleKit.Rule().Top(1.6f),
        ConsoleKit.Label("Log", 16, isBold: true).At(18, 8, 40, 26),
        Scroll(_consoleContent = Kit.Column(4)).Fill(18, 40, 16, 8)).Bottom(LogHeight);

    private static ScrollView Scroll(StackLayout content) => Kit.Scroll(isHorizontal: false, content);
}
