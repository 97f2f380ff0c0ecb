using System.Numerics;
using Engine;

namespace Navigation;

// Where people would stand in a wall, or be hidden by it or by furniture.
public sealed partial class HvGrid
{
    /// <summary>What a step costs where legs aren't seen. One in the open costs 10.</summary>
    private const short Hidden = 15;

    /// <summary>What a step costs where at most a head is seen.</summary>
    private const short HeadOnly = 40;

    /// <summary>What a step costs in the edge of a wall.</summary>
    private const short InWall = 60;

    /// <summary>How much ground feet take up, measured from their middle.</summary>
    private const float FootRoom = 10;

    private readonly List<HvNode> _inScenery = [];

    /// <summary>Finds out where walls, trees and the like stand now, and pets' bowls. Nobody stops there.</summary>
    internal void MarkScenery()
    {
        if (!IsReady)
            return;
        _inScenery.ForEach(static cell => cell.IsInScenery = false);
        _inScenery.Clear();
        _inScenery.AddRange(
            from thing in DepthOrder.Things
            where thing.IsScenery || thing.Owner.Get<HotspotPetBowl>() is not null
            let ground = thing.Ground.WithRim(FootRoom)
            from cell in CellsIn(ground.Area)
            where ground.Contains(cell.WorldPosition.AsVector2())
            select cell);
        _inScenery.ForEach(static cell => cell.IsInScenery = true);
        CostsChanged();
    }

    private protected override PathCosts MeasureCosts()
    {
        PathCosts costs = base.MeasureCosts();
        foreach (Standing thing in DepthOrder.Things)
            if (thing.Screen is { } screen)
                AddHidden(costs, screen);
        foreach (HvNode cell in _inScenery.Where(static cell => cell.IsWalkable))
        {
            ref short cost = ref costs.Cells[cell.Gridcoord.y * costs.Width + cell.Gridcoord.x];
            cost = Math.Max(cost, InWall);
        }

        return costs;
    }

    // Runs for some hundred things in the frame that finishes a room.
    private void AddHidden(PathCosts costs, in SightScreen screen)
    {
        Rect area = screen.Area;
        GridIndex first = GridIndexFromWorldPoint(new Vector3(area.Min, 0)), last = GridIndexFromWorldPoint(new Vector3(area.Max, 0));
        for (int y = first.y; y <= last.y; y++)
            for (int x = first.x; x <= last.x; x++)
            {
                ref short cost = ref costs.Cells[y * costs.Width + x];
                if (cost is < 0 or >= HeadOnly)
                    continue;
                Vector2 place = At(x, y).WorldPosition.AsVector2();
                if (screen.Hides(place))
                    cost = screen.HidesBody(place) ? HeadOnly : Math.Max(cost, Hidden);
            }
    }

    internal IEnumerable<HvNode> CellsIn(Rect area)
    {
        GridIndex first = GridIndexFromWorldPoint(new Vector3(area.Min, 0)), last = GridIndexFromWorldPoint(new Vector3(area.Max, 0));
        return Range(first.x, last.x - first.x + 1, first.y, last.y - first.y + 1);
    }
}
