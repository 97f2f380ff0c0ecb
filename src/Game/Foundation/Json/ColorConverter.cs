/*
 * Reads and writes a colour as an object of four numbers, using the helpers in JsonNumbers for
 * both directions.
 */
using Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Tessel.JsonConverters;

/// <summary>Colours as {"a":1.0,"r":1.0,"g":0.5,"b":0.0}.</summary>
public sealed class ColorConverter : JsonConverter<Colour>
{
    public override Colour ReadJson(
        JsonReader reader,
        Type objectType,
        Colour existingValue,
        bool hasExistingValue,
        JsonSerializer serializer)
    {
        // A JSON null becomes the clear colour, since the result cannot be null.
        if (reader.TokenType == JsonToken.Null)
            return Colour.Clear;
        // Loading the whole object first lets the members come in any order; a missing one makes
        // Number throw.
        var colour = JObject.Load(reader);
        return new Colour(colour.Number("r"), colour.Number("g"), colour.Number("b"), colour.Number("a"));
    }

    public override void WriteJson(JsonWriter writer, Colour value, JsonSerializer serializer)
    {
        writer.WriteStartObject();
        writer.WriteNumber("a", value.A);
        writer.WriteNumber("r", value.R);
        writer.WriteNumber("g", value.G);
        writer.WriteNumber("b", value.B);
        writer.WriteEndObject();
    }
}
