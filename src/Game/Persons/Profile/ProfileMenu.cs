using Engine;

/// <summary>The album page of a person.</summary>
public sealed partial class ProfileMenu : ProfilePage
{
    private Villager? selected;

    /// <summary>Whether the page is open; the camera then doesn't follow uninvited guests.</summary>
    public static bool MenuActive { get; private set; }

    public override void PopulateScreen()
    {
        if (VillagerSelectionAndReportController.SelectedVillager is not { } person)
        {
            if (VillagerSelectionAndReportController.SelectedPet is null || NewMenuController.instance is not { } menus)
                return;
            menus.closeProfileMenu();
            menus.openPetProfileMenu();
            return;
        }

        Shown = selected = person;
        ShowNeeds(person);
        ShowPerson(person, IsParent(person));
    }

    public void ToggleTakingCareOfBaby()
    {
        if (selected.Ref() is not { } person)
            return;
        person.SetCaregiverStatus(!person.CareGiver, takeBaby: false);
        ShowCare(person);
    }

    public void OpenAdultUpgradeMenu()
    {
        NewMenuController.instance?.SetSelectedVillager(selected);
        NewMenuController.instance?.openProfileUpgradeMenu();
    }

    public void OpenKidsUpgradeMenu()
    {
        NewMenuController.instance?.SetSelectedVillager(selected);
        NewMenuController.instance?.openKidsProfileUpgradeMenu();
    }

    protected override string NameOf(AbstractVillager one) => $"{((Villager)one).FirstName} {((Villager)one).LastName}";

    protected override void Rename(AbstractVillager one, string name) => GameSave.FamilyTree.ChangeVillagerName((Villager)one, name);

    protected override void SetMenuActive(bool isActive) => MenuActive = isActive;

    private static bool IsParent(Villager person) =>
        person == VillagerManager.Instance.GetMatriarch() || person == VillagerManager.Instance.GetPatriarch();
}
