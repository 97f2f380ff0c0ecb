using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Where the time comes from: the device, or a test.</summary>
public interface IClockSource
{
    /// <summary>Seconds that only ever grow, also while the machine sleeps; setting the device's clock doesn't touch them.</summary>
    double Elapsed { get; }

    DateTime UtcNow { get; }

    TimeSpan UtcOffset { get; }
}

/// <summary>The machine's own clocks.</summary>
public sealed partial class DeviceClock : IClockSource
{
    private const int BootTime = 7; // counts on while the machine sleeps, which Stopwatch doesn't

    public double Elapsed => OperatingSystem.IsLinux() && GetTime(BootTime, out TimeSpec time) == 0
        ? time.Seconds + time.Nanoseconds * 1e-9
        : System.Diagnostics.Stopwatch.GetTimestamp() / (double)System.Diagnostics.Stopwatch.Frequency;

#pragma warning disable RS0030 // the one place that asks the device
    public DateTime UtcNow => DateTime.UtcNow;

    public TimeSpan UtcOffset => TimeZoneInfo.Local.GetUtcOffset(DateTime.UtcNow);
#pragma warning restore RS0030

    [StructLayout(LayoutKind.Sequential)]
    private struct TimeSpec
    {
        public nint Seconds, Nanoseconds;
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int GetTime(int clock, out TimeSpec time);
}

/// <summary>A clock that stands still until it is told to go on: a day passes in seconds, and always in the same way.</summary>
public sealed class ManualClock(DateTime start) : IClockSource
{
    public ManualClock() : this(new DateTime(2026, 6, 1, 8, 0, 0, DateTimeKind.Utc))
    {
    }

    public double Elapsed { get; set; }

    public DateTime UtcNow { get; set; } = start;

    public TimeSpan UtcOffset { get; set; }

    public void Advance(double seconds)
    {
        Elapsed += seconds;
        UtcNow = UtcNow.AddSeconds(seconds);
    }
}
