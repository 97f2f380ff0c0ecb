using System.Numerics;
using Engine.Interface;

namespace Engine.Tests.Interface;

/// <summary>An empty screen of 1280 x 720 on which a unit is a pixel.</summary>
public abstract class InterfaceTest : IDisposable
{
    protected InterfaceTest()
    {
        World.Clear();
        Screen.Size = new Vector2(1280, 720);
        Root = SceneObject.With<RectTransform>("Canvas");
        Root.Add<CanvasScaler>();
        Root.Add<TouchTarget>();
        Canvas = Root.Add<Canvas>();
    }

    protected SceneObject Root { get; }

    protected Canvas Canvas { get; }

    public void Dispose()
    {
        World.Clear();
        Screen.Size = new Vector2(1280, 720);
        GC.SuppressFinalize(this);
    }

    /// <param name="x">The centre, relative to the screen's centre.</param>
    protected T Put<T>(float x, float y, float width, float height, SceneObject? parent = null) where T : Component, new()
    {
        var made = SceneObject.With<RectTransform>(typeof(T).Name, (parent ?? Root).Transform);
        var rect = (RectTransform)made.Transform;
        rect.AnchoredPosition = new Vector2(x, y);
        rect.SizeDelta = new Vector2(width, height);
        if (!typeof(T).IsSubclassOf(typeof(Graphic)))
            made.Add<Block>();
        return made.Add<T>();
    }

    /// <summary>Converts a point relative to the screen's centre to window pixels.</summary>
    protected static Vector2 At(float x, float y) => Screen.Size / 2 + new Vector2(x, y);

    protected static void Click(float x, float y)
    {
        Input.Push(InputEvent.Press(At(x, y)));
        Input.Push(InputEvent.Release(At(x, y)));
        Tick(3);
    }

    protected static void Drag(Vector2 from, Vector2 to)
    {
        Input.Push(InputEvent.Press(At(from.X, from.Y)));
        Tick();
        Input.Push(InputEvent.Moved(At((from.X + to.X) / 2, (from.Y + to.Y) / 2)));
        Tick();
        Input.Push(InputEvent.Moved(At(to.X, to.Y)));
        Tick();
        Input.Push(InputEvent.Release(At(to.X, to.Y)));
        Tick(2);
    }

    protected static void Press(Key key)
    {
        Input.Push(InputEvent.Down(key));
        Tick();
        Input.Push(InputEvent.Up(key));
        Tick();
    }

    protected static void Tick(int frames = 1)
    {
        for (int i = 0; i < frames; i++)
            World.Tick(1 / 30f);
    }
}
