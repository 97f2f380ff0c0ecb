using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Rigs;

/// <summary>
/// What can be pressed and is seen at a point: furniture, fixtures, finds, attractions. Their colliders don't tell that, because they
/// are as high as the highest part of a thing, so that people can be dropped on it.
/// </summary>
/// <param name="IsBare">Whether it is seen at the very point, with neither a person nor a pet before it.</param>
internal sealed record ThingInSight(Collider Collider, bool IsBare)
{
    /// <summary>World units; a rectangle without size would overlap nothing.</summary>
    private const float Dot = 0.01f;

    /// <param name="reach">How far from the point something thin, such as a floor lamp, may be if nothing else is seen there.</param>
    public static ThingInSight? At(Camera camera, Vector2 world, float reach = 0)
    {
        bool isBare = true;
        ThingInSight? near = null;
        foreach (Renderer picture in SceneRenderer.Find(camera, new Rect(world.X, world.Y, 0, 0).Grow(MathF.Max(reach, Dot))))
        {
            if (picture is FigureRenderer body)
                isBare &= !Covers(body, world);
            if (picture is not SpriteRenderer sprite || Find(sprite) is not { } area)
                continue;
            float distance = sprite.DistanceTo(world);
            if (distance == 0)
                return new ThingInSight(area, isBare);
            if (distance < reach)
                (near, reach) = (new ThingInSight(area, IsBare: false), distance);
        }

        return near;
    }

    /// <summary>Whether presses on it depend on its pictures.</summary>
    public static bool IsThing(Collider hit) => hit.Owner.Get<InteractiveObject>() is { mySprite: not null } and not AbstractVillager;

    public static bool Covers(FigureRenderer body, Vector2 world) =>
        body.Figure.Covers(body.Transform.ToLocalPoint(new Vector3(world, 0)).AsVector2());

    /// <summary>The collider of the thing that a picture belongs to. One sees past chairs and the like, which take no presses.</summary>
    private static Collider? Find(SpriteRenderer picture)
    {
        InteractiveObject? thing = picture.Owner.GetInParents<InteractiveObject>();
        thing = (thing as StationaryInteractiveObject)?.StandsFor ?? thing;
        return thing?.Owner.Get<Collider>() is { Answers: true } area && IsThing(area) ? area : null;
    }
}
