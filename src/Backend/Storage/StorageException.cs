using Microsoft.Data.Sqlite;

namespace Backend;

/// <summary>The player data can't be reached at the moment; the request is retried later.</summary>
internal sealed class StorageException(StorageProblem problem, Exception? cause = null) : Exception(problem.ToString(), cause)
{
    private const int Busy = 5;
    private const int Locked = 6;
    private const int ReadOnly = 8;
    private const int DiskError = 10;
    private const int Corrupt = 11;
    private const int Full = 13;
    private const int CannotOpen = 14;
    private const int NotADatabase = 26;

    public StorageProblem Problem { get; } = problem;

    public static bool IsDamage(SqliteException error) => error.SqliteErrorCode is Corrupt or NotADatabase;

    /// <summary>Runs work that is only a safety net, such as a backup: a failure of the storage must not stop what it protects.</summary>
    public static void Ignore(Action work)
    {
        try
        {
            work();
        }
        catch (Exception error) when (error is StorageException or SqliteException or IOException or UnauthorizedAccessException)
        {
            // The next occasion tries again.
        }
    }

    /// <summary>Classifies an error that waiting or the player can resolve; null for a bug in our code.</summary>
    public static StorageTrouble? TroubleOf(Exception error) => error switch
    {
        SqliteException { SqliteErrorCode: Full } => StorageTrouble.DiskFull,
        SqliteException { SqliteErrorCode: ReadOnly or CannotOpen } => StorageTrouble.ReadOnly,
        SqliteException { SqliteErrorCode: Busy or Locked } => StorageTrouble.Locked,
        SqliteException { SqliteErrorCode: DiskError } => StorageTrouble.DiskError,
        UnauthorizedAccessException => StorageTrouble.ReadOnly,
        IOException io => IsFull(io) ? StorageTrouble.DiskFull : StorageTrouble.ReadOnly,
        _ => null,
    };

    // EWOULDBLOCK on Linux and macOS; ERROR_SHARING_VIOLATION and ERROR_LOCK_VIOLATION on Windows.
    public static bool IsSharingViolation(IOException error) => (error.HResult & 0xFFFF) is 11 or 35 or 32 or 33;

    // ENOSPC and EDQUOT on Linux, ERROR_DISK_FULL and ERROR_HANDLE_DISK_FULL on Windows.
    private static bool IsFull(IOException error) => (error.HResult & 0xFFFF) is 28 or 122 or 112 or 39;
}
