using System.Runtime.InteropServices;

namespace Engine.Window;

/// <summary>Checks for a display first, because opening a window without one terminates the process.</summary>
internal static partial class Display
{
    // Kept open: a virtual X server resets when its last client disconnects, and refuses connections meanwhile.
    private static nint s_connection;

    public static bool Exists()
    {
        if (!OperatingSystem.IsLinux())
            return true;
        try
        {
            if (s_connection == 0)
                s_connection = Open(0);
            return s_connection != 0;
        }
        catch (DllNotFoundException)
        {
            return false;
        }
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XOpenDisplay")]
    private static partial nint Open(nint name);
}
