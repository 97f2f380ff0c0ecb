using Engine.Drawing;
using Screens;

namespace UI.Store;

/// <summary>A store window. Call <see cref="SetData"/>, then open it.</summary>
public abstract partial class AbstractStoreMenu : AbstractScreen, IStoreMenu
{
    public static string CancelString => AlertPop.CancelString;

    public abstract string Id { get; }

    public virtual string BuyWarning(IStoreItem item) => "";

    /// <summary>Set by the layout.</summary>
    public StoreScroller Scroller { get; protected set; } = null!;

    /// <summary>Asks for confirmation, or explains why the item is still locked.</summary>
    /// <param name="redirectedFrom">The item that the player clicked, if it needs this one first.</param>
    public static void GenericBuyPopup(IStoreItem item, StorePanel? panel, ISeller? menu, string redirectedFrom = "")
    {
        Sprite? picture = panel != null && redirectedFrom.Length == 0 ? panel.Picture : ItemPictures.Of(item.Id);
        if (StoreLocks.NeedsGeneration(item) || StoreLocks.NeedsApproval(item))
            InvalidGenerationPopup.Show(item, picture);
        else
            StoreBuyPopup.Show(item, picture, panel, menu, redirectedFrom);
    }

    /// <summary>Lists the store's items.</summary>
    public abstract void SetData();

    public virtual bool IsNeeded(IStoreItem item) => true;

    public virtual void OnBuyClicked(IStoreItem item, StorePanel panel) => Offer(item, panel);

    public virtual void OnRefresh(IStoreItem item, StorePanel panel)
    {
        panel.SetGenerationLock(item.GenerationLock);
        panel.UpdateIfOwned();
        if (StoreLocks.NeedsOtherHouse(item))
            panel.SetHouseLock(item.RequiredHouse[^1] - '0');
    }

    /// <summary>Override it to apply what was bought. The panels refresh themselves.</summary>
    public virtual void HandleItemsPurchased(IStoreItem item, StorePanel? panel, List<ServerInventoryItem> serverItems)
    {
    }

    public void ShowReceipt(IStoreItem item)
    {
        if (this != null && !AlertPop.IsOpen)
            Receipt.Show(this, ReceiptFor(item));
    }

    /// <summary>What the store says when an item was bought.</summary>
    protected virtual string ReceiptFor(IStoreItem item) => NameIn("uiStoreBought", item);

    protected static string NameIn(string key, IStoreItem item) =>
        Utils.Localize(key).Replace("[name]", StoreItemLook.Name(item), StringComparison.Ordinal);

    /// <summary>Offers the item, or else leads to what it waits for: another piece of furniture or a collection.</summary>
    protected void Offer(IStoreItem item, StorePanel panel)
    {
        if (panel.FurnLocked && DataStorage.GetStoreItem(item.RequiredFurn) is { } required)
            GenericBuyPopup(required, panel, this, redirectedFrom: item.Id);
        else if (panel.CollectionLocked)
            SelectCollection(item);
        else
            GenericBuyPopup(item, panel, this);
    }

    /// <summary>Replaces what the scroller shows and returns it to its start.</summary>
    protected void ShowItems(IReadOnlyList<IStoreItem> items) =>
        Scroller.Show(items, CreatePanel, (panel, item) => panel.SetStorePanel(item, this));

    /// <summary>Leaves the store for the collection that the item waits for.</summary>
    private void SelectCollection(IStoreItem item)
    {
        NewMenuController.instance?.openCollectionMenuAt(CollectiblesManager.GetCollectionLockLocation(item.CollectionLock));
        Close();
    }
}
