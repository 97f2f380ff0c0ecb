/*
 * Fits the upgrade store to the villager selected in the menu controller: it supplies the
 * recipient, the table of services, the level to sell and the third bar, while the base class
 * lists the services and applies what is bought.
 */
namespace UI.Store;

public sealed class PeepUpgradeStoreMenu : UpgradeStoreMenu<Villager>
{
    private const string Training = "AdvancedCareerTraining";

    protected override Villager? Recipient => NewMenuController.instance?.GetSelectedVillager();

    protected override IReadOnlyDictionary<string, Upgrade<Villager>> Upgrades => PeepUpgrades.ById;

    /// <summary>Of a promotion one wants to know what it brings.</summary>
    public override string BuyWarning(IStoreItem item) => item.Id == Training && Recipient is { } one
        ? Utils.Localize("uiStoreTraining", [Utils.NumberFormat(one.NextSalary), Utils.NumberFormat(one.Salary)])
        : "";

    /// <summary>
    /// Prices the next level: a villager at career level 2 is offered level 3.
    /// </summary>
    protected override int LevelFor(Villager one) => (int)one.CareerLevel + 1;

    protected override int ThirdValue(Villager one) => one.Energy;

    protected override void Layout() => this.With(Booklet("uiStoreTreatPerson", Accent.People, Theme.Teal, "energy"));
}
