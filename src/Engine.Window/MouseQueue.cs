using System.Runtime.InteropServices;

namespace Engine.Window;

/// <summary>
/// Receives mouse button and wheel events from the X server, in order and with their positions. The window library only reports the button
/// state at each poll, so a quick click between two polls would be lost.
/// </summary>
internal static unsafe partial class MouseQueue
{
    /// <param name="Button">1 is the left button, 2 the middle one, 3 the right one; 4 and 5 are notches of the wheel.</param>
    /// <param name="X">Pixels from the window's upper left corner, like Y.</param>
    public readonly record struct Change(int Button, bool IsPress, int X, int Y);

    private const int PressEvent = 4, ReleaseEvent = 5;

    private static readonly Queue<Change> s_changes = [];
    private static delegate* unmanaged<nint, nint, byte*, int> s_pressReader, s_releaseReader;

    /// <summary>Starts listening to the window that was just opened.</summary>
    /// <returns>False if the display is not X11; the buttons must then be polled.</returns>
    public static bool Listen()
    {
        s_changes.Clear();
        nint display = Display.Current;
        if (display == 0)
            return false;
        s_pressReader = SetWireToEvent(display, PressEvent, &EnqueuePress);
        s_releaseReader = SetWireToEvent(display, ReleaseEvent, &EnqueueRelease);
        return true;
    }

    public static bool TryTake(out Change change) => s_changes.TryDequeue(out change);

    [UnmanagedCallersOnly]
    private static int EnqueuePress(nint display, nint converted, byte* wire)
    {
        Enqueue(wire, isPress: true);
        return s_pressReader(display, converted, wire);
    }

    [UnmanagedCallersOnly]
    private static int EnqueueRelease(nint display, nint converted, byte* wire)
    {
        Enqueue(wire, isPress: false);
        return s_releaseReader(display, converted, wire);
    }

    // The event as the X protocol sends it: the button in byte 1, the position in the window from byte 24 on.
    private static void Enqueue(byte* wire, bool isPress) =>
        s_changes.Enqueue(new Change(wire[1], isPress, *(short*)(wire + 24), *(short*)(wire + 26)));

    [LibraryImport("libX11.so.6", EntryPoint = "XESetWireToEvent")]
    private static partial delegate* unmanaged<nint, nint, byte*, int> SetWireToEvent(
        nint display, int kind, delegate* unmanaged<nint, nint, byte*, int> reader);
}
