using System.Text.RegularExpressions;
using Engine;

namespace Harness;

/// <summary>Finds what no player should read: text keys, ids and placeholders.</summary>
internal static partial class TextFaults
{
    [GeneratedRegex(@"\[[\w/]+\]|\{\w+(:[^}]*)?\}")]
    private static partial Regex Placeholder { get; }

    /// <summary>A word with a capital or an underscore inside: "uiMenuPlay", "CouchCorduroy", "AP_FetchingTime".</summary>
    [GeneratedRegex(@"\b(?!Ma?c[A-Z]|UserID:)\w*([a-z][A-Z]|[A-Za-z0-9]_[A-Za-z0-9])\w*\b")]
    private static partial Regex Identifier { get; }

    /// <summary>An amount of four digits or more without a comma, but no date, time, version or player id.</summary>
    [GeneratedRegex(@"(?<![\w.:,/-])[x+-]?\d{4,10}(?![\w:/-]|, \d\d:)")]
    private static partial Regex LargeNumber { get; }

    /// <returns>What is wrong with a text on screen, or null.</returns>
    public static string? Find(string shown)
    {
        string text = DebugTool.RemoveTags(shown);
        if (Placeholder.Match(text) is { Success: true } placeholder)
            return $"The placeholder {placeholder.Value} is not filled in: \"{text}\"";
        if (LargeNumber.Match(text) is { Success: true } number)
            return $"The number {number.Value} has no comma: \"{text}\"";
        if (Texts.Find(KeyOf(text)) is { } meant && !meant.Equals(text, StringComparison.OrdinalIgnoreCase) && !IsWording(text))
            return $"The text key \"{text}\" is shown instead of \"{meant}\"";
        return Identifier.Matches(text).FirstOrDefault(word => !IsWording(word.Value)) is { } key
            ? $"\"{key.Value}\" looks like a text key or an id: \"{text}\""
            : null;
    }

    // Buttons of messages are written in capitals, keys too.
    private static string KeyOf(string text) => text.Any(char.IsLetter) && !text.Any(char.IsLower)
        ? Texts.Keys.FirstOrDefault(key => key.Equals(text, StringComparison.OrdinalIgnoreCase) && Identifier.IsMatch(key)) ?? text
        : text;

    /// <summary>Whether the game's own texts spell it so.</summary>
    private static bool IsWording(string words) => Texts.Keys.Any(key => Texts.Find(key)!.Contains(words, StringComparison.Ordinal));
}
