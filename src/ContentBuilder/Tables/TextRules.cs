using System.Text.RegularExpressions;
using ContentBuilder.Building;

namespace ContentBuilder.Tables;

/// <summary>The rules that every text must follow, wherever it is defined.</summary>
internal sealed partial class TextRules
{
    public const string File = "texts/limits.tsv";

    private readonly ILookup<string, SheetRow> _limits;

    public TextRules(ContentFolder content) =>
        _limits = Sheet.Read(content, File, ["file", "part", "most"]).Rows.ToLookup(row => row["file"]);

    /// <summary>Matches every placeholder except the pronouns, which are allowed anywhere.</summary>
    [GeneratedRegex(@"\[[^\]\s]+\]|\{[^}\s]+\}|<Time>|%u")]
    private static partial Regex Placeholders { get; }

    [GeneratedRegex(@"^.(his|him|he)/(her|she).$", RegexOptions.IgnoreCase)]
    private static partial Regex Pronoun { get; }

    /// <summary>Further down, a comma may end the line of a poem or a list.</summary>
    [GeneratedRegex(@"^[^\\]*,\\n\p{Ll}")]
    private static partial Regex GreetingBeforeLowerCase { get; }

    [GeneratedRegex(@"\d{4,}")]
    private static partial Regex LargeNumber { get; }

    /// <returns>What is wrong with the text, or null.</returns>
    /// <param name="family">The file whose limits apply.</param>
    public string? Fault(string key, string text, string family)
    {
        if (text != text.Trim() || text.Contains("  ", StringComparison.Ordinal))
            return $"\"{key}\" has a blank too many";
        if (text.Count(letter => letter == '"') % 2 == 1)
            return $"\"{key}\" has an odd number of quotation marks";
        if (GreetingBeforeLowerCase.IsMatch(text))
            return $"\"{key}\" goes on in lower case after its greeting";
        if (LargeNumber.Match(text) is { Success: true } number)
            return $"\"{key}\" has the number {number.Value}; with a comma, as in \"2,000\", it is easier to read";

        int length = text.Replace("\\n", " ", StringComparison.Ordinal).Length;
        int limit = _limits[family].FirstOrDefault(row => row["part"] == "-" || key.Contains(row["part"], StringComparison.Ordinal))
            ?.Int("most")
            ?? 100;
        return length > limit ? $"\"{key}\" has {length} characters, but only {limit} fit" : null;
    }

    /// <summary>A note explains the placeholders of its text: both must have the same.</summary>
    public static string? FaultOfNote(string key, string text, string note)
    {
        HashSet<string> used = Find(text);
        HashSet<string> explained = Find(note);
        if (used.Except(explained).FirstOrDefault() is { } unknown)
            return $"\"{key}\" has {unknown}, which its note doesn't know, so it would stay unfilled";
        return explained.Except(used).FirstOrDefault() is { } missing ? $"\"{key}\" lacks {missing}" : null;

        static HashSet<string> Find(string text) =>
            [.. Placeholders.Matches(text).Select(match => match.Value).Where(token => !Pronoun.IsMatch(token))];
    }

    /// <summary>The texts of tables have no notes, and most are shown as they stand, even their pronouns.</summary>
    /// <param name="filled">The placeholders that the game fills in there.</param>
    public static string? FaultOfPlaceholder(string key, string text, string filled) =>
        Placeholders.Matches(text).FirstOrDefault(match => !filled.Contains(match.Value, StringComparison.Ordinal)) is { } unknown
            ? $"\"{key}\" has {unknown}, which nobody fills in"
            : null;
}
