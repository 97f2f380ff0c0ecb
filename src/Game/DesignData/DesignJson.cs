using Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Newtonsoft.Json.Serialization;

/// <summary>
/// Reads design records tolerantly: an invalid value leaves its field at the default and is logged with table, entry and field. Only
/// text that isn't JSON at all is rejected.
/// </summary>
public static class DesignJson
{
    /// <returns>Null if nothing could be read; the reason is logged.</returns>
    public static T? Read<T>(string table, string text) where T : class
    {
        try
        {
            return JsonConvert.DeserializeObject<T>(text);
        }
        catch (JsonException)
        {
            return Parse(table, text) is { } json ? Salvage(table, json, serializer => json.ToObject<T>(serializer)) : null;
        }
    }

    /// <summary>Merges JSON into a record: lists are appended to, dictionaries merged, everything else replaced.</summary>
    public static void Apply(string table, string text, object target)
    {
        if (Parse(table, text) is not { } json)
            return;

        Salvage(table, json, serializer =>
        {
            using JsonReader reader = json.CreateReader();
            serializer.Populate(reader, target);
            return target;
        });
    }

    private static JToken? Parse(string table, string text)
    {
        try
        {
            return JToken.Parse(text);
        }
        catch (JsonReaderException error)
        {
            Log.Error($"{table} is not valid JSON and was left out: {error.Message}");
            return null;
        }
    }

    private static T? Salvage<T>(string table, JToken json, Func<JsonSerializer, T?> read) where T : class
    {
        var serializer = JsonSerializer.CreateDefault();
        serializer.Error += (_, fault) =>
        {
            fault.ErrorContext.Handled = true;
            Log.Error($"{table}{Place(json, fault.ErrorContext)} was left out: {fault.ErrorContext.Error.Message}");
        };
        return read(serializer);
    }

    /// <summary>The location of an error: the entry's id, if it has one, and the field.</summary>
    private static string Place(JToken json, ErrorContext context)
    {
        string path = context.Path;
        int end = path.IndexOf(']');
        if (json is not JArray || end < 0)
            return path.Length == 0 ? "" : $", {path}";

        JToken? id = (json.SelectToken(path[..(end + 1)]) as JObject)?["id"];
        return $", {(id is null ? path[..(end + 1)] : $"\"{id}\"")}{path[(end + 1)..]}";
    }
}
