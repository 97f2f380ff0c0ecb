using System.Diagnostics.CodeAnalysis;
using System.Text.RegularExpressions;
using Engine;
using Tessel.Extensions;

/// <summary>Helpers that the whole game shares.</summary>
public static partial class Utils
{
    private static readonly (string Form, string Male, string Female)[] s_pronouns =
    [
        ("his/her", "his", "her"), ("him/her", "him", "her"), ("he/she", "he", "she"), ("He/She", "He", "She"),
        ("His/Her", "His", "Her"), ("His/her", "His", "Her"), ("Him/Her", "Him", "Her"), ("Him/her", "Him", "Her"),
    ];

    [GeneratedRegex(@"^.*\d$")]
    private static partial Regex RandomLocalizeKeyRe { get; }

    /// <returns>The text for the key, or the key itself when there is none.</returns>
    [return: NotNullIfNotNull(nameof(key))]
    public static string? Localize(string? key) => TryLocalize(key, key);

    /// <returns>The text for the key, or <paramref name="noKeyText"/> when there is none.</returns>
    [return: NotNullIfNotNull(nameof(noKeyText))]
    public static string? TryLocalize(string? key, string? noKeyText) =>
        key is not null && Find(key) is { } text ? BreakLines(text) : noKeyText;

    public static bool CanLocalize(string key) => Find(key) is not null;

    /// <summary>Replaces the placeholders "[0]", "[1]" and so on with the values.</summary>
    public static string Localize(string key, string?[] replace)
    {
        string text = Find(key) ?? key;
        for (int i = 0; i < replace.Length; i++)
            text = text.Replace($"[{i}]", replace[i], StringComparison.Ordinal);
        return BreakLines(text);
    }

    /// <summary>Fills in "[he/she]" and similar placeholders.</summary>
    /// <param name="key">A text, not a key.</param>
    public static string LocalizeGenderReplace(string key, VillagerGender gender) => ReplacePronouns(key, gender == VillagerGender.male);

    /// <inheritdoc cref="LocalizeGenderReplace(string, VillagerGender)"/>
    public static string LocalizeGenderReplace(string key, PetGender gender) => ReplacePronouns(key, gender == PetGender.Male);

    /// <inheritdoc cref="LocalizeGenderReplace(string, VillagerGender)"/>
    public static string LocalizeGenderReplace(string key, string? gender) => gender switch
    {
        "Male" or "male" => ReplacePronouns(key, isMale: true),
        "Female" or "female" => ReplacePronouns(key, isMale: false),
        _ => key,
    };

    /// <returns>The text of a random key that begins with this one and ends in a digit; empty when there is none.</returns>
    public static string LocalizeRandom(string key)
    {
        if (string.IsNullOrWhiteSpace(key))
            return key;
        string? drawn = Texts.Keys
            .Where(term => term.StartsWith(key, StringComparison.Ordinal) && RandomLocalizeKeyRe.IsMatch(term)).Random();
        return drawn is null ? "" : Texts.Find(drawn) ?? "";
    }

    private static string? Find(string key) => Texts.Find(key.TrimEnd(' ')) is { Length: > 0 } text ? text : null;

    private static string BreakLines(string text) => text.Replace("\\n", "\n", StringComparison.Ordinal);

    private static string ReplacePronouns(string text, bool isMale)
    {
        if (!text.Contains('/'))
            return text;
        foreach ((string form, string male, string female) in s_pronouns)
        {
            string word = Localize(isMale ? male : female);
            text = text.Replace($"[{form}]", word, StringComparison.Ordinal).Replace($"{{{form}}}", word, StringComparison.Ordinal);
        }

        return text;
    }
}
