namespace Harness;

/// <summary>How a <see cref="HeadlessGame"/> starts. The same setup gives the same run.</summary>
public sealed record GameSetup
{
    /// <summary>For rules that need no content: it starts in milliseconds, and texts show as their keys.</summary>
    public static GameSetup Small { get; } = new() { HasSmallContent = true, FrameSeconds = 1 / 30.0 };

    public int Seed { get; init; } = 1;

    /// <summary>The date and time on the player's device, which stands in UTC.</summary>
    public DateTime Start { get; init; } = new(2026, 6, 1, 8, 0, 0, DateTimeKind.Utc);

    /// <summary>Sums of 1/32 are exact, so a day that begins some frames later still goes the same way.</summary>
    public double FrameSeconds { get; init; } = 1 / 32.0;

    /// <summary>As with "--developer": the console of cheats is there.</summary>
    public bool IsDeveloper { get; init; }

    /// <summary>Whether island events come by themselves, as in play. Else they are held off, so that no popup crosses a test.</summary>
    public bool HasIslandEvents { get; init; }

    /// <summary>Otherwise the offers, which open by themselves on many dates, are closed at once.</summary>
    public bool ShowsOffers { get; init; }

    /// <summary>Without it, all tutorials count as done.</summary>
    public bool ShowsTutorials { get; init; }

    /// <summary>Whether the rating question interrupts births, adoptions and new rooms, as it does where there is a store page.</summary>
    public bool AsksForRating { get; init; }

    /// <summary>A tiny catalogue in place of the built content.</summary>
    public bool HasSmallContent { get; init; }

    /// <summary>Where the player's files lie; it is kept. Null is a temporary folder that is deleted with the game.</summary>
    public string? Folder { get; init; }
}
