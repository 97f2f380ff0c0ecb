/*
 * Draws the flea market: a blanket of coloured patches, a strip of price tags over it and a notice
 * for when nothing is left. Layout keeps the notice's scene object in soldOutMessage and creates
 * _timer; SetData uses both, so Layout has to run before it.
 */
using Engine;
using Engine.Interface;
using Engine.Text;

namespace UI.Store;

/// <content>Things spread on a patchwork blanket on the grass.</content>
public sealed partial class FleaMarket
{
    /// <summary>
    /// The blanket measures 12 * 84 by 5 * 80, so 1008 by 400. It has to stay larger than the strip
    /// of 986 by 370 that lies on it.
    /// </summary>
    private const int PatchColumns = 12, PatchRows = 5;
    private const float PatchWidth = 84, PatchHeight = 80;

    /// <summary>
    /// Hidden by Layout; CheckAvailableCount switches it after each SetData.
    /// </summary>
    private SceneObject soldOutMessage = null!;

    protected override StorePanel CreatePanel() => PriceTagPanel.Create();

    protected override void Layout()
    {
        Panel soldOut = Kit.Paper(Theme.Paper, 20, 5,
            Kit.Title("uiStoreSoldOut").Top(40, 22),
            Kit.Note("uiStoreSoldOutInfo", 18, align: TextAlign.Centre).Bottom(30, 26, 16, 16));
        soldOutMessage = soldOut.Owner;
        this.With(Popup(
            Kit.Paper(Colour.Parse("#A9D37B"), 28, 8,
                Blanket().At(46, 68, PatchColumns * PatchWidth, PatchRows * PatchHeight),
                (Scroller = Kit.Strip(columns: 3, rows: 2, 322, 180, 10)).At(57, 82, 986, 370),
                soldOut.At(270, 200, 560, 130).Hidden(),
                (_description = Kit.Note("", 18, align: TextAlign.Centre)).Bottom(28, 62, 30, 30),
                Kit.Coins().At(42, 520, 140, 34),
                (_timer = Kit.Countdown()).At(410, 522, 280, 30)).At(90, 96, 1100, 572),
            Kit.Awning("uiStoreFleaMarket", Theme.Mustard, 76, 70, 1128),
            Kit.Close(Close).At(1163, 53, 42, 42)));
    }

    private static Panel Blanket() =>
        Kit.Surface(Surfaces.Inked(Theme.Paper, 8)).With([.. Enumerable.Range(0, PatchColumns * PatchRows).Select(Patch)]);

    private static Component Patch(int index)
    {
        (int row, int column) = Math.DivRem(index, PatchColumns);
        // The remainder is taken before the addition, so the accents run from People over as many
        // values as Work's number. The pattern depends on the index alone and is the same at each
        // opening.
        Colour cloth = Theme.HeadOf(Accent.People + (column * 2 + row * 3) % (int)Accent.Work);
        // Insetting by 1.5 on each side leaves a seam of 3 between patches: index 13 is row 1,
        // column 1, at 85.5, 81.5 and 81 by 77 in size.
        return Kit.Tray(Theme.Mix(cloth, Theme.Paper, 0.3f), 6)
            .At(column * PatchWidth + 1.5f, row * PatchHeight + 1.5f, PatchWidth - 3, PatchHeight - 3);
    }
}
