using Engine;
using Engine.Interface;

/// <summary>
/// A dark panel behind a line of text that stands free over the game. It is as wide as the text, and gone while there is none.
/// </summary>
public sealed class TextPlate : Component
{
    private const float Margin = 18;

    private Label _text = null!;
    private Panel _panel = null!;

    public static RectTransform Behind(Label text)
    {
        Panel panel = Kit.Tray(Theme.Night.WithAlpha(0.78f), 14);
        panel.TakesPointer = false;
        RectTransform line = Kit.Group(panel, text.Fill());
        line.Owner.Add(new TextPlate { _text = text, _panel = panel });
        return line;
    }

    protected override void OnFrame()
    {
        float room = _text.Rect().Rect.Width, height = _text.Rect().Rect.Height;
        _panel.Middle(_text.Text.Length == 0 ? 0 : MathF.Min(room, _text.PreferredWidth) + 2 * Margin, height + 6);
    }
}
