namespace ContentBuilder.Sounds.Recipes;

/// <summary>How voices, letters and moods sound.</summary>
internal sealed record SpeechCatalog
{
    /// <summary>Pitch in hertz, and how much higher than a man's the mouth's tones lie.</summary>
    public Dictionary<string, double[]> Voices { get; init; } = [];

    /// <summary>For each letter its segments: three tones of the mouth, voice, breath, hiss, the hiss's pitch, seconds.</summary>
    public Dictionary<char, double[][]> Sounds { get; init; } = [];

    public Dictionary<string, Mood> Moods { get; init; } = [];
}

/// <summary>What is left out is as in "calm".</summary>
internal sealed record Mood
{
    public double? Speed { get; init; }
    public double? Bright { get; init; }
    public double? Breath { get; init; }
    public double? Shake { get; init; }

    /// <summary>Points of share of the time and half tones.</summary>
    public double[][]? Melody { get; init; }
}
