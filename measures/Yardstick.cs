using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Measures;

/// <summary>
/// Compares a piece of work with a yardstick in the same run, so that the result holds on every machine. Some processors gain more on the
/// yardstick than on the game, so a limit is half as high again as the highest ratio of a quiet machine.
/// </summary>
internal static partial class Yardstick
{
    /// <summary>Median of the ratios of pairs that ran right after each other.</summary>
    public static double Ratio(Action work, Action yardstick, int pairs = 41) => Ratio(() => Time(work), yardstick, pairs);

    /// <param name="timedWork">Gives the time of what counts in it, in ticks of the stopwatch.</param>
    public static double Ratio(Func<double> timedWork, Action yardstick, int pairs = 41)
    {
        for (int i = 0; i < 5; i++)
        {
            timedWork();
            yardstick();
        }

        double[] ratios = new double[pairs];
        for (int i = 0; i < pairs; i++)
            ratios[i] = timedWork() / Time(yardstick);
        Array.Sort(ratios);
        return ratios[pairs / 2];
    }

    /// <summary>Repeats the work until the runtime has had the time to optimise it.</summary>
    public static void WarmUp(Action work)
    {
        for (var clock = Stopwatch.StartNew(); clock.Elapsed.TotalSeconds < 3;)
            work();
    }

    public static double Time(Action work)
    {
        long start = Stopwatch.GetTimestamp();
        work();
        return Math.Max(1, Stopwatch.GetTimestamp() - start);
    }

    /// <summary>Before single frames are timed: clears away what loading has left, which would otherwise fall into one of them.</summary>
    public static void TidyUp() => GC.Collect();

    /// <summary>Seconds of this thread's own work: neither what waits for a processor or the disk counts, nor other threads.</summary>
    public static double Seconds(Action work)
    {
        double start = SecondsWorked();
        work();
        return SecondsWorked() - start;
    }

    /// <summary>The yardstick for single pieces of work, which can't be repeated in pairs.</summary>
    public static double SecondsToSort() => Enumerable.Range(0, 99).Select(static _ => Seconds(SortNumbers)).Order().ElementAt(80);

    /// <summary>A fixed piece of work: sorting 20,000 numbers, about a thirtieth of a frame on a quiet machine.</summary>
    public static void SortNumbers()
    {
        uint state = 12345;
        for (int i = 0; i < s_numbers.Length; i++)
            s_numbers[i] = state = state * 1664525 + 1013904223;
        Array.Sort(s_numbers);
    }

    private static double SecondsWorked()
    {
        const int ThreadCpuTime = 3;
        _ = GetTime(ThreadCpuTime, out TimeValue used);
        return used.Seconds + used.Nanoseconds / 1e9;
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int GetTime(int clock, out TimeValue time);

    private static readonly uint[] s_numbers = new uint[20_000];

    private readonly record struct TimeValue(long Seconds, long Nanoseconds);
}
