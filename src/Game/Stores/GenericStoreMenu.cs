namespace UI.Store;

/// <summary>A store that lists one tab of the catalogue.</summary>
public abstract class GenericStoreMenu : AbstractStoreMenu
{
    public override void SetData() => ShowItems([.. ListItems()]);

    public override void OnBuyClicked(IStoreItem item, StorePanel panel)
    {
        base.OnBuyClicked(item, panel);
        AnalyticSystem.ReportEvent("STORE.BuyPopup");
    }

    /// <summary>The items in order, at their prices. Override it to choose among them.</summary>
    protected virtual IEnumerable<IStoreItem> ListItems() => StoreListing.Items(Id).Select(item => StoreListing.AdjustPrice(item));
}
