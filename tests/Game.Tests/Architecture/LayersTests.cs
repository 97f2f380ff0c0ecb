using System.Text.RegularExpressions;
using Engine;

namespace Game.Tests.Architecture;

/// <summary>Records and definitions know neither managers nor windows, and the facades that load and store them know no windows.</summary>
public sealed partial class LayersTests
{
    private static readonly string[] s_data = ["DesignData/", "Foundation/", "Save/"];

    private static readonly ILookup<Type, Type> s_references = TypeReferences.In(typeof(GameSave).Assembly);
    private static readonly ILookup<string, string> s_files = FindFiles();

    [GeneratedRegex(@"^(?:[a-z]+ )*(?:class|struct|interface|enum|record) (\w+)", RegexOptions.Multiline)]
    private static partial Regex Declaration { get; }

    [Fact]
    public void Data_knows_neither_managers_nor_windows()
    {
        string[] wrong =
        [
            .. from references in s_references
               where LiesIn(references.Key, s_data)
               from used in references
               where IsWindow(used) || (IsManager(used) && !IsFacade(references.Key))
               select $"{references.Key.Name} uses {used.Name}",
        ];
        Assert.True(wrong.Length == 0, "See \"Data and features\" in docs/architecture.md.\n" + string.Join('\n', wrong));
    }

    /// <summary>Whatever positions or colours widgets is a window or a part of one.</summary>
    private static bool IsWindow(Type type) =>
        s_references[type].Any(used => used == typeof(Placing) || used == typeof(Theme))
        || (type.BaseType is { } parent && IsWindow(parent));

    /// <summary>Managers, persons and furniture live in a scene. So does the clock, which is for everybody.</summary>
    private static bool IsManager(Type type) => IsComponent(type) && !LiesIn(type, [.. s_data, "Shell/Clocks/"]);

    private static bool IsFacade(Type type) => IsComponent(type) || type is { IsAbstract: true, IsSealed: true };

    private static bool IsComponent(Type type) => typeof(Component).IsAssignableFrom(type);

    private static bool LiesIn(Type type, string[] folders) =>
        s_files[type.Name.Split('`')[0]].Any(file => Array.Exists(folders, folder => file.StartsWith(folder, StringComparison.Ordinal)));

    private static ILookup<string, string> FindFiles() => SourceCode.GameFiles.AsParallel()
        .SelectMany(file => Declaration.Matches(File.ReadAllText(file))
            .Select(type => (Type: type.Groups[1].Value, File: Path.GetRelativePath(SourceCode.GameFolder, file))))
        .ToLookup(found => found.Type, found => found.File);
}
