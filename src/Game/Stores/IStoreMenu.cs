namespace UI.Store;

/// <summary>What panels and popups know of a store.</summary>
public interface IStoreMenu
{
    /// <summary>The tab of the catalogue that the store sells.</summary>
    string Id { get; }

    /// <summary>Shown in the confirmation of every purchase; a text key, or empty.</summary>
    string BuyWarning => "";

    /// <summary>Whether it would still be of use. Whom it is for may be gone while the player thinks.</summary>
    bool IsNeeded(IStoreItem item) => true;

    void OnBuyClicked(IStoreItem item, StorePanel panel);

    /// <summary>Updates a panel's locks, price and owned state.</summary>
    void OnRefresh(IStoreItem item, StorePanel panel);

    /// <summary>Called once for each purchase from this store, when the backend has confirmed it.</summary>
    void HandleItemsPurchased(IStoreItem item, StorePanel? panel, List<ServerInventoryItem> serverItems);
}
