namespace UI.Store;

/// <summary>What panels and popups know of a store.</summary>
public interface IStoreMenu
{
    /// <summary>The tab of the catalogue that the store sells.</summary>
    string Id { get; }

    /// <summary>What the confirmation of a purchase warns of; may be empty.</summary>
    string BuyWarning(IStoreItem item) => "";

    /// <summary>Whether it would still be of use. Whom it is for may be gone while the player thinks.</summary>
    bool IsNeeded(IStoreItem item) => true;

    void OnBuyClicked(IStoreItem item, StorePanel panel);

    /// <summary>Updates a panel's locks, price and owned state.</summary>
    void OnRefresh(IStoreItem item, StorePanel panel);

    /// <summary>Called once for each purchase from this store, when the backend has confirmed it.</summary>
    void HandleItemsPurchased(IStoreItem item, StorePanel? panel, List<ServerInventoryItem> serverItems);

    /// <summary>Confirms a purchase where the player is looking.</summary>
    void ShowReceipt(IStoreItem item)
    {
    }
}
