/*
 * Wraps the placement methods of MathStuff, whose pushes return a Z of 0, and decides which depth
 * the caller gets back. GetClosestPosition restores the target's depth in each case and skips the
 * push for a rectangle far enough behind the sprite. The horizontal and vertical variants leave
 * the depth to KeepUnmoved.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Interface;

/// <content>As <see cref="MathStuff"/>, for callers that keep the depth of what they place.</content>
public static partial class Utils
{
    /// <inheritdoc cref="MathStuff.GetClosestPosition"/>
    public static Vector3 GetClosestPosition(
        Vector3 target,
        Transform parent,
        RectTransform source,
        SceneObject? collider,
        CanvasScaler? scaler)
    {
        // A rectangle behind the object can't cover it.
        bool isBehind = collider.Ref()?.GetInChildren<SpriteRenderer>() is { } picture && target.Z < -picture.Bounds.Extents.Z;
        // With a sprite extent of 0.5 in Z, a target at -1 stays where it is, while one at -0.5
        // can still be pushed.
        return isBehind ? target : MathStuff.GetClosestPosition(target, parent, source, collider, scaler) with { Z = target.Z };
    }

    /// <inheritdoc cref="MathStuff.GetClosestPosition"/>
    public static Vector3 GetClosestHorizontal(
        Vector3 target,
        Transform parent,
        RectTransform source,
        SceneObject? collider,
        CanvasScaler? scaler) =>
        KeepUnmoved(target, MathStuff.GetClosestHorizontal(target, parent, source, collider, scaler));

    /// <inheritdoc cref="MathStuff.GetClosestPosition"/>
    public static Vector3 GetClosestVertical(
        Vector3 target,
        Transform parent,
        RectTransform source,
        SceneObject? collider,
        CanvasScaler? scaler) =>
        KeepUnmoved(target, MathStuff.GetClosestVertical(target, parent, source, collider, scaler));

    /// <summary>
    /// A result equal to the target flattened to Z 0 means that nothing was pushed, so the target
    /// is returned with its depth. A pushed position stays at Z 0.
    /// </summary>
    private static Vector3 KeepUnmoved(Vector3 target, Vector3 moved) => moved == target with { Z = 0 } ? target : moved;
}
