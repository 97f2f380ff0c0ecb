using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Interface;

/// <summary>The canvases for short effects that fly between the world and the UI.</summary>
internal static class EffectLayer
{
    private static Canvas? s_over, s_under;

    static EffectLayer() => Statics.OnReset(() => s_over = s_under = null);

    /// <param name="isOverInterface">If false, the effect is drawn behind panels and buttons.</param>
    public static Canvas Get(bool isOverInterface) => isOverInterface ? Find(ref s_over, "UIEffects") : Find(ref s_under, "UIUnderEffects");

    /// <summary>The position of a world or UI object, in canvas units.</summary>
    public static Vector2 PlaceOf(SceneObject thing) => Canvas.Root(thing.Transform) is null
        ? PlaceOf(new Vector2(thing.Transform.Position.X, thing.Transform.Position.Y))
        : thing.Transform.Rect().WorldRect.Centre;

    /// <summary>The position of a world point, in canvas units.</summary>
    public static Vector2 PlaceOf(Vector2 worldPoint) =>
        (CameraController.GetMainCamera() ?? Camera.Main) is { } camera
            ? Get(isOverInterface: true).ToCanvas(camera.WorldToScreen(worldPoint))
            : worldPoint;

    private static Canvas Find(ref Canvas? canvas, string layer)
    {
        if (canvas != null)
            return canvas!;
        canvas = Kit.Canvas($"Effects ({layer})", layer, order: 50);
        canvas.Owner.Get<TouchTarget>()!.Enabled = false;
        World.Keep(canvas.Owner);
        return canvas;
    }
}
