using Engine;
using Engine.Interface;
using Engine.Text;

namespace UI.Store;

/// <summary>A service as a coupon whose end carries the price. About 362 wide and 134 high.</summary>
public sealed class CouponPanel : StorePanel
{
    private Panel _sheet = null!, _head = null!;
    private Image _picture = null!, _coin = null!;
    private Label _nameText = null!, _descriptionText = null!, _priceText = null!, _reasonText = null!;

    public static CouponPanel Create() => Kit.Make<CouponPanel>("Coupon").Layout();

    protected override void Draw()
    {
        bool isMain = IsMain && IsForSale, hasPrice = State.Caption.Length == 0;
        _sheet.Surface = isMain ? Surfaces.Chosen(Theme.White, 12, 4) : Surfaces.Panel(IsForSale ? Theme.White : Theme.Cream, 12, 4);
        _head.Surface = Surfaces.Box(IsForSale ? Tint : Theme.Empty, 9);
        _picture.Sprite = Picture;
        _picture.Colour = Colour.White.WithAlpha(IsForSale ? 1 : 0.5f);
        _nameText.Text = ItemName;
        _nameText.Colour = IsForSale ? Theme.Ink : Theme.Soft;
        _descriptionText.Text = Description;
        BuyButton.Interactable = State.IsEnabled;
        BuyButton.Face().Colour = isMain ? Theme.Teal : Theme.Sand;
        _coin.Owner.SetActive(hasPrice);
        _priceText.Text = hasPrice ? Utils.NumberFormat(StoreItem.Cost) : "";
        _priceText.Colour = Theme.TextOn(BuyButton.Face().Colour);
        _reasonText.Text = Utils.Localize(State.Caption);
    }

    private CouponPanel Layout() => this.With((_sheet = Kit.Paper(Theme.White, 12, 4,
        (_head = Kit.Tray(null, 9, (_picture = Kit.Picture()).Middle(66, 66))).Left(74, 4, 4, 4),
        (_nameText = Kit.Text("", 19)).Top(28, 10, 86, 96),
        (_descriptionText = Kit.SmallPrint()).Fill(86, 38, 96, 4),
        (BuyButton = Kit.Button(Theme.Sand, BuyButtonClickedHandler)).Right(80, 9, 10, 15).With(
            (_coin = Kit.Picture("coin")).Pin(0.5f, 0.5f, 0, 17, 36, 36),
            (_priceText = Kit.Text("", 21, align: TextAlign.Centre)).Pin(0.5f, 0.5f, 0, -17, 74, 26),
            (_reasonText = Kit.Paragraph("", 16, Theme.Soft, TextAlign.Centre)).Middle(70, 48)))).Fill());
}
