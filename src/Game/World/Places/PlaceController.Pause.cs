/// <content>Going to the background and coming back.</content>
public abstract partial class PlaceController
{
    protected const string RestartSaveLock = "game_restart";
    private const string PauseSaveLock = "application_paused";
    private const int AwayMinutes = 5;

    /// <summary>Applies while the restart lock is held, such as during an ad.</summary>
    private const int AwayMinutesLocked = 20;

    protected int restartLock;
    private DateTime pausedTime = Engine.Clock.UtcNow;

    // The window may never come back, so everything is uploaded before saving pauses.
    private void HandlePause(bool pause)
    {
        DateTime now = GameSystem.GetGameDateTime();
        if (pause)
        {
            pausedTime = now;
            SaveController.ForceSave(saveEvenWhenLocked: true);
            SaveController.LockSave(PauseSaveLock);
            return;
        }

        double away = (now - pausedTime).TotalMinutes;
        SaveController.UnlockSave(PauseSaveLock);
        bool isLong = away >= (restartLock > 0 ? AwayMinutesLocked : AwayMinutes);

        // What can't be stored is only in memory, and a restart would forget it.
        if (isLong && !PlayFabClientPlugin.TellIfNothingCanBeStored())
        {
            ready = false;
            Restart();
            return;
        }

        restartLock = 0;
    }

    protected static void Restart()
    {
        SaveController.LockSave(RestartSaveLock);
        GameSystem.InputUnlock();
        GameControlAccess.SetAutoPlay();
        GameControlAccess.ResetGame();
    }
}
