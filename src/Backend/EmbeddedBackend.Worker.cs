/*
 * Carries requests from the caller's thread to the database and their answers back. Send puts a
 * request into _sent and, if there is a worker thread, into _work as well. TryServe runs its work
 * and leaves a delegate in Answer, which Pump later runs on the caller's thread, in the order of
 * sending. Without a worker thread, Pump serves the queue itself first. Storage trouble leaves a
 * request unanswered, and those behind it wait until a retry succeeds or a decision arrives
 * through Decide.
 */
using System.Collections.Concurrent;
using Microsoft.Data.Sqlite;

namespace Backend;

public sealed partial class EmbeddedBackend
{
    private static readonly TimeSpan s_retryDelay = TimeSpan.FromMilliseconds(500);

    /// <summary>Of the last backend, if it still waits for the disk.</summary>
    private static Thread? s_lateWorker;

    private readonly Queue<Request> _sent = new();
    private readonly BlockingCollection<Request> _work = [];
    private readonly AutoResetEvent _wake = new(initialState: false);
    private readonly Thread? _worker;

    /// <summary>
    /// The serving thread reports trouble here for the caller to read; _decision goes the opposite
    /// way.
    /// </summary>
    private volatile StorageProblem? _problem;
    private volatile Action? _decision;
    private volatile bool _closing;
    private long _frame;

    public StorageProblem? Problem => _problem;

    public string? FoundFile => _database.Found.Name;

    /// <summary>True when no request is pending.</summary>
    public bool IsIdle => _sent.Count == 0;

    public void Pump()
    {
        _frame++;
        if (_worker is null)
            ServeSent();

        // Only the head is looked at, so one unfinished request holds back those behind it. A
        // request sent from inside an answer carries the current frame and waits for the next
        // Pump, which keeps this loop from running on.
        while (_sent.TryPeek(out Request? request) && request.Frame < _frame && request.Answer is { } answer
            && request.NotBefore <= _settings.UtcNow())
        {
            // Removed before the answer runs, so that a callback that throws or looks at IsIdle
            // doesn't find it still pending.
            _sent.Dequeue();
            if (!request.IsLost)
                answer();
        }
    }

    public void ForgetFoundFile() => _database.Found.Forget();

    public void RestoreCopy() => Decide(StorageTrouble.Damaged, _database.RestoreCopy);

    public void StartOver() => Decide(StorageTrouble.Damaged, _database.StartOver);

    public void UndoTimeLeap() => Decide(StorageTrouble.ClockWasAhead, _database.UndoLeap);

    public void KeepTimeLeap() => Decide(StorageTrouble.ClockWasAhead, _database.KeepLeap);

    /// <summary>Finishes pending requests without delivering their responses.</summary>
    public void Dispose()
    {
        if (_closing)
            return;

        if (_worker is null)
        {
            ServeSent();
            _database.Dispose();
        }

        // Set before the wake-up, so that a worker waiting for a retry makes one more attempt and
        // then gives up.
        _closing = true;
        _work.CompleteAdding();
        _wake.Set();
        if (_worker?.Join(_settings.LongestFarewell) == false)
        {
            // The queue and the event stay undisposed, because the worker still uses them. The
            // next backend's worker waits for this one to end.
            s_lateWorker = _worker;
            return;
        }

        _work.Dispose();
        _wake.Dispose();
    }

    private void Decide(StorageTrouble about, Action decision)
    {
        if (_problem?.Trouble != about)
            return;

        // Only stored here; TryServe runs it before the next attempt, on the thread that owns the
        // database work.
        _decision = decision;
        _wake.Set();
    }

    private void Send(RequestKind kind, Action<BackendError> fail, Func<Action> work) => Send(new Request(kind, work, fail));

    private void Send(Request request)
    {
        ObjectDisposedException.ThrowIf(_closing, this);
        NeedsCommit |= IsChange(request.Kind);
        Faults.Apply(request);
        request.Frame = _frame;
        _sent.Enqueue(request);
        if (_worker is not null)
            _work.Add(request);
    }

    private Thread StartWorker()
    {
        // Read before the thread starts, since a later Dispose may put this very worker into the
        // field, and it would then wait for itself.
        Thread? last = s_lateWorker;
        var worker = new Thread(() =>
        {
            last?.Join();
            ServeWork();
            // Not in Dispose, which may give up before: the lock would keep out the next backend of this process.
            StorageException.Ignore(_database.Dispose);
        })
        {
            IsBackground = true,
            Name = "Backend",
        };
        worker.Start();
        return worker;
    }

    private void ServeWork()
    {
        foreach (Request request in _work.GetConsumingEnumerable())
        {
            while (!TryServe(request))
            {
                // Later requests build on this one.
                if (_closing)
                    return;
                _wake.WaitOne(s_retryDelay);
            }
        }
    }

    private void ServeSent()
    {
        foreach (Request request in _sent)
        {
            // A request may have been served already but still be held back, for instance by
            // NotBefore.
            if (request.Answer is null && !TryServe(request))
                return;
        }
    }

    /// <returns>False while the storage is unavailable; the request stays queued and is retried.</returns>
    private bool TryServe(Request request)
    {
        if (_problem is { NeedsDecision: true } && _decision is null)
            return false;

        try
        {
            // Taken out in one step so that it runs once, and inside the try so that its own
            // storage errors are sorted like those of the request.
            Interlocked.Exchange(ref _decision, null)?.Invoke();
            request.Answer = request.Work();
            _problem = null;
        }
        catch (BackendException error)
        {
            request.Answer = Failure(request, error.Code, error.Message);
        }
        catch (StorageException error)
        {
            _problem = error.Problem;
            return false;
        }
        catch (SqliteException error) when (StorageException.IsDamage(error))
        {
            _database.GiveUpFile();
            return false;
        }
        catch (Exception error) when (_database.TroubleOf(error) is { } kind)
        {
            _problem = new StorageProblem(kind);
            return false;
        }
        catch (Exception error)
        {
            request.Answer = Failure(request, BackendErrorCode.Unknown, error.Message);
        }

        // The answer is set already, so Pump may deliver it while this still runs, and a storage
        // error here no longer changes it.
        if (request.Afterwards is { } afterwards)
            StorageException.Ignore(afterwards);
        return true;
    }

    private static Action Failure(Request request, BackendErrorCode code, string message) =>
        () => request.Fail(new BackendError(code, message, $"/Client/{request.Kind}"));
}
