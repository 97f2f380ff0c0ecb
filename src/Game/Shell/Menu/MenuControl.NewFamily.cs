/// <content>Skipping hours, for developers, and a new family instead of the old one.</content>
public sealed partial class MenuControl
{
    public void HourSkip2() => SkipHours(2);

    public void HourSkip4() => SkipHours(4);

    public void HourSkip12() => SkipHours(12);

    public void HourSkip24() => SkipHours(24);

    /// <summary>Asks for confirmation, so that a misclick can't delete the family.</summary>
    public void AskForNewFamily() => GameSystem.AskThreeTimes("AP_AskReset", ResetGame);

    /// <summary>
    /// Runs once the questions are answered. The lock and the blocker stay until HandleDelete gets
    /// the backend's answer.
    /// </summary>
    public void ResetGame()
    {
        GameSystem.InputLock();
        // Subscribed before the request goes out, so that even an immediate answer is heard.
        EventManager.Cloud.CloudScriptResponse += HandleDelete;
        EventManager.Cloud.OnCloudScriptRequest("DeleteVillage", null);
        SaveController.LockSave("save for delete");
        AlertPop.ShowBlocker(GameSystem.DeletingAlert, "AP_ResetProfile_Title", "AP_ResetProfile_Msg", null, priority: false, 600);
    }

    /// <summary>Adds this many hours to the next catch-up.</summary>
    private static void SkipHours(int hours)
    {
        // The saved times move back together, so that the household and its members agree on how
        // long they were away. With 4 hours, a villager last checked at 14:00 counts as checked at
        // 10:00.
        var span = TimeSpan.FromHours(hours);
        GameSave.SimulationPauseTime -= span;
        GameSave.SetVillageLastSave(GameSystem.Before(GameSave.VillagerLastSave, span), isCheat: true);
        foreach (ISaveData one in GameSave.Villagers.Concat<ISaveData>(GameSave.Pets))
            one.LastTimeChecked = GameSystem.Before(one.LastTimeChecked, span);
    }

    private void HandleDelete(string function, object? args)
    {
        // Answers to other cloud scripts arrive through the same event and must not end the wait.
        if (function != "DeleteVillage")
            return;
        AlertPop.Hide(GameSystem.DeletingAlert);
        EventManager.Cloud.CloudScriptResponse -= HandleDelete;
        // The restart waits for this alert's callback, so the player can read the message first.
        AlertPop.ShowAlert("newVillage", "AP_NewVillage_Title", "AP_NewVillage_Msg", (_, _) => GameControlAccess.ResetGame());
        GameSystem.InputUnlock();
    }
}
