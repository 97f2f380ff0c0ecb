public sealed partial class GameSave
{
    private static readonly TimeSpan s_day = TimeSpan.FromDays(1);

    /// <summary>Counts the days on which the player played.</summary>
    public static void CheckLastDayPlayed()
    {
        DateTime now = GameSystem.GetRealServerDateTime();
        // A day is a span of 24 hours since the last one counted, not a calendar day: counted at
        // 10:00, a login at 09:00 the next day does not count, but one at 10:00 does.
        if (!Exists() || now - LastDayPlayed < s_day)
            return;

        DaysActive++;
        LastDayPlayed = now;
        SessionsToday = 1;
        AnalyticSystem.ReportEvent("GAME.FirstDailyLogin", new Dictionary<string, object> { ["offersSeen"] = GetUniqueSwrveSalesSeen() });
    }

    /// <summary>
    /// Begins a chain: saving is locked, GameLoaded asks the backend for the goods, and
    /// NewGameResponseHandler unlocks saving when the answer comes.
    /// </summary>
    private void GreetNewAccount()
    {
        // A stored household without its starting goods would never get them.
        SaveController.LockSave(SaveController.NewGameLock);
        StartRoutine(DataStorage.LoadAssetBundle("intro"));
        EventManager.Load.GameLoaded += GameLoaded;
    }

    /// <summary>The backend grants the starting goods once for each account.</summary>
    private void GameLoaded()
    {
        // Leaves the event first, so a later load does not ask again.
        EventManager.Load.GameLoaded -= GameLoaded;
        // Joined before the request goes out, so the answer cannot be missed.
        EventManager.Cloud.CloudScriptResponse += NewGameResponseHandler;
        EventManager.Cloud.OnCloudScriptRequest("NewGame", new NewGameRequestArgs(SelectedPlan ?? ""));
    }

    private void NewGameResponseHandler(string functionName, object? args)
    {
        // Answers to other functions arrive here too; they must not release the lock.
        if (functionName != "NewGame")
            return;

        EventManager.Cloud.CloudScriptResponse -= NewGameResponseHandler;
        SaveController.UnlockSave(SaveController.NewGameLock);
        EventManager.Cloud.OnCurrenciesAndServerInventoryRequest();
    }

    private void LeaveOneTimeEvents()
    {
        // Removing a handler that is not attached does nothing, so this may run at any stage of
        // the chain.
        EventManager.Load.GameLoaded -= GameLoaded;
        EventManager.Cloud.CloudScriptResponse -= NewGameResponseHandler;
        EventManager.Cloud.CloudScriptResponse -= HandleDelete;
        EventManager.Game.NewGenerationStarted -= HandleNewGenerationStarted;
    }
}
