namespace Engine;

/// <summary>The device's time at one moment, and real seconds from there on: whoever sets the device's clock doesn't move it.</summary>
public sealed class SteadyClock
{
    private readonly DateTime _from = Clock.UtcNow;
    private readonly double _since = Clock.SinceStart;

    public DateTime UtcNow => _from.AddSeconds(Clock.SinceStart - _since);
}
