using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Interface;

/// <content>Canvas scale helpers.</content>
public static partial class Utils
{
    /// <returns>
    /// How much larger the screen is than the scaler's reference. A canvas that expands or shrinks is drawn at another scale on a screen
    /// of another shape: see <see cref="CanvasScaler.ScaleFor"/>.
    /// </returns>
    public static float GetOutputScale(CanvasScaler scaler) => scaler.Mode switch
    {
        ScaleMode.ConstantPixelSize => scaler.ScaleFactor,
        ScaleMode.ScaleWithScreenSize => Match(scaler, Screen.Size / scaler.ReferenceResolution),
        _ => throw new NotSupportedException("A canvas of constant physical size has no such scale."),
    };

    /// <returns>The scale that fits the rectangle into the camera's view under the scaler's settings.</returns>
    public static float GetOutputScaleForRect(CanvasScaler scaler, Camera camera, Rect rect)
    {
        if (scaler.Mode != ScaleMode.ScaleWithScreenSize)
            throw new NotSupportedException("Only a canvas that scales with the screen can fit a rectangle.");
        return Match(scaler, new Vector2(camera.Aspect, 1) * 2 * camera.OrthographicSize / rect.Size);
    }

    /// <returns>The offset from the view's edges of a rectangle with a different aspect ratio.</returns>
    public static Vector2 GetRectCornerToOffset(Vector2 anchor, Camera camera, Rect rect)
    {
        float height = 2 * camera.OrthographicSize, width = height * camera.Aspect, shape = rect.Width / rect.Height;
        return shape >= camera.Aspect
            ? new Vector2(0, anchor.Y * (height - width / shape))
            : new Vector2(anchor.X * (width - shape * height), 0);
    }

    public static Canvas? GetCanvasForObject(SceneObject obj) => obj.Transform.Parent?.Owner.GetInParents<Canvas>();

    public static CanvasScaler? GetCanvasScalerForObject(SceneObject obj) => obj.Transform.Parent?.Owner.GetInParents<CanvasScaler>();

    private static float Match(CanvasScaler scaler, Vector2 ratio) => scaler.ScreenMatch switch
    {
        ScreenMatch.Expand => MathF.Max(ratio.X, ratio.Y),
        ScreenMatch.Shrink => MathF.Min(ratio.X, ratio.Y),
        _ => float.Lerp(ratio.X, ratio.Y, scaler.Match),
    };
}
