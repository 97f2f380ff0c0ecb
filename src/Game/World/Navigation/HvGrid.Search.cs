using System.Numerics;
using TileMap;

namespace Navigation;

public sealed partial class HvGrid
{
    /// <summary>Collectibles stay out of the lowest rows, where newcomers arrive.</summary>
    private const int LowestSpawnRow = 30;

    /// <summary>Free floor to stand on: neither under furniture that blocks it nor in a wall that is drawn there.</summary>
    public static bool IsWalkablePredicate(HvNode node) =>
        node.IsWalkable && node.MovementPenalty < HvNode.Furnished && !node.IsInScenery;

    /// <summary>The nearest matching cell, searched ring by ring; null if there is none within the cutoff.</summary>
    public HvNode? FindNearestNode(HvNode start, Predicate<HvNode> predicate, int cutoff = DefaultSearchCutoff)
    {
        if (predicate(start))
            return start;
        for (int distance = 1; distance <= cutoff; distance++)
        {
            HvNode? nearest = null;
            int least = int.MaxValue;
            foreach (HvNode node in HollowRange(start, distance))
            {
                GridIndex away = node.Gridcoord - start.Gridcoord;
                int squared = away.x * away.x + away.y * away.y;
                if (squared >= least || !predicate(node))
                    continue;
                nearest = node;
                least = squared;
            }

            if (nearest is not null)
                return nearest;
        }

        return null;
    }

    public HvNode? FindNearestNode(int x, int y, Predicate<HvNode> predicate, int cutoff = DefaultSearchCutoff) =>
        FindNearestNode(GetNode(x, y), predicate, cutoff);

    public HvNode? FindNearestNode(GridIndex tileIndex, Predicate<HvNode> predicate, int cutoff = DefaultSearchCutoff) =>
        FindNearestNode(GetNode(tileIndex), predicate, cutoff);

    public HvNode? FindNearestNodeAt(Vector3 worldPosition, Predicate<HvNode> predicate, int cutoff = DefaultSearchCutoff) =>
        FindNearestNode(NodeFromWorldPoint(worldPosition), predicate, cutoff);

    /// <summary>
    /// The nearest free floor that one reaches from there without passing a wall. Furniture is no obstacle. In a room without free floor
    /// it is a strip along a wall, or else a cell under furniture.
    /// </summary>
    public HvNode? FindFloorBeside(Vector3 place, int cutoff = DefaultSearchCutoff)
    {
        bool isBuiltIn = !NodeFromWorldPoint(place).IsWalkable;
        return Find(IsWalkablePredicate)
            ?? Find(static cell => cell is { IsWalkable: true, MovementPenalty: < HvNode.Furnished })
            ?? Find(static cell => cell.IsWalkable);

        HvNode? Find(Predicate<HvNode> suits) => FindNearestNodeAt(
            place,
            cell => suits(cell) && (isBuiltIn || Line(place, cell.WorldPosition).All(static passed => passed.IsWalkable)),
            cutoff);
    }

    /// <summary>The nearest free ground, or the place itself if there is none near.</summary>
    public Vector3 NearestWalkable(Vector3 place) => FindNearestNodeAt(place, IsWalkablePredicate)?.WorldPosition ?? place;

    /// <summary>The cells along a straight line, both ends included. A cell may come more than once.</summary>
    public IEnumerable<HvNode> Line(Vector3 from, Vector3 to)
    {
        int steps = 1 + (int)(Vector2.Distance(from.AsVector2(), to.AsVector2()) / TileRadius);
        for (int step = 0; step <= steps; step++)
            yield return NodeFromWorldPoint(Vector3.Lerp(from, to, (float)step / steps));
    }

    /// <summary>Free floor somewhere: whoever is put there must not stand on a bed.</summary>
    public HvNode? GetRandomWalkable() =>
        Walkable.GetRandom() is { } cell ? FindNearestNode(cell, IsWalkablePredicate) ?? cell : null;

    /// <summary>Where somebody is when the game starts: in the house, not in the dark garden.</summary>
    public HvNode? GetRandomStart() =>
        Walkable.FindAll(static node => node.IsUnderRoof && IsWalkablePredicate(node)).GetRandom() ?? GetRandomWalkable();

    /// <summary>A random cell surrounded by free floor of one material.</summary>
    /// <param name="suits">A further condition. It is only asked about the cells that are drawn.</param>
    public HvNode? GetRandomSpawnPoint(FMapMaterial material, Predicate<HvNode>? suits = null)
    {
        List<HvNode> candidates = [.. FilterTiles(IsFree)];
        while (candidates.GetRandom() is { } candidate)
        {
            if (GetNeighbours(candidate).TrueForAll(n => n.Gridcoord.y >= LowestSpawnRow && IsFree((HvNode)n))
                && suits?.Invoke(candidate) != false)
                return candidate;
            candidates.Remove(candidate);
        }

        return null;

        bool IsFree(HvNode node) => node is { IsWalkable: true, IsFurnished: false, MovementPenalty: 0 }
            && node.FloorType != HvNode.TileType.Furniture && node.Floor.Material == material;
    }

    public HvNode? GetRandomSpawnPoint(FMapSpawn spawnArea) =>
        FilterTiles(node => node.IsWalkable && node.TileData.Spawn == spawnArea).ToList().GetRandom();

    public IEnumerable<HvNode> HollowRange(HvNode node, int distance) => HollowRange(node.Gridcoord, distance);

    public IEnumerable<HvNode> HollowRange(GridIndex center, int distance) => HollowRange(center.x, center.y, distance);

    /// <summary>The square ring around a cell: upper and lower edge, then right and left with the corners.</summary>
    public IEnumerable<HvNode> HollowRange(int centerX, int centerY, int distance)
    {
        for (int x = centerX - distance + 1; x < centerX + distance; x++)
            yield return GetNode(x, centerY + distance);
        for (int x = centerX - distance + 1; x < centerX + distance; x++)
            yield return GetNode(x, centerY - distance);
        for (int y = centerY - distance; y <= centerY + distance; y++)
            yield return GetNode(centerX + distance, y);
        for (int y = centerY - distance; y <= centerY + distance; y++)
            yield return GetNode(centerX - distance, y);
    }

    /// <summary>A rectangle of cells, row by row from the lowest.</summary>
    public IEnumerable<HvNode> Range(int xStart, int xCount, int yStart, int yCount)
    {
        for (int y = yStart; y < yStart + yCount; y++)
            for (int x = xStart; x < xStart + xCount; x++)
                yield return GetNode(x, y);
    }

    /// <summary>All cells, column by column.</summary>
    public IEnumerable<HvNode> IterateOverTiles() => Grid.Cast<HvNode>();

    public IEnumerable<HvNode> FilterTiles(Predicate<HvNode> predicate) => IterateOverTiles().Where(node => predicate(node));
}
