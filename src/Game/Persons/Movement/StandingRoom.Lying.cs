using System.Numerics;
using Navigation;
using static PersonalSpace;

internal static partial class StandingRoom
{
    /// <summary>How many cells away somebody lies down who has found no bed.</summary>
    private const int FarthestBed = 120;

    /// <summary>
    /// Floor that is free around somebody who lies down, whichever way their head points. No chair fits between two of these points.
    /// </summary>
    private static readonly Vector2[] s_toLie =
        [.. from x in Enumerable.Range(-4, 9) from y in Enumerable.Range(-1, 5) select new Vector2(x, y) * 16];

    /// <summary>Where the head or the feet of somebody are who lies down, and their middle.</summary>
    private static readonly Vector2[] s_lying = [new(-40, 20), new(0, 8), new(40, 20)];

    /// <summary>
    /// The nearest floor on which somebody can lie without touching furniture or others, if there is any: where they are seen, if
    /// possible. Only the dead are laid out where there is no roof.
    /// </summary>
    public static Vector2? FindToLie(Villager walker, Vector2 near)
    {
        bool isOutdoors = walker.IsDead() && !IsIndoors(HvGrid.Instance.NodeFromWorldPoint(new Vector3(near, 0)));
        Vector2[] others = [.. VillagerManager.Instance.GetOthersInSight(walker).Select(static other => other.ClaimedSpot)];
        SightScreen[] screens = [.. DepthOrder.Screens()];
        return Find(IsSeen) ?? Find(static _ => true);

        Vector2? Find(Predicate<Vector2> suits) => HvGrid.Instance
            .FindNearestNodeAt(new Vector3(near, 0), cell => HasRoomToLie(cell) && suits(cell.WorldPosition.AsVector2()), FarthestBed)
            ?.WorldPosition.AsVector2();

        bool HasRoomToLie(HvNode cell) =>
            HvGrid.IsWalkablePredicate(cell) && (isOutdoors || IsIndoors(cell))
            && IsFree(cell, s_toLie)
            && !Array.Exists(others, other => IsWithin(FromLying, other, cell.WorldPosition.AsVector2()));

        bool IsSeen(Vector2 place) =>
            !Array.Exists(screens, screen => Array.Exists(s_lying, part => screen.Hides(place + part, size: 0)));
    }
}
