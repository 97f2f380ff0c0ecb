using Microsoft.Data.Sqlite;

namespace Backend;

/// <summary>
/// The database of one installation. It is locked to one running game, checked before use, moved aside when damaged, and backed up
/// periodically and on closing. Should another program replace or damage it meanwhile, it is written anew from memory.
/// </summary>
internal sealed class PlayerDatabase(string folder, Func<DateTime> utcNow) : IDisposable
{
    private const int LeastFreeBytes = 64 * 1024;

    private static readonly TimeSpan s_copyInterval = TimeSpan.FromMinutes(30);

    private readonly DatabaseFile _file = new(Path.Combine(folder, "player.db"));
    private readonly GameLock _lock = new(Path.Combine(folder, "game.lock"));
    private readonly DamagedFolder _damaged = new(Path.Combine(folder, "damaged"), utcNow);
    private readonly SaveCopies _copies = new(Path.Combine(folder, "copies"), utcNow);
    private readonly TimeLeaps _leaps = new(Path.Combine(folder, "before-absences"), utcNow);
    private readonly CommitCount _commits = new(Path.Combine(folder, "commit-count"));
    private MirroredDatabase? _open;
    private TimeLeaps.Leap? _mistakenLeap;
    private DateTime _lastCopy;
    private bool _hasChangedSinceCopy;
    private bool _isRejected;

    /// <summary>Whether the write-ahead log was found damaged on opening, so that the last changes before a crash are missing.</summary>
    public bool HasLostChanges { get; private set; }

    public FoundFile Found { get; } = new(Path.Combine(folder, "found"));

    /// <summary>Opens the database if need be.</summary>
    /// <exception cref="StorageException">It can't be used now; another call may succeed.</exception>
    public SqliteConnection Connection
    {
        get
        {
            if (_open is null)
                _open = Open();
            else if (!_open.IsInFile())
                WriteAnew(_open);
            return _open.Connection;
        }
    }

    /// <summary>Without this, an emptied folder would be mistaken for a new game.</summary>
    public void RememberAccount(bool exists) => _lock.RememberAccount(exists);

    /// <param name="repeated">The statements that the store has repeated.</param>
    public void Commit(PlayerStore store, IEnumerable<Statement> repeated)
    {
        _open!.Commit(store, repeated);
        _hasChangedSinceCopy = true;
    }

    /// <summary>SQLite has met damage in the open file. The next use writes it anew.</summary>
    public void GiveUpFile() => _open?.GiveUpFile();

    /// <summary>Keeps a saved text that the game can't read, so that it outlasts the next write to its key.</summary>
    public void KeepUnreadable(string key, string text) => _damaged.KeepText(key, text);

    /// <summary>Classifies an error. SQLite reports some full disks as faulty or read-only.</summary>
    public StorageTrouble? TroubleOf(Exception error)
    {
        StorageTrouble? trouble = StorageException.TroubleOf(error);
        return error is SqliteException && trouble is StorageTrouble.DiskError or StorageTrouble.ReadOnly && IsDiskFull()
            ? StorageTrouble.DiskFull
            : trouble;
    }

    /// <summary>Makes a backup if the last one is old enough or <paramref name="now"/> is true.</summary>
    public void Copy(bool now = false)
    {
        if (_open is null || (!now && (utcNow() - _lastCopy).Duration() < s_copyInterval))
            return;

        // Set first, so that a failing backup isn't retried on every request.
        _lastCopy = utcNow();

        // Not from the file, whose damage may have gone unnoticed.
        _copies.Make(_open.Memory);
        _hasChangedSinceCopy = false;
    }

    /// <summary>Deletes the backups, so that nothing of a deleted account remains.</summary>
    public void DeleteCopies()
    {
        _copies.DeleteAll();
        _leaps.ForgetAll();
        Found.Forget();
        _damaged.Delete();
    }

    /// <summary>Offers the newest backup with other content, because the game can't load this one.</summary>
    /// <returns>True once the player has taken it; false if there is none.</returns>
    /// <exception cref="StorageException">The player has to choose first.</exception>
    public bool OfferOtherCopy()
    {
        if (_isRejected)
        {
            _isRejected = false;
            return true;
        }

        if (_copies.NewestOther(Connection) is not { } copy)
            return false;

        _isRejected = true;
        throw new StorageException(new StorageProblem(StorageTrouble.Damaged, copy.MadeAt));
    }

    /// <summary>Replaces the damaged database with the newest intact backup.</summary>
    public void RestoreCopy()
    {
        if (_isRejected)
        {
            _copies.SetAsideEqual(Connection, _damaged.Create());
            Close();
            _file.MoveTo(_damaged.NameForDatabase());
        }

        if (_copies.NewestSound() is { } copy)
            _file.ReplaceWith(copy.FileName);
    }

    /// <summary>The next open creates an empty database; the damaged file is kept.</summary>
    public void StartOver() => _lock.RememberAccount(exists: false);

    /// <summary>Goes back to the household from before the clock was ahead. The one that is given up is kept aside.</summary>
    public void UndoLeap()
    {
        File.Copy(_file.Name, _damaged.NameForDatabase(), overwrite: true);
        _file.ReplaceWith(_mistakenLeap!.FileName);
        _leaps.ForgetAll();
    }

    public void KeepLeap() => _leaps.ForgetAll();

    public void Dispose()
    {
        if (_open is not null)
            StorageException.Ignore(() => _ = Connection);
        if (_hasChangedSinceCopy)
            StorageException.Ignore(() => Copy(now: true));
        Close();
        _lock.Dispose();
    }

    private void Close()
    {
        _open?.Dispose();
        _open = null;
    }

    private MirroredDatabase Open()
    {
        Directory.CreateDirectory(folder);
        _lock.Take();
        if (_lock.KnowsAccount && !_file.Exists)
            throw Damaged();

        // Without a log, a database with fewer commits is one that the player has restored.
        bool hasLog = _file.HasLog;
        SqliteConnection connection = _file.Connect();
        try
        {
            connection.Open();
            if (DatabaseLayout.IsFromNewerGame(connection) && DatabaseCheck.HasSoundPages(connection))
                throw new StorageException(new StorageProblem(StorageTrouble.FromNewerGame));
            if (DatabaseCheck.IsSound(connection) && (!_lock.KnowsAccount || DatabaseCheck.HasAccount(connection)))
                return Prepare(connection, hasLog);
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
        _file.MoveTo(_damaged.NameForDatabase());
        throw Damaged();
    }

    private MirroredDatabase Prepare(SqliteConnection connection, bool hasLog)
    {
        DatabaseFile.SetUp(connection);
        if (hasLog && connection.HasTable("meta") && _commits.IsAheadOf(connection))
            KeepDamagedLog();
        DatabaseLayout.Upgrade(connection);
        CheckClock(connection);
        return new MirroredDatabase(_file, connection, _commits);
    }

    private StorageException Damaged() => new(new StorageProblem(StorageTrouble.Damaged, _copies.NewestSound()?.MadeAt));

    private void KeepDamagedLog()
    {
        HasLostChanges = true;
        StorageException.Ignore(() => File.Copy(_file.LogName, _damaged.NameForDatabase() + "-wal", overwrite: true));
    }

    private void CheckClock(SqliteConnection connection)
    {
        _mistakenLeap = _leaps.FindMistaken(connection);
        if (_mistakenLeap is not null)
            throw new StorageException(new StorageProblem(StorageTrouble.ClockWasAhead, _mistakenLeap.From));
        StorageException.Ignore(() => _leaps.CopyIfLeaping(connection));
    }

    /// <summary>Another program has taken the household's place, perhaps with a whole folder of its own.</summary>
    private void WriteAnew(MirroredDatabase open)
    {
        Directory.CreateDirectory(folder);
        _lock.TakeAgainIfGone();
        if (open.WriteAnew(_damaged) is { } found)
            Found.Remember(found);
        _lock.RememberAccount(open.HasAccount);
        open.Reopen();
    }

    /// <summary>Tries it out: where the player has a quota, the disk may show free space and yet take nothing more.</summary>
    private bool IsDiskFull()
    {
        try
        {
            using var trial = new FileStream(
                Path.Combine(folder, "unfinished"),
                FileMode.Create,
                FileAccess.Write,
                FileShare.ReadWrite,
                bufferSize: 0,
                FileOptions.DeleteOnClose);
            trial.Write(new byte[LeastFreeBytes]);
            // A network drive answers only now.
            trial.Flush(flushToDisk: true);
            return false;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return StorageException.TroubleOf(error) is StorageTrouble.DiskFull;
        }
    }
}
