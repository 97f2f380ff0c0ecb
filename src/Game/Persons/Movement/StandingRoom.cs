using System.Numerics;
using Engine;
using Hearthvale.Character;
using Navigation;
using TileMap;

/// <summary>Finds persons a place to stand: off the furniture, and a head apart from everybody else.</summary>
internal static partial class StandingRoom
{
    /// <summary>How many cells are tried before one is taken that is too close to others.</summary>
    private const int MostCells = 500;

    /// <summary>How many cells away somebody stops whose place is shut in by furniture.</summary>
    private const int AcrossFurniture = 25;

    /// <summary>How many cells away somebody lies down who has found no bed.</summary>
    private const int FarthestBed = 120;

    /// <summary>How far a piece of furniture may be whose seats are kept clear.</summary>
    private const float SeatSearch = 250;

    /// <summary>How high above the feet an adult's head is.</summary>
    private const float AdultHead = 75;

    /// <summary>How close to a seat somebody is who has it.</summary>
    private static readonly Vector2 s_onSeat = new(8, 8);

    /// <summary>How far others stay from somebody across and up the screen, by what that one does.</summary>
    private static readonly Vector2
        s_fromStanding = new(42, 50), // Closer heads cover each other.
        s_fromUser = s_fromStanding * 0.6f, // Of a sink, a seat or the like, measured from the middle of their place.
        s_fromSitting = new(36, 75), // Only in front, where others would hide them.
        s_fromSleeping = new(110, 90), // In a bed. Whoever is closer seems to watch them.
        s_fromLying = new(120, 90), // On the floor.
        s_fromPet = new(44, 24), // It may lie down.
        s_fromPetAtHand = new(28, 16), // For those who crouch to it.
        s_toStroke = new(44, 44); // They may be no farther.

    /// <summary>Floor that is free around somebody who crouches, so that no wall or table before them hides them.</summary>
    private static readonly Vector2[] s_toCrouch = [new(-24, 0), new(24, 0), new(0, 16), new(-24, -24), new(24, -24), new(0, -40)];

    /// <summary>
    /// Floor that is free around somebody who lies down, whichever way their head points. No chair fits between two of these points.
    /// </summary>
    private static readonly Vector2[] s_toLie =
        [.. from x in Enumerable.Range(-4, 9) from y in Enumerable.Range(-1, 5) select new Vector2(x, y) * 16];

    /// <summary>Where the head or the feet of somebody are who lies down, and their middle.</summary>
    private static readonly Vector2[] s_lying = [new(-40, 20), new(0, 8), new(40, 20)];

    /// <summary>Whoever waits in the bathroom keeps this far from the shower's edge.</summary>
    private static readonly Vector2[] s_toShower = [new(-24, 0), new(24, 0), new(0, 16), new(0, -16)];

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
        if (HasToItself(target, walker) && !isBehind && !IsOccupied(wanted, walker)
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

    /// <summary>
    /// The nearest floor on which somebody can lie without touching furniture or others, if there is any: where they are seen, if
    /// possible. Only the dead are laid out where there is no roof.
    /// </summary>
    public static Vector2? FindToLie(Villager walker, Vector2 near)
    {
        bool isOutdoors = walker.IsDead() && !IsUnderRoof(HvGrid.Instance.NodeFromWorldPoint(new Vector3(near, 0)));
        Vector2[] others = [.. VillagerManager.Instance.GetOthersInSight(walker).Select(static other => other.ClaimedSpot)];
        SightScreen[] screens = [.. DepthOrder.Screens()];
        return Find(IsSeen) ?? Find(static _ => true);

        Vector2? Find(Predicate<Vector2> suits) => HvGrid.Instance
            .FindNearestNodeAt(new Vector3(near, 0), cell => HasRoomToLie(cell) && suits(cell.WorldPosition.AsVector2()), FarthestBed)
            ?.WorldPosition.AsVector2();

        bool HasRoomToLie(HvNode cell) =>
            HvGrid.IsWalkablePredicate(cell) && (isOutdoors || IsUnderRoof(cell))
            && IsFree(cell, s_toLie)
            && !Array.Exists(others, other => IsWithin(s_fromLying, other, cell.WorldPosition.AsVector2()));

        bool IsSeen(Vector2 place) =>
            !Array.Exists(screens, screen => Array.Exists(s_lying, part => screen.Hides(place + part, size: 0)));
    }

    /// <summary>Whether one can stop here: neither in a wall or a shower, nor behind a screen, nor where somebody else is.</summary>
    public static bool HasRoom(AbstractVillager walker) => HasRoom(walker, walker.Position.AsVector2());

    /// <inheritdoc cref="HasRoom(AbstractVillager)"/>
    public static bool HasRoom(AbstractVillager walker, Vector2 place) => walker is Pet
        ? HasRoomForPet(walker, place, SeatsNear(place, target: null, walker), DepthOrder.Screens())
        : IsOpenFloor(place) && !OthersAt(place, walker).Any() && !DepthOrder.Hides(place, SizeOf(walker));

    /// <summary>Somewhere in the house where somebody can begin: neither in a shower nor on somebody else's feet.</summary>
    public static HvNode? FindStart(AbstractVillager one)
    {
        HvGrid grid = HvGrid.Instance;
        return grid.GetRandomStart() is not { } any ? null : grid.FindNearestNode(
            any,
            cell => cell.IsUnderRoof && HvGrid.IsWalkablePredicate(cell) && HasRoom(one, cell.WorldPosition.AsVector2()),
            AcrossFurniture) ?? any;
    }

    /// <summary>Whether a walker comes to a place where somebody else stands, or will stand.</summary>
    public static bool IsTaken(AbstractVillager walker) => OthersAt(walker.Position.AsVector2(), walker).Any();

    /// <summary>Whether they are where somebody else stands. Whoever is still on the way there doesn't count.</summary>
    public static bool IsOnFeet(AbstractVillager one) =>
        OthersAt(one.Position.AsVector2(), one).Any(other => IsWithin(s_fromUser, other.Position.AsVector2(), one.Position.AsVector2()));

    /// <summary>Whether a pet is seen here, and neither on somebody's feet, on another pet nor at a seat.</summary>
    private static bool HasRoomForPet(AbstractVillager pet, Vector2 place, IEnumerable<Vector2> seats, IEnumerable<SightScreen> screens) =>
        IsOpenFloor(place)
        && !VillagerManager.Instance.GetOthersInSight(pet).Any(other => IsWithin(s_fromPet, other.ClaimedSpot, place))
        && !seats.Any(seat => IsWithin(s_fromPet, seat, place))
        && !screens.Any(screen => screen.Hides(place, SizeOf(pet)));

    private static bool IsOpenFloor(Vector2 place) =>
        !HvGrid.Instance.NodeFromWorldPoint(new Vector3(place, 0)).IsInScenery && ObjectLook.FindSeat(place) is null;

    /// <summary>
    /// Whether somebody else uses a thing for one, such as a sink or a telephone, or will be there first. Whoever is still on the way and
    /// farther off than the walker doesn't count.
    /// </summary>
    public static bool IsInUse(InteractiveObject? thing, AbstractVillager walker) =>
        thing is not null && IsForOne(thing, walker) && IsOccupied(PlaceAt(thing, walker), walker);

    /// <summary>People go in at a door one after the other. Whoever is inside leaves it free.</summary>
    private static bool IsForOne(InteractiveObject thing, AbstractVillager walker) => thing.IsForOne || walker.GoesInside;

    private static bool IsOccupied(Vector2 place, AbstractVillager walker)
    {
        float own = Vector2.Distance(walker.Position.AsVector2(), place);
        return OthersAt(place, walker).Any(other =>
            !IsOnlooker(other, walker)
            && (other.CurrentStep?.action != "go" || Vector2.Distance(other.Position.AsVector2(), place) <= own));
    }

    /// <summary>Whoever only panics in front of a broken thing makes room for others, who may be about to repair it.</summary>
    public static void SendOnlookersAway(InteractiveObject thing, AbstractVillager walker)
    {
        if (thing.IsForOne)
            foreach (Villager onlooker in UsersOf(thing, walker).Where(other => IsOnlooker(other, walker)).ToList())
                onlooker.GiveUp();
    }

    /// <summary>Whether somebody still sits on a seat, though it is no longer theirs.</summary>
    public static bool IsSeatTaken(Vector2 seat, AbstractVillager walker) =>
        OtherPeople(walker).Any(other => IsWithin(s_onSeat, other.Position.AsVector2(), seat));

    private static bool IsOnlooker(Villager other, AbstractVillager walker) =>
        other.IsAMalfunction() && walker is Villager person && !person.IsAMalfunction();

    private static IEnumerable<Villager> UsersOf(InteractiveObject thing, AbstractVillager walker) =>
        OthersAt(PlaceAt(thing, walker), walker);

    private static Vector2 PlaceAt(InteractiveObject thing, AbstractVillager walker) =>
        thing.Transform.Position.AsVector2() + thing.GetStandPoint(walker);

    private static IEnumerable<Villager> OthersAt(Vector2 place, AbstractVillager walker) =>
        OtherPeople(walker).Where(other => IsWithin(s_fromUser, other.ClaimedSpot, place));

    private static IEnumerable<Villager> OtherPeople(AbstractVillager walker) =>
        VillagerManager.Instance.GetOthersInSight(walker).OfType<Villager>();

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

    /// <summary>Whether one person's head covers much of the other's.</summary>
    public static bool AreTooClose(AbstractVillager one, AbstractVillager other) =>
        one is Villager && other is Villager
        && IsWithin(s_fromStanding, one.Position.AsVector2(), other.Position.AsVector2());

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

    /// <summary>Whoever has a thing to themselves stands exactly at it.</summary>
    private static bool HasToItself(InteractiveObject? target, AbstractVillager walker) => target switch
    {
        not null when IsForOne(target, walker) => !IsInUse(target, walker),
        { semaphores.Count: 1 } => target.DoesSemaphoreContain(walker.Identifier),
        _ => false,
    };

    /// <summary>Whether somebody else is or will be so close to a place that heads would cover each other.</summary>
    /// <param name="partner">Somebody who may be close.</param>
    public static bool IsCrowded(Vector2 place, AbstractVillager walker, AbstractVillager? partner = null) =>
        OtherPeople(walker).Any(other => other != partner && (IsNear(other.ClaimedSpot, place) || IsHiddenBy(walker, other, place)));

    /// <param name="partner">Whom the walker comes to. Whoever crouches to a pet may be close.</param>
    private static bool IsOnPet(Vector2 place, AbstractVillager walker, InteractiveObject? partner) =>
        VillagerManager.Instance.GetOthersInSight(walker).Any(other =>
            other is Pet && other != partner && IsWithin(s_fromPet, other.ClaimedSpot, place));

    private static bool HidesSitter(Vector2 place, AbstractVillager walker) => OtherPeople(walker).Any(other =>
        other.Position.AsVector2() - place is { Y: > 0 } gap
        && MathF.Abs(gap.X) < s_fromSitting.X && gap.Y < s_fromSitting.Y
        && ObjectLook.FindSeat(other.Position.AsVector2()) is not null);

    private static bool IsAtBedside(Vector2 place, AbstractVillager walker) => OtherPeople(walker).Any(other =>
        other.planObject is BedIntObject && other.KeepsToBed() && IsWithin(s_fromSleeping, other.ClaimedSpot, place));

    /// <summary>Whether it belongs to a shower, a seat or the like that the walker has no business with.</summary>
    private static bool IsInside(HvNode cell, InteractiveObject? target)
    {
        Vector2 place = cell.WorldPosition.AsVector2();
        return ObjectLook.FindSeat(place) is var (thing, _) && thing.Owner != target.Ref()?.Owner
            || Array.Exists(s_toShower, offset =>
                ObjectLook.FindSeat(place + offset)?.Thing.Owner.Get<ShowerInterObject>() is { } shower && shower != target);
    }

    /// <summary>Whether it lies at a seat of the target that somebody else has reserved and may still be on the way to.</summary>
    private static bool IsAwaited(HvNode cell, AbstractVillager walker, InteractiveObject? target) =>
        target.Ref() is { } thing
        && Enumerable.Range(0, thing.SitPointCount).Any(seat =>
            !thing.WouldBeFree($"Seat{seat}", walker.Identifier)
            && IsNear(thing.GetSitPointInWorld(seat).AsVector2(), cell.WorldPosition.AsVector2()));

    /// <summary>Where others may want to sit down: at desks, for example, or at the table at which a guest eats standing.</summary>
    private static IEnumerable<Vector2> SeatsNear(Vector2 place, InteractiveObject? target, AbstractVillager walker) =>
        from thing in Island.instance?.GetInteractiveObjects() ?? []
        where thing.SitPointCount > 0 && Vector2.Distance(thing.Transform.Position.AsVector2(), place) < SeatSearch
            && (thing != target
                || walker is Villager { villagerType: VillagerType.guest } && !thing.DoesSemaphoreContain(walker.Identifier))
        from seat in Enumerable.Range(0, thing.SitPointCount)
        select thing.GetSitPointInWorld(seat).AsVector2();

    /// <summary>Whether somebody else is with the pet, and close enough to stroke it, or will be.</summary>
    public static bool IsWithSomebody(Pet pet, AbstractVillager walker) =>
        OtherPeople(walker).Any(other => other.planObject == pet && IsAtHand(pet, other));

    private static bool IsAtHand(Pet pet, Villager person) => IsWithin(s_toStroke, pet.Position.AsVector2(), person.ClaimedSpot);

    /// <summary>Looks further in the same room: between a bed and a dresser or wall nobody is seen.</summary>
    private static HvNode? FindAcrossFurniture(HvNode first, Predicate<HvNode> suits) =>
        HvGrid.Instance.FindNearestNodeAt(first.WorldPosition, cell => IsInSameRoom(first, cell) && suits(cell), AcrossFurniture);

    private static bool IsInSameRoom(HvNode first, HvNode cell) => HvGrid.IsWalkablePredicate(cell)
        && HvGrid.Instance.Line(first.WorldPosition, cell.WorldPosition).All(static passed => passed.IsWalkable);

    private static bool IsUnderRoof(HvNode cell) => cell.Floor.Material is FMapMaterial.Interior or FMapMaterial.InteriorClear;

    private static bool IsFree(HvNode cell, Vector2[] around) => Array.TrueForAll(around, offset =>
        HvGrid.Instance.NodeFromWorldPoint(cell.WorldPosition + new Vector3(offset, 0))
            is { IsWalkable: true, IsFurnished: false, IsInScenery: false });

    /// <summary>Whether a tall walker at this place would stand before the face of somebody smaller.</summary>
    private static bool IsHiddenBy(AbstractVillager walker, Villager other, Vector2 place)
    {
        float taller = (SizeOf(walker) - SizeOf(other)) * AdultHead, gap = other.ClaimedSpot.Y - place.Y;
        return taller > 0 && gap > 0 && IsNear(other.ClaimedSpot - new Vector2(0, MathF.Min(gap, taller)), place);
    }

    /// <summary>1 for adults, 0 for pets.</summary>
    internal static float SizeOf(AbstractVillager one) => one.AnimationController is PeepAnimationController rig ? rig.BodyScale : 0;

    private static bool IsNear(Vector2 taken, Vector2 place) => IsWithin(s_fromStanding, taken, place);

    private static bool IsWithin(Vector2 distances, Vector2 taken, Vector2 place) => ((taken - place) / distances).LengthSquared() < 1;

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
