namespace Content.Tests;

internal static class Repository
{
    public static string Root { get; } = Find();

    private static string Find()
    {
        string folder = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(folder, "Hearthvale.slnx")))
            folder = Path.GetDirectoryName(folder) ?? throw new DirectoryNotFoundException("This test needs the game's source code.");
        return folder;
    }
}
