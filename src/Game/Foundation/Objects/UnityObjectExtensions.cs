using Engine;
using Engine.Drawing;

namespace Tessel.Extensions;

public static class UnityObjectExtensions
{
    /// <summary>Wraps the text in a rich-text colour tag.</summary>
    public static string AddColorTag(this string str, Colour color) => $"<color={color.ToString()[..7]}>{str}</color>";

    /// <summary>Gives the collider the outlines of what the sprite shows.</summary>
    public static void PhysicsShapeFromSprite(this PolygonCollider collider, Sprite sprite) => collider.SetPaths(sprite.Outlines);
}
