using Microsoft.Data.Sqlite;

namespace Backend;

/// <summary>
/// The database in play, and the same in memory. SQLite itself wouldn't notice that another program has replaced or damaged the file;
/// here it is then written anew.
/// </summary>
internal sealed class MirroredDatabase(DatabaseFile file, SqliteConnection connection, CommitCount commits) : IDisposable
{
    private readonly MemoryCopy _memory = new(connection);

    // Null while the file has to be written anew.
    private SqliteConnection? _connection = connection;
    private FileWatch _watch = new(file.Name, connection);

    public SqliteConnection Connection => _connection ?? throw new InvalidOperationException("Write the file anew first");

    /// <summary>Holds what was committed, whatever has become of the file.</summary>
    public SqliteConnection Memory => _memory.Connection;

    public bool HasAccount => _memory.HasAccount;

    /// <param name="repeated">The statements that the store has repeated.</param>
    public void Commit(PlayerStore store, IEnumerable<Statement> repeated)
    {
        long count = CommitCount.Raise(store);
        store.Commit();
        _memory.Repeat([.. repeated, .. store.Changes]);
        StorageException.Ignore(() =>
        {
            commits.Remember(count);

            // Leaves as little as possible in the log: damage there goes unnoticed by SQLite, and players copy the main file alone.
            Connection.Run("PRAGMA wal_checkpoint(TRUNCATE)");
        });
        _watch.Remember();
    }

    /// <summary>Whether the file still holds what was committed.</summary>
    public bool IsInFile()
    {
        if (_connection is null || _watch.IsReplaced)
            return false;
        if (!_watch.IsChanged)
            return true;
        if (!_memory.IsIn(file.Name))
            return false;

        _watch.Remember();
        return true;
    }

    /// <summary>SQLite has met damage in the file.</summary>
    public void GiveUpFile()
    {
        _connection?.Dispose();
        _connection = null;
    }

    /// <summary>Writes the file from memory, unless it already holds the same. <see cref="Reopen"/> comes next.</summary>
    /// <returns>Where that is kept which had taken its place; null if there was nothing.</returns>
    public string? WriteAnew(DamagedFolder damaged)
    {
        GiveUpFile();
        if (_memory.IsIn(file.Name))
            return null;

        file.DeleteBeside();
        string? found = file.Exists ? damaged.NameForDatabase() : null;
        _memory.WriteTo(file.Name, found);
        return found;
    }

    public void Reopen()
    {
        SqliteConnection connection = file.Connect();
        connection.Open();
        DatabaseFile.SetUp(connection);
        _watch = new FileWatch(file.Name, connection);
        _connection = connection;
    }

    public void Dispose()
    {
        GiveUpFile();
        _memory.Dispose();
    }
}
