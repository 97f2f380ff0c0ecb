using System.Globalization;
using Microsoft.Data.Sqlite;

namespace Backend;

/// <summary>Dated backups of the player database: the newest few, and one for each of the last days of play.</summary>
internal sealed class SaveCopies(string folder, Func<DateTime> utcNow)
{
    private const int KeptNewest = 4;
    private const int KeptDays = 7;
    private const string Prefix = "player-";
    private const string StampFormat = "yyyyMMdd-HHmmss";

    public sealed record Copy(string FileName, DateTime MadeAt);

    public static string Stamp(DateTime time) => time.ToString(StampFormat, CultureInfo.InvariantCulture);

    public void Make(SqliteConnection connection)
    {
        Directory.CreateDirectory(folder);
        WriteWhole(Path.Combine(folder, $"{Prefix}{Stamp(utcNow())}.db"), unfinished =>
        {
            using SqliteCommand copy = connection.CreateCommand();
            copy.CommandText = "VACUUM INTO $file";
            copy.Parameters.AddWithValue("$file", unfinished);
            copy.ExecuteNonQuery();
        });
        foreach (Copy old in Superfluous())
            File.Delete(old.FileName);
    }

    public Copy? NewestSound() => NewestFirst().FirstOrDefault(copy => IsUsable(copy.FileName));

    public void DeleteAll()
    {
        foreach (Copy copy in NewestFirst())
            File.Delete(copy.FileName);
    }

    public static void CopyWhole(string source, string target) => WriteWhole(target, unfinished => File.Copy(source, unfinished));

    /// <summary>Writes atomically: even after a power failure the target is either the old file or the complete new one.</summary>
    private static void WriteWhole(string target, Action<string> write)
    {
        string unfinished = Path.Combine(Path.GetDirectoryName(target)!, "unfinished");
        File.Delete(unfinished);
        try
        {
            write(unfinished);
            using (var file = new FileStream(unfinished, FileMode.Open, FileAccess.ReadWrite))
                file.Flush(flushToDisk: true);
            File.Move(unfinished, target, overwrite: true);
        }
        finally
        {
            // On a full disk, a partial backup would take space that the database itself needs.
            File.Delete(unfinished);
        }
    }

    private IEnumerable<Copy> Superfluous() =>
        NewestFirst().Skip(KeptNewest).GroupBy(copy => copy.MadeAt.Date).SelectMany((day, number) => day.Skip(number < KeptDays ? 1 : 0));

    private List<Copy> NewestFirst()
    {
        if (!Directory.Exists(folder))
            return [];

        return [.. from file in Directory.EnumerateFiles(folder, Prefix + "*.db")
                   let stamp = Path.GetFileNameWithoutExtension(file)[Prefix.Length..]
                   where DateTime.TryParseExact(stamp, StampFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out _)
                   orderby stamp descending
                   select new Copy(file, DateTime.SpecifyKind(
                       DateTime.ParseExact(stamp, StampFormat, CultureInfo.InvariantCulture), DateTimeKind.Utc))];
    }

    private static bool IsUsable(string file)
    {
        try
        {
            using SqliteConnection connection = PlayerDatabase.ForReading(file);
            connection.Open();
            return PlayerDatabase.IsSound(connection) && PlayerDatabase.HasAccount(connection);
        }
        catch (SqliteException)
        {
            // This backup is damaged too; an older one may be intact.
            return false;
        }
    }
}
