namespace Engine;

/// <summary>The system time at one moment plus the real seconds since then, so that changes to the system clock don't affect it.</summary>
public sealed class SteadyClock
{
    private readonly DateTime _from = Clock.UtcNow;
    private readonly double _since = Clock.SinceStart;

    public DateTime UtcNow => _from.AddSeconds(Clock.SinceStart - _since);
}
