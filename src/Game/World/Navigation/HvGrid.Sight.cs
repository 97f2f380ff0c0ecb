using System.Numerics;
using Engine;

namespace Navigation;

// Where people would stand in a wall, or be hidden by it or by furniture.
public sealed partial class HvGrid
{
    /// <summary>What a step costs where only a head would be seen, if that, and in the edge of a wall. One in the open costs 10.</summary>
    private const short Hidden = 15, InWall = 60;

    /// <summary>How much ground feet take up, measured from their middle.</summary>
    private const float FootRoom = 10;

    private readonly List<HvNode> _inScenery = [];

    /// <summary>Finds out where walls, trees and the like stand now. Nobody stops there.</summary>
    internal void MarkScenery()
    {
        if (!IsReady)
            return;
        _inScenery.ForEach(static cell => cell.IsInScenery = false);
        _inScenery.Clear();
        _inScenery.AddRange(
            from thing in DepthOrder.Things
            where thing.IsScenery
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
        foreach (SightScreen screen in DepthOrder.Things.Select(static thing => thing.Screen).OfType<SightScreen>())
            foreach (HvNode cell in CellsIn(screen.Area))
                if (CostOf(cell) is >= 0 and < Hidden && screen.Hides(cell.WorldPosition.AsVector2()))
                    CostOf(cell) = Hidden;
        foreach (HvNode cell in _inScenery.Where(static cell => cell.IsWalkable))
            CostOf(cell) = Math.Max(CostOf(cell), InWall);
        return costs;

        ref short CostOf(HvNode cell) => ref costs.Cells[cell.Gridcoord.y * costs.Width + cell.Gridcoord.x];
    }

    internal IEnumerable<HvNode> CellsIn(Rect area)
    {
        GridIndex first = GridIndexFromWorldPoint(new Vector3(area.Min, 0)), last = GridIndexFromWorldPoint(new Vector3(area.Max, 0));
        return Range(first.x, last.x - first.x + 1, first.y, last.y - first.y + 1);
    }
}
