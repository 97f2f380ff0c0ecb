/// <content>Going to the background and coming back.</content>
public abstract partial class PlaceController
{
    protected const string RestartSaveLock = "game_restart";
    private const string PauseSaveLock = "application_paused";
    private const int AwayMinutes = 5;

    /// <summary>Applies while the restart lock is held, such as during an ad.</summary>
    private const int AwayMinutesLocked = 20;

    protected int restartLock;

    /// <summary>Null while the player is here.</summary>
    private DateTime? pausedTime;

    /// <summary>The household lives on in the background, so that after a while its place opens anew.</summary>
    protected virtual void ReturnAfter(TimeSpan away)
    {
        bool isLong = away.TotalMinutes >= (restartLock > 0 ? AwayMinutesLocked : AwayMinutes);

        // What can't be stored is only in memory, and a restart would forget it.
        if (isLong && !PlayFabClientPlugin.TellIfNothingCanBeStored())
        {
            ready = false;
            Restart();
            return;
        }

        restartLock = 0;
    }

    // The window may never come back, so everything is uploaded before saving pauses.
    private void HandlePause(bool pause)
    {
        DateTime now = GameSystem.GetGameDateTime();
        if (pause)
        {
            // It may go away again before the server has told the time.
            pausedTime ??= now;
            SaveController.ForceSave(saveEvenWhenLocked: true);
            SaveController.LockSave(PauseSaveLock);
            return;
        }

        TimeSpan away = now - (pausedTime ?? now);
        pausedTime = null;
        SaveController.UnlockSave(PauseSaveLock);
        ReturnAfter(away);
    }

    protected static void Restart()
    {
        SaveController.LockSave(RestartSaveLock);
        GameSystem.InputUnlock();
        GameControlAccess.SetAutoPlay();
        GameControlAccess.ResetGame();
    }
}
