using Microsoft.Data.Sqlite;

namespace Backend;

/// <summary>Identifies this installation. It is stored beside the player data, which can't be accessed without it.</summary>
public static class InstallationId
{
    private const string Format = "N";

    public static string ReadOrCreate(string dataFolder)
    {
        string file = Path.Combine(dataFolder, "installation-id");
        try
        {
            if (File.Exists(file) && Guid.TryParseExact(File.ReadAllText(file).Trim(), Format, out Guid known))
                return known.ToString(Format);

            string id = FindInDatabases(dataFolder) ?? Guid.NewGuid().ToString(Format);
            Directory.CreateDirectory(dataFolder);
            File.WriteAllText(file, id);
            return id;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The account created with this id stores it, so the next start finds it there.
            return FindInDatabases(dataFolder) ?? Guid.NewGuid().ToString(Format);
        }
    }

    /// <summary>"player.db" comes first, then its backups, newest first.</summary>
    private static string? FindInDatabases(string dataFolder) => Directory.Exists(dataFolder)
        ? Directory.EnumerateFiles(dataFolder, "player*.db", SearchOption.AllDirectories)
            .OrderByDescending(Path.GetFileName, StringComparer.Ordinal).Select(FindInDatabase).FirstOrDefault(id => id is not null)
        : null;

    private static string? FindInDatabase(string file)
    {
        try
        {
            using SqliteConnection connection = PlayerDatabase.ForReading(file);
            connection.Open();
            using SqliteCommand find = connection.CreateCommand();
            find.CommandText = "SELECT device_id FROM player WHERE device_id IS NOT NULL LIMIT 1";
            return find.ExecuteScalar() as string;
        }
        catch (SqliteException)
        {
            // Damaged: a backup may still contain the id.
            return null;
        }
    }
}
