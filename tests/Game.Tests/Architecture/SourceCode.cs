/*
 * Finds the source folders for tests by walking up from the folder of the test program.
 */
namespace Game.Tests.Architecture;

/// <summary>The source files, for tests that read the code.</summary>
internal static class SourceCode
{
    /// <summary>
    /// Has to stand above GameFolder, as static initialisers run from top to bottom.
    /// </summary>
    public static string Root { get; } = FindRoot(AppContext.BaseDirectory);

    public static string GameFolder { get; } = Path.Combine(Root, "src", "Game");

    public static IEnumerable<string> GameFiles => Directory.EnumerateFiles(GameFolder, "*.cs", SearchOption.AllDirectories);

    /// <summary>Also those of the tests, but none that the build generates.</summary>
    public static IEnumerable<string> AllFiles => new[] { "src", "tests", "measures" }
        .SelectMany(folder => Directory.EnumerateFiles(Path.Combine(Root, folder), "*.cs", SearchOption.AllDirectories))
        .Where(file => !file.Contains($"{Path.DirectorySeparatorChar}obj{Path.DirectorySeparatorChar}", StringComparison.Ordinal));

    /// <summary>
    /// Climbs one folder per call until the solution file turns up. Above the topmost folder
    /// GetDirectoryName gives null, which ends the search with the exception.
    /// </summary>
    private static string FindRoot(string folder) =>
        File.Exists(Path.Combine(folder, "Hearthvale.slnx")) ? folder
        : FindRoot(Path.GetDirectoryName(folder) ?? throw new DirectoryNotFoundException("This test reads the code, which isn't here."));
}
