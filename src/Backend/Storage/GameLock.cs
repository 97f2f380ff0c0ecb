namespace Backend;

/// <summary>
/// Keeps a second game out of the folder. A line in the locked file records that an account exists, so that an emptied folder isn't
/// mistaken for a new game.
/// </summary>
internal sealed class GameLock(string file) : IDisposable
{
    private FileStream? _held;

    public bool KnowsAccount => _held is { Length: > 0 };

    /// <exception cref="StorageException">Another game holds it.</exception>
    public void Take()
    {
        try
        {
            _held ??= new FileStream(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException error) when (StorageException.IsSharingViolation(error))
        {
            throw new StorageException(new StorageProblem(StorageTrouble.OpenElsewhere), error);
        }
    }

    /// <summary>If the file is gone, another game may have begun in a new folder.</summary>
    /// <exception cref="StorageException">One has.</exception>
    public void TakeAgainIfGone()
    {
        if (!IsInPlace())
            Dispose();
        Take();
    }

    public void RememberAccount(bool exists)
    {
        if (_held is null || KnowsAccount == exists)
            return;

        _held.SetLength(0);
        if (exists)
            _held.Write("account"u8);
        _held.Flush(flushToDisk: true);
    }

    public void Dispose()
    {
        _held?.Dispose();
        _held = null;
    }

    /// <summary>Whether the file is still the one that was locked. Letting go of it to find out would let in a game that waits.</summary>
    private bool IsInPlace()
    {
        if (_held is null)
            return false;

        // No copy of the file has this time.
        DateTime mark = File.GetLastWriteTimeUtc(_held.SafeFileHandle).AddSeconds(2);
        File.SetLastWriteTimeUtc(_held.SafeFileHandle, mark);
        return File.GetLastWriteTimeUtc(file) == File.GetLastWriteTimeUtc(_held.SafeFileHandle);
    }
}
