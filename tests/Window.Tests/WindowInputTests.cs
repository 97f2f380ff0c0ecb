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
        for (int frame = 0; frame < 20; frame++)
        {
            NextFrame();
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
        float turned = 0;
        for (int frame = 0; frame < 20; frame++)
        {
            NextFrame();
            turned += Input.Wheel;
        }

        Assert.Equal(2, turned);
    }

    [Fact]
    public void The_desktop_minimises_the_window_and_closes_it()
    {
        nint window = OurWindow(), state = Name("WM_STATE");
        foreach (int kind in new[] { 3, 1 })
        {
            _ = SetProperty(_display, window, state, state, 32, 0, [kind, 0], 2);
            _ = Finish(_display, 0);
            PollUntil(() => _window.IsMinimised == (kind == 3));
            Assert.Equal((kind == 3, false), (_window.IsMinimised, _window.IsClosing));
        }

        nint[] happened = new nint[24];
        happened[0] = 33;
        happened[4] = window;
        happened[5] = Name("WM_PROTOCOLS");
        happened[6] = 32;
        happened[7] = Name("WM_DELETE_WINDOW");
        _ = SendEvent(_display, window, 0, 0, happened);
        _ = Finish(_display, 0);
        PollUntil(() => _window.IsClosing);
        Assert.True(_window.IsClosing);
    }

    private void NextFrame()
    {
        Thread.Sleep(5);
        _window.Poll();
        World.Tick(GameHost.Step);
    }

    // The screen passes on what happened in its own time.
    private void PollUntil(Func<bool> isSeen)
    {
        for (int i = 0; i < 200 && !isSeen(); i++)
        {
            Thread.Sleep(10);
            _window.Poll();
        }
    }

    private nint OurWindow()
    {
        _ = FindPointer(_display, Root(_display), out _, out nint window, out _, out _, out _, out _, out _);
        return window;
    }

    private nint Name(string text) => FindName(_display, text, 0);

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
        fields[16] = x;
        fields[17] = y;
        fields[21] = button;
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

    [LibraryImport("libX11.so.6", EntryPoint = "XDefaultRootWindow")]
    private static partial nint Root(nint display);

    [LibraryImport("libX11.so.6", EntryPoint = "XQueryPointer")]
    private static partial int FindPointer(
        nint display, nint root, out nint sameRoot, out nint child, out int rootX, out int rootY, out int x, out int y, out uint mask);

    [LibraryImport("libX11.so.6", EntryPoint = "XInternAtom", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint FindName(nint display, string text, int onlyKnown);

    [LibraryImport("libX11.so.6", EntryPoint = "XChangeProperty")]
    private static partial int SetProperty(
        nint display,
        nint window,
        nint property,
        nint type,
        int bits,
        int mode,
        nint[] values,
        int count);
}
