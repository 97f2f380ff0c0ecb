namespace Backend;

public sealed record BackendSettings
{
    /// <summary>Holds the player data, its backups and the installation id, and nothing else.</summary>
    public required string DataFolder { get; init; }

    /// <summary>See <see cref="Economy"/>.</summary>
    public required string EconomyFolder { get; init; }

    public required Func<DateTime> UtcNow { get; init; }

    /// <summary>How long the machine has been running; by default unknown.</summary>
    public Func<Uptime> Uptime { get; init; } = static () => default;

    /// <summary>Receives one line for each table that can't be read. May be called on any thread.</summary>
    public Action<string> Report { get; init; } = static _ => { };

#pragma warning disable RS0030 // The default is for real play; a test gives a seeded source.
    public Random Random { get; init; } = new();
#pragma warning restore RS0030

    /// <summary>False does the work inside <see cref="IBackendClient.Pump"/>, so that a simulated day is deterministic.</summary>
    public bool UseWorkerThread { get; init; } = true;

    /// <summary>How long closing waits for a disk that doesn't answer.</summary>
    public TimeSpan LongestFarewell { get; init; } = TimeSpan.FromSeconds(10);
}
