using System.Diagnostics.CodeAnalysis;
using Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

/// <summary>
/// Reads records of the save and of the design data. An unreadable field keeps its default, an unreadable list element is left out, and a
/// list that breaks off keeps what comes before. The log names each loss.
/// </summary>
public static class TolerantJson
{
    /// <summary>For reading: a null leaves the default.</summary>
    public static readonly JsonSerializerSettings Settings = new() { NullValueHandling = NullValueHandling.Ignore };

    // With the default in one of these, a record would take the place of another. So it is left out as a whole.
    private static readonly HashSet<string> s_identities = new(StringComparer.OrdinalIgnoreCase) { "id", "uniqueId" };

    /// <param name="name">What the text is, for the log.</param>
    /// <returns>Null if nothing could be read.</returns>
    public static T? Read<T>(string name, string text) where T : class => TryRead(name, text, out T? read) ? read : null;

    /// <param name="name">What the text is, for the log.</param>
    /// <returns>False if nothing could be read.</returns>
    public static bool TryRead<T>(string name, string text, [NotNullWhen(true)] out T? read)
    {
        try
        {
            read = JsonConvert.DeserializeObject<T>(text, Settings);
            return read is not null;
        }
        catch (Exception error) when (IsUnreadable(error))
        {
            // A single value has no parts that could be kept.
            if (Parse(text) is JContainer json && Read(name, json, typeof(T)) is T rest)
            {
                read = rest;
                return true;
            }

            Log.Error($"{name} can't be read and was left out: {error.Message}");
            read = default;
            return false;
        }
    }

    /// <summary>Removes from the JSON what can't be read.</summary>
    /// <param name="name">What the JSON is, for the log.</param>
    /// <returns>Null if nothing could be read.</returns>
    public static object? Read(string name, JToken json, Type type)
    {
        while (true)
        {
            string? path = null;
            bool getsNewIds = false;
            var serializer = JsonSerializer.CreateDefault(Settings);
            serializer.Error += (_, args) =>
            {
                if (path is not null)
                    return;
                path = args.ErrorContext.Path;
                getsNewIds = args.CurrentObject is ISaveData;
            };
            try
            {
                return json.ToObject(type, serializer);
            }
            catch (Exception error) when (IsUnreadable(error))
            {
                if (string.IsNullOrEmpty(path) || json.SelectToken(path) is not { } broken)
                    return null;
                Log.Error($"{name}{Place(json, path)} was left out: {error.Message}");
                if (!Remove(broken, getsNewIds))
                    return null;
            }
        }
    }

    /// <summary>Merges JSON into a record: lists are appended to, dictionaries merged, everything else replaced.</summary>
    public static void Apply(string name, string text, object target)
    {
        if (Parse(text) is not { } json)
        {
            Log.Error($"{name} is not valid JSON and was left out");
            return;
        }

        if (Read(name, json, target.GetType()) is null)
            return;
        using JsonReader reader = json.CreateReader();
        JsonSerializer.CreateDefault(Settings).Populate(reader, target);
    }

    // The library throws a plain exception for rows of different lengths.
    public static bool IsUnreadable(Exception error) =>
        error is JsonException or FormatException or ArgumentException or OverflowException or InvalidCastException
        || error.GetType() == typeof(Exception);

    /// <returns>Null if it isn't JSON. Of a list that breaks off, the elements before the break.</returns>
    private static JToken? Parse(string text)
    {
        using var reader = new JsonTextReader(new StringReader(text)) { DateParseHandling = DateParseHandling.None };
        JArray elements = [];
        try
        {
            if (!reader.Read())
                return null;
            if (reader.TokenType != JsonToken.StartArray)
                return JToken.ReadFrom(reader);
            while (reader.Read() && reader.TokenType != JsonToken.EndArray)
                elements.Add(JToken.ReadFrom(reader));
            return elements;
        }
        catch (JsonException)
        {
            return elements.Count > 0 ? elements : null;
        }
    }

    /// <param name="getsNewIds">Whether the record gets another id if it has none, as persons and pets do.</param>
    /// <returns>False for the whole JSON.</returns>
    private static bool Remove(JToken broken, bool getsNewIds)
    {
        JToken part = broken.Parent as JProperty ?? broken;
        if (!getsNewIds && part is JProperty { Name: var field } && s_identities.Contains(field))
            return Remove(part.Parent!, getsNewIds);
        if (part.Parent is null)
            return false;
        part.Remove();
        return true;
    }

    /// <summary>The location of an error: the entry's id, if it has one, and the field.</summary>
    private static string Place(JToken json, string path)
    {
        int end = path.IndexOf(']');
        if (json is not JArray || end < 0)
            return path.Length == 0 ? "" : $", {path}";

        var id = (json.SelectToken(path[..(end + 1)]) as JObject)?["id"] as JValue;
        return $", {(id is null ? path[..(end + 1)] : $"\"{id}\"")}{path[(end + 1)..]}";
    }
}
