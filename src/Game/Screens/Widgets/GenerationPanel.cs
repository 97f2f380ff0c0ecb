using Engine;
using Engine.Interface;
using Engine.Text;

/// <summary>An item's picture and name, with the benefit of furniture. About 240 by 220.</summary>
public sealed class GenerationPanel : Component
{
    private Image _picture = null!;
    private Label _nameText = null!;
    private ImageStatBar _benefitBar = null!;

    public static GenerationPanel Make() => Kit.Make<GenerationPanel>("GenerationPanel").Layout();

    public void SetInfo(IStoreItem item)
    {
        _nameText.Text = ItemPictures.NameOf(item.Id);
        _picture.Sprite = ItemPictures.Of(item.Id);
        if (_picture.Sprite is null)
            Log.Info($"image not found for {_nameText.Text}");
        if (item is FurnitureItemDefinition)
            _benefitBar.SetHalfImagesFull(item.Benefit);
    }

    private GenerationPanel Layout() => this.With(
        Kit.Paper(Theme.Paper, 16, 4).Fill(),
        (_picture = Kit.Picture()).Fill(12, 12, 12, 72),
        (_nameText = Kit.Text("", 19, align: TextAlign.Centre)).Bottom(28, 38, 8, 8),
        (_benefitBar = Kit.Stars()).Pin(0.5f, 0, 0, 12, 118, 22));
}
