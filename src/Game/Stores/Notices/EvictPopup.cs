using Hearthvale.UI;
using Screens;

namespace UI.Store;

/// <summary>Asks once more before the whole family moves out.</summary>
public sealed partial class EvictPopup : AbstractScreen
{
    public void OkBtnHandler()
    {
        VillagerManager.Instance.EvictVillagers();
        SaveController.ForceSave();
        ScreenManager.Instance.CloseScreensOfType<SettingsMenu>();
        ScreenManager.Instance.CloseScreensOfType<MenuMenu>();
        GameController.ShowNewVillagerPopup(fromChildren: false);
        Close();
    }
}
