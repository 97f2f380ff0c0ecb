using Newtonsoft.Json;

namespace ContentBuilder.Sounds.Recipes;

internal sealed record TuneRecipe
{
    [JsonProperty(Required = Required.Always)]
    public string Title { get; init; } = "";

    public string Key { get; init; } = "";

    /// <summary>Beats per minute.</summary>
    public double Tempo { get; init; }

    /// <summary>Beats per bar.</summary>
    public int Meter { get; init; } = 4;

    /// <summary>The fraction of a beat by which off-beats are delayed.</summary>
    public double Swing { get; init; }

    public double[] Reverb { get; init; } = [0, 1];

    [JsonProperty(Required = Required.Always)]
    public Dictionary<string, Player> Players { get; init; } = [];

    /// <summary>The parts in the order in which they are played.</summary>
    [JsonProperty(Required = Required.Always)]
    public string[] Form { get; init; } = [];

    [JsonProperty(Required = Required.Always)]
    public Dictionary<string, TunePart> Parts { get; init; } = [];
}

internal sealed record Player
{
    /// <summary>The instrument.</summary>
    [JsonProperty(Required = Required.Always)]
    public string As { get; init; } = "";

    public double Gain { get; init; } = 1;

    /// <summary>The lowest note of its chords.</summary>
    public string Low { get; init; } = "C4";

    /// <summary>Counts the steps of a chord from the bass note.</summary>
    public bool Bass { get; init; }

    /// <summary>The fraction of a note's duration for which it is held.</summary>
    public double Hold { get; init; } = 0.95;

    public double Reverb { get; init; } = 1;
}

internal sealed record TunePart
{
    /// <summary>Bars, separated by "|", of one or more chords each.</summary>
    public string? Chords { get; init; }

    public Track[] Tracks { get; init; } = [];

    /// <summary>Another part that this one repeats, with players added or silent.</summary>
    public string? Like { get; init; }
    public Track[] Add { get; init; } = [];
    public string[] Without { get; init; } = [];
}

internal sealed record Track
{
    [JsonProperty(Required = Required.Always)]
    public string Play { get; init; } = "";

    public double Gain { get; init; } = 1;

    /// <summary>A melody: "D5:1.5 E5:.5 -:1 | ...", notes with their beats.</summary>
    public string? Notes { get; init; }

    /// <summary>A pattern, repeated: steps of the chord ("1 . 234 -") or a beat ("x . o .").</summary>
    public string? Bar { get; init; }
}
