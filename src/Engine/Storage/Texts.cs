namespace Engine;

/// <summary>Texts of the current language by key. Sources can be added while the game runs; a later one wins.</summary>
public static class Texts
{
    private static readonly Dictionary<string, Dictionary<string, string>> s_languages = [];

    /// <summary>Raised when the language or its texts changed: who shows texts fetches them again.</summary>
    public static event Action? Changed;

    public static string Language { get; private set; } = "en";

    public static IReadOnlyCollection<string> Languages => s_languages.Keys;

    /// <summary>All keys of the current language.</summary>
    public static IReadOnlyCollection<string> Keys => s_languages.TryGetValue(Language, out var texts) ? texts.Keys : [];

    /// <summary>The text, or null when the language has none for this key.</summary>
    public static string? Find(string key) =>
        s_languages.TryGetValue(Language, out var texts) ? texts.GetValueOrDefault(key) : null;

    public static void Add(string language, IEnumerable<KeyValuePair<string, string>> source)
    {
        if (!s_languages.TryGetValue(language, out var texts))
            s_languages[language] = texts = [];
        foreach ((string key, string text) in source)
            texts[key] = text;
        Changed?.Invoke();
    }

    public static void Use(string language)
    {
        Language = language;
        Changed?.Invoke();
    }
}
