using Screens;

public partial class NewMenuController
{
    /// <summary>The way to everything that isn't a shop.</summary>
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
