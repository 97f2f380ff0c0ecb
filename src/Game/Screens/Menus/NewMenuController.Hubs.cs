using Screens;

public partial class NewMenuController
{
    /// <summary>Opens the settings menu.</summary>
    public void openMenuMenu() => ScreenManager.Instance.GetScreenInstance<SettingsMenu>().Open();

    public void openStoreMenu()
    {
    }

    public void openBankMenu()
    {
    }

    public void openProfileUpgradeMenu()
    {
    }

    public void openKidsProfileUpgradeMenu()
    {
    }

    public void openPetProfileUpgradeMenu()
    {
    }
}
