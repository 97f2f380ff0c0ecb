using System.Numerics;
using Navigation;
using TileMap;
using static PersonalSpace;

/// <summary>Finds persons a place to stand: off the furniture, and a head apart from everybody else.</summary>
internal static partial class StandingRoom
{
    /// <summary>How many cells are tried before one is taken that is too close to others.</summary>
    private const int MostCells = 500;

    /// <summary>How many cells away somebody stops whose place is shut in by furniture.</summary>
    private const int AcrossFurniture = 25;

    /// <summary>How far a piece of furniture may be whose seats are kept clear.</summary>
    private const float SeatSearch = 250;

    private static readonly GridIndex[] s_steps = [new(1, 0), new(-1, 0), new(0, -1), new(0, 1)];

    /// <summary>The wanted place if one can stop there, or else the nearest that is free.</summary>
    /// <param name="target">What the walker goes to, if anything.</param>
    public static Vector2 Find(AbstractVillager walker, Vector2 wanted, InteractiveObject? target) =>
        walker is Pet ? FindForPet(walker, wanted, target) : FindForPerson(walker, wanted, target);

    private static Vector2 FindForPerson(AbstractVillager walker, Vector2 wanted, InteractiveObject? target)
    {
        if (walker.AtLawn || target is Villager || target is PickupObject && !OthersAt(wanted, walker).Any()
            || AbstractVillager.NearestFree(wanted) is not { } first)
            return wanted;
        Vector2 floor = first.WorldPosition.AsVector2();
        bool isFloor = HvGrid.IsWalkablePredicate(HvGrid.Instance.NodeFromWorldPoint(new Vector3(wanted, 0)));
        // A bed may stand before the dresser, and the nearest floor lie behind it.
        bool isBehind = !isFloor && DepthOrder.Hides(floor, SizeOf(walker));
        if (TakingTurns.HasToItself(target, walker) && !isBehind && !TakingTurns.IsOccupied(wanted, walker)
            || target is { useStandPointAbsolutePosition: true } && !IsCrowded(floor, walker))
            return wanted;
        HvNode? free = new CellSearch(walker, wanted, target, first, isBehind).Find();
        // A pet also lies where nobody can stand.
        return free is null || free == first && (isFloor || target is not Pet) ? wanted : free.WorldPosition.AsVector2();
    }

    /// <summary>A pet goes right up to a thing, but stops beside people.</summary>
    private static Vector2 FindForPet(AbstractVillager pet, Vector2 wanted, InteractiveObject? target)
    {
        if (target is not (null or AbstractVillager) || AbstractVillager.NearestFree(wanted) is not { } first)
            return wanted;
        SightScreen[] screens = [.. DepthOrder.Screens()];
        Vector2[] seats = [.. SeatsNear(first.WorldPosition.AsVector2(), target: null, pet)];
        return (CellsAround(first).FirstOrDefault(HasRoom) ?? FindAcrossFurniture(first, HasRoom))?.WorldPosition.AsVector2() ?? wanted;

        bool HasRoom(HvNode cell) => HasRoomForPet(pet, cell.WorldPosition.AsVector2(), seats, screens);
    }

    /// <summary>Somewhere in the house where somebody can begin: neither in a shower nor on somebody else's feet.</summary>
    public static HvNode? FindStart(AbstractVillager one)
    {
        HvGrid grid = HvGrid.Instance;
        return grid.GetRandomStart() is not { } any ? null : grid.FindNearestNode(
            any,
            cell => cell.IsUnderRoof && HvGrid.IsWalkablePredicate(cell) && HasRoom(one, cell.WorldPosition.AsVector2()),
            AcrossFurniture) ?? any;
    }

    /// <summary>The wanted place close to a partner, unless a third person or furniture is there already, or the partner sits.</summary>
    public static Vector2 Beside(AbstractVillager partner, AbstractVillager walker, Vector2 wanted)
    {
        Vector2 other = partner.Position.AsVector2();
        if (!HvGrid.Instance.Line(partner.Position, new Vector3(wanted, 0)).All(static cell => cell.IsWalkable))
            // There is a wall between them.
            return Find(walker, other, partner as Pet);
        return walker is Pet
            || !HvGrid.IsWalkablePredicate(HvGrid.Instance.NodeFromWorldPoint(new Vector3(wanted, 0)))
            || ObjectLook.FindSeat(wanted) is not null
            || ObjectLook.FindSeat(other) is not null
            || IsCrowded(wanted, walker, partner)
            || IsOnPet(wanted, walker, partner)
            || IsAtBedside(wanted, walker)
            ? Find(walker, wanted, partner as Pet)
            : wanted;
    }

    /// <summary>Moves somebody to the nearest floor with room for a partner at their side, also when both step back to argue.</summary>
    public static void MakeRoomBeside(Villager person)
    {
        HvGrid grid = HvGrid.Instance;
        Vector2 beside = person.GetStandPoint(null);
        var back = new Vector2(MathF.CopySign(Embrace.StepBack, beside.X), 0);
        Vector2[] needed = [default, -back, beside, back with { X = beside.X + back.X }];
        HvNode at = grid.NodeFromWorldPoint(person.Position);
        // Whoever walks close to a wall may be in one of its cells for a moment.
        HvNode place = at.IsWalkable ? at : grid.FindFloorBeside(person.Position) ?? at;
        if (grid.FindNearestNode(place, HasRoomForTwo, AcrossFurniture) is { } free && free != at)
            person.PlaceOn(free);

        bool HasRoomForTwo(HvNode cell) => Array.TrueForAll(needed, offset =>
            cell.WorldPosition + new Vector3(offset, 0) is var spot
            && HvGrid.IsWalkablePredicate(grid.NodeFromWorldPoint(spot))
            && IsOpen(cell, spot))
            && IsOpen(place, cell.WorldPosition);

        bool IsOpen(HvNode from, Vector3 to) => grid.Line(from.WorldPosition, to).All(static passed => passed.IsWalkable);
    }

    /// <summary>Whether one can stop here: neither in a wall or a shower, nor behind a screen, nor where somebody else is.</summary>
    public static bool HasRoom(AbstractVillager walker) => HasRoom(walker, walker.Position.AsVector2());

    /// <inheritdoc cref="HasRoom(AbstractVillager)"/>
    public static bool HasRoom(AbstractVillager walker, Vector2 place) => walker is Pet
        ? HasRoomForPet(walker, place, SeatsNear(place, target: null, walker), DepthOrder.Screens())
        : IsOpenFloor(place) && !OthersAt(place, walker).Any() && !DepthOrder.Hides(place, SizeOf(walker));

    /// <summary>Whether a pet is seen here, and neither on somebody's feet, on another pet nor at a seat.</summary>
    private static bool HasRoomForPet(AbstractVillager pet, Vector2 place, IEnumerable<Vector2> seats, IEnumerable<SightScreen> screens) =>
        IsOpenFloor(place)
        && !VillagerManager.Instance.GetOthersInSight(pet).Any(other => IsWithin(FromPet, other.ClaimedSpot, place))
        && !seats.Any(seat => IsWithin(FromPet, seat, place))
        && !screens.Any(screen => screen.Hides(place, SizeOf(pet)));

    /// <summary>The nearest point of a thing's ground, so that one faces a long table squarely. Whoever sits on it looks ahead.</summary>
    public static Vector2 PointToFace(InteractiveObject target, Vector2 from)
    {
        if (target is AbstractVillager || target.Owner.Get<Standing>()?.Ground is not { } ground)
            return target.Transform.Position.AsVector2();
        if (!ground.Contains(from))
            // Whoever stands right at its edge still looks across it.
            return ground.IsOffCorner(from) ? ground.Centre : ground.WithoutRim(1).Nearest(from);
        return ObjectLook.FindSeat(from) is var (thing, seat) ? from + thing.WayOf(seat) : ground.Centre;
    }

    /// <summary>Where others may want to sit down: at desks, for example, or at the table at which a guest eats standing.</summary>
    private static IEnumerable<Vector2> SeatsNear(Vector2 place, InteractiveObject? target, AbstractVillager walker) =>
        from thing in Island.instance?.GetInteractiveObjects() ?? []
        where thing.SitPointCount > 0 && Vector2.Distance(thing.Transform.Position.AsVector2(), place) < SeatSearch
            && (thing != target
                || walker is Villager { villagerType: VillagerType.guest } && !thing.DoesSemaphoreContain(walker.Identifier))
        from seat in Enumerable.Range(0, thing.SitPointCount)
        select thing.GetSitPointInWorld(seat).AsVector2();

    private static bool IsOpenFloor(Vector2 place) =>
        !HvGrid.Instance.NodeFromWorldPoint(new Vector3(place, 0)).IsInScenery && ObjectLook.FindSeat(place) is null;

    /// <summary>Whether its floor is that of a room, whatever stands there.</summary>
    private static bool IsIndoors(HvNode cell) => cell.Floor.Material is FMapMaterial.Interior or FMapMaterial.InteriorClear;

    private static bool IsFree(HvNode cell, Vector2[] around) => Array.TrueForAll(around, offset =>
        HvGrid.Instance.NodeFromWorldPoint(cell.WorldPosition + new Vector3(offset, 0))
            is { IsWalkable: true, IsFurnished: false, IsInScenery: false });

    private static bool IsInSameRoom(HvNode first, HvNode cell) => HvGrid.IsWalkablePredicate(cell)
        && HvGrid.Instance.Line(first.WorldPosition, cell.WorldPosition).All(static passed => passed.IsWalkable);

    /// <summary>Looks further in the same room: between a bed and a dresser or wall nobody is seen.</summary>
    private static HvNode? FindAcrossFurniture(HvNode first, Predicate<HvNode> suits) =>
        HvGrid.Instance.FindNearestNodeAt(first.WorldPosition, cell => IsInSameRoom(first, cell) && suits(cell), AcrossFurniture);

    /// <summary>Walkable cells by the number of steps to them.</summary>
    private static IEnumerable<HvNode> CellsAround(HvNode first)
    {
        HvGrid grid = HvGrid.Instance;
        List<HvNode> cells = [first];
        HashSet<HvNode> known = [first];
        for (int i = 0; i < cells.Count && i < MostCells; i++)
        {
            yield return cells[i];
            foreach (GridIndex step in s_steps)
                if (grid.NodeFromWorldPoint(cells[i].WorldPosition + new Vector3(step.x, step.y, 0) * HvGrid.TileSize)
                    is { IsWalkable: true, MovementPenalty: < HvNode.Furnished } next && known.Add(next))
                    cells.Add(next);
        }
    }
}
