/*
 * Guides the player through three questions and then has the backend delete the household or the
 * whole account. Both ways cover the screen and subscribe HandleDelete, which acts on the name of
 * the cloud script that answered. A reset takes two requests, first for the village and then for
 * the inventory, and the second is repeated until the backend confirms it. Deleting the account
 * needs one answer. Both end with a restart of the game.
 */
using System.Collections;
using Engine;

/// <content>Resetting the family and deleting the account. Both ask for confirmation three times.</content>
public sealed partial class GameSystem
{
    internal const string DeletingAlert = "deleting";
    private const string ForcedPreference = "wasForced";

    /// <param name="forced">Skips the questions and doesn't store the game once more.</param>
    public static void ResetProfile(bool forced)
    {
        if (forced)
            BeginNewFamily(forced: true);
        else
            AskThreeTimes("AP_AskReset", static () => BeginNewFamily(forced: false));
    }

    public static void DeleteProfile() => AskThreeTimes("AP_AskDelete", static () => Instance?.ConfirmDelete());

    /// <param name="texts">Prefix of the prompts' text keys.</param>
    internal static void AskThreeTimes(string texts, Action goOn)
    {
        // Each question opens the next only on the confirming button; any other button ends the
        // chain, and goOn is never called.
        AlertPop.AskToDestroy("reset", $"{texts}_1_Title", $"{texts}_1_Msg", $"{texts}_Deed", $"{texts}_Keep", (_, button) =>
        {
            if (button == 0)
                AskAgain();
        }, 600);

        // The confirming button is second here but first in the other two questions, so pressing
        // the same position three times doesn't get through.
        void AskAgain() => Ask(2, ["AP_Cancel", $"{texts}_Deed"], right: 1, wayOut: 0, AskForTheAnswer);

        void AskForTheAnswer() => Ask(3, [$"{texts}_3_Correct", $"{texts}_3_Bad", $"{texts}_3_Cancel"], right: 0, wayOut: 2, () =>
        {
            // Checked last, because storage can fail while the questions are open. The player is
            // told, and nothing is deleted.
            if (!PlayFabClientPlugin.TellIfNothingCanBeStored())
                goOn();
        });

        void Ask(int number, string[] buttons, int right, int wayOut, Action next) =>
            AlertPop.AskToDestroy("reset", $"{texts}_{number}_Title", $"{texts}_{number}_Msg", buttons, right, (_, button) =>
            {
                if (button == right)
                    next();
            }, 700, wayOut: wayOut);
    }

    private static void BeginNewFamily(bool forced)
    {
        Preferences.Set(ForcedPreference, 1);
        Preferences.Save();
        Instance?.ConfirmReset(forced);
    }

    private void ConfirmReset(bool forced)
    {
        InputLock();
        // Raised before the report and before StoreNow, so that both contain the new count.
        GameSave.ResetCount += 1;
        AnalyticSystem.ReportEvent("GAME.RESET_GAME", new Dictionary<string, object>
        {
            ["daysActiveLifetime"] = GameSave.DaysActive,
            ["count"] = GameSave.ResetCount,
        });
        // Has to happen before LockSave below. A forced reset leaves the stored game as it is.
        if (!forced)
            PlayFabClientPlugin.StoreNow();
        EventManager.Cloud.CloudScriptResponse += HandleDelete;
        // MenuControl asks for "DeleteVillage" and listens on the same event, so the different
        // names keep the two handlers from reacting to each other's answers.
        EventManager.Cloud.OnCloudScriptRequest("DeleteVillageV2", null);
        SaveController.LockSave("save for delete");
        CoverReset();
    }

    /// <summary>Covers the screen until the family is gone and the game restarts.</summary>
    internal static void CoverReset() =>
        AlertPop.ShowBlocker(DeletingAlert, "AP_ResetProfile_Title", "AP_ResetProfile_Msg", null, priority: false, 600);

    private void ConfirmDelete()
    {
        AnalyticSystem.ReportEvent("GAME.DELETE_GAME", new Dictionary<string, object> { ["daysActiveLifetime"] = GameSave.DaysActive });
        AlertPop.ShowBlocker(DeletingAlert, "AP_DeleteProfile_Title", "AP_DeleteProfile_Msg", null, priority: false, 600);
        EventManager.Cloud.CloudScriptResponse += HandleDelete;
        PlayFabClientPlugin.UnlinkAllAccountsAndDelete();
    }

    private void HandleDelete(string function, object? args)
    {
        switch (function)
        {
            case "DeleteVillageV2":
            // The condition belongs to this label only; an answer to "DeleteVillageV2" always
            // leads on to the inventory. If the inventory's first answer is false and its second
            // true, it is requested twice, each time after a second's wait, and then the game
            // restarts.
            case "DeleteInventory" when !IsConfirmed(args):
                StartRoutine(delayDeleteInv());
                break;
            // Reached only with a confirmed answer, because the guarded label above takes the
            // others. Swapping the two would end the reset too early.
            case "DeleteInventory":
                EventManager.Cloud.CloudScriptResponse -= HandleDelete;
                InputUnlock();
                GameControlAccess.ResetGame();
                break;
            case "DeletePlayerAccount":
                GameControlAccess.ResetGame();
                break;
        }
    }

    private static IEnumerator delayDeleteInv()
    {
        yield return Wait.For(1);
        EventManager.Cloud.OnCloudScriptRequest("DeleteInventory", null);
    }

    // Depending on how the response was parsed, the flag is a bool or a JSON token.
    private static bool IsConfirmed(object? answer) => answer is true || (answer is Newtonsoft.Json.Linq.JValue { Value: true });
}
