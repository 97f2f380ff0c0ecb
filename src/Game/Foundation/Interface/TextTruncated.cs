using Engine;
using Engine.Interface;

/// <summary>Shortens the text of its object's label, a little in each frame, until it fits with "..." at its end.</summary>
public sealed class TextTruncated : Component
{
    private const int Cut = 4;

    protected override void OnFrame()
    {
        if (Owner.Get<Label>() is not { } label || label.PreferredWidth <= label.Rect.Width)
            return;
        int shown = Math.Min(label.CharacterCount, label.Text.Length);
        if (shown >= Cut)
            label.Text = label.Text[..(shown - Cut)] + "...";
    }
}
