using System.Reflection;
using System.Text.RegularExpressions;

namespace Game.Tests.Architecture;

/// <summary>
/// The game's code has three layers: data, rules and windows. Each uses only itself and those below.
/// <c>upward-references.txt</c> holds the references that still break this.
/// </summary>
public sealed partial class LayersTests
{
    private enum Layer { Data, Rules, Windows }

    /// <summary>The hub belongs to the data, which raises its events.</summary>
    private static readonly string[] s_dataFolders = ["DesignData/", "Foundation/", "Save/", "Shell/Events/"];

    private static readonly Assembly s_game = typeof(GameSave).Assembly;
    private static readonly ILookup<Type, Type> s_references = TypeReferences.In(s_game);
    private static readonly ILookup<string, string> s_files = FindFiles();

    [GeneratedRegex(@"^(?:[a-z]+ )*(?:class|struct|interface|enum|record) (\w+)", RegexOptions.Multiline)]
    private static partial Regex Declaration { get; }

    [Fact]
    public void A_layer_uses_only_those_below()
    {
        string list = Path.Combine(SourceCode.Root, "tests", "Game.Tests", "Architecture", "upward-references.txt");
        string[] known = File.ReadAllLines(list);
        string[] found =
        [
            .. from references in s_references
               from used in references
               where LayerOf(references.Key) < LayerOf(used)
               select $"{NameOf(references.Key)} uses {NameOf(used)}",
        ];

        string[] added = [.. found.Except(known).Order(StringComparer.Ordinal)];
        string[] gone = [.. known.Except(found)];
        Assert.True(added.Length + gone.Length == 0, $"""
            New references to an upper layer. Data must not know rules, and neither may know windows. Return a value or raise an event of
            EventManager, and let the upper type ask or subscribe: see "Three layers" in docs/architecture.md.
            {string.Join('\n', added)}

            References that are gone, which is good. Delete their lines from {list}.
            {string.Join('\n', gone)}
            """);
    }

    private static Layer LayerOf(Type type) =>
        type.IsEnum || s_dataFolders.Any(folder => LiesIn(folder, type)) ? Layer.Data
        : IsWindow(type) ? Layer.Windows
        : Layer.Rules;

    /// <summary>A type that positions or colours widgets is a window or a part of one, wherever it lies.</summary>
    private static bool IsWindow(Type type) =>
        LiesIn("Screens/", type)
        || s_references[type].Any(used => used == typeof(Placing) || used == typeof(Theme))
        || (type.BaseType is { } parent && IsWindow(parent));

    private static bool LiesIn(string folder, Type type) =>
        s_files[NameOf(type)].Any(file => file.StartsWith(folder, StringComparison.Ordinal));

    private static string NameOf(Type type) => type.Name.Split('`')[0];

    private static ILookup<string, string> FindFiles() => SourceCode.GameFiles.AsParallel()
        .SelectMany(file => Declaration.Matches(File.ReadAllText(file))
            .Select(type => (Type: type.Groups[1].Value, File: Path.GetRelativePath(SourceCode.GameFolder, file))))
        .ToLookup(found => found.Type, found => found.File);
}
