namespace Engine;

/// <summary>The engine's time. Frame values change once per frame; device values are read on demand.</summary>
public static class Clock
{
    private static IClockSource s_source = new DeviceClock();
    private static double s_start = s_source.Elapsed;

    /// <summary>Setting a source resets <see cref="SinceStart"/> to 0.</summary>
    public static IClockSource Source
    {
        get => s_source;
        set
        {
            s_source = value;
            s_start = value.Elapsed;
        }
    }

    /// <summary>Scaled seconds between the last frame and this one; 0 while <see cref="Scale"/> is 0.</summary>
    public static float Delta { get; private set; }

    /// <summary>The same without <see cref="Scale"/>.</summary>
    public static float UnscaledDelta { get; private set; }

    /// <summary>Scaled seconds up to this frame.</summary>
    public static double Now { get; private set; }

    public static double UnscaledNow { get; private set; }

    /// <summary>The time scale: 0 pauses, 1 is normal speed.</summary>
    public static float Scale { get; set; } = 1;

    public static int Frame { get; private set; }

    /// <summary>Real seconds since the program started, including time that the machine slept.</summary>
    public static double SinceStart => s_source.Elapsed - s_start;

    public static DateTime UtcNow => s_source.UtcNow;

    /// <summary>The device's wall clock.</summary>
    public static DateTime LocalNow => DateTime.SpecifyKind(s_source.UtcNow + s_source.UtcOffset, DateTimeKind.Local);

    /// <summary>Runs an action while the device's clocks read as they did at an earlier moment.</summary>
    internal static void RunAsOf(ManualClock earlier, Action action)
    {
        IClockSource source = s_source;
        s_source = earlier;
        try
        {
            action();
        }
        finally
        {
            s_source = source;
        }
    }

    internal static void Advance(float step)
    {
        Frame++;
        UnscaledDelta = step;
        Delta = step * Scale;
        UnscaledNow += UnscaledDelta;
        Now += Delta;
    }

    internal static void Restart()
    {
        Delta = UnscaledDelta = 0;
        Now = UnscaledNow = 0;
        Scale = 1;
        Frame = 0;
    }
}
