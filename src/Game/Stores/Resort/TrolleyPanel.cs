/*
 * Draws one shop item as a picture over a shadow, with its name, lock chip and price button.
 * Create builds the parts straight away through Layout, so that Draw can rely on them when it
 * shows the item's current state.
 */
using Engine;
using Engine.Interface;
using Engine.Text;

namespace UI.Store;

/// <summary>An item on a tray of the trolley. 216 wide and 240 high.</summary>
public sealed class TrolleyPanel : StorePanel
{
    private Panel _glow = null!;
    private Image _picture = null!;
    private Label _name = null!;

    public static TrolleyPanel Create() => Kit.Make<TrolleyPanel>("Trolley").Layout();

    protected override void Draw()
    {
        // The glow needs both: a chosen item that isn't for sale stays without it.
        _glow.Owner.SetActive(IsMain && IsForSale);
        _picture.Sprite = Picture;
        _picture.Colour = Colour.White.WithAlpha(State.IsLocked ? 0.45f : 1);
        _name.Text = ItemName;
        DrawButton();
    }

    /// <summary>
    /// LockChip and BuyButton belong to the base class and must be assigned here too. Glow and
    /// picture are centred in a width of 216: 44 + 128 + 44 and 52 + 112 + 52.
    /// </summary>
    private TrolleyPanel Layout()
    {
        Owner.Add<Block>().Colour = Colour.Clear;
        return this.With(
            (_glow = Kit.Tray(Theme.Glow, 60)).At(44, 14, 128, 128),
            Kit.Tray(Theme.Night.WithAlpha(0.1f), 10).At(58, 122, 100, 20),
            (_picture = Kit.Picture()).At(52, 20, 112, 112),
            (LockChip = Kit.Chip()).Pin(0.5f, 1, 0, -116, 150, 28),
            (_name = Kit.Text("", 20, align: TextAlign.Centre)).Top(28, 148, 4, 4),
            (BuyButton = Kit.PriceButton("", Theme.Sand, BuyButtonClickedHandler, 18.5f)).Bottom(42, 9));
    }
}
