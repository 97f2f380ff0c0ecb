/*
 * Draws a page for a bundle and a page for news, which lie in the same window. Both are built at
 * the start, and ShowPage activates one of them. The header, the timer and the arrows stand
 * outside the pages, so they serve both.
 */
using Engine.Interface;
using Engine.Text;

namespace UI.Store;

public sealed partial class ComboPopup
{
    private RectTransform _salePage = null!, _eventPage = null!;
    private Label _header = null!, _timeLeft = null!, _bundleName = null!, _mainName = null!, _description = null!, _eventText = null!;
    private Label _onTop = null!;
    private Image _mainImage = null!, _eventImage = null!;
    private StackLayout _bonuses = null!;
    private Button _yes = null!, _deeplink = null!, _left = null!, _right = null!;

    /// <summary>
    /// The arrows ask for the neighbouring page without checking the range. They rely on TurnTo,
    /// which disables the one that would lead past the end.
    /// </summary>
    protected override void Layout() => this.With(
        Background(),
        Popup(
            Kit.Window(Accent.People, 70,
                _salePage = SalePage().Fill(),
                _eventPage = EventPage().Fill(),
                Kit.Timer(out _timeLeft).Rotated(6).At(36, 104, 124, 30)).At(150, 98, 980, 548),
            Kit.Banner(out _header, 640, 56, 460),
            (_left = Kit.Arrow(-1, () => TurnTo(_index - 1))).Named("Previous").At(122, 356, 50, 58),
            (_right = Kit.Arrow(1, () => TurnTo(_index + 1))).Named("Next").At(1108, 356, 50, 58),
            Kit.Close(Close).At(1104, 84, 42, 42)));

    /// <summary>
    /// The crate has to follow the main picture: the picture ends at 392 and the crate starts at
    /// 372, so it covers the lowest 20.
    /// </summary>
    private RectTransform SalePage() => Kit.Group(
        Kit.Group(Showcase(Theme.Mix(Theme.Glow, Theme.Paper, 0.4f), 420)).At(44, 92, 510, 426),
        (_mainImage = Kit.Picture()).At(140, 112, 320, 280),
        Kit.Picture("offer-crate").At(70, 372, 460, 134),
        Kit.Paper(Theme.White, 6, 3, (_bundleName = Kit.Title("", 21)).Fill(10, 0, 10, 0)).Rotated(3).At(160, 414, 280, 48),
        (_mainName = Kit.Text("", 28)).At(590, 96, 350, 40),
        (_description = Kit.Paragraph("", 17, Theme.Soft)).At(590, 142, 350, 76),
        (_onTop = Kit.Text("uiOfferBonus", 18)).At(590, 226, 350, 26),
        (_bonuses = Kit.Column(8)).At(590, 258, 350, 172),
        Kit.Button("uiOfferNo", Theme.Sand, Close).At(590, 452, 126, 66),
        (_yes = Kit.PriceButton("", Theme.Teal, YesBtnHandler)).Named("uiOfferBuy").At(728, 452, 212, 66));

    private RectTransform EventPage() => Kit.Group(
        Kit.Paper(Theme.White, 14, 6,
            Kit.Group(Showcase(Theme.Light(Theme.Leaf), 268, cornerRadius: 2)).Fill(7, 7, 7, 7),
            (_eventImage = Kit.Picture()).Fill(10, 10, 10, 10)).At(168, 86, 644, 288),
        (_eventText = Kit.Paragraph("", 19, align: TextAlign.Centre)).At(140, 392, 700, 52),
        (_deeplink = Kit.Button("EventShow", Theme.Teal, DeeplinkBtnHandler)).At(340, 464, 300, 62));

    private void ShowPage(bool isSale, string header)
    {
        _salePage.Owner.SetActive(isSale);
        _eventPage.Owner.SetActive(!isSale);
        _header.Text = Utils.Localize(header);
    }

    /// <summary>
    /// The first entry becomes the main thing and each other one a row below "uiOfferBonus". A
    /// bundle of coins and two items thus shows the coins large and two rows. An empty list leaves
    /// the name blank and the picture unset.
    /// </summary>
    private void ShowBundle(IStoreItem bundle, List<BundleContent> contents)
    {
        _bundleName.Text = bundle.NameText;
        _description.Text = bundle.DescriptionText;
        _mainName.Text = contents.FirstOrDefault()?.Name ?? "";
        _mainImage.Sprite = contents.FirstOrDefault()?.Picture;
        // With a single entry there is nothing on top, so the line that announces the extras is
        // hidden.
        _onTop.Owner.SetActive(contents.Count > 1);
        _bonuses.Refill(contents.Skip(1), Bonus);
        _yes.Face().ShowPrice(bundle.Cost, bundle.Currency);
    }

    /// <summary>
    /// The name keeps 84 free on the left for the picture, which ends at 72, and 44 on the right
    /// for the star, which takes 38. Two rows of 74 with a gap of 8 fill 156 of the column's 172.
    /// </summary>
    private static Panel Bonus(BundleContent bonus) => Kit.Tray(Theme.Tray, 14,
        Kit.Picture(bonus.Picture).Pin(0, 0.5f, 10, 0, 62, 62),
        Kit.Text(bonus.Name, 18).Fill(84, 0, 44, 0),
        Kit.Picture("star").Pin(1, 1, -8, -6, 30, 30)).PreferredSize(350, 74);
}
