/*
 * Restarts the game in two stages. ResetBrokenSave locks input and the save and asks the backend
 * to delete the village; HandleDelete then unlocks input and resets the game once the response
 * arrives.
 */
using System.Globalization;

public sealed partial class GameSave
{
    /// <summary>Discards an unplayable save and restarts with a new household.</summary>
    public void ResetBrokenSave()
    {
        GameSystem.InputLock();
        AnalyticSystem.ReportEvent("GAME.RESET_BROKEN_GAME", new Dictionary<string, object>
        {
            ["villageLastSave"] = VillagerLastSave.ToString(CultureInfo.InvariantCulture),
            ["count"] = ResetCount,
        });
        // Subscribed before the request goes out, so that a response raised during the call is not
        // missed.
        EventManager.Cloud.CloudScriptResponse += HandleDelete;
        EventManager.Cloud.OnCloudScriptRequest("DeleteVillage", null);
        SaveController.LockSave("reset broken save");
        GameSystem.CoverReset();
    }

    private void HandleDelete(string function, object? args)
    {
        if (function != "DeleteVillage")
            return;

        EventManager.Cloud.CloudScriptResponse -= HandleDelete;
        GameSystem.InputUnlock();
        GameControlAccess.ResetGame();
    }
}
