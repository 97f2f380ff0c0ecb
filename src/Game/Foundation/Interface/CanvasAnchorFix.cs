using System.Numerics;
using Engine;
using Engine.Interface;

/// <summary>Sets a rectangle's anchors and offsets each time it is enabled.</summary>
public sealed class CanvasAnchorFix : Component
{
    /// <summary>Left and top move the upper right corner, right and bottom the lower left one.</summary>
    public Padding padding;
    public Vector2 Min;
    public Vector2 Max = Vector2.One;

    protected override void OnEnabled()
    {
        var rect = (RectTransform)Transform;
        rect.AnchorMin = Min;
        rect.AnchorMax = Max;
        rect.OffsetMax = new Vector2(padding.Left, padding.Top);
        rect.OffsetMin = new Vector2(padding.Right, padding.Bottom);
    }
}
