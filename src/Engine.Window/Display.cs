using System.Runtime.InteropServices;

namespace Engine.Window;

/// <summary>Finds out whether there is a screen to open a window on, because the attempt without one ends the program.</summary>
internal static partial class Display
{
    // Kept open: a virtual screen starts anew when its last visitor leaves, and turns away who comes meanwhile.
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
