/*
 * Stamps the server time in the save when the player pauses and, on resuming, adds the length of
 * the pause to UserPauseTime, which GetGameDateTime subtracts, so the game's timers go on from
 * where they stood. Pausing shows a menu under an input lock and finishes in a routine; resuming
 * asks the server for the time and finishes in the response handler. GameSave.HasPaused decides
 * which of the two may start.
 */
using System.Collections;
using Engine;
using Screens;

/// <content>The player pauses the household and resumes it from the menu. Paused time is subtracted from the game clock.</content>
public sealed partial class GameSystem
{
    public static void PauseSimulation()
    {
        if (Instance == null || GameSave.HasPaused())
            return;
        // At once: whoever lets the family nap is about to leave. The picture may take its time.
        GameSave.UserPausedAt = GetRealServerDateTime();
        GameSave.SimCompleted = false;
        GameSave.PauseCount += 1;
        // Comes after the three fields are set, so that the save already holds the pause if the
        // game is closed during the wait.
        SaveController.ForceSave();
        ScreenManager.Instance.GetScreenInstance<PausingMenu>().Open();
        InputLock();
        if (ActiveGameControl is { } active)
        {
            Log.Info($"current scene {active.GameScene}");
            if (active.GameScene == GameScenes.GAME)
                GameController.SetClosing();
        }

        Instance!.StartRoutine(waitToPause());
    }

    public static void UnpauseSimulation()
    {
        if (Instance == null || !GameSave.HasPaused())
            return;
        InputLock();
        EventManager.Cloud.GetTimeResponse += Instance!.HandleGetTimeForGameUnpause;
        EventManager.Cloud.OnGetTimeRequest();
    }

    private static IEnumerator waitToPause()
    {
        yield return Wait.For(3);
        AnalyticSystem.ReportEvent("GAME.PAUSE_GAME", new Dictionary<string, object>
        {
            ["localDeviceTime"] = NearestHour(),
            ["count"] = GameSave.PauseCount,
        });
        ScreenManager.Instance.GetScreenInstance<PausingMenu>().Close();
        InputUnlock();
        if (ActiveGameControl is { GameScene: GameScenes.GAME })
            GameControlAccess.ResetGame();
        else
            MenuControl.UpdatePauseState();
    }

    private void HandleGetTimeForGameUnpause(DateTime time)
    {
        EventManager.Cloud.GetTimeResponse -= HandleGetTimeForGameUnpause;
        // Taken before UserPausedAt is cleared, then added to the earlier pauses: 2 hours on top
        // of 3 make 5.
        TimeSpan pausedFor = GameSave.HasPausedFor();
        AnalyticSystem.ReportEvent("GAME.UNPAUSE_GAME", new Dictionary<string, object>
        {
            ["timeSincePause"] = (int)MathF.Round((float)pausedFor.TotalHours),
            ["localDeviceTime"] = NearestHour(),
        });
        GameSave.UserPausedAt = default;
        GameSave.UserPauseTime += pausedFor;
        InputUnlock();
        GameControlAccess.GotoGame();
        GameControlAccess.ShowHudSoon();
    }

    /// <summary>
    /// Hour truncates, so half an hour is added to round: 14:29 gives 14, 14:30 gives 15 and 23:45
    /// gives 0.
    /// </summary>
    private static int NearestHour() => Clock.LocalNow.AddMinutes(30).Hour;
}
