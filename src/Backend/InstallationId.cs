using Microsoft.Data.Sqlite;

namespace Backend;

/// <summary>Tells this installation from others. It lives beside the player data, which is lost without it.</summary>
public static class InstallationId
{
    public static string ReadOrCreate(string dataFolder)
    {
        string file = Path.Combine(dataFolder, "installation-id");
        if (File.Exists(file) && File.ReadAllText(file).Trim() is { Length: > 0 } known)
            return known;

        string id = FindInDatabase(Path.Combine(dataFolder, "player.db")) ?? Guid.NewGuid().ToString("N");
        try
        {
            Directory.CreateDirectory(dataFolder);
            File.WriteAllText(file, id);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The account that is made with this id keeps it, so the next start finds it there.
        }

        return id;
    }

    private static string? FindInDatabase(string file)
    {
        if (!File.Exists(file))
            return null;

        try
        {
            using var connection = new SqliteConnection(new SqliteConnectionStringBuilder
            {
                DataSource = file,
                Mode = SqliteOpenMode.ReadOnly,
                Pooling = false,
            }.ToString());
            connection.Open();
            using SqliteCommand find = connection.CreateCommand();
            find.CommandText = "SELECT device_id FROM player WHERE device_id IS NOT NULL LIMIT 1";
            return find.ExecuteScalar() as string;
        }
        catch (SqliteException)
        {
            // A damaged database is repaired at login, which then looks for the id in the copy.
            return null;
        }
    }
}
