using System.Numerics;
using Engine;
using Engine.Interface;

/// <summary>Rotates a widget about its middle, wherever it is pinned.</summary>
public sealed class Turning : Component
{
    /// <summary>Seconds for a whole turn.</summary>
    public float Seconds { get; set; } = 2.4f;

    protected override void OnStart()
    {
        RectTransform rect = this.Rect();
        (Vector2 lowerLeft, Vector2 upperRight) = (rect.OffsetMin, rect.OffsetMax);
        rect.Pivot = new Vector2(0.5f);
        rect.OffsetMin = lowerLeft;
        rect.OffsetMax = upperRight;
    }

    protected override void OnFrame() => Transform.LocalAngles = new Vector3(0, 0, (float)(-360 * (Clock.UnscaledNow / Seconds % 1)));
}
