/*
 * Times the stretch from HandlePreLoad to the next GameLoaded, then logs it and, if analytics
 * exists, reports it.
 */
using Engine;

namespace Utilities;

/// <summary>Reports the time from the program's start to the end of its first load.</summary>
public static class PerformanceTracking
{
    private static double s_start;

    public static void HandlePreLoad()
    {
        s_start = Clock.SinceStart;
        // Removed first, so that a repeated call leaves one subscription and only restarts the
        // measurement.
        EventManager.Load.GameLoaded -= HandleGameLoaded;
        EventManager.Load.GameLoaded += HandleGameLoaded;
    }

    private static void HandleGameLoaded()
    {
        EventManager.Load.GameLoaded -= HandleGameLoaded;
        // Seconds become whole milliseconds: from 2.0 to 5.25 gives 3250.
        long milliseconds = (long)((Clock.SinceStart - s_start) * 1000);
        if (AnalyticSystem.Exists())
            AnalyticSystem.ReportEvent("PERFORMANCE.LoadTime", new() { ["ElapsedMilliseconds"] = milliseconds });
        DebugTool.Log($"<color=green>LoadTime: {milliseconds}ms</color>");
    }
}
