using Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

/// <summary>What the game reports about itself, a line of JSON for each event. It goes to a file and never leaves the machine.</summary>
public static class Telemetry
{
    /// <summary>The output file; null discards the lines.</summary>
    public static LineFile? File { get; set; }

    /// <summary>Raised with each line.</summary>
    public static event Action<TelemetryLine>? Written;

    public static void Write(TelemetryService service, string name, IReadOnlyDictionary<string, object?> parameters)
    {
        var line = new TelemetryLine(Clock.UtcNow, service, name, parameters);
        File?.Write(JsonConvert.SerializeObject(line));
        Written?.Invoke(line);
    }
}

/// <summary>The service that an event is meant for.</summary>
public enum TelemetryService
{
    /// <summary>How the game is played: every event, and what is known about the player.</summary>
    Engagement,

    /// <summary>What players who came from an advertisement do.</summary>
    Attribution,

    /// <summary>A few events for the app's developer.</summary>
    App,
}

public sealed record TelemetryLine(
    DateTime Time, [property: JsonConverter(typeof(StringEnumConverter))] TelemetryService Service, string Name,
    IReadOnlyDictionary<string, object?> Parameters);
