/*
 * Converts the three vector types to and from JSON objects with one member per axis. The switches
 * act only through CanConvert, by which the serializer picks a converter; after that, ReadJson
 * goes by the requested type and WriteJson by the value's own. The static methods do the actual
 * work without looking at the switches, so another converter can call them directly, as the one
 * for rotations does for its angles.
 */
using System.Numerics;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Tessel.JsonConverters;

/// <summary>Vectors as {"x":1.0,"y":2.0}, with "z" and "w" where they have them.</summary>
public sealed class VectorConverter(bool enableVector2, bool enableVector3, bool enableVector4) : JsonConverter
{
    /// <summary>
    /// Json.NET needs a constructor without parameters to create a converter from its type alone.
    /// </summary>
    public VectorConverter() : this(enableVector2: true, enableVector3: true, enableVector4: true)
    {
    }

    public bool EnableVector2 { get; set; } = enableVector2;
    public bool EnableVector3 { get; set; } = enableVector3;
    public bool EnableVector4 { get; set; } = enableVector4;

    /// <summary>
    /// Types are compared exactly, so a nullable vector type is not accepted here.
    /// </summary>
    public override bool CanConvert(Type objectType) =>
        (EnableVector2 && objectType == typeof(Vector2))
        || (EnableVector3 && objectType == typeof(Vector3))
        || (EnableVector4 && objectType == typeof(Vector4));

    public override object ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        if (objectType == typeof(Vector2))
            return PopulateVector2(reader);
        // Whatever is neither Vector2 nor Vector3 is read as Vector4, which relies on CanConvert
        // having admitted nothing else.
        return objectType == typeof(Vector3) ? PopulateVector3(reader) : PopulateVector4(reader);
    }

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer)
    {
        switch (value)
        {
            case Vector2 v:
                WriteVector(writer, v.X, v.Y);
                break;
            case Vector3 v:
                WriteVector(writer, v.X, v.Y, v.Z);
                break;
            case Vector4 v:
                WriteVector(writer, v.X, v.Y, v.Z, v.W);
                break;
            default:
                writer.WriteNull();
                break;
        }
    }

    /// <summary>
    /// The fourth value is written only along with a third: 1, 2, null, 4 gives just x and y.
    /// </summary>
    public static void WriteVector(JsonWriter writer, float x, float y, float? z = null, float? w = null)
    {
        writer.WriteStartObject();
        writer.WriteNumber("x", x);
        writer.WriteNumber("y", y);
        if (z is { } depth)
        {
            writer.WriteNumber("z", depth);
            if (w is { } fourth)
                writer.WriteNumber("w", fourth);
        }

        writer.WriteEndObject();
    }

    public static Vector2 PopulateVector2(JsonReader reader) =>
        Load(reader) is { } o ? new Vector2(o.Number("x"), o.Number("y")) : default;

    public static Vector3 PopulateVector3(JsonReader reader) =>
        Load(reader) is { } o ? new Vector3(o.Number("x"), o.Number("y"), o.Number("z")) : default;

    public static Vector4 PopulateVector4(JsonReader reader) =>
        Load(reader) is { } o ? new Vector4(o.Number("x"), o.Number("y"), o.Number("z"), o.Number("w")) : default;

    /// <summary>
    /// A JSON null becomes a C# null here, which the callers turn into the zero vector. For other
    /// tokens that don't start an object, JObject.Load throws.
    /// </summary>
    private static JObject? Load(JsonReader reader) => reader.TokenType == JsonToken.Null ? null : JObject.Load(reader);
}
