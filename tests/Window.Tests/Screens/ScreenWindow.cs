using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Interface;
using Engine.Window;
using Screens;

namespace Window.Tests.Screens;

/// <summary>A real window with the game's pictures and texts, in which screens can be opened and looked at.</summary>
public abstract class ScreenWindow : IDisposable
{
    private readonly HeadlessGame _game = new(new GameSetup { FrameSeconds = 1 / 30.0 });
    private readonly GameWindow _window;

    protected ScreenWindow()
    {
        _window = Shot.OpenWindow();
        SceneRenderer.Interface = Canvas.PaintAll;
        GameContent.Load();
        Camera camera = new SceneObject("Main Camera") { Tag = "MainCamera" }.Add<Camera>();
        camera.Background = Colour.Parse("#A6CF78");
        ShellScenes.Register();
        new SceneObject("AssetLoader").Add<AssetLoader>();
        new SceneObject("Analytics").Add<AnalyticSystem>();
        new SceneObject("Definitions").Add<DataStorage>();
        GameContent.StartSave();
        QuietHouse.Enter();
        ScreenManager.Create();
        AlertPop.Create();
        Tick(1.1f);
    }

    public void Dispose()
    {
        _game.Dispose();
        _window.Dispose();
        GC.SuppressFinalize(this);
    }

    protected void Tick(float seconds = 1 / 30f)
    {
        for (int left = Math.Max(1, (int)MathF.Round(seconds * 30)); left > 0; left--)
            _game.Tick();
    }

    /// <summary>Keeps a picture in "built/shots", for whoever wants to see what the player sees.</summary>
    protected void Photograph(string name, int width = 1280, int height = 720)
    {
        _window.Resize(width, height);
        Tick(0.1f);
        Shot.Take(_window).Keep(width == 1280 ? name : $"{name}-{width}");
    }

    /// <summary>What a player would frown at: text keys, missing pictures, and things that reach out of the window.</summary>
    protected IEnumerable<string> Faults()
    {
        foreach (string complaint in _game.Errors.Concat(_game.Warnings))
            yield return complaint;
        Vector2 room = Screen.Size;
        foreach (Label label in World.FindAll<Label>().Where(label => IsSeen(label) && Canvas.Root(label.Transform)?.Name != "Cheats"))
            if (label.Text.Length > 2 && !label.Text.Contains(' ') && Texts.Find(label.Text) is { } text && text != label.Text)
                yield return $"the key {label.Text} instead of \"{text}\"";
        foreach (Selectable widget in World.FindAll<Selectable>().Where(IsSeen))
        {
            Rect place = widget.Rect().WorldRect;
            Canvas canvas = Canvas.Root(widget.Transform)!;
            Vector2 min = canvas.ToScreen(place.Min), max = canvas.ToScreen(place.Max);
            if (widget.Owner.GetInParents<ScrollView>() is null && (min.X < 0 || min.Y < 0 || max.X > room.X || max.Y > room.Y))
                yield return $"{Place(widget.Transform)} reaches out of the window";
        }
    }

    private static bool IsSeen(Component part)
    {
        for (Transform? at = part.Transform; at is not null; at = at.Parent)
            if (at.Owner.Get<CanvasGroup>() is { Alpha: < 0.1f })
                return false;
        return true;
    }

    private static string Place(Transform? at) => at is null ? "" : $"{Place(at.Parent)}/{at.Name}";
}
