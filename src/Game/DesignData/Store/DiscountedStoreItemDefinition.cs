/// <summary>An item of the furniture sale.</summary>
public class DiscountedStoreItemDefinition(StoreItemDefinition storeItem, int newCost) : DiscountedItem(storeItem)
{
    public int NewCost { get; } = newCost;

    public override int Cost => NewCost;
}
