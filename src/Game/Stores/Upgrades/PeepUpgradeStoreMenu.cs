namespace UI.Store;

public sealed class PeepUpgradeStoreMenu : UpgradeStoreMenu<Villager>
{
    protected override Villager? Recipient => NewMenuController.instance?.GetSelectedVillager();

    protected override IReadOnlyDictionary<string, Upgrade<Villager>> Upgrades => PeepUpgrades.ById;

    protected override int LevelFor(Villager one) => (int)one.CareerLevel + 1;

    protected override int ThirdValue(Villager one) => one.Energy;

    protected override void Layout() => this.With(Booklet("uiStoreTreatPerson", Accent.People, Theme.Teal, "energy"));
}
