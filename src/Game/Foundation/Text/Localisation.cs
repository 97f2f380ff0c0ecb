/// <summary>The texts of the current language by key.</summary>
public static class Localisation
{
    private static readonly Dictionary<string, string> s_texts = [];

    /// <summary>All keys that have a text.</summary>
    public static IReadOnlyCollection<string> Terms => s_texts.Keys;

    /// <summary>
    /// Adds a table: lines of key, text and note with tabs between them, the first line being the heads of the columns.
    /// A key that is there already keeps its text.
    /// </summary>
    public static void AddSource(string table)
    {
        foreach (ReadOnlySpan<char> line in table.AsSpan()[(table.IndexOf('\n') + 1)..].EnumerateLines())
        {
            int tab = line.IndexOf('\t');
            if (tab <= 0)
                continue;
            ReadOnlySpan<char> text = line[(tab + 1)..];
            int end = text.IndexOf('\t');
            s_texts.TryAdd(line[..tab].ToString(), (end < 0 ? text : text[..end]).ToString());
        }
    }

    /// <returns>The text as its table has it; none when there is no such key.</returns>
    public static string? Find(string term) => s_texts.GetValueOrDefault(term);

    /// <summary>Forgets all texts, so that another language can be loaded.</summary>
    public static void Clear() => s_texts.Clear();
}
