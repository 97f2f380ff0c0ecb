/*
 * Stores a Resolution as a JSON object with one member per value. ReadJson loads the whole object
 * first and looks the members up by name, so their order in the text is free and need not match
 * the one WriteJson uses.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Tessel.JsonConverters;

public sealed class ResolutionConverter : JsonConverter<Resolution>
{
    public override Resolution ReadJson(
        JsonReader reader,
        Type objectType,
        Resolution existingValue,
        bool hasExistingValue,
        JsonSerializer serializer)
    {
        // A null token fails this test too, so it raises an error instead of giving an empty
        // resolution.
        if (reader.TokenType != JsonToken.StartObject)
            throw new JsonSerializationException($"A resolution was expected at \"{reader.Path}\".");
        var members = JObject.Load(reader);
        return new Resolution(members.Integer("width"), members.Integer("height"), members.Integer("refreshRate"));
    }

    public override void WriteJson(JsonWriter writer, Resolution value, JsonSerializer serializer)
    {
        writer.WriteStartObject();
        writer.WritePropertyName("height");
        writer.WriteValue(value.Height);
        writer.WritePropertyName("width");
        writer.WriteValue(value.Width);
        writer.WritePropertyName("refreshRate");
        writer.WriteValue(value.RefreshRate);
        writer.WriteEndObject();
    }
}
