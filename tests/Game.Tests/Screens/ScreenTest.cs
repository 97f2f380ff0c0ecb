using System.Numerics;
using Engine;
using Engine.Interface;

namespace Game.Tests.Screens;

/// <summary>An empty world of 1280 x 720 whose clocks go on with its frames.</summary>
public abstract class ScreenTest : IDisposable
{
    private readonly HeadlessGame _game = new(GameSetup.Small);

    protected ScreenTest()
    {
        new SceneObject("BackButtonController").Add<BackButtonController>();
        Tick(1);
    }

    public virtual void Dispose()
    {
        _game.Dispose();
        GC.SuppressFinalize(this);
    }

    protected void Tick(float seconds = 1 / 30f)
    {
        for (int left = Math.Max(1, (int)MathF.Round(seconds * 30)); left > 0; left--)
            _game.Tick();
    }

    /// <summary>The clock goes on without a frame, as while the device sleeps.</summary>
    protected void Sleep(double seconds) => _game.Time.Advance(seconds);

    protected void Press(Key key)
    {
        Input.Push(InputEvent.Down(key));
        Input.Push(InputEvent.Up(key));
        Tick();
        Tick();
    }

    /// <summary>Presses the button that shows this caption and isn't covered, once it can be used.</summary>
    protected void Click(string caption)
    {
        Label label = World.FindAll<Label>().Last(l => l.Text == caption);
        for (int frames = 0; frames < 30 && !CanvasGroup.AllowsInput(label.Transform); frames++)
            Tick();
        Assert.True(CanvasGroup.AllowsInput(label.Transform), $"\"{caption}\" never took a click.");
        Vector2 place = Canvas.Root(label.Transform)!.ToScreen(label.Rect.WorldRect.Centre);
        Input.Push(InputEvent.Press(place));
        Input.Push(InputEvent.Release(place));
        Tick();
        Tick();
    }

    /// <summary>All texts that can be seen.</summary>
    protected static IEnumerable<string> Texts() => World.FindAll<Label>().Where(l => l.Text.Length > 0).Select(l => l.Text);
}
