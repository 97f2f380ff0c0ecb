/*
 * Lays out the fame page and keeps the controls that the other half of the class fills in later.
 * Create makes the page first, because the tab callback and the stored controls belong to that
 * instance. The texts and rows that depend on the family stay empty until Show and ShowProgress
 * run.
 */
using Engine;
using Engine.Interface;
using Engine.Text;

namespace Screens;

public sealed partial class FamePage
{
    /// <summary>
    /// The position of a tab is used as the index into the progress's categories. The order here
    /// must therefore match the career table: kitchen, office, workshop.
    /// </summary>
    private static readonly TabData[] s_tabs =
    [
        new("uiTreeFameKitchen", "career-Kitchen"), new("uiTreeFameOffice", "career-Office"), new("uiTreeFameWorkshop", "career-WorkShop"),
    ];

    private TabRow _tabs = null!;
    private StackLayout _list = null!;
    /// <summary>
    /// The note and the change row take up the same place at the bottom, so Show makes just one of
    /// them active. The empty text likewise lies over the list and is active only when there are no
    /// rows.
    /// </summary>
    private Label _total = null!, _note = null!, _empty = null!;
    private GenerationChangeDisplay _change = null!;

    public static FamePage Create(Action back)
    {
        FamePage page = Kit.Make<FamePage>("FamePage");
        return page.With(
            Kit.Paper(Theme.Tray, 24, 7).Fill(),
            Kit.Tray(Colour.Parse("#B9805C"), 20).Bottom(88, 10, 4, 4),
            Kit.Surface(Surfaces.Inked(Theme.Paper, 18)).At(34, 108, 992, 362),
            page._tabs = Kit.Tabs(page.SwitchCurrentCategory, 128).At(54, 42, 420, 66),
            Kit.Paper(Theme.Tray, 22, 5,
                Kit.Shine(118).Pin(0.5f, 1, 0, -4, 236, 236),
                Kit.Picture("fame").Pin(0.5f, 1, 0, -42, 160, 160),
                page._total = Kit.Title("", 46).Top(56, 206),
                Kit.Text("uiTreeFame", 19, Theme.Soft, TextAlign.Centre).Top(28, 262, 12, 12)).At(58, 132, 270, 314),
            Kit.Scroll(isHorizontal: false, page._list = Kit.Column(10)).At(354, 132, CareerDisplayEntry.Width, 320),
            page._empty = Kit.Paragraph("uiTreeNoFameInfo", 20, Theme.Soft, TextAlign.Centre).At(440, 250, 476, 90),
            page._note = Kit.Text("uiTreeFameInfo", 18, Theme.White).At(36, 514, 660, 44),
            page._change = GenerationChangeDisplay.Create().At(36, 512, 680, 48),
            Kit.Button("uiTreeBackToTree", Theme.Teal, back, "family-tree").At(730, 505, 296, 62));
    }
}
