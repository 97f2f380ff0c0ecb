/*
 * Converts integer margins to a pixel rectangle, which FindRoom hands to the base class. The
 * margin properties pass their field to Refit by reference; after a direct write to a field,
 * UpdateSize requests the fit.
 */
using Engine;

/// <summary>Fits the second camera's viewport between margins given in world units.</summary>
public sealed class CameraViewport : FittedViewport
{
    public int viewportLeftMax;
    public int viewportRightMax;
    public int viewportTopMax;
    public int viewportBottomMax;

    public int ViewportLeftMax
    {
        get => viewportLeftMax;
        set => Refit(ref viewportLeftMax, value);
    }

    public int ViewportRightMax
    {
        get => viewportRightMax;
        set => Refit(ref viewportRightMax, value);
    }

    public int ViewportTopMax
    {
        get => viewportTopMax;
        set => Refit(ref viewportTopMax, value);
    }

    public int ViewportBottomMax
    {
        get => viewportBottomMax;
        set => Refit(ref viewportBottomMax, value);
    }

    public float PreviewAspect => aspectRatio;

    public void UpdateSize() => Fit();

    protected override Rect? FindRoom()
    {
        // Pixels per world unit, as the orthographic size is half the view's height: 1080 / 2 / 5
        // = 108, so a left margin of 2 starts at pixel 216. Needs mainCamera to be set.
        float pixels = Screen.Height / 2 / mainCamera!.OrthographicSize;
        return new Rect(pixels * viewportLeftMax, pixels * viewportBottomMax,
            pixels * (ScreenWidth - viewportLeftMax - viewportRightMax), pixels * (ScreenHeight - viewportTopMax - viewportBottomMax));
    }
}
