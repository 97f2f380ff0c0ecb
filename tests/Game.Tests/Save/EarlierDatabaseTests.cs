using Microsoft.Data.Sqlite;

namespace Game.Tests.Save;

public sealed class EarlierDatabaseTests
{
    /// <summary>The file was written by the game before the database had a layout number, under another installation id.</summary>
    [Fact]
    public void A_household_in_a_database_of_the_first_layout_loads_unchanged()
    {
        using var player = new Player(new GameSetup { Start = new DateTime(2026, 6, 1, 11, 2, 0, DateTimeKind.Utc) });
        string database = Path.Combine(Directory.CreateDirectory(BackendConnection.PlayerFolder).FullName, "player.db");
        File.Copy(Path.Combine(AppContext.BaseDirectory, "Save", "Households", "layout-0.db"), database);
        Dictionary<string, string> saved = ReadKeys(database);

        player.Launch();
        Assert.All(saved, pair => Assert.Equal(pair.Value, GameSave.GetStringFromSave(pair.Key)));
        Assert.Equal((564, 298), (GameSave.GetCurrency(Currency.Coins), GameSave.GetCurrency(Currency.Food)));
        Assert.Equal(16, GameSave.ServerInventory.Count);

        player.EnterHouse();
        Assert.Equal("Wilan", Assert.Single(VillagerManager.Instance.villagers).FirstName);
        Assert.Equal("Simone", Assert.Single(VillagerManager.Instance.Pets).Name);
    }

    private static Dictionary<string, string> ReadKeys(string database)
    {
        using var connection = new SqliteConnection($"Data Source={database};Pooling=False");
        connection.Open();
        using SqliteDataReader row = new SqliteCommand("SELECT key, value FROM user_data", connection).ExecuteReader();
        Dictionary<string, string> keys = [];
        while (row.Read())
            keys[row.GetString(0)] = row.GetString(1);
        return keys;
    }
}
