/// <summary>When ads may be shown between screens. They are off, and nothing turns them on.</summary>
public sealed class InterstitialSettings
{
    public bool Enabled { get; init; }

    /// <summary>Whole days since the first start.</summary>
    public int DaysBeforePlay { get; init; }

    /// <summary>Negative means unlimited.</summary>
    public int MaxPerDay { get; init; }

    /// <inheritdoc cref="MaxPerDay"/>
    public int MaxPerSession { get; init; }

    public int SecondsBetweenPlays { get; init; }

    public int SessionMinutesBeforeFirstAd { get; init; }
}
