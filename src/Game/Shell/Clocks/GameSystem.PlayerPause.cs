using System.Collections;
using Engine;
using Screens;

/// <content>The player pauses the household and resumes it from the menu. Paused time is subtracted from the game clock.</content>
public sealed partial class GameSystem
{
    private bool waitingOnSave;
    private bool waitingOnCurrencies;

    public static void PauseSimulation()
    {
        if (Instance == null || GameSave.HasPaused())
            return;
        // At once: whoever lets the family nap is about to leave. The picture may take its time.
        GameSave.UserPausedAt = GetRealServerDateTime();
        GameSave.SimCompleted = false;
        GameSave.PauseCount += 1;
        SaveController.ForceSave();
        ScreenManager.Instance.GetScreenInstance<PausingMenu>().Open();
        InputLock();
        if (ActiveGameControl is { } active)
        {
            Log.Info($"current scene {active.GameScene}");
            if (active.GameScene == GameScenes.GAME)
                GameController.SetClosing();
        }

        Instance!.StartRoutine(Instance.waitToPause());
    }

    public static void UnpauseSimulation()
    {
        if (Instance == null || !GameSave.HasPaused())
            return;
        InputLock();
        EventManager.Cloud.GetTimeResponse += Instance!.HandleGetTimeForGameUnpause;
        EventManager.Cloud.OnGetTimeRequest();
    }

    private IEnumerator waitToPause()
    {
        yield return Wait.For(3);
        Log.Info($"GOTO MENU Should save {SaveController.ShouldSave()} save force locked {SaveController.SaveForceLocked}");
        if (!SaveController.ShouldSave() || SaveController.SaveForceLocked)
            HandleGameSavedForGamePause(isResponse: false);
        else
            CheckForSave();
    }

    /// <returns>Whether the pause must wait for an upload.</returns>
    private bool CheckForSave()
    {
        bool hasData = SaveController.SaveDataUpdatesPending(), hasCurrencies = SaveController.CurrencyUpdatesPending();
        if (!hasData && !hasCurrencies)
            return false;

        if (hasData && !waitingOnSave)
        {
            DebugTool.Log($"We need to save more data {SaveController.SaveLocked} {SaveController.SaveForceLocked}");
            EventManager.Save.GameSaved += HandleGameSavedForGamePause;
            waitingOnSave = true;
        }

        if (hasCurrencies && !waitingOnCurrencies)
        {
            DebugTool.Log($"We need to save more currencies {SaveController.SaveLocked} {SaveController.SaveForceLocked}");
            EventManager.Save.CurrenciesSaved += HandleCurrenciesSaveForGamePause;
            waitingOnCurrencies = true;
        }

        if (!SaveController.IsSaving)
            SaveController.ForceSave();
        return true;
    }

    private void HandleGameSavedForGamePause(bool isResponse)
    {
        DebugTool.Log($"Game saved {SaveController.SaveLocked} {SaveController.SaveForceLocked}");
        EventManager.Save.GameSaved -= HandleGameSavedForGamePause;
        waitingOnSave = false;
        PauseWhenSaved();
    }

    private void HandleCurrenciesSaveForGamePause(bool isResponse)
    {
        DebugTool.Log($"Currencies saved {SaveController.SaveLocked} {SaveController.SaveForceLocked}");
        EventManager.Save.CurrenciesSaved -= HandleCurrenciesSaveForGamePause;
        waitingOnCurrencies = false;
        PauseWhenSaved();
    }

    private void PauseWhenSaved()
    {
        if (waitingOnSave || waitingOnCurrencies || CheckForSave())
            return;

        AnalyticSystem.ReportEvent("GAME.PAUSE_GAME", new Dictionary<string, object>
        {
            ["localDeviceTime"] = NearestHour(),
            ["count"] = GameSave.PauseCount,
        });
        if (ActiveGameControl is not { GameScene: GameScenes.GAME })
            MenuControl.UpdatePauseState();
        ScreenManager.Instance.GetScreenInstance<PausingMenu>().Close();
        InputUnlock();
        if (ActiveGameControl is { GameScene: GameScenes.GAME })
            GameControlAccess.ResetGame();
    }

    private void HandleGetTimeForGameUnpause(DateTime time)
    {
        EventManager.Cloud.GetTimeResponse -= HandleGetTimeForGameUnpause;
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

    private static int NearestHour() => Clock.LocalNow.AddMinutes(30).Hour;
}
