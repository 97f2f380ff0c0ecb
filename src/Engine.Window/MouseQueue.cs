using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Window;

/// <summary>
/// Receives mouse button and wheel events from the X server, in order and with their positions. The window library only reports the mouse's
/// state at each poll, so a quick click between two polls would be lost, and a throw would depend on when it was polled.
/// </summary>
internal static unsafe partial class MouseQueue
{
    /// <param name="Button">1 is the left button, 2 the middle one, 3 the right one; 4 and 5 are notches of the wheel.</param>
    /// <param name="Place">Pixels from the window's upper left corner.</param>
    /// <param name="Speed">How fast the mouse moved, in pixels per second.</param>
    public readonly record struct Change(int Button, bool IsPress, Vector2 Place, Vector2 Speed);

    private const int PressEvent = 4, ReleaseEvent = 5, MoveEvent = 6;

    private static readonly Queue<Change> s_changes = [];
    private static readonly MouseTrail s_trail = new();
    private static delegate* unmanaged<nint, nint, byte*, int> s_pressReader, s_releaseReader, s_moveReader;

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
        s_moveReader = SetWireToEvent(display, MoveEvent, &FollowMove);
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

    [UnmanagedCallersOnly]
    private static int FollowMove(nint display, nint converted, byte* wire)
    {
        Follow(wire);
        return s_moveReader(display, converted, wire);
    }

    // The event as the X protocol sends it: the button in byte 1, the time from byte 4 on, the position in the window from byte 24 on.
    private static void Enqueue(byte* wire, bool isPress) =>
        s_changes.Enqueue(new Change(wire[1], isPress, Follow(wire), s_trail.Speed));

    private static Vector2 Follow(byte* wire)
    {
        var place = new Vector2(*(short*)(wire + 24), *(short*)(wire + 26));
        s_trail.Add(*(uint*)(wire + 4), place);
        return place;
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XESetWireToEvent")]
    private static partial delegate* unmanaged<nint, nint, byte*, int> SetWireToEvent(
        nint display, int kind, delegate* unmanaged<nint, nint, byte*, int> reader);
}
