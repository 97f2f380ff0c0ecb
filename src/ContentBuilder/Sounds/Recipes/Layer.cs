using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace ContentBuilder.Sounds.Recipes;

/// <summary>One layer of a sound or an instrument: a source, its envelope, and when it is triggered.</summary>
internal sealed record Layer
{
    private static readonly double[] s_none = [0, 0];

    // The source: one of these.
    public string Osc { get; init; } = "sine";
    public double[][]? Modes { get; init; }
    public string? Voice { get; init; }

    // What the source plays.
    public Curve? F { get; init; }

    /// <summary>Multiplies the pitch.</summary>
    public double X { get; init; } = 1;

    /// <summary>Rate in hertz, depth in semitones.</summary>
    public double[]? Vibrato { get; init; }
    public double[]? Fm { get; init; }

    /// <summary>The decay time of a plucked string.</summary>
    public double Fall { get; init; } = 2;
    public double Soft { get; init; } = 0.5;

    // The amplitude envelope.
    public double[] Env { get; init; } = [0.004, 1, 1, 0.02];
    public double? Len { get; init; }
    public Curve? Amp { get; init; }

    /// <summary>Rate in hertz, depth from 0 to 1.</summary>
    public double[]? Tremolo { get; init; }
    public double? Drive { get; init; }
    public Filter[] Filter { get; init; } = [];
    public double Gain { get; init; } = 1;

    // The times at which it is triggered.
    [JsonConverter(typeof(OneOrMany))]
    public double[]? At { get; init; }
    public double? Every { get; init; }
    public double Jitter { get; init; }

    /// <summary>Random triggers per second.</summary>
    public double? Rate { get; init; }
    public double From { get; init; }
    public double? For { get; init; }
    public double[] Steps { get; init; } = [0];
    public double[] Gains { get; init; } = [1];

    /// <summary>Random variation between hits: semitones, decibels.</summary>
    public double[] Spread { get; init; } = s_none;

    /// <summary>The number of distinct renderings that all hits share.</summary>
    public int Shapes { get; init; } = 6;

    // What a voice says, and overrides of its mood.
    public string? Say { get; init; }
    public string? Mood { get; init; }
    public double? Speed { get; init; }
    public double? Bright { get; init; }
    public double? Breath { get; init; }
    public double? Shake { get; init; }
    public double[][]? Melody { get; init; }

    public bool IsStruck => At is not null || Every is not null || Rate is not null;

    private sealed class OneOrMany : JsonConverter<double[]>
    {
        public override bool CanWrite => false;

        public override double[] ReadJson(
            JsonReader reader,
            Type objectType,
            double[]? existingValue,
            bool hasExistingValue,
            JsonSerializer serializer)
        {
            var token = JToken.Load(reader);
            return token is JArray many ? many.ToObject<double[]>()! : [(double)token];
        }

        public override void WriteJson(JsonWriter writer, double[]? value, JsonSerializer serializer) => throw new NotSupportedException();
    }
}

/// <param name="Kind">"low", "band" or "high".</param>
[JsonConverter(typeof(Reader))]
internal sealed record Filter(string Kind, Curve Hertz, double Sharpness)
{
    private sealed class Reader : JsonConverter<Filter>
    {
        public override bool CanWrite => false;

        public override Filter ReadJson(
            JsonReader reader,
            Type objectType,
            Filter? existingValue,
            bool hasExistingValue,
            JsonSerializer serializer)
        {
            var parts = JArray.Load(reader);
            return new Filter((string)parts[0]!, parts[1].ToObject<Curve>()!, (double)parts[2]);
        }

        public override void WriteJson(JsonWriter writer, Filter? value, JsonSerializer serializer) => throw new NotSupportedException();
    }
}
