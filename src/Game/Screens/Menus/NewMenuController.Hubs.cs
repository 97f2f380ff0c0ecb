public partial class NewMenuController
{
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
