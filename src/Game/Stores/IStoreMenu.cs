namespace UI.Store;

/// <summary>What panels know of their store.</summary>
public interface IStoreMenu : ISeller
{
    /// <summary>The tab of the catalogue that the store sells.</summary>
    string Id { get; }

    void OnBuyClicked(IStoreItem item, StorePanel panel);

    /// <summary>Updates a panel's locks, price and owned state.</summary>
    void OnRefresh(IStoreItem item, StorePanel panel);
}
