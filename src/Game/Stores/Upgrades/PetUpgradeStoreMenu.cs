/*
 * Fits the upgrade store to the pet selected in the menu controller, with training as the third
 * bar; services are priced at level 1.
 */
namespace UI.Store;

public sealed class PetUpgradeStoreMenu : UpgradeStoreMenu<Pet>
{
    protected override Pet? Recipient => NewMenuController.instance?.GetSelectedPet();

    protected override IReadOnlyDictionary<string, Upgrade<Pet>> Upgrades => PetUpgrades.ById;

    protected override int ThirdValue(Pet one) => one.Training;

    protected override void Layout() => this.With(Booklet("uiStoreTreatPet", Accent.Garden, Theme.Leaf, "training"));
}
