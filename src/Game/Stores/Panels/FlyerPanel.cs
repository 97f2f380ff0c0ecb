using Engine;
using Engine.Interface;
using Engine.Text;

namespace UI.Store;

/// <summary>An item as a note on a notice board, with strips to tear off. About 234 wide and 242 high.</summary>
public sealed class FlyerPanel : StorePanel
{
    private const int Strips = 8;

    private Panel _glow = null!, _head = null!;
    private Image _picture = null!;
    private Label _nameText = null!, _descriptionText = null!, _pictureText = null!;

    public static FlyerPanel Create() => Kit.Make<FlyerPanel>("Flyer").Layout();

    protected override void Draw()
    {
        _glow.Owner.SetActive(IsMain && IsForSale);
        _head.Surface = Surfaces.Box(IsForSale ? Tint : Theme.Empty, 4);
        _picture.Sprite = Picture;
        _picture.Colour = Colour.White.WithAlpha(State.IsLocked ? 0.45f : 1);
        _pictureText.Text = PictureText;
        _nameText.Text = ItemName;
        _descriptionText.Text = Description;
        DrawButton();
    }

    private FlyerPanel Layout() => this.With(
        (_glow = Kit.Tray(Theme.Glow, 12)).Fill(-8, -8, -8, -8),
        Kit.Tray(Theme.Night.WithAlpha(0.2f), 4).Fill(3, 6, -3, -6),
        Kit.Surface(Surfaces.Inked(Theme.White, 4)).Fill(),
        (_head = Kit.Tray(null, 4, (_picture = Kit.Picture()).Fill(8, 10, 8, 2))).Top(68),
        (_pictureText = Kit.Text("", 16, Theme.White, TextAlign.Centre)).Outlined().Pin(0.5f, 1, -3, -15, 70, 16).Rotated(8),
        (_nameText = Kit.Text("", 20, align: TextAlign.Centre)).Top(26, 72, 10, 10),
        (_descriptionText = Kit.SmallPrint(TextAlign.Centre)).Top(82, 97, 8, 8),
        (BuyButton = Kit.PriceButton("", Theme.Sand, BuyButtonClickedHandler, 18.5f)).Bottom(38, 28, 36, 36),
        Kit.Tray(Theme.Line, 0).Bottom(2, 16, 4, 4),
        Kit.Surface(Surfaces.Inked(Theme.Coral, 8)).Pin(0.5f, 1, 0, 8, 16, 16))
        .With([.. Enumerable.Range(1, Strips - 1).Select(i => Kit.Tray(Theme.Ink, 1).Pin((float)i / Strips, 0, 0, 0, 2.5f, 15))]);
}
