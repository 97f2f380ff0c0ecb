using Backend;
using Microsoft.Data.Sqlite;

namespace Game.Tests.Save;

internal static class StoredAccount
{
    /// <summary>What the next start would find if the game in this folder were killed now. The game is not disturbed.</summary>
    public static PlayerData Read(string gameFolder) => ReadCopy(gameFolder, Open);

    /// <summary>How many different prizes have been drawn in lottos and raffles.</summary>
    public static long CountPrizesDrawn(string gameFolder) => ReadCopy(gameFolder, folder =>
    {
        using SqliteConnection connection = Connect(folder);
        return (long)new SqliteCommand("SELECT count(*) FROM pool", connection).ExecuteScalar()!;
    });

    /// <summary>Keeps the game in this folder from storing anything until the connection is disposed, as another program may.</summary>
    public static SqliteConnection Lock(string gameFolder)
    {
        SqliteConnection connection = Connect(PlayerFolder(gameFolder));
        connection.BeginTransaction();
        return connection;
    }

    private static string PlayerFolder(string gameFolder) => Path.Combine(gameFolder, "data", "player");

    private static SqliteConnection Connect(string folder)
    {
        var connection = new SqliteConnection($"Data Source={Path.Combine(folder, "player.db")};Pooling=False");
        connection.Open();
        return connection;
    }

    private static T ReadCopy<T>(string gameFolder, Func<string, T> read)
    {
        DirectoryInfo copy = Directory.CreateTempSubdirectory("hearthvale-stored-");
        try
        {
            foreach (string file in Directory.GetFiles(PlayerFolder(gameFolder), "player.db*"))
                File.Copy(file, Path.Combine(copy.FullName, Path.GetFileName(file)));
            return read(copy.FullName);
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
