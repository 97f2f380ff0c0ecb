using Engine;
using Engine.Interface;
using Engine.Text;

namespace UI.Store;

/// <content>The standard look: a shop with an awning and one shelf. A store with another look sets the scroller itself.</content>
public abstract partial class AbstractStoreMenu
{
    /// <summary>Shows the description of the main panel, if the layout has a line for it.</summary>
    protected Label? _description;

    private string? _mainItem;

    protected virtual ShopColours Colours => new(Accent.Shop, Colour.Parse("#F9E6C4"), Colour.Parse("#E2B27A"));

    /// <summary>Makes one empty panel. Override it to give the items another look.</summary>
    protected virtual StorePanel CreatePanel() => ShelfPanel.Create();

    /// <summary>The whole window, 1100 x 572.</summary>
    /// <param name="extras">Placed in the window. There is room above the shelf (y 56 to 124) and in the foot (y 518 to 560).</param>
    protected RectTransform Shop(string title, Colour awning, params ReadOnlySpan<Component?> extras) => Popup(
        Kit.Window(Colours.Accent, 130,
            Kit.Group(Kit.Wallpaper(Colours.Wall, Colours.Floor, 0.68f)).Fill(3, 124, 3, 26),
            Kit.Tray(Colours.Floor, 25).Bottom(60, 3, 3, 3),
            (Scroller = Kit.Strip(columns: 5, rows: 1, 178.6f, 318, 20)).At(63, 152, 973, 318),
            (_description = Kit.Note("", 18, align: TextAlign.Centre)).Bottom(28, 60, 30, 30),
            Kit.Coins().At(42, 520, 140, 34)).With(extras).At(90, 96, 1100, 572),
        Kit.Awning(title, awning, 76, 70, 1128),
        Kit.Close(Close).At(1163, 53, 42, 42));

    protected override void OnLateFrame()
    {
        if (Scroller == null)
            return;
        // Else each card that slides by would be described.
        if (!Scroller.IsGliding)
            ChooseMain([.. Scroller.Visible<StorePanel>()]);
        foreach (StorePanel panel in Scroller.Views<StorePanel>())
            panel.IsMain = panel.StoreItem.Id == _mainItem;
    }

    /// <summary>The panel under the pointer is the main one, or else the last that was, or else the first that can be bought.</summary>
    private void ChooseMain(List<StorePanel> panels)
    {
        StorePanel? main = panels.Find(panel => panel.IsHovered) ?? panels.Find(panel => panel.StoreItem.Id == _mainItem)
            ?? panels.Find(panel => panel.IsForSale) ?? panels.FirstOrDefault();
        _mainItem = main?.StoreItem.Id;
        _description?.Text = main?.Description ?? "";
    }

    protected readonly record struct ShopColours(Accent Accent, Colour Wall, Colour Floor);
}
