using System.Runtime.InteropServices;
using Engine;
using Engine.Window;

namespace Window.Tests;

/// <summary>What the player does between two looks at the window.</summary>
public sealed partial class WindowInputTests : IDisposable
{
    private readonly GameWindow _window = GameWindow.Open(new GameOptions { Width = 640, Height = 360 }, out string problem)
        ?? throw new InvalidOperationException(problem);

    private readonly nint _display = Connect(0);

    public void Dispose()
    {
        World.Clear();
        _ = Disconnect(_display);
        _window.Dispose();
    }

    [Fact]
    public void Clicks_quicker_than_a_frame_all_arrive()
    {
        Click(1, 100, 60);
        Click(1, 300, 200);
        Click(3, 5, 5);
        var seen = new List<string>();
        for (int frame = 0; frame < 12; frame++)
        {
            _window.Poll();
            World.Tick(GameHost.Step);
            seen.AddRange(Input.Touches.Where(t => t.Phase == TouchPhase.Ended).Select(t => $"{t.Position.X} {t.Position.Y}"));
            if (Input.ButtonWentUp(1))
                seen.Add("second");
        }

        Assert.Equal(["100 300", "300 160", "second"], seen);
    }

    [Fact]
    public void No_notch_of_the_wheel_is_lost()
    {
        for (int i = 0; i < 3; i++)
            Click(4, 100, 100);
        Click(5, 100, 100);
        _window.Poll();
        World.Tick(GameHost.Step);
        Assert.Equal(2, Input.Wheel);
    }

    private void Click(byte button, int x, int y)
    {
        Send(4, button, x, y);
        Send(5, button, x, y);
        _ = Finish(_display, 0);
    }

    // An XButtonEvent. Window 0 is the one under the pointer, which stands in the middle of the screen and of our window.
    private void Send(int kind, byte button, int x, int y)
    {
        nint[] happened = new nint[24];
        Span<int> fields = MemoryMarshal.Cast<nint, int>(happened.AsSpan());
        fields[0] = kind;
        (fields[16], fields[17], fields[21]) = (x, y, button);
        _ = SendEvent(_display, 0, 1, 4 | 8, happened);
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XOpenDisplay")]
    private static partial nint Connect(nint name);

    [LibraryImport("libX11.so.6", EntryPoint = "XCloseDisplay")]
    private static partial int Disconnect(nint display);

    [LibraryImport("libX11.so.6", EntryPoint = "XSync")]
    private static partial int Finish(nint display, int discard);

    [LibraryImport("libX11.so.6", EntryPoint = "XSendEvent")]
    private static partial int SendEvent(nint display, nint window, int propagate, nint mask, nint[] happened);
}
