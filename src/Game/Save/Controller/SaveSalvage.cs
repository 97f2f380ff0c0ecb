using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Newtonsoft.Json.Serialization;
using ErrorEventArgs = Newtonsoft.Json.Serialization.ErrorEventArgs;

/// <summary>Reads what is left of a saved text: an unreadable field keeps its default, an unreadable element is left out.</summary>
internal static class SaveSalvage
{
    // With the default in one of these, a record would take the place of another.
    private static readonly HashSet<string> s_identities = new(StringComparer.OrdinalIgnoreCase) { "listIndex", "id", "uniqueId" };

    /// <returns>False if nothing can be read.</returns>
    public static bool TryRead<T>(string text, out T? read)
    {
        read = default;
        var serializer = JsonSerializer.CreateDefault();
        serializer.Error += SkipMember;
        try
        {
            if (Parse(text) is JContainer whole)
                read = whole.ToObject<T>(serializer);
            return read is not null && !typeof(T).IsValueType;
        }
        catch (Exception error) when (SaveValue.IsUnreadable(error))
        {
            return false;
        }
    }

    /// <summary>An error that isn't handled here comes again for the record or list around it.</summary>
    private static void SkipMember(object? sender, ErrorEventArgs args)
    {
        ErrorContext error = args.ErrorContext;
        bool isIdentity = args.CurrentObject == error.OriginalObject && error.Member is string name && s_identities.Contains(name);
        error.Handled = args.CurrentObject is not null && !isIdentity;
    }

    /// <summary>Of a list whose text breaks off, the elements before the break.</summary>
    private static JToken? Parse(string text)
    {
        using var reader = new JsonTextReader(new StringReader(text)) { DateParseHandling = DateParseHandling.None };
        if (!reader.Read())
            return null;
        if (reader.TokenType != JsonToken.StartArray)
            return JToken.ReadFrom(reader);

        JArray elements = [];
        try
        {
            while (reader.Read() && reader.TokenType != JsonToken.EndArray)
                elements.Add(JToken.ReadFrom(reader));
        }
        catch (JsonException) when (elements.Count > 0)
        {
            // The caller has the reason from its first attempt.
        }

        return elements;
    }
}
