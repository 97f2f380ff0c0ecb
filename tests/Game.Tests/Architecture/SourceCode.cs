namespace Game.Tests.Architecture;

/// <summary>The game's own source files, for tests that read the code.</summary>
internal static class SourceCode
{
    public static string Root { get; } = FindRoot(AppContext.BaseDirectory);

    public static string GameFolder { get; } = Path.Combine(Root, "src", "Game");

    public static IEnumerable<string> GameFiles => Directory.EnumerateFiles(GameFolder, "*.cs", SearchOption.AllDirectories);

    private static string FindRoot(string folder) =>
        File.Exists(Path.Combine(folder, "Hearthvale.slnx")) ? folder
        : FindRoot(Path.GetDirectoryName(folder) ?? throw new DirectoryNotFoundException("This test reads the code, which isn't here."));
}
