using Engine;
using Engine.Interface;
using Engine.Text;

namespace Raffles;

public sealed partial class RafflePopup
{
    private GridLayout _container = null!;
    private Button _buyableButton = null!, _needMoreCoinsButton = null!;

    protected override void Layout() => this.With(
        Background(),
        Popup(
            Kit.Paper(Theme.Mix(Theme.Lilac, Theme.White, 0.62f), 26, 10,
                Kit.Tray(Theme.Mix(Theme.Oak, Theme.Walnut, 0.3f), 20).Bottom(92, 8, 4, 4),
                Kit.Picture("raffle-drum").At(46, 120, 320, 420),
                Kit.Scroll(isHorizontal: false, _container = Prizes()).At(400, 62, 666, 404),
                Kit.Coins().Pin(0, 0, 420, 36, 150, 34),
                (_buyableButton = Kit.Button("Raffle_BuyText", Theme.Teal, BuyButtonHandler, "coin"))
                    .Named("BuyTicket").Pin(1, 0, -30, 22, 430, 66),
                (_needMoreCoinsButton = Kit.Button("GetMoreCoins", Theme.Sand, Close)).Pin(1, 0, -30, 22, 430, 66)).At(96, 98, 1088, 570),
            Kit.Awning("uiRaffleTitle", Theme.Plum, 84, 82, 1112),
            Kit.Close(Close).At(1158, 60, 42, 42)));

    private static GridLayout Prizes()
    {
        GridLayout grid = Kit.Grid(4, 156, 192, 10);
        grid.Padding = new Padding(4);
        return grid;
    }

    private static Label PrizeName(IStoreItem item)
    {
        Label name = Kit.Paragraph(ItemPictures.NameKeyOf(item.Id), 15, align: TextAlign.Centre);
        name.VerticalAlign = 0.5f;
        return name;
    }

    private static Panel RaffleItemPanel(IStoreItem item, float chance) => Kit.Surface(Surfaces.Inked(Theme.Paper, 14),
        Kit.Tray(Theme.Cream, 10, Kit.Picture(ItemPictures.Of(item.Id)).Fill(6, 4, 6, 4)).Top(102, 7, 7, 7),
        PrizeName(item).Top(50, 106, 5, 5),
        Kit.Tray(ColourOf(chance), 13, Kit.Text(Raffle.ChanceText(chance), 16, align: TextAlign.Centre).Fill()).Bottom(27, 9, 30, 30));

    private static Colour ColourOf(float chance) => chance switch
    {
        < 0.05f => Theme.Glow,
        < 0.15f => Theme.HeadOf(Accent.Post),
        _ => Theme.HeadOf(Accent.Garden),
    };
}
