using Backend;
using Engine;
using Game.Tests.Save;

namespace Game.Tests.DesignData;

/// <summary>A slip of a designer costs one table, and the log names it.</summary>
public sealed class BrokenTablesTests : SaveTest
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
        string built = Path.Combine(ContentFolder, "tables");
        foreach (string file in Directory.EnumerateFiles(built, "*.json", SearchOption.AllDirectories))
        {
            string copy = Path.Combine(_tables, Path.GetRelativePath(built, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }

        string broken = Path.Combine(_tables, table);
        File.WriteAllText(broken, File.ReadAllText(broken)[..^1]);
        AssetBundleManager.LocalFolder = ContentFolder;
        BackendConnection.Open = () => new EmbeddedBackend(new BackendSettings
        {
            DataFolder = BackendConnection.PlayerFolder,
            EconomyFolder = _tables,
            UtcNow = static () => Clock.UtcNow,
            UseWorkerThread = false,
            Report = Log.Error,
        });

        StartGame();

        Assert.Contains(Errors, error => error.Contains(Path.GetFileNameWithoutExtension(table), StringComparison.Ordinal));
    }
}
