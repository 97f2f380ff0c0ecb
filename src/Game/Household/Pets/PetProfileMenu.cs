/// <summary>The album page of a pet.</summary>
public sealed partial class PetProfileMenu : ProfilePage
{
    private Pet? selected;

    public static bool MenuActive { get; private set; }

    public override void PopulateScreen()
    {
        if (VillagerSelectionAndReportController.SelectedPet is not { } pet)
        {
            if (VillagerSelectionAndReportController.SelectedVillager is null || NewMenuController.instance is not { } menus)
                return;
            menus.closePetProfileMenu();
            menus.openProfileMenu();
            return;
        }

        Shown = selected = pet;
        breed.Text = Utils.FirstLetterToUpper(Utils.Localize("eSay" + pet.Breed)) ?? "";
        age.Text = $"{Utils.Localize("uiProfileAge")}: {pet.DisplayAge()}";
        happiness.percent = pet.Happiness / 100f;
        health.percent = pet.Health / 100f;
        fed.percent = (100 - pet.Hunger) / 100f;
        energy.percent = pet.Energy / 100f;
        training.percent = pet.GetStatus().Training / 100f;
    }

    public void OpenPetUpgradeMenu()
    {
        NewMenuController.instance?.SetSelectedVillager(selected);
        NewMenuController.instance?.openPetProfileUpgradeMenu();
    }

    protected override string NameOf(AbstractVillager one) => one.Name;

    protected override void Rename(AbstractVillager one, string name) => GameSave.FamilyTree.ChangePetName((Pet)one, name);

    protected override void SetMenuActive(bool isActive) => MenuActive = isActive;
}
