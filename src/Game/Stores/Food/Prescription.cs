namespace UI.Store;

/// <summary>
/// Sells the medicines of a doctor's note that the household lacks, without the way through the store, and puts the first into the
/// player's hand.
/// </summary>
internal sealed class Prescription(IReadOnlyList<string> medicines) : ISeller
{
    private readonly Queue<string> _missing = new(medicines.Where(static medicine => InventoryBar.Instance.Stock.CountOf(medicine) == 0));

    public void Fetch()
    {
        if (_missing.TryDequeue(out string? next) && StoreListing.Items("Food").Find(item => item.Id == next) is { } offer)
            AbstractStoreMenu.GenericBuyPopup(StoreListing.AdjustPrice(offer), panel: null, this);
        else
            InventoryBar.Instance.TakeInHand(medicines[0]);
    }

    public void HandleItemsPurchased(IStoreItem item, StorePanel? panel, List<ServerInventoryItem> serverItems) => Fetch();
}
