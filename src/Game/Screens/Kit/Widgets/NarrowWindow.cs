using System.Numerics;
using Engine;
using Engine.Interface;

/// <summary>Makes a panel narrower when the window has no room for its full width.</summary>
public sealed class NarrowWindow : Component
{
    private const float Reserved = 520;

    /// <summary>The panel and its full width.</summary>
    public (RectTransform Panel, float Full) Adapt { get; set; }

    protected override void OnEnabled() => Fit();

    protected override void OnFrame() => Fit();

    private void Fit()
    {
        if (Canvas.Root(Transform) is not { } canvas)
            return;
        float width = MathF.Min(canvas.Rect.Width - Reserved, Adapt.Full);
        if (Adapt.Panel.Width != width)
            Adapt.Panel.SizeDelta = new Vector2(width, Adapt.Panel.SizeDelta.Y);
    }
}
