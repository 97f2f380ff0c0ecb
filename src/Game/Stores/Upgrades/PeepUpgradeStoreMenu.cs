namespace UI.Store;

public sealed class PeepUpgradeStoreMenu : UpgradeStoreMenu<Villager>
{
    protected override Villager? Recipient => NewMenuController.instance?.GetSelectedVillager();

    protected override IReadOnlyDictionary<string, Upgrade<Villager>> Upgrades => PeepUpgrades.ById;

    protected override IStoreItem PricedFor(Villager one, IStoreItem item) => PeepUpgrades.PricedFor(one, item);

    protected override int ThirdValue(Villager one) => one.Energy;

    protected override void Layout() => this.With(Booklet("uiStoreTreatPerson", Accent.People, Theme.Teal, "energy"));
}
