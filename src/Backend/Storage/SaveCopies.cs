using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;
using Microsoft.Data.Sqlite;

namespace Backend;

/// <summary>
/// Backups of the player database: the newest few, and one for each of the last days of play. A running number orders them, since the
/// device's clock may be wrong.
/// </summary>
internal sealed partial class SaveCopies(string folder, Func<DateTime> utcNow)
{
    private const int KeptNewest = 4;
    private const int KeptDays = 7;
    private const string StampFormat = "yyyyMMdd-HHmmss";

    public sealed record Copy(string FileName, int Number, DateTime MadeAt);

    public static string Stamp(DateTime time) => time.ToString(StampFormat, CultureInfo.InvariantCulture);

    public void Make(SqliteConnection connection)
    {
        if (!HasHousehold(connection))
            return;

        Directory.CreateDirectory(folder);
        int number = (NewestFirst().FirstOrDefault()?.Number ?? 0) + 1;
        WriteWhole(connection, Path.Combine(folder, $"player-{number:D6}-{Stamp(utcNow())}.db"));
        foreach (Copy old in Superfluous())
            File.Delete(old.FileName);
    }

    /// <summary>Newest first.</summary>
    public IEnumerable<Copy> Sound() => NewestFirst().Where(copy => IsUsable(copy.FileName));

    public Copy? NewestSound() => Sound().FirstOrDefault();

    /// <summary>The newest one whose saved values aren't the same as in this database.</summary>
    public Copy? NewestOther(SqliteConnection connection)
    {
        string values = SealsOf(connection);
        return Sound().FirstOrDefault(copy => SealsOf(copy) != values);
    }

    /// <summary>Moves all that hold the same saved values as this database.</summary>
    public void SetAsideEqual(SqliteConnection connection, string target)
    {
        string values = SealsOf(connection);
        foreach (Copy copy in Sound().Where(copy => SealsOf(copy) == values).ToArray())
            File.Move(copy.FileName, Path.Combine(target, Path.GetFileName(copy.FileName)), overwrite: true);
    }

    public void DeleteAll() => Delete(static _ => true);

    public void Delete(Predicate<Copy> isDeleted)
    {
        foreach (Copy copy in NewestFirst().FindAll(isDeleted))
            File.Delete(copy.FileName);
    }

    public static void CopyWhole(string source, string target) => WriteWhole(target, unfinished => File.Copy(source, unfinished));

    /// <param name="replaced">Where the old target is kept; null if it isn't.</param>
    public static void WriteWhole(SqliteConnection source, string target, string? replaced = null) => WriteWhole(target, unfinished =>
    {
        using SqliteCommand copy = source.CreateCommand();
        copy.CommandText = "VACUUM INTO $file";
        copy.Parameters.AddWithValue("$file", unfinished);
        copy.ExecuteNonQuery();
    }, replaced);

    /// <summary>Writes atomically: even after a power failure the target is either the old file or the complete new one.</summary>
    private static void WriteWhole(string target, Action<string> write, string? replaced = null)
    {
        string unfinished = Path.Combine(Path.GetDirectoryName(target)!, "unfinished");
        File.Delete(unfinished);
        try
        {
            write(unfinished);
            using (var file = new FileStream(unfinished, FileMode.Open, FileAccess.ReadWrite))
                file.Flush(flushToDisk: true);
            if (replaced is null)
                File.Move(unfinished, target, overwrite: true);
            else
                File.Replace(unfinished, target, replaced);
        }
        finally
        {
            // On a full disk, a partial backup would take space that the database itself needs.
            File.Delete(unfinished);
        }
    }

    private static string SealsOf(Copy copy)
    {
        using SqliteConnection connection = DatabaseFile.ForReading(copy.FileName);
        connection.Open();
        return SealsOf(connection);
    }

    /// <summary>Equal for databases with the same saved values.</summary>
    internal static string SealsOf(SqliteConnection connection)
    {
        using SqliteCommand find = connection.CreateCommand();
        find.CommandText = "SELECT key, seal FROM user_data ORDER BY key, seal";
        using SqliteDataReader row = find.ExecuteReader();
        var seals = new StringBuilder();
        while (row.Read())
            seals.Append(CultureInfo.InvariantCulture, $"{row.GetString(0)} {row.GetInt64(1)}\n");
        return seals.ToString();
    }

    private IEnumerable<Copy> Superfluous() =>
        NewestFirst().Skip(KeptNewest).GroupBy(copy => copy.MadeAt.Date).SelectMany((day, number) => day.Skip(number < KeptDays ? 1 : 0));

    private List<Copy> NewestFirst()
    {
        if (!Directory.Exists(folder))
            return [];

        return [.. Directory.EnumerateFiles(folder).Select(Parse).OfType<Copy>().OrderByDescending(copy => (copy.Number, copy.MadeAt))];
    }

    private static Copy? Parse(string file)
    {
        GroupCollection name = CopyName().Match(Path.GetFileName(file)).Groups;
        const DateTimeStyles Utc = DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal;
        if (!DateTime.TryParseExact(name["stamp"].Value, StampFormat, CultureInfo.InvariantCulture, Utc, out DateTime madeAt))
            return null;

        return new Copy(file, name["number"].Success ? int.Parse(name["number"].Value, CultureInfo.InvariantCulture) : 0, madeAt);
    }

    // Copies of earlier versions have no number.
    [GeneratedRegex(@"^player-((?<number>[0-9]{1,9})-)?(?<stamp>[0-9]{8}-[0-9]{6})\.db$")]
    private static partial Regex CopyName();

    /// <summary>Whether there is a person, or a generation in the family tree.</summary>
    private static bool HasHousehold(SqliteConnection connection) => connection.HasTable("user_data") && connection.Number("""
        SELECT count(*) FROM user_data WHERE (key GLOB 'villagers_[0-9]*' OR key GLOB 'families_[0-9]*') AND value <> '[]'
        """) > 0;

    private static bool IsUsable(string file)
    {
        try
        {
            using SqliteConnection connection = DatabaseFile.ForReading(file);
            connection.Open();
            return DatabaseCheck.IsSound(connection) && HasHousehold(connection);
        }
        catch (SqliteException)
        {
            // This backup is damaged too; an older one may be intact.
            return false;
        }
    }
}
