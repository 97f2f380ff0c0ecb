namespace Engine;

/// <summary>Tells the world that it was in the background while the machine slept. A program only learns of that after waking.</summary>
public sealed class SleepDetector
{
    /// <summary>Seconds; more than any frame takes.</summary>
    private const double ShortestSleep = 30;

    private readonly ManualClock _lastAwake = new();

    public SleepDetector() => Reset();

    /// <summary>Call it before the ticks of each frame.</summary>
    public void Check()
    {
        if (Clock.Source.Elapsed - _lastAwake.Elapsed >= ShortestSleep)
        {
            // Handlers note the time of a pause to work out its length.
            Clock.RunAsOf(_lastAwake, static () => World.Pause(paused: true));
            World.Pause(paused: false);
        }

        Reset();
    }

    /// <summary>The time since the last check was no sleep, or the world knows of it.</summary>
    public void Reset()
    {
        _lastAwake.Elapsed = Clock.Source.Elapsed;
        _lastAwake.UtcNow = Clock.Source.UtcNow;
        _lastAwake.UtcOffset = Clock.Source.UtcOffset;
    }
}
