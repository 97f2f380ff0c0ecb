using System.Text.RegularExpressions;

namespace ContentBuilder.Plans;

/// <summary>
/// "Sub-Eat-{NE,NW=back}" makes one plan for each word in braces. In the other columns "$ID" is that word, and "$1" what
/// follows its "=", or else the word itself; "$2" belongs to the second braces.
/// </summary>
internal sealed partial record IdPattern(string Id, string Member, IReadOnlyList<string> Values)
{
    public static IEnumerable<IdPattern> Read(string ids) => BetweenIds().Split(ids).SelectMany(Expand);

    public string Fill(string text) =>
        Place()
            .Replace(text.Replace("$ID", Member, StringComparison.Ordinal), match =>
                Values.ElementAtOrDefault(match.Value[1] - '1') ?? match.Value);

    private static IEnumerable<IdPattern> Expand(string pattern)
    {
        IEnumerable<IdPattern> made = [new("", "", [])];
        foreach (string piece in Braces().Split(pattern.Trim()))
        {
            made = piece.StartsWith('{')
                ? [.. made.SelectMany(_ => piece[1..^1].Split(','), (before, word) => before.With(word.Split('=', 2)))]
                : [.. made.Select(before => before with { Id = before.Id + piece })];
        }

        return made;
    }

    private IdPattern With(string[] word) => new(Id + word[0], Values.Count == 0 ? word[0] : Member, [.. Values, word[^1]]);

    [GeneratedRegex(@",(?![^{]*\})")]
    private static partial Regex BetweenIds();

    [GeneratedRegex(@"(\{[^{}]*\})")]
    private static partial Regex Braces();

    [GeneratedRegex(@"\$[1-9]")]
    private static partial Regex Place();
}
