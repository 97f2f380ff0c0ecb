/*
 * Builds the widgets of the purchase popup and fills in what depends on the item alone. Layout has
 * to run before ShowItem, which SetData calls for each new item. What can change while the popup
 * is open, namely the choice between buy button and price tag, the explanation and the countdown,
 * is left to ShowOffer and OnFrame.
 */
using Engine.Drawing;
using Engine.Interface;
using Engine.Text;

namespace UI.Store;

public sealed partial class StoreBuyPopup
{
    private Label _roomNameText = null!, _roomDescriptionText = null!, _explanationText = null!, _roomPriceText = null!;
    private ImageStatBar _stars = null!;
    private Chip _saleTag = null!, _popularityTag = null!;
    private Button _buyButton = null!;
    private Panel _priceTag = null!;
    /// <summary>
    /// Starts hidden; OnFrame shows it while the item belongs to a running event with an end.
    /// </summary>
    private StoreTimer limitedTimerText = null!;
    private OfferwallButton _offerwallButton = null!;

    /// <summary>
    /// The buy button and the price tag share one place, of which ShowOffer shows one at a time.
    /// The tag gets no position here because its width varies: the offer button starts at 394 and
    /// ends at 584, just where the buy button does (222 + 362).
    /// </summary>
    protected override void Layout() => this.With(
        Background(),
        Popup(
            Kit.Window(Accent.None, 0,
                Showcase(Theme.HeadOf(Accent.Shop), 232),
                Picture(340, 210).Pin(0.5f, 1, 0, -14, 340, 210),
                (_saleTag = Kit.Chip()).At(22, 22, 100, 28),
                (_popularityTag = Kit.Chip()).At(22, 58, 100, 28),
                (limitedTimerText = Kit.Countdown("uiStoreEventEnds")).At(400, 22, 190, 30).Hidden(),
                (_stars = Kit.Stars(26)).Pin(0.5f, 1, 0, -243, 138, 26),
                (_roomNameText = Kit.Title("", 30)).Top(40, 272, 30, 30),
                (_roomDescriptionText = Kit.Paragraph("", 18.5f, align: TextAlign.Centre)).Top(80, 316, 50, 50),
                (_explanationText = Kit.Text("", 17, Theme.Deep(Theme.Coral), TextAlign.Centre)).Top(26, 396, 20, 20),
                Kit.Button("uiStoreNotNow", Theme.Sand, CancelBtnHandler).At(36, 434, 170, 60),
                (_priceTag = Kit.Tray(null, 18,
                    Kit.MiddleRow(8,
                        Kit.Picture("coin").PreferredSize(40, 40),
                        _roomPriceText = Kit.Text("", 26, Theme.Soft)).Fill())),
                (_offerwallButton = OfferwallButton.Make("NotEnoughCoins")).At(394, 432, 190, 64),
                (_buyButton = Kit.PriceButton("uiStoreBuy", Theme.Teal, BuyBtnHandler, 26)).At(222, 432, 362, 64)).At(330, 104, 620, 522),
            Kit.Close(CancelBtnHandler).At(925, 91, 42, 42)));

    /// <summary>
    /// Sets each text and visibility anew, hiding included, so that nothing of an item shown before
    /// remains.
    /// </summary>
    private void ShowItem(IStoreItem item, Sprite? picture)
    {
        ShowPicture(item, picture);
        _roomNameText.Text = StoreItemLook.Name(item);
        _roomDescriptionText.Text = StoreItemLook.Description(item);
        // The price tag's text is set even if the tag stays hidden, as the buy button takes its
        // amount from it below. PriceOf makes salaries show what is really charged.
        _roomPriceText.Text = Utils.NumberFormat(Purchase.PriceOf(item));
        _buyButton.Face().Text = Utils.Localize(item.Id == "Adoption" ? "uiStoreApply" : "uiStoreBuy");
        _buyButton.Face().ShowPrice(_roomPriceText.Text, item.Currency);
        // A negative number means that the item has no rating and hides the stars; 0 keeps them
        // visible.
        int halfStars = StoreItemLook.HalfStars(item);
        _stars.SetHalfImagesFull(halfStars);
        _stars.Owner.SetActive(halfStars >= 0);
        // An empty label means no sale and hides the tag.
        string sale = StoreItemLook.SaleLabel(item);
        _saleTag.Show(sale, "sale", ChipTone.Bad).Owner.SetActive(sale.Length > 0);
        // The tag appears for a gain only, not for 0 or a loss.
        int popularity = ApprovalController.PopularityGained(item);
        _popularityTag.Show($"{popularity}", "popularity", ChipTone.Good).Owner.SetActive(popularity > 0);
    }
}
