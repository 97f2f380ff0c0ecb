using Engine.Interface;
using Engine.Text;

namespace Screens;

/// <summary>Shows what the family gets for completing the collection of an event or a trip.</summary>
public sealed class CollectionReward : AbstractScreen
{
    private Label m_text = null!, _name = null!;
    private Image m_image = null!;

    public void SetData(string descKey, string item)
    {
        m_text.Text = Utils.Localize(descKey);
        _name.Text = DataStorage.GetStoreItem(item)?.NameText ?? "";
        m_image.Sprite = AssetLoader.GetItemDataObject(item, this)?.StoreSprite;
    }

    protected override void Layout() => this.With(Popup(
        Kit.Shine(330).At(310, -20, 660, 660),
        Kit.Window(Accent.Garden, 74,
            Kit.Tray(Theme.White, 18, (m_image = Kit.Picture()).Fill(14, 12, 14, 12)).At(130, 92, 220, 170),
            (_name = Kit.Title("", 24)).Top(32, 272, 30, 30),
            (m_text = Kit.Paragraph("", 18, align: TextAlign.Centre)).Top(48, 306, 40, 40),
            Kit.Button("eOK", Theme.Teal, Close).Bottom(60, 24, 120, 120)).At(400, 140, 480, 450),
        Kit.Ribbon("uiCollectionsComplete", 640, 118, 280, Theme.Teal)));
}
