using Newtonsoft.Json;

namespace ContentBuilder.Sounds.Recipes;

internal sealed record SoundRecipe
{
    /// <summary>The loudness class.</summary>
    [JsonProperty(Required = Required.Always)]
    public string Class { get; init; } = "";

    public int Takes { get; init; } = 1;

    /// <summary>Variation between takes: semitones, and fractions of brightness and time.</summary>
    public double[] Vary { get; init; } = [0, 0, 0];

    public bool Loop { get; init; }

    /// <summary>The loop length in seconds.</summary>
    public double? Len { get; init; }

    /// <summary>Mix level and decay time in seconds.</summary>
    public double[]? Reverb { get; init; }

    /// <summary>Seconds of silence at the end.</summary>
    public double Rest { get; init; }

    /// <summary>"take" spreads the takes over all voices, from deep to high.</summary>
    public string? Tone { get; init; }

    // One for each take, in turn.
    public string[]? Say { get; init; }
    public string[]? Mood { get; init; }
    public double[][]? Phrases { get; init; }

    [JsonProperty(Required = Required.Always)]
    public Layer[] Layers { get; init; } = [];
}
