using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Tessel.Extensions;

public static class UnityObjectExtensions
{
    /// <summary>Wraps the text in a rich-text colour tag.</summary>
    public static string AddColorTag(this string str, Colour color) => $"<color={color.ToString()[..7]}>{str}</color>";

    /// <summary>Sets the collider to the bounding box of the sprite's visible pixels.</summary>
    public static void PhysicsShapeFromSprite(this PolygonCollider collider, Sprite sprite)
    {
        Rect box = sprite.Drawn;
        collider.SetPaths([[box.Min, new Vector2(box.MaxX, box.Y), box.Max, new Vector2(box.X, box.MaxY)]]);
    }
}
