/*
 * Lays out the clothing store's window, with a row of hooks above the strip of cards. Layout also
 * creates _timer, which the SetData of RotatingStoreMenu writes to, so it has to run first.
 */
using Engine;
using Engine.Text;

namespace UI.Store;

public sealed partial class ClothingStoreMenu
{
    private const int Hangers = 6;
    /// <summary>
    /// Six cards and five gaps take 6 * 156 + 5 * 12 = 996, the width that Layout gives the strip.
    /// </summary>
    private const float CardWidth = 156, Gap = 12, Left = 52;

    private static readonly Colour s_floor = Colour.Parse("#D9A273");

    protected override void Layout() => this.With(Popup(
        Kit.Window(Accent.Family, 80,
            Kit.Group(Kit.Wallpaper(Colour.Parse("#E8DFF5"), s_floor, 0.72f)).Fill(3, 62, 3, 26),
            Kit.Tray(s_floor, 25).Bottom(60, 3, 3, 3),
            Kit.Group([.. Enumerable.Range(0, Hangers).Select(Hook)]).Fill(),
            Kit.Surface(Surfaces.Inked(Colour.Parse("#C3CCD8"), 4)).At(40, 82, 1020, 8),
            (Scroller = Kit.Strip(Hangers, rows: 1, CardWidth, 356, Gap)).At(Left, 116, 996, 356),
            (_description = Kit.Note("", 18, align: TextAlign.Centre)).Bottom(28, 60, 30, 30),
            Kit.Coins().At(42, 520, 140, 34),
            (_timer = Kit.Countdown()).At(410, 522, 280, 30)).At(90, 96, 1100, 572),
        Kit.Awning("uiStoreClothing", Theme.Plum, 76, 70, 1128),
        Kit.Close(Close).At(1163, 53, 42, 42)));

    /// <summary>
    /// Centres a hook 5 wide over its card: index 1 gives 52 + 168 + 78 - 2.5 = 295.5.
    /// </summary>
    private static Component Hook(int index) =>
        Kit.Tray(Theme.Ink, 2.5f).At(Left + index * (CardWidth + Gap) + CardWidth / 2 - 2.5f, 86, 5, 32);
}
