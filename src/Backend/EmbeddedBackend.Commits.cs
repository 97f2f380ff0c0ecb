namespace Backend;

/// <content>
/// No transaction stays open between requests, because a full disk would roll it back with changes that were already answered. Each request
/// repeats the deferred statements in a transaction of its own instead.
/// </content>
public sealed partial class EmbeddedBackend
{
    // Accessed only by the worker.
    private readonly List<Statement> _deferred = [];

    public bool DefersCommits { get; set; }

    public bool NeedsCommit { get; private set; }

    public void Commit(Checkpoint checkpoint, Action ok, Action<BackendError> fail)
    {
        NeedsCommit = false;
        Send(new Request(RequestKind.Checkpoint, () =>
        {
            InTransaction((store, player) => Store(checkpoint, store, player), commitsNow: true);
            return ok;
        }, fail)
        {
            Afterwards = () => _database.Copy(),
        });
    }

    public void KeepUnreadable(string key, string text) => Send(RequestKind.KeepUnreadable, static _ => { }, () =>
    {
        _database.KeepUnreadable(key, text);
        return static () => { };
    });

    public void OfferCopy(Action<bool> answer) => Send(RequestKind.OfferCopy, _ => answer(false), () =>
    {
        bool isReplaced = _database.OfferOtherCopy();
        if (isReplaced)
        {
            _player = null;
            _deferred.Clear();
        }

        return () =>
        {
            IsLoggedIn &= !isReplaced;
            answer(isReplaced);
        };
    });

    private static bool IsChange(RequestKind kind) => kind is RequestKind.LinkSocial or RequestKind.UnlinkSocial or RequestKind.UnlinkDevice
        or RequestKind.Time or RequestKind.RemoveUserData or RequestKind.WriteUserData or RequestKind.Script;

    private bool Store(Checkpoint checkpoint, PlayerStore store, string player)
    {
        foreach (string key in checkpoint.Removed)
            store.RemoveUserData(player, key);
        foreach ((string key, string value) in checkpoint.Written)
            store.WriteUserData(player, key, value);
        store.SetUnsent(player, checkpoint.Unsent);

        // Else a clock that is set back would take the game to a time before that of its own save.
        GetServerTime(store);
        return true;
    }

    /// <summary>Runs changes for the logged-in player atomically.</summary>
    private T InTransaction<T>(Func<PlayerStore, string, T> work, bool commitsNow = false)
    {
        string player = _player ?? throw new BackendException(BackendErrorCode.NotLoggedIn, "Nobody is logged in");
        return InTransaction(store => work(store, player), commitsNow);
    }

    private T InTransaction<T>(Func<PlayerStore, T> work, bool commitsNow = false)
    {
        using var store = new PlayerStore(_database.Connection);
        store.Repeat(_deferred);
        T result = work(store);
        if (DefersCommits && !commitsNow)
        {
            _deferred.AddRange(store.Changes);
            return result;
        }

        if (store.Changes.Count + _deferred.Count > 0)
            _database.Commit(store, _deferred);
        _deferred.Clear();
        return result;
    }
}
