/*
 * Shows one grocery with its glow, picture, name and price button. Create runs Layout at once, so
 * the parts that Draw fills exist before the panel is handed out.
 */
using Engine;
using Engine.Interface;
using Engine.Text;

namespace UI.Store;

/// <summary>An item that stands on a shelf, above its label. About 164 wide and 162 high.</summary>
public sealed class GroceryPanel : StorePanel
{
    private Panel _glow = null!;
    private Image _picture = null!;
    private Label _nameText = null!;

    public static GroceryPanel Create() => Kit.Make<GroceryPanel>("Grocery").Layout();

    protected override void Draw()
    {
        _glow.Owner.SetActive(IsMain && IsForSale);
        _picture.Sprite = Picture;
        _nameText.Text = ItemName;
        DrawButton();
    }

    private GroceryPanel Layout()
    {
        Owner.Add<Block>().Colour = Colour.Clear;
        // At a height of 162 the picture takes 3 to 89 and the label's tray 92 to 158, so they
        // don't overlap.
        return this.With(
            (_glow = Kit.Tray(Theme.Glow, 14)).Fill(),
            (_picture = Kit.Picture()).Top(86, 3),
            Kit.Tray(Theme.Paper, 8,
                (_nameText = Kit.Text("", 15, align: TextAlign.Centre)).Top(22, 1, 2, 2),
                (BuyButton = Kit.PriceButton("", Theme.Sand, BuyButtonClickedHandler, 17)).Bottom(30, 9, 22, 22)).Bottom(66, 4, 4, 4));
    }
}
