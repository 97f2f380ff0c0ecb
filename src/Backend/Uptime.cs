namespace Backend;

/// <summary>How long the machine has been running, asleep or not. Players can't set this clock.</summary>
/// <param name="Boot">Another number after each start of the machine; 0 if unknown.</param>
public readonly record struct Uptime(long Boot, TimeSpan Elapsed);
