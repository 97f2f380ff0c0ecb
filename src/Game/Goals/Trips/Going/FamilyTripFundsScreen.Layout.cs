using Engine.Interface;

public sealed partial class FamilyTripFundsScreen
{
    private const int MostDigits = 7;

    private Label _stay = null!, _balance = null!, _notEnough = null!, _minder = null!;
    private InputField _field = null!;
    private TripFundsSlider _slider = null!;
    private Button _buy = null!;

    protected override void Layout()
    {
        this.With(Popup(
            Kit.Window(Accent.Shop, 70,
                Kit.Picture("big-purse").At(60, 110, 280, 280),
                Kit.Picture("coin").Rotated(-12).At(160, 98, 40, 40),
                Kit.Picture("coin").Rotated(14).At(226, 86, 34, 34),
                Kit.Picture("coin").At(196, 62, 28, 28),
                Kit.Picture("coin").Rotated(8).At(42, 350, 44, 44),
                Kit.Picture("coin").Rotated(-20).At(318, 344, 38, 38),
                Kit.Pill("coin", out _balance).At(136, 416, 140, 34),
                (_stay = Kit.Text("", 19, Theme.Soft)).At(400, 100, 500, 28),
                (_field = Kit.Field(limit: MostDigits, size: 32)).Named("Funds").At(400, 138, 240, 66),
                Kit.Paragraph("uiTripFundsInfo", 17, Theme.Soft).At(664, 146, 250, 56),
                (_slider = TripFundsSlider.Create(HandleSlid)).At(410, 240, 490, 74),
                (_minder = Kit.Text("uiTripFundsMinder", 17, Theme.Soft)).At(400, 340, 510, 28),
                (_notEnough = Kit.Paragraph("YouCantAffordThis", 18, Theme.Deep(Theme.Coral))).At(570, 408, 340, 56),
                Kit.Button("uiTripBack", Theme.Sand, Close).At(400, 400, 144, 66),
                (_buy = Kit.PriceButton("uiTripFundsBuy", Theme.Teal, ConfirmFundsHandler)).At(560, 400, 356, 66)).At(160, 118, 960, 502),
            Kit.Ribbon("uiTripFundsTitle", 640, 80, 520),
            Kit.Close(Close).At(1094, 104, 42, 42)));
        _field.Accepts = char.IsAsciiDigit;
        _field.Changed = HandleTyped;
    }
}
