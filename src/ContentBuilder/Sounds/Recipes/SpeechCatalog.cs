namespace ContentBuilder.Sounds.Recipes;

/// <summary>How voices, letters and moods sound.</summary>
internal sealed record SpeechCatalog
{
    /// <summary>Pitch in hertz, and the formant scale relative to a male voice.</summary>
    public Dictionary<string, double[]> Voices { get; init; } = [];

    /// <summary>For each letter its segments: three formants, voice, breath, hiss, the hiss's pitch, seconds.</summary>
    public Dictionary<char, double[][]> Sounds { get; init; } = [];

    public Dictionary<string, Mood> Moods { get; init; } = [];
}

/// <summary>Omitted fields default to those of "calm".</summary>
internal sealed record Mood
{
    public double? Speed { get; init; }
    public double? Bright { get; init; }
    public double? Breath { get; init; }
    public double? Shake { get; init; }

    /// <summary>The pitch contour: pairs of relative time and semitones.</summary>
    public double[][]? Melody { get; init; }
}
