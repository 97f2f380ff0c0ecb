/// <summary>An item whose price changes while its store is open.</summary>
public class DiscountedStoreInventoryUpgradeItemDefinition(StoreItemDefinition storeItem, int newCost) : DiscountedItem(storeItem)
{
    public int NewCost { get; set; } = newCost;

    public override int Cost => NewCost;
}
