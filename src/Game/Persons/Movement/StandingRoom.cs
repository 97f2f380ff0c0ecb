using System.Numerics;
using Engine;
using Navigation;

/// <summary>Finds persons a place to stand: off the furniture, and a head apart from everybody else.</summary>
internal static class StandingRoom
{
    /// <summary>How many cells are tried before the wanted place is taken as it is.</summary>
    private const int MostCells = 200;

    /// <summary>The distances across and up the screen at which two heads no longer cover each other much.</summary>
    private static readonly Vector2 s_apart = new(42, 50);

    private static readonly GridIndex[] s_steps = [new(1, 0), new(-1, 0), new(0, -1), new(0, 1)];

    /// <summary>The wanted place, or the nearest free one on the same side of walls and furniture.</summary>
    /// <param name="target">What the walker goes to, if anything.</param>
    public static Vector2 Find(AbstractVillager walker, Vector2 wanted, InteractiveObject? target)
    {
        if (walker is not Villager || walker.AtLawn || target is AbstractVillager or PickupObject || IsReserved(target, walker)
            || HvGrid.Instance.FindNearestNodeAt(new Vector3(wanted, 0), HvGrid.IsWalkablePredicate, AbstractVillager.NodeSearch)
                is not { } first)
            return wanted;
        if (target is { useStandPointAbsolutePosition: true } && !IsCrowded(first, walker))
            return wanted;
        HvNode? free = CellsAround(first).FirstOrDefault(cell => !IsCrowded(cell, walker) && !IsInside(cell, target) && !IsAwaited(cell, walker, target));
        return free is null || free == first ? wanted : AbstractVillager.Flat(free.WorldPosition);
    }

    /// <summary>The wanted place close to a partner, unless a third person is there already.</summary>
    public static Vector2 Beside(AbstractVillager partner, AbstractVillager walker, Vector2 wanted) =>
        VillagerManager.Instance.villagers.Exists(other => other != walker && other != partner && IsNear(other, wanted))
            ? Find(walker, wanted, target: null)
            : wanted;

    /// <summary>The nearest point of a thing's ground, so that one faces a long table squarely. Whoever sits on it looks ahead.</summary>
    public static Vector2 PointToFace(InteractiveObject target, Vector2 from)
    {
        if (target is AbstractVillager || target.Owner.Get<Standing>()?.Ground is not { } ground)
            return AbstractVillager.Flat(target.Transform.Position);
        if (!ground.Contains(from))
            return ground.IsOffCorner(from) ? ground.Centre : ground.Nearest(from);
        return ObjectLook.FindSeat(from) is var (thing, _) ? from + thing.Forward : ground.Centre;
    }

    /// <summary>Whoever has a thing to themselves stands exactly at it.</summary>
    private static bool IsReserved(InteractiveObject? target, AbstractVillager walker) =>
        target is { semaphores.Count: 1 } && target.DoesSemaphoreContain(walker.Identifier);

    private static bool IsCrowded(HvNode cell, AbstractVillager walker)
    {
        Vector2 place = AbstractVillager.Flat(cell.WorldPosition);
        foreach (Villager other in VillagerManager.Instance.villagers)
            if (other != walker && IsNear(other, place))
                return true;
        return false;
    }

    /// <summary>Whether it belongs to a shower, a seat or the like that the walker has no business with.</summary>
    private static bool IsInside(HvNode cell, InteractiveObject? target) =>
        ObjectLook.FindSeat(AbstractVillager.Flat(cell.WorldPosition)) is var (thing, _) && thing.Owner != target.Ref()?.Owner;

    /// <summary>Whether it lies at a seat of the target that somebody else has reserved and may still be on the way to.</summary>
    private static bool IsAwaited(HvNode cell, AbstractVillager walker, InteractiveObject? target) =>
        target.Ref() is { } thing
        && Enumerable.Range(0, thing.SitPointCount).Any(seat =>
            !thing.IsSemaphoreFree($"Seat{seat}", walker.Identifier)
            && IsNear(AbstractVillager.Flat(thing.GetSitPointInWorld(seat)), AbstractVillager.Flat(cell.WorldPosition)));

    private static bool IsNear(Villager other, Vector2 place) => IsNear(other.ClaimedSpot, place);

    private static bool IsNear(Vector2 taken, Vector2 place) => ((taken - place) / s_apart).LengthSquared() < 1;

    /// <summary>Walkable cells by the number of steps to them.</summary>
    private static IEnumerable<HvNode> CellsAround(HvNode first)
    {
        HvGrid grid = HvGrid.Instance;
        List<HvNode> cells = [first];
        for (int i = 0; i < cells.Count && i < MostCells; i++)
        {
            yield return cells[i];
            foreach (GridIndex step in s_steps)
                if (grid.NodeFromWorldPoint(cells[i].WorldPosition + new Vector3(step.x, step.y, 0) * HvGrid.TileSize)
                    is { IsWalkable: true, MovementPenalty: < HvNode.Furnished } next && !cells.Contains(next))
                    cells.Add(next);
        }
    }
}
