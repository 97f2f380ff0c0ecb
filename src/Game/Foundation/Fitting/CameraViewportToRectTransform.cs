/*
 * Converts the world rectangle of its own transform to screen pixels, insets it by the padding and
 * hands it to the base class as the room for the viewport. The setters pass their field to Refit
 * by reference; after a direct write to padding, UpdateRect requests the fit.
 */
using Engine;
using Engine.Interface;

/// <summary>Fits the second camera's viewport to a UI rectangle.</summary>
public sealed class CameraViewportToRectTransform : FittedViewport
{
    /// <summary>Pixels.</summary>
    public Padding padding;

    private RectTransform? myTrans;

    /// <summary>The requested aspect ratio, or else the camera's actual one.</summary>
    public float AspectRatio
    {
        // Zero means that no ratio was requested; without a camera the result is 0 too.
        get => aspectRatio != 0 ? aspectRatio : cameraToControl.Ref()?.Aspect ?? 0;
        set => Refit(ref aspectRatio, value);
    }

    public float PaddingLeft
    {
        get => padding.Left;
        set => Refit(ref padding, padding with { Left = value });
    }

    public float PaddingRight
    {
        get => padding.Right;
        set => Refit(ref padding, padding with { Right = value });
    }

    public float PaddingTop
    {
        get => padding.Top;
        set => Refit(ref padding, padding with { Top = value });
    }

    public float PaddingBottom
    {
        get => padding.Bottom;
        set => Refit(ref padding, padding with { Bottom = value });
    }

    public void UpdateRect() => Fit();

    protected override Rect? FindRoom()
    {
        myTrans ??= Transform as RectTransform;
        // Null tells the base class that there is no rectangle to fit to.
        if (myTrans is null || Canvas.Root(myTrans) is not { } canvas)
            return null;
        Rect place = myTrans.WorldRect;
        System.Numerics.Vector2 min = canvas.ToScreen(place.Min), max = canvas.ToScreen(place.Max);
        // Padding moves each edge inwards: a span from 100 to 500 with 10 on the left and 20 on
        // the right becomes 110 to 480.
        return Rect.FromCorners(min.X + padding.Left, min.Y + padding.Bottom, max.X - padding.Right, max.Y - padding.Top);
    }
}
