using Engine.Interface;

namespace UI.Store;

/// <summary>An item on the kit's store card.</summary>
public class ShelfPanel : StorePanel
{
    private StoreCard _card = null!;
    private Panel _setTag = null!;

    public static ShelfPanel Create() => Create<ShelfPanel>();

    /// <summary>For derived panels, such as one that finds its picture elsewhere.</summary>
    public static T Create<T>() where T : ShelfPanel, new()
    {
        var panel = new T();
        panel._card = Kit.StoreCard(panel.BuyButtonClickedHandler);
        panel._setTag = Kit.Surface(Surfaces.Inked(Theme.Tray, 17.5f), Kit.Picture("furniture-sets").Middle(26, 26))
            .Tooltip("uiStorePartOfSet");
        panel.LockChip = Kit.Chip();
        panel._card.Sheet.With(
            panel.LockChip.Pin(0.5f, 1, 0, -118, 150, 28),
            panel._setTag.Pin(1, 1, -9, -10, 35, 35).Hidden());
        panel.BuyButton = panel._card.Button;
        panel._card.Owner.Add(panel);
        return panel;
    }

    protected override void Draw()
    {
        _card.Show(Picture, ItemName, halfStars: StoreItemLook.HalfStars(StoreItem)).OnSale(StoreItemLook.SaleLabel(StoreItem))
            .Offer(IsForSale, State.Missing?.Icon ?? State.LockIcon);
        _card.IsMain = IsMain;
        _setTag.Owner.SetActive(HasSetTag);
        DrawButton(showsLock: false);
    }
}
