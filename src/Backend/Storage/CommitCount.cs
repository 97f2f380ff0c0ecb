using System.Globalization;
using Microsoft.Data.Sqlite;

namespace Backend;

/// <summary>
/// Counts the commits both in the database and in a file beside it. SQLite silently drops a damaged write-ahead log from the damage on, so
/// only a comparison of the two shows that commits were lost.
/// </summary>
internal sealed class CommitCount(string file)
{
    private const string Name = "commits";

    /// <returns>The count to pass to <see cref="Remember"/> once the transaction is committed.</returns>
    public static long Raise(PlayerStore store)
    {
        long count = store.ReadMeta(Name) + 1;
        store.WriteMeta(Name, count);
        return count;
    }

    public void Remember(long count) => File.WriteAllText(file, count.ToString(CultureInfo.InvariantCulture));

    public bool IsAheadOf(SqliteConnection connection) =>
        File.Exists(file) && long.TryParse(File.ReadAllText(file), CultureInfo.InvariantCulture, out long count)
        && count > Of(connection);

    /// <returns>0 if nothing was committed yet.</returns>
    public static long Of(SqliteConnection connection) =>
        connection.HasTable("meta") ? connection.Number($"SELECT value FROM meta WHERE name = '{Name}'") : 0;
}
