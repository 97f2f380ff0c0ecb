using System.Numerics;

namespace Engine.Interface;

/// <summary>Resizes an object to the preferred size of its contents.</summary>
public sealed class SizeFitter : Component, ILayoutFitter
{
    public bool FitsWidth { get; set; }

    public bool FitsHeight { get; set; } = true;

    public void Fit(RectTransform rect)
    {
        if (FitsWidth)
            rect.Size = new Vector2(LayoutSize.Of(rect).Preferred.X, rect.Height);
        if (FitsHeight)
            rect.Size = new Vector2(rect.Width, LayoutSize.Of(rect).Preferred.Y);
    }

    protected internal override void OnEnabled() => (Transform as RectTransform)?.MarkLayout();
}
