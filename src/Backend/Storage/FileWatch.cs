using System.Runtime.InteropServices;
using Microsoft.Data.Sqlite;

namespace Backend;

/// <summary>Notices when another program has replaced, deleted or rewritten the file of an open database. SQLite itself wouldn't.</summary>
internal sealed partial class FileWatch(string file, SqliteConnection connection)
{
    /// <summary>SQLITE_FCNTL_HAS_MOVED: whether the path leads to another file by now, or to none.</summary>
    private const int HasMoved = 20;

    // Without its log, nothing could mend a file that is half written when the game is killed.
    private readonly string[] _beside = [.. new[] { file + "-wal", file + "-shm" }.Where(File.Exists)];

    private (long Length, DateTime Written) _known = StateOf(file);

    public bool IsReplaced => !Array.TrueForAll(_beside, File.Exists)
        || (Control(connection.Handle!.DangerousGetHandle(), "main", HasMoved, out int hasMoved) == 0 && hasMoved != 0);

    /// <summary>Whether the file has changed since <see cref="Remember"/>.</summary>
    public bool IsChanged => _known != StateOf(file);

    public void Remember() => _known = StateOf(file);

    private static (long, DateTime) StateOf(string file)
    {
        var state = new FileInfo(file);
        return state.Exists ? (state.Length, state.LastWriteTimeUtc) : default;
    }

    [LibraryImport("e_sqlite3", EntryPoint = "sqlite3_file_control", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int Control(nint database, string name, int question, out int answer);
}
