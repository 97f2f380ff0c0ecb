/*
 * Draws the hub as a street and puts a shop button on it for each entry of s_entries. The first
 * entry gets a large shop on the left, and the others share the plots to its right, whose width
 * follows from the number of entries. Places are measured within the window of 1060 by 540.
 */
using Engine;
using Engine.Interface;
using Engine.Text;

namespace Hearthvale.UI;

public sealed partial class StoreMenu
{
    private const float RowWidth = 640, Gap = 24;

    private static readonly Colour s_sky = Colour.Parse("#C5E6F0"), s_grass = Colour.Parse("#A6CF78");
    private static readonly Colour s_pavement = Colour.Parse("#EBDCC2"), s_joint = Colour.Parse("#D9C3A4");

    /// <summary>The smaller shops stand in two rows.</summary>
    private static int ShopsPerRow => s_entries.Length / 2;

    protected override void Layout() => this.With(Kit.Background(Close), Popup(
        Kit.Window(Accent.None, 0, Street()).With([.. s_entries.Select(PlacedShop)]).At(110, 104, 1060, 540),
        Kit.Sign("uiStoreStreet", 640, 66, 280),
        Kit.Close(static () => NewMenuController.instance?.HandleCloseStoreButton()).At(1147, 87, 42, 42)));

    /// <summary>
    /// Drawn from back to front: the strip of grass from 280 down has to follow the two hills,
    /// because it hides their lower ends.
    /// </summary>
    private static RectTransform Street() => Kit.Group(
        Kit.Tray(s_sky, 25).Fill(0, 0, 0, 100),
        Kit.Tray(Theme.White, 16).At(50, 44, 110, 32),
        Kit.Tray(Theme.White, 14).At(110, 60, 100, 28),
        Kit.Tray(Theme.White, 18).At(790, 36, 130, 36),
        Kit.Tray(Theme.White, 14).At(870, 54, 110, 28),
        Kit.Tray(Colour.Parse("#B5D98A"), 110).At(0, 180, 620, 240),
        Kit.Tray(s_grass, 120).At(440, 156, 614, 260),
        Kit.Tray(s_pavement, 25).Bottom(90),
        Kit.Tray(s_grass, 0).Top(190, 280),
        Kit.Tray(s_pavement, 0).Top(20, 275),
        Kit.Tray(s_joint, 0).Top(5, 295),
        Kit.Tray(s_joint, 0).Top(5, 497))
        .With([.. Enumerable.Range(0, 14).Select(i => Kit.Tray(s_joint, 0).At(44 + i * 74, 502, 3, 32))]).Fill(3, 3, 3, 3);

    /// <summary>
    /// With eight entries a row has four plots of 640 / 4 = 160, and a shop is 136 wide. Seven
    /// small shops leave one place empty in the second row, so that row moves right by half a plot:
    /// it starts at 466 instead of 386. The factor row keeps the first row in place.
    /// </summary>
    private Component PlacedShop(HubEntry entry, int index)
    {
        if (index == 0)
            return Shop(entry, 290, 374, 24).At(44, 112, 290, 374);
        (int row, int column) = Math.DivRem(index - 1, ShopsPerRow);
        float plot = RowWidth / ShopsPerRow, width = plot - Gap;
        int empty = row * (2 * ShopsPerRow - (s_entries.Length - 1));
        return Shop(entry, width, 182, MathF.Min(19, width * 0.14f)).At(386 + (column + empty / 2f) * plot, 108 + row * 200, width, 182);
    }

    /// <summary>
    /// Picture and stripes are sized as shares of the shop, so the large and the small ones use the
    /// same drawing. The stripes stick out by 8 on either side.
    /// </summary>
    private Button Shop(HubEntry entry, float width, float height, float textSize) => EntryButton(entry,
        Kit.Surface(Surfaces.Inked(Theme.Mix(entry.Colour, Theme.Paper, 0.82f), 8)).Fill(0, 16),
        Kit.Tray(Theme.Mix(entry.Colour, Theme.Paper, 0.62f), 12, Kit.Picture(entry.Icon).Fill(4, -2, 4, -2))
            .At(width * 0.14f, height * 0.35f, width * 0.72f, height * 0.4f),
        Kit.Stripes(entry.Colour, -8, 0, width + 16, height * 0.2f, count: 9),
        Kit.Text(entry.Caption, textSize, align: TextAlign.Centre).Bottom(30, height * 0.04f, 6, 6));
}
