namespace Engine;

/// <summary>Texts of the current language by key. Sources can be added while the game runs; a later one wins.</summary>
public static class Texts
{
    private static readonly Dictionary<string, Dictionary<string, string>> s_languages = [];

    /// <summary>Raised when the language or its texts changed: subscribers should fetch their texts again.</summary>
    public static event Action? Changed;

    public static string Language { get; private set; } = "en";

    /// <summary>All keys of the current language.</summary>
    public static IReadOnlyCollection<string> Keys =>
        s_languages.TryGetValue(Language, out Dictionary<string, string>? texts) ? texts.Keys : [];

    /// <summary>The text, or null when the language has none for this key.</summary>
    public static string? Find(string key) =>
        s_languages.TryGetValue(Language, out Dictionary<string, string>? texts) ? texts.GetValueOrDefault(key) : null;

    public static void Add(string language, IEnumerable<KeyValuePair<string, string>> source)
    {
        if (!s_languages.TryGetValue(language, out Dictionary<string, string>? texts))
            s_languages[language] = texts = [];
        foreach ((string key, string text) in source)
            texts[key] = text;
        Changed?.Invoke();
    }

    /// <summary>Adds a tab-separated table of keys and texts with a header line. Existing keys keep their text.</summary>
    public static void AddTable(string language, string table)
    {
        var texts = new Dictionary<string, string>();
        foreach (string line in table.Split('\n').Skip(1))
        {
            string[] cells = line.TrimEnd('\r').Split('\t');
            if (cells.Length > 1 && cells[0].Length > 0 && !s_languages.GetValueOrDefault(language, []).ContainsKey(cells[0]))
                texts.TryAdd(cells[0], cells[1]);
        }
        Add(language, texts);
    }

    /// <summary>Forgets all texts and the chosen language, as at the start of the program.</summary>
    public static void Clear()
    {
        s_languages.Clear();
        Language = "en";
    }

    public static void Use(string language)
    {
        Language = language;
        Changed?.Invoke();
    }
}
