/*
 * Draws three shelf boards and lays a strip of grocery panels, six to a row, over them. Boards and
 * strip take their rows from the same constants, so a change to one of these moves both.
 */
using Engine;
using Engine.Interface;
using Engine.Text;

namespace UI.Store;

/// <summary>Sells groceries, medicine and sweets from three shelves.</summary>
public sealed class FoodMenu : GenericStoreMenu
{
    private const int Shelves = 3;
    private const float ShelfHeight = 162, Gap = 4, Top = 44;

    public override string Id => "Food";

    protected override StorePanel CreatePanel() => GroceryPanel.Create();

    protected override void Layout() => this.With(Popup(
        Kit.Paper(Theme.Oak, 26, 10,
            Kit.Surface(Surfaces.Inked(Colour.Parse("#7A5045"), 12)).Fill(22, 34, 22, 44),
            Kit.Group([.. Enumerable.Range(0, Shelves).Select(Board)]).Fill(),
            (Scroller = Kit.Strip(columns: 6, Shelves, 164, ShelfHeight, Gap)).At(48, Top, 1004, Shelves * (ShelfHeight + Gap) - Gap),
            (_description = Kit.Note("", 18, align: TextAlign.Centre)).Bottom(28, 8, 30, 30)).At(90, 78, 1100, 586),
        Kit.Sign("uiStoreFood", 640, 48, 260),
        Kit.Coins().At(140, 79, 140, 34),
        Kit.Close(Close).At(1163, 61, 42, 42)));

    /// <summary>
    /// Rows are 162 + 4 = 166 apart, so the boards begin at 132, 298 and 464. Each covers the lower
    /// 74 of its row, from 88 to 162, behind the label.
    /// </summary>
    private static Panel Board(int shelf) =>
        Kit.Surface(Surfaces.Inked(Colour.Parse("#E2B27A"), 2)).Top(74, Top + shelf * (ShelfHeight + Gap) + 88, 22, 22);
}
