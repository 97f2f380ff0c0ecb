using System.Runtime.InteropServices;
using System.Runtime.Intrinsics.X86;

namespace Engine;

/// <summary>Where the time comes from: the device, or a test.</summary>
public interface IClockSource
{
    /// <summary>Monotonic seconds, including time that the machine slept; unaffected by changes to the system clock.</summary>
    double Elapsed { get; }

    DateTime UtcNow { get; }

    TimeSpan UtcOffset { get; }
}

/// <summary>The system clocks.</summary>
public sealed partial class DeviceClock : IClockSource
{
    private const int BootTime = 7; // keeps counting while the machine sleeps, unlike Stopwatch
    private const int HypervisorBit = 1 << 31;

    public double Elapsed => OperatingSystem.IsLinux() && GetTime(BootTime, out TimeSpec time) == 0
        ? time.Seconds + time.Nanoseconds * 1e-9
        : System.Diagnostics.Stopwatch.GetTimestamp() / (double)System.Diagnostics.Stopwatch.Frequency;

    /// <summary>Another number after each start of the machine, with which <see cref="Elapsed"/> begins anew. 0 if unknown.</summary>
    public long Boot { get; } = ReadBoot();

    /// <summary>Whether this is a virtual machine: <see cref="Elapsed"/> doesn't know for how long it was put away.</summary>
    public static bool IsVirtual => X86Base.IsSupported && (X86Base.CpuId(1, 0).Ecx & HypervisorBit) != 0;

#pragma warning disable RS0030 // the one place that asks the device
    public DateTime UtcNow => DateTime.UtcNow;

    public TimeSpan UtcOffset => TimeZoneInfo.Local.GetUtcOffset(DateTime.UtcNow);
#pragma warning restore RS0030

    private static long ReadBoot()
    {
        try
        {
            return BitConverter.ToInt64(Guid.Parse(File.ReadAllText("/proc/sys/kernel/random/boot_id")).ToByteArray());
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or FormatException)
        {
            return 0;
        }
    }

    [StructLayout(LayoutKind.Sequential)]
    private struct TimeSpec
    {
        public nint Seconds, Nanoseconds;
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int GetTime(int clock, out TimeSpec time);
}

/// <summary>A clock that advances only when told to, so that a simulated day is fast and deterministic.</summary>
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
