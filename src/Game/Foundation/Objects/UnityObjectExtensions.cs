using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Tessel.Extensions;

public static class UnityObjectExtensions
{
    /// <summary>Colours a text wherever tags are understood.</summary>
    public static string AddColorTag(this string str, Colour color) => $"<color={color.ToString()[..7]}>{str}</color>";

    /// <summary>The collider takes the form of the drawn part of a picture, which is a box.</summary>
    public static void PhysicsShapeFromSprite(this PolygonCollider collider, Sprite sprite)
    {
        Rect box = sprite.Drawn;
        collider.SetPaths([[box.Min, new Vector2(box.MaxX, box.Y), box.Max, new Vector2(box.X, box.MaxY)]]);
    }
}
