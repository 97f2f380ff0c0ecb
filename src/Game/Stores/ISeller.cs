namespace UI.Store;

/// <summary>What the confirmation of a purchase knows of the store, or of whoever else sells.</summary>
public interface ISeller
{
    /// <summary>What the confirmation warns of; may be empty.</summary>
    string BuyWarning(IStoreItem item) => "";

    /// <summary>Whether it would still be of use. Whom it is for may be gone while the player thinks.</summary>
    bool IsNeeded(IStoreItem item) => true;

    /// <summary>Called once for each purchase from this seller, when the backend has confirmed it.</summary>
    void HandleItemsPurchased(IStoreItem item, StorePanel? panel, List<ServerInventoryItem> serverItems);

    /// <summary>Confirms a purchase where the player is looking.</summary>
    void ShowReceipt(IStoreItem item)
    {
    }
}
