using Microsoft.Data.Sqlite;

namespace Backend;

/// <summary>The database's file, with those that SQLite keeps beside it.</summary>
internal sealed class DatabaseFile(string name)
{
    private static readonly string[] s_suffixesBeside = ["-wal", "-shm", "-journal"];

    public string Name => name;

    public bool Exists => File.Exists(name);

    public string LogName => name + "-wal";

    public bool HasLog => new FileInfo(LogName) is { Exists: true, Length: > 0 };

    /// <summary>An unopened connection for playing.</summary>
    public SqliteConnection Connect() => new(new SqliteConnectionStringBuilder
    {
        DataSource = name,
        Pooling = false,
        DefaultTimeout = 1,
    }.ToString());

    /// <summary>An unopened connection for inspecting a file that is not in use.</summary>
    public static SqliteConnection ForReading(string file) => new(new SqliteConnectionStringBuilder
    {
        DataSource = file,
        Mode = SqliteOpenMode.ReadOnly,
        Pooling = false,
    }.ToString());

    /// <summary>Makes every commit outlast a power failure.</summary>
    public static void SetUp(SqliteConnection connection) =>
        connection.Run("PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL; PRAGMA foreign_keys = ON;");

    public void MoveTo(string target)
    {
        foreach (string suffix in s_suffixesBeside.Prepend("").Where(suffix => File.Exists(name + suffix)))
            File.Move(name + suffix, target + suffix, overwrite: true);
    }

    /// <summary>Puts a copy in its place.</summary>
    public void ReplaceWith(string copy)
    {
        DeleteBeside();
        SaveCopies.CopyWhole(copy, name);
    }

    /// <summary>Comes before another file takes this one's place: whatever is left of the log would be taken for its own.</summary>
    public void DeleteBeside()
    {
        foreach (string suffix in s_suffixesBeside)
            File.Delete(name + suffix);
    }
}
