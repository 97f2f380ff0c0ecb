using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Tessel.JsonConverters;

/// <summary>Number reading and writing shared by the JSON converters.</summary>
internal static class JsonNumbers
{
    /// <summary>Writes the shorter of two forms that reads back to the same number: 0.5, 1.0, 0.333333343.</summary>
    public static void WriteNumber(this JsonWriter writer, string name, float value)
    {
        writer.WritePropertyName(name);
        if (!float.IsFinite(value))
        {
            writer.WriteValue(value);
            return;
        }

        string text = value.ToString("G7", CultureInfo.InvariantCulture);
        if (float.Parse(text, CultureInfo.InvariantCulture) != value)
            text = value.ToString("G9", CultureInfo.InvariantCulture);
        writer.WriteRawValue(text.AsSpan().ContainsAny('.', 'E') ? text : text + ".0");
    }

    /// <summary>Reads the number with exactly this name. It may be a JSON string.</summary>
    public static float Number(this JObject from, string name)
    {
        JToken token = Member(from, name);
        try
        {
            return token.Value<float>();
        }
        catch (Exception error) when (error is FormatException or InvalidCastException or OverflowException)
        {
            throw new JsonSerializationException($"\"{token}\" at \"{token.Path}\" is no number.", error);
        }
    }

    public static int Integer(this JObject from, string name) => (int)from.Number(name);

    private static JToken Member(JObject from, string name) =>
        from[name] ?? throw new JsonSerializationException($"\"{name}\" is missing at \"{from.Path}\".");
}
