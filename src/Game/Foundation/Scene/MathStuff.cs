/*
 * Works out where a window's rectangle must go to clear an object. The methods that take an object
 * go through the first Push, which turns its position and sprite into a box; the one that is given
 * a box goes straight to the second Push, which does the arithmetic. Beyond that they differ only
 * in the directions they allow. Nothing here moves the window: the caller gets a position and has
 * to apply it.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Interface;

/// <summary>Positions a window so that it doesn't cover the object it refers to.</summary>
public static class MathStuff
{
    /// <summary>
    /// Order matters: on equal distances the first direction wins, so a rectangle centred on the
    /// box goes towards positive X.
    /// </summary>
    private static readonly Vector2[] s_sideways = [Vector2.UnitX, -Vector2.UnitX];
    private static readonly Vector2[] s_upright = [-Vector2.UnitY, Vector2.UnitY];
    private static readonly Vector2[] s_anywhere = [.. s_sideways, .. s_upright];

    /// <inheritdoc cref="Utils.Pinch01"/>
    public static float Pinch01(float t, float pinch = 1) => Utils.Pinch01(t, pinch);

    public static Vector3 Vector3Clamp(Vector3 value, Bounds clamp) => Utils.Vector3Clamp(value, clamp);

    /// <summary>Moves a rectangle by the shortest distance that clears an object's sprite.</summary>
    /// <param name="target">The preferred centre of the rectangle.</param>
    /// <param name="source">Gives the rectangle its size.</param>
    /// <param name="collider">The object to keep clear; if null, nothing moves.</param>
    public static Vector3 GetClosestPosition(
        Vector3 target,
        Transform parent,
        RectTransform source,
        SceneObject? collider,
        CanvasScaler? scaler = null) =>
        Push(target, parent, source, collider, scaler, s_anywhere);

    /// <inheritdoc cref="GetClosestPosition"/>
    public static Vector3 GetClosestHorizontal(
        Vector3 target,
        Transform parent,
        RectTransform source,
        SceneObject? collider,
        CanvasScaler? scaler = null) =>
        Push(target, parent, source, collider, scaler, s_sideways);

    /// <inheritdoc cref="GetClosestPosition"/>
    public static Vector3 GetClosestVertical(
        Vector3 target,
        Transform parent,
        RectTransform source,
        SceneObject? collider,
        CanvasScaler? scaler = null) =>
        Push(target, parent, source, collider, scaler, s_upright);

    /// <summary>Moves a rectangle sideways off a box.</summary>
    public static Vector3 GetClosestHorizontal(
        Vector3 target,
        RectTransform source,
        Bounds bound,
        CanvasScaler? scaler = null) =>
        Push(target, source, bound, ScaleOf(scaler), s_sideways);

    private static Vector3 Push(
        Vector3 target, Transform parent, RectTransform source, SceneObject? collider, CanvasScaler? scaler, Vector2[] directions)
    {
        // Here the target keeps its Z, while the path below returns Z as 0.
        if (collider == null)
            return target;
        float scale = ScaleOf(scaler);
        // Without a sprite the box shrinks to a point, and the rectangle is still pushed off that
        // point.
        Vector3 extents = collider.GetInChildren<SpriteRenderer>()?.Bounds.Extents ?? Vector3.Zero;
        return Push(target, source, new Bounds(collider.Transform.Position - parent.Position / scale, extents), scale, directions);
    }

    private static Vector3 Push(Vector3 target, RectTransform source, Bounds box, float scale, Vector2[] directions)
    {
        Vector2 middle = new(target.X, target.Y), away = middle - new Vector2(box.Centre.X, box.Centre.Y);
        // The distance between the centres at which the edges just touch, for each axis. At scale
        // 2 a width of 200 counts as 50 to each side, so a box extent of 10 makes a reach of 60.
        Vector2 reach = source.SizeDelta / scale / 2 + new Vector2(box.Extents.X, box.Extents.Y);
        // Both axes must overlap, so a rectangle that is already clear above or below is not
        // pushed sideways. Each move is what the distance lacks to the reach: with a reach of 60
        // and a distance of 20 along X, right takes 40 and left takes 80, so it goes right.
        if (MathF.Abs(away.X) <= reach.X && MathF.Abs(away.Y) <= reach.Y)
            middle += directions.Select(side => side * (Vector2.Dot(reach, Vector2.Abs(side)) - Vector2.Dot(away, side)))
                .MinBy(move => move.Length());
        return new Vector3(middle, 0);
    }

    /// <summary>
    /// Without a scaler, sizes and positions are used undivided.
    /// </summary>
    private static float ScaleOf(CanvasScaler? scaler) => scaler.Ref()?.ScaleFactor ?? 1;
}
