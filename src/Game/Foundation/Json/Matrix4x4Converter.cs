/*
 * Reads and writes a matrix through the same sequence of rows, columns and names from Members, so
 * both directions agree on which member holds which cell.
 */
using System.Numerics;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Tessel.JsonConverters;

/// <summary>Matrices as sixteen members from "m00" to "m33": row, then column.</summary>
public sealed class Matrix4x4Converter : JsonConverter<Matrix4x4>
{
    public override Matrix4x4 ReadJson(
        JsonReader reader,
        Type objectType,
        Matrix4x4 existingValue,
        bool hasExistingValue,
        JsonSerializer serializer)
    {
        var matrix = default(Matrix4x4);
        // A JSON null gives a matrix of zeros, not the identity.
        if (reader.TokenType == JsonToken.Null)
            return matrix;

        var members = JObject.Load(reader);
        // All sixteen members are required: Number throws if one is missing.
        foreach ((int row, int column, string name) in Members())
            matrix[row, column] = members.Number(name);
        return matrix;
    }

    public override void WriteJson(JsonWriter writer, Matrix4x4 value, JsonSerializer serializer)
    {
        writer.WriteStartObject();
        foreach ((int row, int column, string name) in Members())
            writer.WriteNumber(name, value[row, column]);
        writer.WriteEndObject();
    }

    /// <summary>
    /// Index 6, for example, is row 1 and column 2, named "m12".
    /// </summary>
    private static IEnumerable<(int Row, int Column, string Name)> Members() =>
        Enumerable.Range(0, 16).Select(i => (i / 4, i % 4, $"m{i / 4}{i % 4}"));
}
