using System.Numerics;
using Engine;
using Navigation;
using TileMap;

/// <summary>Chooses where a pickup appears: if possible, where the player can see it and drop somebody on it.</summary>
internal static class SpawnPlaces
{
    /// <summary>The view stops at the map's edge, so what lies nearer to it than this stays under the HUD.</summary>
    private const float EdgeMargin = 200;

    /// <summary>Of two pieces that lie nearer to each other than this, one hides the other.</summary>
    private const float Apart = 32;

    /// <summary>The floor behind a sitter's head, across and up the screen. A sock there looks like a hat.</summary>
    private static readonly Vector2 s_behindHead = new(28, 120);

    /// <returns>Null, which is logged, if the scene has no free cell of that material.</returns>
    public static Vector3? Random(FMapMaterial ground)
    {
        Predicate<HvNode> isInSight = Sight();
        HvNode? node = HvGrid.Instance.GetRandomSpawnPoint(ground, isInSight) ?? HvGrid.Instance.GetRandomSpawnPoint(ground);
        if (node is null)
            Log.Error($"spawn object node is null: there is no free {ground}");
        return node?.WorldPosition;
    }

    /// <returns>The nearest free floor or grass where one sees what lies there, if possible in the same room; or null.</returns>
    public static Vector3? Beside(Vector3 place)
    {
        HvGrid grid = HvGrid.Instance;
        FMapMaterial ground = grid.NodeFromWorldPoint(place).Floor.Material;
        Predicate<HvNode> isInSight = Sight();
        HvNode? node = grid.FindNearestNodeAt(place, cell => Suits(cell) && IsInSameRoom(cell)) ?? grid.FindNearestNodeAt(place, Suits);
        return node?.WorldPosition;

        bool Suits(HvNode cell) =>
            HvGrid.IsWalkablePredicate(cell) && cell.Floor.Material == ground && isInSight(cell) && !IsCovered(cell.WorldPosition)
            && !CollectiblesManager.Pickups.Any(
                other => Vector2.Distance(other.Transform.Position.AsVector2(), cell.WorldPosition.AsVector2()) < Apart);

        bool IsInSameRoom(HvNode cell) => grid.Line(place, cell.WorldPosition).All(static passed => passed.IsWalkable);
    }

    /// <summary>Whether furniture or a fixture hides what lies there.</summary>
    public static bool IsCovered(Vector3 place) => DepthOrder.Things.Any(thing =>
        thing is { IsScenery: false, HangsOnWall: false } && thing.HidesOnGround(place.AsVector2()));

    private static Predicate<HvNode> Sight()
    {
        Standing[] obstacles = [.. DepthOrder.Things];
        Vector2[] seats =
        [
            .. from thing in Island.instance?.GetInteractiveObjects() ?? []
               from seat in Enumerable.Range(0, thing.SitPointCount)
               select thing.GetSitPointInWorld(seat).AsVector2(),
        ];
        return IsInSight;

        bool IsInSight(HvNode cell)
        {
            var point = new Vector2(cell.WorldPosition.X, cell.WorldPosition.Y);
            return IsAwayFromEdge(point)
                && !Array.Exists(obstacles, thing => thing.Area.Contains(point))
                && !Array.Exists(seats, seat => IsBehindHead(point - seat));
        }
    }

    private static bool IsBehindHead(Vector2 fromSeat) =>
        MathF.Abs(fromSeat.X) < s_behindHead.X && fromSeat.Y > 0 && fromSeat.Y < s_behindHead.Y;

    private static bool IsAwayFromEdge(Vector2 point) => CameraController.instance is not { } view
        || Rect.FromCorners(view.leftcap, view.bottomcap, view.rightcap, view.topcap).Grow(-EdgeMargin).Contains(point);
}
