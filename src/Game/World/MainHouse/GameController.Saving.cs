/// <content>
/// Leaving for the menu after one upload. People who are still busy always leave something for the next, which the menu sends.
/// </content>
public partial class GameController
{
    private bool waitingOnSave;
    private bool waitingOnCurrencies;

    public void GotoMenu()
    {
        GameSystem.InputLock();
        closing = true;
        bool shouldSave = SaveController.ShouldSave();
        DebugTool.Log($"GOTO MENU Should save {shouldSave} save force locked {SaveController.SaveForceLocked}");
        if (!shouldSave || SaveController.SaveForceLocked)
        {
            HandleGameSaved(isResponse: false);
            return;
        }

        AlertPop.ShowBlocker("saving", "AP_Saving_Title", "AP_Saving_Msg", null, priority: false, 600);
        if (!CheckForSave())
            LeaveForMenu();
    }

    /// <returns>Whether there are unsaved changes; if so, an upload is in progress.</returns>
    public bool CheckForSave()
    {
        if (SaveController.SaveDataUpdatesPending())
        {
            DebugTool.Log($"We need to save more data {SaveController.SaveLocked} {SaveController.SaveForceLocked}");
            EventManager.Save.GameSaved -= HandleGameSaved;
            EventManager.Save.GameSaved += HandleGameSaved;
            waitingOnSave = true;
        }

        if (SaveController.CurrencyUpdatesPending())
        {
            DebugTool.Log($"We need to save more currencies {SaveController.SaveLocked} {SaveController.SaveForceLocked}");
            EventManager.Save.CurrenciesSaved -= HandleCurrenciesSaved;
            EventManager.Save.CurrenciesSaved += HandleCurrenciesSaved;
            waitingOnCurrencies = true;
        }

        if (!waitingOnSave && !waitingOnCurrencies)
            return false;
        SaveController.ForceSave();
        return true;
    }

    private void HandleGameSaved(bool isResponse)
    {
        DebugTool.Log($"Game saved {SaveController.SaveLocked} {SaveController.SaveForceLocked}");
        waitingOnSave = false;
        EventManager.Save.GameSaved -= HandleGameSaved;
        if (!waitingOnCurrencies)
            LeaveForMenu();
    }

    private void HandleCurrenciesSaved(bool isResponse)
    {
        DebugTool.Log($"Currencies saved {SaveController.SaveLocked} {SaveController.SaveForceLocked}");
        waitingOnCurrencies = false;
        EventManager.Save.CurrenciesSaved -= HandleCurrenciesSaved;
        if (!waitingOnSave)
            LeaveForMenu();
    }

    private static void LeaveForMenu()
    {
        GameSystem.InputUnlock();
        AlertPop.Hide("saving");
        GameControlAccess.GotoMenu();
        GameSave.SimCompleted = false;
    }
}
