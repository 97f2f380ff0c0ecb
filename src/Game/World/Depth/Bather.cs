using System.Numerics;
using Hearthvale.Character;

/// <summary>Where somebody is seen who bathes. Swimmers drift through each other and past the rim, and are drawn within it.</summary>
internal sealed class Bather(Villager person, PeepAnimationController rig)
{
    /// <summary>How far bathers who share a tub stay from its sides.</summary>
    private const float TubRim = 24;

    /// <summary>The same for somebody alone, whose rings on the water need room.</summary>
    private const float WideTubRim = 30;

    /// <summary>How far swimmers stay from the sides of a pool that the family has put up, as a share of its shorter side.</summary>
    private const float PoolRim = 0.25f;

    /// <summary>The same for whoever lies on the water, or the feet would be on the lawn.</summary>
    private const float FloatRim = 0.45f;

    /// <summary>How far two who share such a pool keep from the line that each would swim alone.</summary>
    private const float Lane = 24;

    /// <summary>How high above their feet a swimming adult meets the water.</summary>
    private const float Waterline = 20;

    /// <summary>Depth between bathers in one tub for each unit up the screen.</summary>
    private const float DepthPerUnit = 1e-5f;

    /// <summary>
    /// From the middle of a tub toward its corners: the places of bathers who share it, from the smallest to the tallest. Two sit side by
    /// side.
    /// </summary>
    private static readonly Vector2[] s_corners = [new(0, -500), new(-500, 0), new(500, 0), new(0, 500)];

    /// <summary>The tub or pool that they are in; none for whoever is on land or in the sea.</summary>
    public ObjectLook? Water => person is { IsSwimming: true, planObject: { } water }
        && water is StationaryInteractiveObject or PoolInterObject && water != null
        ? water.Owner.Get<ObjectLook>()
        : null;

    /// <summary>Whether there is a corner left for another one in the tub to which a plan leads.</summary>
    public static bool HasRoom(string plan, Villager newcomer) =>
        VillagerManager.Instance.Everybody.Count(other => other != newcomer && other.GetBev() == plan) < s_corners.Length;

    public static bool IsPool(ObjectLook water) => water.Owner.Get<InteractiveObject>() is PoolInterObject;

    /// <summary>Depth of somebody seen at a place in the water, above that of the water itself.</summary>
    public static float DepthIn(ObjectLook water, Vector2 place)
    {
        // A pool is so wide that those in front would cover its near side.
        float front = IsPool(water) ? GroundOf(water).FrontCorners[0].Y : water.Transform.Position.Y;
        return (place.Y - front) * DepthPerUnit;
    }

    /// <summary>How high above the ground they are drawn in a tub.</summary>
    public float HeightIn(ObjectLook tub) => tub.Design.Height - Waterline * rig.BodyScale;

    /// <param name="place">Where they have drifted.</param>
    public Vector2 PlaceIn(ObjectLook water, Vector2 place)
    {
        Villager[] together = [.. VillagerManager.Instance.Everybody.Where(other =>
            other == person || other.Owner.Get<StandingFigure>()?.Spot.Thing == water)];
        bool isShared = together.Length > 1 && together.Contains(person);
        GroundBox ground = GroundOf(water);
        if (IsPool(water))
            return PlaceInPool(ground, place, isShared ? together : []);
        if (!isShared)
            return ground.WithoutRim(WideTubRim).Nearest(place);
        int corner = Array.IndexOf([.. together.OrderBy(PersonalSpace.SizeOf)], person) + (together.Length == 2 ? 1 : 0);
        return ground.WithoutRim(TubRim).Nearest(ground.Centre + s_corners[corner % s_corners.Length]);
    }

    private static GroundBox GroundOf(ObjectLook water) => water.Owner.Get<Standing>()!.Ground;

    /// <param name="together">Those who share the pool; they keep their order from left to right.</param>
    private Vector2 PlaceInPool(GroundBox ground, Vector2 place, Villager[] together)
    {
        float side = MathF.Min(ground.MaxA - ground.MinA, ground.MaxB - ground.MinB);
        float rim = MathF.Max(WideTubRim, side * (rig.CurrentAction == "SwimOnBack" ? FloatRim : PoolRim));
        if (together.Length == 0)
            return ground.WithoutRim(rim).Nearest(place);
        // By where they are seen: whoever swims past somebody doesn't change sides with them.
        int toTheLeft = Array.IndexOf([.. together.OrderBy(static other => other.AnimationController.Transform.Position.X)], person);
        return ground.WithoutRim(rim + Lane / 2).Nearest(place) + new Vector2(Lane * (2f * toTheLeft / (together.Length - 1) - 1), 0);
    }
}
