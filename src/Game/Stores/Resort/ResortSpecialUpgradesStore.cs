namespace UI.Store;

/// <summary>Helpers and tickets for the resort.</summary>
public sealed class ResortSpecialUpgradesStore : SpecialUpgradesStore
{
    public override string Id => "H2_Upgrades";

    protected override string Title => "uiStoreResortSpecial";
}
