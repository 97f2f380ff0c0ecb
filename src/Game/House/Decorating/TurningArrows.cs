using System.Numerics;
using Engine;
using Engine.Drawing;

/// <summary>Makes the arrows under furniture.</summary>
internal static class TurningArrows
{
    /// <summary>In world units, except <see cref="Size"/>, which is in sprite units.</summary>
    private const float Apart = 26, Size = 54, Scale = 0.7f;

    /// <summary>Sort order, above all furniture.</summary>
    private const int Order = 10;

    public static ObjectPlacementRotation Make()
    {
        var pair = new SceneObject("Furniture Arrows");
        pair.Transform.Position = new Vector3(-100, -100, 0);
        ObjectPlacementRotation arrows = pair.Add<ObjectPlacementRotation>();
        AddArrow(arrows, isRight: false);
        AddArrow(arrows, isRight: true);
        return arrows;
    }

    private static void AddArrow(ObjectPlacementRotation pair, bool isRight)
    {
        var arrow = new SceneObject(isRight ? "Right" : "Left", pair.Transform);
        arrow.Add(new ObjectPlacementRotationArrow { parent = pair, isRight = isRight });
        arrow.Transform.LocalScale = new Vector3(Scale, Scale, 1);
        SpriteRenderer picture = arrow.Add<SpriteRenderer>();
        picture.SortingOrder = Order;
        picture.IsSelfLit = true;
        picture.Sprite = SpriteCache.Find(isRight ? "rotate-right" : "rotate-left");
        // Its origin is at a corner.
        Vector2 middle = picture.Sprite?.Full.Centre ?? Vector2.Zero;
        arrow.Transform.LocalPosition = new Vector3(new Vector2(isRight ? Apart : -Apart, 0) - middle * Scale, 0);
        BoxCollider box = arrow.Add<BoxCollider>();
        box.Set = ColliderSet.House;
        box.Centre = middle;
        box.Size = new Vector2(Size);
    }
}
