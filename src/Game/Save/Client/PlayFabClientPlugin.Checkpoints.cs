using System.Diagnostics;
using Engine;
using Engine.Interface;

/// <content>The backend writes to the disk only at checkpoints: moments when nothing is half done. See docs/saving.md.</content>
public sealed partial class PlayFabClientPlugin
{
    /// <summary>Seconds after which a checkpoint is due, though nothing was uploaded: a record may have changed.</summary>
    private const double LongestInterval = 5;

    /// <summary>Seconds after which the long lists are searched for changes too.</summary>
    private const double ThoroughInterval = 30;

    private int _checkpointsUnderWay;
    private double _lastCheckpoint, _lastSearch;

    /// <summary>For a disk that doesn't answer.</summary>
    internal static TimeSpan LongestWait { get; set; } = TimeSpan.FromSeconds(10);

    private bool MayStore => _backend.IsLoggedIn && SaveController.MayStore;

    protected override void OnLateFrame()
    {
        bool isDue = _backend.NeedsCommit || Clock.SinceStart - _lastCheckpoint > LongestInterval;
        if (isDue && MayStore && cs_queue.Count == 0 && !SaveController.SaveLocked)
            SendCheckpoint(isThorough: Clock.SinceStart - _lastSearch > ThoroughInterval);
    }

    /// <param name="isThorough">Whether the long lists are searched for changes too, which takes a millisecond.</param>
    private void SendCheckpoint(bool isThorough)
    {
        _checkpointsUnderWay++;
        _lastCheckpoint = Clock.SinceStart;
        if (isThorough)
            _lastSearch = _lastCheckpoint;
        _backend.Commit(SaveController.TakeCheckpoint(isThorough), () =>
        {
            _checkpointsUnderWay--;
            _storageNotice.HandleStored();
        }, error =>
        {
            _checkpointsUnderWay--;
            HandleError(error, RequestId.Upload, 0);
        });
    }

    /// <summary>Runs the waiting scripts and stores the game as it is then, whatever ordinary locks are held. Blocks meanwhile.</summary>
    /// <returns>False if the storage is in trouble.</returns>
    private bool StoreEverything()
    {
        // Ends the edit of a text field, which stores what was typed.
        Focus.Current = null;
        if (!PumpUntil(() => cs_queue.Count == 0 || !MayStore))
            return false;
        if (MayStore)
            SendCheckpoint(isThorough: true);
        return PumpUntil(() => _checkpointsUnderWay == 0);
    }

    /// <inheritdoc cref="StoreEverything"/>
    internal static void StoreNow()
    {
        if (Instance is { Enabled: true, MayStore: true } client)
            client.StoreEverything();
    }

    private bool PumpUntil(Func<bool> isDone)
    {
        long start = Stopwatch.GetTimestamp();
        while (!isDone())
        {
            DeliverAnswers();
            if (_backend.Problem is not null || Stopwatch.GetElapsedTime(start) > LongestWait)
                return isDone();
            Thread.Sleep(1);
        }

        return true;
    }

    private bool MayQuit()
    {
        if (!MayStore || StoreEverything())
            return true;

        _storageNotice.AskBeforeClosing(_backend);
        return false;
    }

    // No frames run in the background, and the game may restart when it comes back.
    private void HandlePaused(bool isPaused)
    {
        if (isPaused)
            StoreEverything();
        else
            _storageNotice.Repeat();
    }

    // The world is paused first, so all is stored by now. This leaves the save as a single complete file that players can copy.
    private void HandleClosing()
    {
        Enabled = false;
        World.Paused -= HandlePaused;
        _backend.Dispose();
    }
}
