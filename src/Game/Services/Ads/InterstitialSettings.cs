/// <summary>When ads may be shown between screens. They are off, and nothing turns them on.</summary>
public sealed class InterstitialSettings
{
    public const string SwrveResourceName = "InterstitialSettings";

    public bool Enabled { get; internal set; }

    /// <summary>Whole days since the first start.</summary>
    public int DaysBeforePlay { get; internal set; }

    /// <summary>Negative means unlimited.</summary>
    public int MaxPerDay { get; internal set; }

    /// <inheritdoc cref="MaxPerDay"/>
    public int MaxPerSession { get; internal set; }

    public int SecondsBetweenPlays { get; internal set; }

    public int SessionMinutesBeforeFirstAd { get; internal set; }
}
