/*
 * Fills a notice with the price of an item and the sum that is missing. Layout creates the label,
 * so it has to run before SetData.
 */
using Engine.Interface;

namespace UI.Store;

/// <summary>Says by how much an offer is beyond the household's means.</summary>
public sealed class CantBuyPopup : StorePopup
{
    private Label _explanationText = null!;

    public void SetData(IStoreItem item)
    {
        // The price goes first and the missing sum second, as the text takes them by position.
        string[] amounts = [Utils.NumberFormat(item.Cost), Utils.NumberFormat(Purchase.Shortfall(item))];
        _explanationText.Text = $"{Utils.Localize("YouCantAffordThis")}\n{Utils.Localize("uiStoreShortBy", amounts)}";
        if (Purchase.Shortfall(item) > 0)
            Purchase.ReportShortfall(item);
    }

    protected override void Layout() => this.With(
        Background(),
        Popup(
            Kit.Notice(Accent.Shop, "coin", Theme.Mustard, out _explanationText, Kit.Button("eOK", Theme.Teal, Close)).Middle(440, 260)));
}
