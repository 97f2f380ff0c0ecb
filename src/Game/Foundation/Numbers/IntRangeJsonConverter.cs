/*
 * Stores an IntRange as a single string, which ReadJson splits at the colon and parses
 * independently of the user's culture.
 */
using System.Globalization;
using Newtonsoft.Json;

namespace Tessel.Utility;

/// <summary>Writes a range as the text "min:max".</summary>
public sealed class IntRangeJsonConverter : JsonConverter<IntRange>
{
    public override IntRange ReadJson(
        JsonReader reader,
        Type objectType,
        IntRange existingValue,
        bool hasExistingValue,
        JsonSerializer serializer)
    {
        // Parts after the second are ignored, so "1:5:9" reads as 1 to 5. A plain JSON number is
        // no string and ends in the exception below.
        if (reader.Value is string text && text.Split(':') is [string min, string max, ..]
            && int.TryParse(min, CultureInfo.InvariantCulture, out int from) && int.TryParse(max, CultureInfo.InvariantCulture, out int to))
            return new IntRange(from, to);
        throw new JsonSerializationException($"\"{reader.Value}\" at \"{reader.Path}\" is no range; write it as \"min:max\".");
    }

    public override void WriteJson(JsonWriter writer, IntRange value, JsonSerializer serializer) =>
        writer.WriteValue($"{value.Min}:{value.Max}");
}
