using System.Runtime.InteropServices;

namespace Harness;

/// <summary>
/// Does to the window under the pointer what the player's mouse and desktop do, between two looks that the game takes at it.
/// </summary>
public sealed partial class Desktop : IDisposable
{
    private const int Normal = 1, Iconic = 3;

    private readonly nint _display = Connect(0);

    public void Dispose() => _ = Disconnect(_display);

    public void Click(byte button, int x, int y)
    {
        Send(4, button, x, y);
        Send(5, button, x, y);
        _ = Finish(_display, 0);
    }

    /// <summary>Presses a button and keeps it down.</summary>
    public void Hold(byte button, int x, int y)
    {
        Send(4, button, x, y);
        _ = Finish(_display, 0);
    }

    /// <summary>Drags with the left button, and rests before letting go.</summary>
    /// <param name="speed">Pixels per second.</param>
    /// <param name="rest">Milliseconds.</param>
    public void Throw(int x, int y, int speed, int rest)
    {
        const int Milliseconds = 200, Between = 8;
        Send(4, 1, x, y, Between);
        int time = Between;
        for (; time <= Milliseconds; time += Between)
            Send(6, 0, x + speed * time / 1000, y, time);
        time -= Between;
        Send(5, 1, x + speed * time / 1000, y, time + rest);
        _ = Finish(_display, 0);
    }

    /// <param name="code">The X server's number of the key: 24 is Q on a US keyboard.</param>
    public void Press(byte code)
    {
        Send(2, code, 0, 0);
        Send(3, code, 0, 0);
        _ = Finish(_display, 0);
    }

    /// <summary>Changes what the player's keyboard layout has on a key.</summary>
    public void Label(byte code, char letter)
    {
        _ = SetSymbols(_display, code, 1, [letter], 1);
        _ = Finish(_display, 0);
    }

    public void Minimise() => SetState(Iconic);

    public void Restore() => SetState(Normal);

    public void Close()
    {
        nint window = OurWindow();
        nint[] happened = new nint[24];
        happened[0] = 33;
        happened[4] = window;
        happened[5] = Name("WM_PROTOCOLS");
        happened[6] = 32;
        happened[7] = Name("WM_DELETE_WINDOW");
        _ = SendEvent(_display, window, 0, 0, happened);
        _ = Finish(_display, 0);
    }

    private void SetState(int state)
    {
        nint name = Name("WM_STATE");
        _ = SetProperty(_display, OurWindow(), name, name, 32, 0, [state, 0], 2);
        _ = Finish(_display, 0);
    }

    private nint OurWindow()
    {
        _ = FindPointer(_display, Root(_display), out _, out nint window, out _, out _, out _, out _, out _);
        return window;
    }

    private nint Name(string text) => FindName(_display, text, 0);

    // An XButtonEvent, XMotionEvent or XKeyEvent. Window 0 is the one under the pointer, which stands in the middle of the screen and of
    // our window.
    private void Send(int kind, byte button, int x, int y, int milliseconds = 0)
    {
        nint[] happened = new nint[24];
        Span<int> fields = MemoryMarshal.Cast<nint, int>(happened.AsSpan());
        fields[0] = kind;
        fields[16] = x;
        fields[17] = y;
        fields[21] = button;
        happened[7] = milliseconds;
        // The library looks up the window of a key or a move, but not of a button.
        happened[4] = kind is 4 or 5 ? 0 : OurWindow();
        _ = SendEvent(_display, 0, 1, 1 << (kind == 6 ? kind : kind - 2), happened);
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XOpenDisplay")]
    private static partial nint Connect(nint name);

    [LibraryImport("libX11.so.6", EntryPoint = "XCloseDisplay")]
    private static partial int Disconnect(nint display);

    [LibraryImport("libX11.so.6", EntryPoint = "XSync")]
    private static partial int Finish(nint display, int discard);

    [LibraryImport("libX11.so.6", EntryPoint = "XSendEvent")]
    private static partial int SendEvent(nint display, nint window, int propagate, nint mask, nint[] happened);

    [LibraryImport("libX11.so.6", EntryPoint = "XChangeKeyboardMapping")]
    private static partial int SetSymbols(nint display, int first, int perKey, nint[] symbols, int count);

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
