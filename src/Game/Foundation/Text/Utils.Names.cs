/*
 * Checks a name against a list of banned words kept in an embedded resource. The list is read
 * once, on the first check of a name that isn't empty, and then kept. Only the name is put into
 * lower case, so a listed word must be in lower case to match.
 */
using System.Text;

public static partial class Utils
{
    private static readonly Lazy<string[]> s_badWords = new(ReadBadWords);

    /// <summary>
    /// Whether a name contains a banned word. Ignores spaces and repeated letters, and also matches inside harmless longer words.
    /// </summary>
    public static bool PossiblyContainsBadWords(string? name)
    {
        if (string.IsNullOrEmpty(name))
            return false;

        string joined = name.ToLowerInvariant().Replace(" ", "", StringComparison.Ordinal);
        string squeezed = WithoutRepeats(joined);
        // Both forms are needed: "b aad" is squeezed to "bad", but a word with a double letter of
        // its own, such as "boo", can only be found in the unsqueezed form.
        string? found = Array.Find(s_badWords.Value, word =>
            joined.Contains(word, StringComparison.Ordinal) || squeezed.Contains(word, StringComparison.Ordinal));
        if (found is null)
            return false;
        DebugTool.Log($"Found swear \"{found}\"");
        return true;
    }

    private static string WithoutRepeats(string text)
    {
        var squeezed = new StringBuilder(text.Length);
        foreach (char character in text)
            if (squeezed.Length == 0 || squeezed[^1] != character)
                squeezed.Append(character);
        return squeezed.ToString();
    }

    private static string[] ReadBadWords()
    {
        using var reader = new StreamReader(typeof(Utils).Assembly.GetManifestResourceStream("bad-words.txt")!);
        return reader.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
    }
}
