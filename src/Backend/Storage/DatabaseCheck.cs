using Microsoft.Data.Sqlite;

namespace Backend;

/// <summary>Looks into a database before it is trusted.</summary>
internal static class DatabaseCheck
{
    /// <summary>Reads the whole file.</summary>
    public static bool IsSound(SqliteConnection connection) => HasSoundPages(connection) && HasWholeTexts(connection);

    public static bool HasSoundPages(SqliteConnection connection)
    {
        using SqliteCommand check = connection.CreateCommand();
        check.CommandText = "PRAGMA integrity_check(1)";
        return (string?)check.ExecuteScalar() == "ok";
    }

    public static bool HasAccount(SqliteConnection connection) =>
        connection.HasTable("player") && connection.Number("SELECT count(*) FROM player") > 0;

    /// <summary>SQLite detects damage to its own structure, but not inside a long text value.</summary>
    private static bool HasWholeTexts(SqliteConnection connection)
    {
        if (!connection.HasTable("user_data"))
            return true;

        using SqliteCommand find = connection.CreateCommand();
        find.CommandText = "SELECT key, value, seal FROM user_data";
        using SqliteDataReader row = find.ExecuteReader();
        while (row.Read())
        {
            if (PlayerStore.SealOf(row.GetString(0), row.GetString(1)) != row.GetInt64(2))
                return false;
        }

        return true;
    }
}
