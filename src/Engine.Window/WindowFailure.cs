using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Window;

/// <summary>
/// Ends the program with a message when the window can't be made. The library only logs that, and crashes before its call returns.
/// </summary>
internal static unsafe class WindowFailure
{
    private static readonly string[] s_fatal = ["GLFW: Error: 65542 ", "GLFW: Error: 65543 ", "GLFW: Error: 65545 "];
    private static string s_title = "";

    /// <summary>Listens while the library opens the window.</summary>
    public static void Watch(string title, Action open)
    {
        s_title = title;
        Raylib.SetTraceLogCallback(&Hear);
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        open();
        Raylib.SetTraceLogLevel(TraceLogLevel.None);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Hear(int level, sbyte* format, sbyte* arguments)
    {
        string message = Logging.GetLogMessage((nint)format, (nint)arguments);
        bool hasMonitor = message != "GLFW: Failed to determine Monitor to center Window";
        if (hasMonitor && !Array.Exists(s_fatal, code => message.StartsWith(code, StringComparison.Ordinal)))
            return;
        Log.Info(message);
        string reason = hasMonitor ? "the graphics driver offers no OpenGL 3.3" : "no monitor is switched on";
        FatalProblem.Report(s_title, $"The window could not be opened: {reason}.");
        Environment.Exit(1);
    }
}
