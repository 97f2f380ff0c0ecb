/*
 * Lays out the upgrade store as coupons beside the recipient's photo and three bars. A subclass's
 * Layout calls Booklet, which creates the controls and keeps them in the fields, along with the
 * Scroller for the cards. SetData then calls ShowRecipient to fill photo and bars, so Booklet must
 * have run before it.
 */
using Engine;
using Engine.Interface;

namespace UI.Store;

public abstract partial class UpgradeStoreMenu<T>
{
    /// <summary>
    /// Null until Booklet has assigned them.
    /// </summary>
    private Photo _photo = null!;
    private Image _portrait = null!;
    private ProgressBar _happiness = null!, _health = null!, _third = null!;

    /// <summary>The value of the third bar, from 0 to 100.</summary>
    protected abstract int ThirdValue(T one);

    protected override StorePanel CreatePanel() => CouponPanel.Create();

    /// <summary>A booklet of coupons beside the recipient's photo.</summary>
    /// <param name="thirdNeed">The bar below happiness and health.</param>
    protected RectTransform Booklet(string title, Accent accent, Colour colour, string thirdNeed) => Popup(
        Kit.Window(accent, 64,
            (_photo = Kit.Photo("", 48, -2.2f, null,
                Kit.Wallpaper(Theme.HeadOf(accent), Colour.Parse("#D9A273")),
                (_portrait = Kit.Picture()).Fill(0, 8, 0, 0))).At(28, 52, 276, 326),
            ProfilePage.Need("happiness", Theme.Mustard, out _happiness, 236).At(44, 398, 236, 34),
            ProfilePage.Need("health", Theme.Coral, out _health, 236).At(44, 432, 236, 34),
            ProfilePage.Need(thirdNeed, colour, out _third, 236).At(44, 466, 236, 34),
            Kit.Coins().At(100, 510, 140, 34),
            (Scroller = Kit.Strip(columns: 2, rows: 3, 362, 134, 16)).At(330, 92, 740, 434)).At(90, 92, 1100, 560),
        Kit.Ribbon(title, 640, 50, 440, colour),
        Kit.Close(Close).At(1165, 79, 42, 42));

    private void ShowRecipient(T one)
    {
        _photo.Caption.Text = one.Name;
        _portrait.Sprite = one.StandingSprite;
        // The bars take a share, so a happiness of 75 becomes 0.75; dividing by 100f avoids
        // integer division, which would give 0 for values below 100.
        _happiness.percent = one.Happiness / 100f;
        _health.percent = one.Health / 100f;
        _third.percent = ThirdValue(one) / 100f;
    }
}
