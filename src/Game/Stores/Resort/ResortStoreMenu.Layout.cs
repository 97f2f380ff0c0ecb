/*
 * Draws the resort's store hub as a beach with a row of huts. Layout turns the s_entries of the
 * class's other half into huts through PlacedHut, which picks size and position, and Hut, which
 * draws wall, stripes, roof, icon and caption inside an entry button. Beach paints what lies
 * behind them.
 */
using Engine;
using Engine.Interface;
using Engine.Text;

namespace Hearthvale.UI;

public sealed partial class ResortStoreMenu
{
    private static readonly Colour s_straw = Colour.Parse("#E6BE72"), s_planks = Colour.Parse("#DDA873");

    /// <summary>At the eaves; above them there is only sky.</summary>
    protected override float BadgeHeight => 0.7f;

    protected override void Layout() => this.With(Kit.Background(Close), Popup(
        Kit.Window(Accent.None, 0, Beach()).With([.. s_entries.Select(PlacedHut)]).At(110, 104, 1060, 540),
        Kit.Sign("uiResortPromenade", 640, 66, 320),
        Kit.Close(Close).At(1147, 87, 42, 42)));

    /// <summary>
    /// Later trays cover earlier ones. The bands meet from sky to planks: 146 + 50 = 196 for the
    /// sea, foam from 230 to 238, then sand down to 238 + 212 = 450, where the lines between the
    /// planks begin.
    /// </summary>
    private static RectTransform Beach() => Kit.Group(
        Kit.Tray(Colour.Parse("#C5E6F0"), 25).Fill(0, 0, 0, 100),
        Kit.Tray(Theme.White, 16).At(60, 50, 120, 32),
        Kit.Tray(Theme.White, 18).At(790, 36, 150, 36),
        Kit.Tray(s_planks, 25).Bottom(110),
        Kit.Tray(Colour.Parse("#5BB5C8"), 0).Top(50, 146),
        Kit.Tray(Colour.Parse("#92D8D6"), 0).Top(36, 196),
        Kit.Tray(Theme.Paper, 0).Top(8, 230),
        Kit.Tray(Colour.Parse("#F6E2B2"), 0).Top(212, 238))
        .With([.. Enumerable.Range(0, 20).Select(i => Kit.Tray(Theme.Mix(s_planks, Theme.Ink, 0.12f), 0).At(34 + i * 52, 450, 3, 84))])
        .Fill(3, 3, 3, 3);

    private static ShapeImage Roof(float width, float height)
    {
        // A triangle with eaves 14 beyond each wall; a hut 178 wide and 290 high gets "M-14,87
        // L89,0 L192,87 Z". Invariant formatting keeps a decimal comma from breaking the path.
        string outline = FormattableString.Invariant($"M-14,{height} L{width / 2},0 L{width + 14},{height} Z");
        return Kit.Shape(new Shape(new ShapeLayer(Theme.Ink, outline, 2.5f), new ShapeLayer(s_straw, outline))).Fill();
    }

    /// <summary>
    /// Both sizes stand on the same ground: 62 + 400 = 172 + 290 = 462. The small huts start at
    /// 426, 634 and 842; a fifth entry would start at 1050 and run out of the window, which is 1060
    /// wide.
    /// </summary>
    private Component PlacedHut(HubEntry entry, int index) => index == 0
        ? Hut(entry, 290, 400, 22).At(54, 62, 290, 400)
        : Hut(entry, 178, 290, 17).At(218 + index * 208, 172, 178, 290);

    /// <summary>
    /// The wall starts at 0.28 of the height and the roof ends at 0.3, so no gap shows between
    /// them. Five stripes at the odd elevenths of the width leave the plain wall colour at both
    /// edges.
    /// </summary>
    private Button Hut(HubEntry entry, float width, float height, float textSize) => EntryButton(entry,
        Kit.Surface(Surfaces.Inked(Theme.Mix(entry.Colour, Theme.Paper, 0.75f), 4)).Fill(0, height * 0.28f)
            .With([.. Enumerable.Range(0, 5).Select(i =>
                Kit.Tray(Theme.Mix(entry.Colour, Theme.Paper, 0.55f), 0).Left(width / 11, width / 11 * (2 * i + 1), 3, 3))]),
        Roof(width, height * 0.3f),
        Kit.Surface(Surfaces.Inked(Theme.Paper, 12), Kit.Picture(entry.Icon).Fill(10, 10, 10, 10))
            .At(width * 0.14f, height * 0.38f, width * 0.72f, height * 0.39f),
        Kit.Surface(Surfaces.Inked(Theme.Paper, 8), Kit.Text(entry.Caption, textSize, align: TextAlign.Centre).Fill(4, 2, 4, 2))
            .Bottom(36, 16, width * 0.06f, width * 0.06f));
}
