using System.Runtime.InteropServices;

namespace Engine.Window;

/// <summary>Checks the system first, because opening a window without a display or its libraries ends the process.</summary>
internal static partial class Display
{
    private static readonly string[] s_libraries = ["libX11.so.6", "libGL.so.1"];

    // Kept open: a virtual X server resets when its last client disconnects, and refuses connections meanwhile.
    private static nint s_connection;
    private static Action? s_whenLost;

    /// <summary>The connection of the open window; 0 if that isn't on X11.</summary>
    public static nint Current
    {
        get
        {
            try
            {
                return CurrentConnection();
            }
            catch (Exception error) when (error is DllNotFoundException or EntryPointNotFoundException)
            {
                return 0;
            }
        }
    }

    /// <returns>For the player: why no window can be opened; null if one can.</returns>
    public static string? FindProblem()
    {
        if (!OperatingSystem.IsLinux())
            return null;
        if (Array.Find(s_libraries, static name => !NativeLibrary.TryLoad(name, out _)) is { } missing)
            return $"The system library {missing} is missing. Install it, then start the game again.";
        if (s_connection == 0)
            s_connection = Open(0);
        return s_connection == 0 ? "There is no display to open a window on. Start the game from a desktop, or set DISPLAY." : null;
    }

    /// <summary>Sets what is done when the display goes away. The process ends right after it, so it must not use the window.</summary>
    public static unsafe void WhenLost(Action act)
    {
        s_whenLost = act;
        if (OperatingSystem.IsLinux())
            SetFatalErrorHandler(&HandleFatalError);
    }

    [UnmanagedCallersOnly]
    private static int HandleFatalError(nint display)
    {
        Interlocked.Exchange(ref s_whenLost, null)?.Invoke();
        return 0;
    }

    [LibraryImport("libGL.so.1", EntryPoint = "glXGetCurrentDisplay")]
    private static partial nint CurrentConnection();

    [LibraryImport("libX11.so.6", EntryPoint = "XOpenDisplay")]
    private static partial nint Open(nint name);

    [LibraryImport("libX11.so.6", EntryPoint = "XSetIOErrorHandler")]
    private static unsafe partial nint SetFatalErrorHandler(delegate* unmanaged<nint, int> handler);
}
