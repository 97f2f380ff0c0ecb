using Backend;

namespace Game.Tests.Save;

internal static class StoredAccount
{
    /// <summary>What the next start would find if the game in this folder were killed now. The game is not disturbed.</summary>
    public static PlayerData Read(string gameFolder)
    {
        DirectoryInfo copy = Directory.CreateTempSubdirectory("hearthvale-stored-");
        try
        {
            foreach (string file in Directory.GetFiles(Path.Combine(gameFolder, "data", "player"), "player.db*"))
                File.Copy(file, Path.Combine(copy.FullName, Path.GetFileName(file)));
            return Open(copy.FullName);
        }
        finally
        {
            copy.Delete(recursive: true);
        }
    }

    private static PlayerData Open(string folder)
    {
        using var backend = new EmbeddedBackend(new BackendSettings
        {
            DataFolder = folder,
            EconomyFolder = Path.Combine(folder, "economy"),
            UtcNow = () => new DateTime(2026, 6, 1, 0, 0, 0, DateTimeKind.Utc),
            UseWorkerThread = false,
        });
        PlayerData? stored = null;
        backend.LoginDevice("reader", "", "", create: true, _ => { }, Fail);
        backend.GetPlayerData(
            PlayerDataParts.UserData | PlayerDataParts.Inventory | PlayerDataParts.Currencies, data => stored = data, Fail);
        backend.Pump();
        Assert.Null(backend.Problem);
        return stored!;
    }

    private static void Fail(BackendError error) => Assert.Fail(error.FullText);
}
