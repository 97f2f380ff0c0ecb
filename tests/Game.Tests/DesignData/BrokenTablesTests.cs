namespace Game.Tests.DesignData;

/// <summary>A slip of a designer costs one table, and the log names it.</summary>
public sealed class BrokenTablesTests : GameTest
{
    private readonly string _tables = Directory.CreateTempSubdirectory("hearthvale-tables-").FullName;

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(_tables, recursive: true);
    }

    [Theory]
    [InlineData("catalogue.json")]
    [InlineData("stores.json")]
    [InlineData("title-data/UsedPlayfabStores.json")]
    [InlineData("title-data/LoopEnergy.json")]
    public void The_game_opens_without_a_broken_table(string table)
    {
        string built = Path.Combine(HeadlessGame.ContentFolder, "tables");
        foreach (string file in Directory.EnumerateFiles(built, "*.json", SearchOption.AllDirectories))
        {
            string copy = Path.Combine(_tables, Path.GetRelativePath(built, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }

        string broken = Path.Combine(_tables, table);
        File.WriteAllText(broken, File.ReadAllText(broken)[..^1]);
        HeadlessGame.UseContent(HeadlessGame.ContentFolder);
        BackendConnection.EconomyFolder = _tables;

        Game.StartToMenu();

        Assert.Contains(Errors, error => error.Contains(Path.GetFileNameWithoutExtension(table), StringComparison.Ordinal));
    }
}
