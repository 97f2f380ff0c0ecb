/*
 * Shows one item as a picture tied to a paper tag that carries its name and buy button. Create
 * runs Layout at once because Draw writes to the parts that Layout makes; Draw then copies the
 * panel's current state into them.
 */
using Engine;
using Engine.Interface;
using Engine.Text;

namespace UI.Store;

/// <summary>An item with a price tag on a string. About 322 wide and 180 high.</summary>
public sealed class PriceTagPanel : StorePanel
{
    private Panel _glow = null!;
    private Image _picture = null!;
    private Label _nameText = null!;

    public static PriceTagPanel Create() => Kit.Make<PriceTagPanel>("PriceTag").Layout();

    protected override void Draw()
    {
        // The main panel glows only while its item is for sale.
        _glow.Owner.SetActive(IsMain && IsForSale);
        _picture.Sprite = Picture;
        _nameText.Text = ItemName;
        DrawButton();
    }

    private PriceTagPanel Layout()
    {
        Owner.Add<Block>().Colour = Colour.Clear;
        _nameText = Kit.Paragraph("", 16, align: TextAlign.Centre);
        _nameText.IsBold = true;
        _nameText.VerticalAlign = 0.5f;
        _nameText.Format = _nameText.Format with { LineHeight = 1.15f };
        // The string spans x 110 to 170 and so reaches under the tag, which begins at 156. Its y
        // of 89 is the tag's middle, 36 + 108 / 2, less half its thickness.
        return this.With(
            (_glow = Kit.Tray(Theme.Glow, 80)).At(-4, 10, 160, 160),
            Kit.Tray(Theme.Ink, 1.5f).At(110, 89, 60, 3),
            (_picture = Kit.Picture()).At(8, 20, 136, 140),
            (LockChip = Kit.Chip()).At(6, 146, 150, 28),
            Kit.Surface(Surfaces.Inked(Theme.Paper, 14),
                Kit.Tray(Theme.Ink, 4).Pin(0, 0.5f, 6, 0, 8, 8),
                _nameText.Top(46, 4, 16, 6),
                (BuyButton = Kit.PriceButton("", Theme.Sand, BuyButtonClickedHandler, 18)).Bottom(40, 14, 22, 12)).At(156, 36, 162, 108));
    }
}
