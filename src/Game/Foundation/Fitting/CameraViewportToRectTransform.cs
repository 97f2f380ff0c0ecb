using Engine;
using Engine.Interface;

/// <summary>Puts the second camera where a rectangle of the interface is.</summary>
public sealed class CameraViewportToRectTransform : FittedViewport
{
    /// <summary>Pixels.</summary>
    public Padding padding;

    /// <summary>The shape that was asked for, else the one that came out.</summary>
    public float AspectRatio => aspectRatio != 0 ? aspectRatio : cameraToControl.Ref()?.Aspect ?? 0;

    public void UpdateRect() => Fit();

    protected override Rect? FindRoom()
    {
        if (Transform is not RectTransform own || Canvas.Root(Transform) is not { } canvas)
            return null;
        Rect place = own.WorldRect;
        System.Numerics.Vector2 min = canvas.ToScreen(place.Min), max = canvas.ToScreen(place.Max);
        return Rect.FromCorners(min.X + padding.Left, min.Y + padding.Bottom, max.X - padding.Right, max.Y - padding.Top);
    }
}
