using Engine;
using Engine.Drawing;
using Engine.Interface;
using Engine.Text;
using Screens;

namespace UI.Store;

/// <summary>The neighbours' basket: the bundle for new players.</summary>
public sealed class FirstTimeOfferPopup : OfferPopup
{
    private Image _picture = null!, _besides = null!, _onTop = null!;
    private Label _timeLeft = null!, _contents = null!;
    private Button _yes = null!;

    public static void Show(FirstTimeOfferData offer)
    {
        if (DataStorage.GetStoreItem(offer.bundleId) is not { } bundle)
        {
            Log.Error($"sale item not found {offer.bundleId}");
            return;
        }

        FirstTimeOfferPopup popup = ScreenManager.Instance.GetScreenInstance<FirstTimeOfferPopup>();
        popup.OfferItem = bundle;
        popup._picture.Show(offer.popupIcon);
        popup.ShowContents(BundleContent.Of(bundle.GetStoreItem()));
        popup._yes.Face().ShowPrice(bundle.Cost, bundle.Currency);
        popup.Open();
    }

    protected override void HandleItemsPurchased(List<ServerInventoryItem> items)
    {
        FirstTimeOffer.MarkPurchased();
        base.HandleItemsPurchased(items);
    }

    protected override void OnFrame()
    {
        if (FirstTimeOffer.IsOpen)
            _timeLeft.Text = Utils.GetShortenedTimeText(FirstTimeOffer.TimeLeft);
        else if (!IsClosing)
            Close();
    }

    protected override void Layout() => this.With(
        Background(),
        Popup(
            Kit.Paper(Theme.Paper, 28, 7,
                Showcase(Theme.HeadOf(Accent.Shop), 380),
                Kit.Picture("offer-basket-back").At(130, 44, 440, 350),
                (_besides = Kit.Picture()).At(134, 112, 240, 200),
                (_picture = Kit.Picture()).At(322, 118, 240, 200),
                (_onTop = Kit.Picture()).At(294, 178, 108, 108),
                Kit.Picture("offer-basket").At(130, 44, 440, 350),
                Kit.Timer(out _timeLeft).At(548, 44, 124, 30),
                (_contents = Kit.Text("", 19, align: TextAlign.Centre)).At(30, 404, 640, 28),
                Kit.Paragraph("uiOfferFirstText", 17, Theme.Soft, TextAlign.Centre).At(110, 436, 480, 50),
                Kit.Button("uiOfferNo", Theme.Sand, Close).At(40, 500, 160, 66),
                (_yes = Kit.PriceButton("uiOfferBuy", Theme.Teal, YesBtnHandler)).At(214, 500, 446, 66)).At(290, 78, 700, 594),
            Kit.Ribbon("uiOfferFirstTitle", 640, 40, 500),
            Kit.Close(Close).At(964, 62, 42, 42)));

    private void ShowContents(List<BundleContent> contents)
    {
        _contents.Text = string.Join(", ", contents.Select(static content => content.Name));
        Sprite?[] others = [.. contents.Select(static content => content.Picture).Where(picture => picture != _picture.Sprite)];
        _besides.Sprite = others.ElementAtOrDefault(0);
        _onTop.Sprite = others.ElementAtOrDefault(1);
    }
}
