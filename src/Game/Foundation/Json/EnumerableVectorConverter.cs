/*
 * Handles the array around the vectors itself and leaves each element to one shared
 * VectorConverter, so vectors look the same alone and in lists.
 */
using Newtonsoft.Json;

namespace Tessel.JsonConverters;

/// <summary>Lists and arrays of vectors.</summary>
public sealed class EnumerableVectorConverter<T> : JsonConverter where T : struct
{
    private static readonly VectorConverter s_element = new();

    public override bool CanConvert(Type objectType) => typeof(IEnumerable<T>).IsAssignableFrom(objectType);

    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        if (reader.TokenType == JsonToken.Null)
            return null;
        // Without this check, the loop below would swallow whatever follows a value that is no
        // array.
        if (reader.TokenType != JsonToken.StartArray)
            throw new JsonSerializationException($"A list of vectors was expected at \"{reader.Path}\".");

        List<T> vectors = [];
        // Each Read moves to an element's first token, where the element's converter takes over,
        // or to the closing bracket, which ends the list.
        while (reader.Read() && reader.TokenType != JsonToken.EndArray)
            vectors.Add((T)s_element.ReadJson(reader, typeof(T), null, serializer));
        // The List also serves for interfaces that it implements, such as IEnumerable.
        return objectType.IsArray ? vectors.ToArray() : vectors;
    }

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer)
    {
        if (value is not IEnumerable<T> vectors)
        {
            writer.WriteNull();
            return;
        }

        writer.WriteStartArray();
        foreach (T vector in vectors)
            s_element.WriteJson(writer, vector, serializer);
        writer.WriteEndArray();
    }
}
