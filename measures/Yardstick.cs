using System.Diagnostics;
using System.Globalization;

namespace Measures;

/// <summary>Compares a piece of work with a yardstick in the same run, so that the result holds on every machine.</summary>
internal static class Yardstick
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

    /// <summary>Seconds of work, as on a machine that has nothing else to do: what waits for a processor doesn't count.</summary>
    public static double Seconds(Action work)
    {
        double waited = SecondsWaited();
        double onTheWall = Time(work) / Stopwatch.Frequency;
        return onTheWall - (SecondsWaited() - waited);
    }

    /// <summary>A fixed piece of work: sorting 20,000 numbers, about a thirtieth of a frame on a quiet machine.</summary>
    public static void SortNumbers()
    {
        uint state = 12345;
        for (int i = 0; i < s_numbers.Length; i++)
            s_numbers[i] = state = state * 1664525 + 1013904223;
        Array.Sort(s_numbers);
    }

    /// <summary>How long this thread has been ready without a processor that was free for it.</summary>
    private static double SecondsWaited() =>
        long.Parse(File.ReadAllText("/proc/thread-self/schedstat").Split(' ')[1], CultureInfo.InvariantCulture) / 1e9;

    private static readonly uint[] s_numbers = new uint[20_000];
}
