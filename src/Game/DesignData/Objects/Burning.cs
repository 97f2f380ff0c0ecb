using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

/// <summary>
/// Whether a state is a flame, which needs no electricity, and who lights it. Rain and snow put out those under the sky that need nobody.
/// </summary>
[JsonConverter(typeof(StringEnumConverter))]
public enum Burning
{
    never,
    always,
    afterDark,
    whenLit,
}
