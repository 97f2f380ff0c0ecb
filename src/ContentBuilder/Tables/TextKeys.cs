extern alias Game;

using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using System.Text.RegularExpressions;
using ContentBuilder.Building;
using ContentBuilder.Plans;

namespace ContentBuilder.Tables;

/// <summary>
/// The text keys that the game can ask for. Code and content name a key whole, or in parts that the game joins: "Behavior" and a plan,
/// "eEvent", an event and "Title".
/// </summary>
internal sealed partial class TextKeys(IEnumerable<string> names)
{
    private const int MostParts = 5;

    /// <summary>Where ids are written that the game looks up texts for.</summary>
    public static readonly IReadOnlyList<string> Inputs = ["plans", "tables", "objects", "scenes"];

    private static readonly Assembly[] s_code =
        [typeof(Game::Villager).Assembly, typeof(global::Backend.StorageTrouble).Assembly, typeof(TextKeys).Assembly];

    /// <summary>Nothing here asks for these, but callers outside may.</summary>
    private static readonly string[] s_kept = ["YES", "NO", "AP_Confirm", "OutfitBelongsToOtherPeep"];

    // Other single letters would spell anything.
    private readonly HashSet<string> _names = [.. names.SelectMany(FormsOf).Where(static name => name.Length > 1), "A", "B", "_", " "];

    /// <summary>An id in quotation marks, or one that fills a cell or stands in a list of settings.</summary>
    [GeneratedRegex("""(?<=")[\w&.-]+(?=")|(?<=^|\t)[\w&.-]+(?=\t|\r?$)|(?<==)\w+""", RegexOptions.Multiline)]
    private static partial Regex Ids { get; }

    public static TextKeys Read(ContentFolder content) => new(
        [
            .. s_kept,
            .. s_code.SelectMany(NamesIn),
            .. content.Files("plans/*.plans").SelectMany(file => PlanRow.Read(content, file)).SelectMany(NamesIn),
            .. Inputs.SelectMany(content.Files)
                .Where(static file => Path.GetExtension(file) is ".json" or ".tsv" or ".txt")
                .SelectMany(file => Ids.Matches(content.ReadText(file)))
                .Select(static match => match.Value),
        ]);

    public bool IsNamed(string key)
    {
        // The fewest names that make up the first letters of the key.
        int[] parts = new int[key.Length + 1];
        for (int end = 1; end <= key.Length; end++)
        {
            parts[end] = MostParts + 1;
            for (int start = 0; start < end; start++)
                if (parts[start] + 1 < parts[end] && IsPart(key[start..end]))
                    parts[end] = parts[start] + 1;
        }

        return parts[^1] <= MostParts;
    }

    /// <summary>The game also writes "fed" with a capital, and takes "OfficeWorkStation1" for an "OfficeWorkStation".</summary>
    private static string[] FormsOf(string name) => [name, char.ToUpperInvariant(name[0]) + name[1..], name.TrimEnd('1', '2')];

    private bool IsPart(string text) => _names.Contains(text) || text.All(char.IsAsciiDigit);

    private static IEnumerable<string> NamesIn(PlanRow row) =>
        IdPattern.Read(row.Ids).Select(static plan => plan.Id).Concat(row.Steps.Split([' ', ';'], StringSplitOptions.RemoveEmptyEntries));

    /// <summary>The strings in the code, and the names of its enumerated values.</summary>
    private static IEnumerable<string> NamesIn(Assembly assembly)
    {
        using var file = new PEReader(File.OpenRead(assembly.Location));
        MetadataReader code = file.GetMetadataReader();
        var strings = new List<string>();
        for (UserStringHandle at = code.GetNextHandle(default(UserStringHandle)); !at.IsNil; at = code.GetNextHandle(at))
            strings.Add(code.GetUserString(at));
        return strings
            .Concat(assembly.GetTypes().Where(static type => type.IsEnum).SelectMany(Enum.GetNames))
            .Where(static text => text.Length > 0);
    }
}
