using System.Globalization;
using Microsoft.Data.Sqlite;

namespace Backend;

/// <summary>
/// The database file of one installation. It is locked to one running game, checked before use, moved aside when damaged, and backed up
/// periodically.
/// </summary>
internal sealed class PlayerDatabase(string folder, Func<DateTime> utcNow) : IDisposable
{
    private const string Schema = """
        CREATE TABLE IF NOT EXISTS meta (name TEXT PRIMARY KEY, value INTEGER NOT NULL) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS player (
            id TEXT PRIMARY KEY, device_id TEXT UNIQUE, social_id TEXT UNIQUE, newgame_done INTEGER NOT NULL DEFAULT 0) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS user_data (
            player TEXT NOT NULL REFERENCES player (id) ON DELETE CASCADE, key TEXT NOT NULL, value TEXT NOT NULL,
            seal INTEGER NOT NULL, PRIMARY KEY (player, key));
        CREATE TABLE IF NOT EXISTS balance (
            player TEXT NOT NULL REFERENCES player (id) ON DELETE CASCADE, code TEXT NOT NULL, amount INTEGER NOT NULL,
            PRIMARY KEY (player, code)) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS item (
            seq INTEGER PRIMARY KEY AUTOINCREMENT, instance_id TEXT NOT NULL UNIQUE,
            player TEXT NOT NULL REFERENCES player (id) ON DELETE CASCADE,
            item_id TEXT NOT NULL, class TEXT, remaining_uses INTEGER, display_name TEXT, unit_currency TEXT,
            unit_price INTEGER NOT NULL DEFAULT 0, custom_data TEXT, expires INTEGER);
        CREATE INDEX IF NOT EXISTS item_of_player ON item (player, item_id);
        CREATE TABLE IF NOT EXISTS pool (
            player TEXT NOT NULL REFERENCES player (id) ON DELETE CASCADE, data_key TEXT NOT NULL, pool_id TEXT NOT NULL,
            reward_index INTEGER NOT NULL, left INTEGER NOT NULL,
            PRIMARY KEY (player, data_key, pool_id, reward_index)) WITHOUT ROWID;
        """;

    private static readonly TimeSpan s_copyInterval = TimeSpan.FromMinutes(30);
    private static readonly string[] s_fileSuffixes = ["", "-wal", "-shm", "-journal"];

    private readonly SaveCopies _copies = new(Path.Combine(folder, "copies"), utcNow);
    private FileStream? _lock;
    private SqliteConnection? _connection;
    private DateTime _lastCopy;

    private string FileName => Path.Combine(folder, "player.db");

    private string SetAsideFolder => Path.Combine(folder, "damaged");

    /// <summary>Opens the database if need be.</summary>
    /// <exception cref="StorageException">It can't be used now; another call may succeed.</exception>
    public SqliteConnection Connection => _connection ??= Open();

    /// <summary>A line in the lock file records that an account exists, so that an emptied folder isn't mistaken for a new game.</summary>
    public void RememberAccount(bool exists)
    {
        if (_lock is null || _lock.Length > 0 == exists)
            return;

        _lock.SetLength(0);
        if (exists)
            _lock.Write("account"u8);
        _lock.Flush(flushToDisk: true);
    }

    /// <summary>Makes a backup if the last one is old enough or <paramref name="now"/> is true.</summary>
    public void Copy(bool now = false)
    {
        if (!now && (utcNow() - _lastCopy).Duration() < s_copyInterval)
            return;

        // Set first, so that a failing backup isn't retried on every request.
        _lastCopy = utcNow();
        _copies.Make(Connection);
    }

    /// <summary>Deletes the backups, so that nothing of a deleted account remains.</summary>
    public void DeleteCopies()
    {
        _copies.DeleteAll();
        if (Directory.Exists(SetAsideFolder))
            Directory.Delete(SetAsideFolder, recursive: true);
    }

    /// <summary>Replaces the damaged database with the newest intact backup.</summary>
    public void RestoreCopy()
    {
        if (_copies.NewestSound() is { } copy)
            SaveCopies.CopyWhole(copy.FileName, FileName);
    }

    /// <summary>The next open creates an empty database; the damaged file is kept.</summary>
    public void StartOver() => RememberAccount(exists: false);

    public void Close()
    {
        _connection?.Dispose();
        _connection = null;
    }

    public void Dispose()
    {
        Close();
        _lock?.Dispose();
        _lock = null;
    }

    private SqliteConnection Open()
    {
        try
        {
            Directory.CreateDirectory(folder);
            _lock ??= TakeLock();
            SqliteConnection connection = OpenChecked();
            Run(connection, "PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL; PRAGMA foreign_keys = ON;");
            Run(connection, Schema);
            return connection;
        }
        catch (Exception error) when (error is not StorageException && StorageException.TroubleOf(error) is { } trouble)
        {
            throw new StorageException(new StorageProblem(trouble), error);
        }
    }

    private FileStream TakeLock()
    {
        string file = Path.Combine(folder, "game.lock");
        try
        {
            return new FileStream(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException error) when (StorageException.IsSharingViolation(error))
        {
            throw new StorageException(new StorageProblem(StorageTrouble.OpenElsewhere), error);
        }
    }

    private SqliteConnection OpenChecked()
    {
        bool accountExpected = _lock!.Length > 0;
        if (accountExpected && !File.Exists(FileName))
            throw Damaged();

        var connection = new SqliteConnection(new SqliteConnectionStringBuilder
        {
            DataSource = FileName,
            Pooling = false,
            DefaultTimeout = 1,
        }.ToString());
        try
        {
            connection.Open();
            if (IsSound(connection) && (!accountExpected || HasAccount(connection)))
                return connection;
        }
        catch (SqliteException error) when (StorageException.IsDamage(error))
        {
            // Reported to the player below, like any other problem with the file.
        }
        catch
        {
            connection.Dispose();
            throw;
        }

        connection.Dispose();
        SetAside();
        throw Damaged();
    }

    private StorageException Damaged() => new(new StorageProblem(StorageTrouble.Damaged, _copies.NewestSound()?.MadeAt));

    private void SetAside()
    {
        Directory.CreateDirectory(SetAsideFolder);
        string target = Path.Combine(SetAsideFolder, $"player-{SaveCopies.Stamp(utcNow())}.db");
        foreach (string suffix in s_fileSuffixes.Where(suffix => File.Exists(FileName + suffix)))
            File.Move(FileName + suffix, target + suffix, overwrite: true);
    }

    /// <summary>An unopened connection for inspecting a file that is not in use.</summary>
    internal static SqliteConnection ForReading(string file) => new(new SqliteConnectionStringBuilder
    {
        DataSource = file,
        Mode = SqliteOpenMode.ReadOnly,
        Pooling = false,
    }.ToString());

    internal static bool IsSound(SqliteConnection connection)
    {
        using SqliteCommand check = connection.CreateCommand();
        check.CommandText = "PRAGMA integrity_check(1)";
        return (string?)check.ExecuteScalar() == "ok" && HasWholeTexts(connection);
    }

    internal static bool HasAccount(SqliteConnection connection) =>
        HasTable(connection, "player") && Number(connection, "SELECT count(*) FROM player") > 0;

    /// <summary>SQLite detects damage to its own structure, but not inside a long text value.</summary>
    private static bool HasWholeTexts(SqliteConnection connection)
    {
        if (!HasTable(connection, "user_data"))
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

    private static bool HasTable(SqliteConnection connection, string name) =>
        Number(connection, $"SELECT count(*) FROM sqlite_master WHERE type = 'table' AND name = '{name}'") > 0;

    private static long Number(SqliteConnection connection, string sql)
    {
        using SqliteCommand find = connection.CreateCommand();
        find.CommandText = sql;
        return Convert.ToInt64(find.ExecuteScalar(), CultureInfo.InvariantCulture);
    }

    private static void Run(SqliteConnection connection, string sql)
    {
        using SqliteCommand command = connection.CreateCommand();
        command.CommandText = sql;
        command.ExecuteNonQuery();
    }
}
