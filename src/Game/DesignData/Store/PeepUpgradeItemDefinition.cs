using Backend;

/// <summary>A service for one person or pet.</summary>
public class PeepUpgradeItemDefinition(CatalogItem item) : StoreItemKind<PeepUpgradeItemDefinition.CustomData>(item)
{
    public const string ItemClassName = "peepUpgrade";

    public PeepUpgradeType UpgradeType => customData.UpgradeType;

    public class CustomData : StoreItemDefinition.StoreItemCustomData
    {
        public PeepUpgradeType UpgradeType;
    }
}
