using System.Numerics;
using Hearthvale.Character;
using Navigation;

/// <summary>Finds where a person or pet is seen: within what carries them, or a little beside others who are in the same place.</summary>
internal sealed class SpotFinder(AbstractVillager character, AbstractAnimationController rig)
{
    /// <summary>In a bed seen from its head, a sleeper moves this far toward the pillow, or the quilt would cover the face.</summary>
    private const float TowardPillow = 10;

    /// <summary>How far those outermost are apart when pets share a basket.</summary>
    private const float InBasket = 24;

    /// <summary>The distance between two seats at which heads cover each other.</summary>
    private const float NarrowSeat = 40;

    private readonly Bather? _bather = character is Villager person ? new Bather(person, (PeepAnimationController)rig) : null;
    private readonly Sidestep? _sidestep = character is Villager person ? new Sidestep(person) : null;

    /// <inheritdoc cref="Sidestep.Ahead"/>
    public Vector2 Ahead => _sidestep?.Ahead ?? default;

    private bool IsSeated => rig is PeepAnimationController { IsSeated: true };

    private bool IsOnSlide => rig.CurrentAction == "Slide";

    /// <summary>To be called once a frame, since a walker's way is known by the place in the last one.</summary>
    public FigureSpot Find()
    {
        Vector2 place = character.Position.AsVector2();
        if (character.Dragging)
            return InHand();
        if (_bather?.Water is { } water)
            return InWater(water, place);
        if (FindSeat(place) is var (thing, seat))
            return OnSeat(thing, seat, place);
        return OnFloor(place);
    }

    /// <summary>It hangs where it would land.</summary>
    private static FigureSpot InHand() => new() { Height = VillagerSelectionAndReportController.DragOffset.Y };

    private FigureSpot InWater(ObjectLook water, Vector2 place)
    {
        Vector2 seen = _bather!.PlaceIn(water, place);
        bool isPool = Bather.IsPool(water);
        return new FigureSpot
        {
            Thing = water,
            Aside = seen - place,
            Height = isPool ? HeightOn(water, seat: 0) : _bather.HeightIn(water),
            DepthInWater = Bather.DepthIn(water, seen),
            IsInPool = isPool,
        };
    }

    private FigureSpot OnSeat(ObjectLook thing, int seat, Vector2 place)
    {
        bool isUnderQuilt = IsSeated && rig.Skeleton.IsLying
            && thing.Design.Seats.ElementAtOrDefault(seat) is { IsCovered: true };
        return new FigureSpot
        {
            Thing = thing,
            Seat = seat,
            Aside = isUnderQuilt && thing.Forward is { Y: > 0 } toFeet ? -toFeet * TowardPillow : MoveOver(thing, seat),
            Height = IsOnSlide ? thing.HeightOfSlide(place) : HeightOn(thing, seat),
            IsUnderQuilt = isUnderQuilt,
        };
    }

    private FigureSpot OnFloor(Vector2 place) => new()
    {
        Aside = _sidestep?.Next() ?? BesidePets(place),
        // People sleep as in a bed, also where there is none.
        Height = rig.CurrentAction?.StartsWith("Sleep", StringComparison.Ordinal) == true ? -rig.Skeleton.RestHeight : 0,
    };

    /// <summary>Whoever gets up or sits down is within the sofa, not on top of its back.</summary>
    private (ObjectLook Thing, int Seat)? FindSeat(Vector2 place) =>
        ObjectLook.FindSeat(place)
            ?? (character is Villager && (IsSeated || IsOnSlide || !HvGrid.Instance.NodeFromWorldPoint(new Vector3(place, 0)).IsWalkable)
                ? ObjectLook.FindSeatAround(place)
                : null);

    /// <summary>Clips assume one seat height; other seats raise or lower the figure.</summary>
    private float HeightOn(ObjectLook thing, int seat)
    {
        float expected = rig.Skeleton.RestHeight;
        return thing.Design.Seats.ElementAtOrDefault(seat) is { } design && (expected > 0 || IsSeated || !design.IsToSitOn)
            ? design.Height - expected
            : 0;
    }

    /// <summary>Seats are narrower than heads, so the second person on a sofa for three moves over to its free end.</summary>
    private Vector2 MoveOver(ObjectLook bench, int seat)
    {
        if (IsSeated && bench.IsToLieOn && rig.CurrentAction is "Sleep SE" or "Sleep SW")
            return bench.MiddleOfSeats - bench.PlaceOfSeat(seat);
        if (!IsSeated || seat == 0 || seat + 1 >= bench.Design.Seats.Count || IsTaken(seat - 1) == IsTaken(seat + 1))
            return Vector2.Zero;
        Vector2 way = bench.PlaceOfSeat(IsTaken(seat - 1) ? seat + 1 : seat - 1) - bench.PlaceOfSeat(seat);
        return way.Length() < NarrowSeat ? way : Vector2.Zero;

        bool IsTaken(int other) => VillagerManager.Instance.Everybody.Any(person =>
            person != character && person.Owner.Get<StandingFigure>()?.Spot is { } spot && spot.Thing == bench && spot.Seat == other);
    }

    /// <summary>Pets that have come to one spot, such as a basket, are seen side by side.</summary>
    private Vector2 BesidePets(Vector2 place)
    {
        int together = 0, mine = 0;
        foreach (Pet pet in VillagerManager.Instance.Pets)
        {
            if (pet == character)
                mine = together;
            if (pet.IsInSight() && pet.Position.AsVector2() == place)
                together++;
        }

        return together < 2 ? Vector2.Zero : new Vector2(InBasket * (mine / (together - 1f) - 0.5f), 0);
    }
}
