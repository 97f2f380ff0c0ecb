using Microsoft.Data.Sqlite;

namespace Backend;

/// <summary>The open database once more, in memory: whatever becomes of its file, it can be written anew.</summary>
internal sealed class MemoryCopy : IDisposable
{
    public MemoryCopy(SqliteConnection source)
    {
        Connection.Open();
        source.BackupDatabase(Connection);
        Connection.Run("PRAGMA foreign_keys = ON");
    }

    public SqliteConnection Connection { get; } = new("Data Source=:memory:");

    public bool HasAccount => DatabaseCheck.HasAccount(Connection);

    /// <summary>Follows a commit to the file.</summary>
    public void Repeat(IEnumerable<Statement> changes)
    {
        using var store = new PlayerStore(Connection);
        store.Repeat(changes);
        store.Commit();
    }

    /// <param name="replaced">Where the file is kept that lies there now; null if there is none.</param>
    public void WriteTo(string file, string? replaced) => SaveCopies.WriteWhole(Connection, file, replaced);

    /// <summary>Whether a file holds the same household, read from the disk.</summary>
    public bool IsIn(string file)
    {
        if (!File.Exists(file))
            return false;

        try
        {
            using SqliteConnection found = DatabaseFile.ForReading(file);
            found.Open();
            return DatabaseCheck.IsSound(found) && DatabaseCheck.HasAccount(found) == HasAccount
                && CommitCount.Of(found) == CommitCount.Of(Connection) && SaveCopies.SealsOf(found) == SaveCopies.SealsOf(Connection);
        }
        catch (Exception error) when (StorageException.TroubleOf(error) is not StorageTrouble.Locked)
        {
            // Whatever can't be read isn't ours, not even if it is a database.
            return false;
        }
    }

    public void Dispose() => Connection.Dispose();
}
