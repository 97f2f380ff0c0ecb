/*
 * Closes its own popup and raises an alert for the second question; the alert's button 0 then runs
 * OkBtnHandler, which evicts the family and asks for a new one.
 */
using Hearthvale.UI;
using Screens;

namespace UI.Store;

/// <summary>Asks twice before the whole family moves out.</summary>
public sealed partial class EvictPopup : AbstractScreen
{
    public static void OkBtnHandler()
    {
        VillagerManager.Instance.EvictVillagers();
        // Saves before the new family is chosen, so the eviction is kept if the game ends at that
        // popup.
        SaveController.ForceSave();
        ScreenManager.Instance.CloseScreensOfType<SettingsMenu>();
        ScreenManager.Instance.CloseScreensOfType<MenuMenu>();
        GameController.ShowNewVillagerPopup(fromChildren: false);
    }

    private void AskAgain()
    {
        CloseImmediately();
        AlertPop.AskToDestroy("MoveOut", "AP_AskReset_2_Title", "AP_AskReset_2_Msg", "uiEvictAccept", "AP_AskReset_Keep", (_, button) =>
        {
            if (button == 0)
                OkBtnHandler();
        }, 600);
    }
}
