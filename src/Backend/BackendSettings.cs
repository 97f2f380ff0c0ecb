namespace Backend;

public sealed record BackendSettings
{
    /// <summary>Holds the player data, its copies and the installation's id. Nothing else belongs into it.</summary>
    public required string DataFolder { get; init; }

    /// <summary>See <see cref="Economy"/>.</summary>
    public required string EconomyFolder { get; init; }

    public required Func<DateTime> UtcNow { get; init; }

    /// <summary>Hears of tables that can't be read, one line each, on any thread.</summary>
    public Action<string> Report { get; init; } = static _ => { };

    public Random Random { get; init; } = new();

    /// <summary>False does the work inside <see cref="IBackendClient.Pump"/>, so that a simulated day always runs alike.</summary>
    public bool UseWorkerThread { get; init; } = true;

    /// <summary>The player's place, for weather and daylight; none when it isn't known.</summary>
    public PlayerLocation? Location { get; init; }
}
