using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Rigs;
using Hearthvale.Character;
using Navigation;

/// <summary>Depth sorting for a person or pet, which can stand on furniture, sit within a chair or lie under a quilt.</summary>
public sealed class StandingFigure : Standing
{
    /// <summary>Easing rate of the move onto a seat: the multiple of the remaining distance covered per second.</summary>
    private const float Hurry = 15;

    /// <summary>The same for swimmers in a pool, who make room for each other without haste.</summary>
    private const float Glide = 2;

    /// <summary>In a bed seen from its head, a sleeper moves this far toward the pillow, or the quilt would cover the face.</summary>
    private const float TowardPillow = 10;

    /// <summary>How far those outermost are apart when pets share a basket.</summary>
    private const float InBasket = 24;

    /// <summary>The distance between two seats at which heads cover each other.</summary>
    private const float NarrowSeat = 40;

    private AbstractVillager _character = null!;
    private (ObjectLook Thing, int Seat)? _seat;
    private SpriteRenderer? _quiltShape;
    private bool _areLegsTuckedIn, _areArmsTuckedIn;
    private Sidestep? _sidestep;
    private Vector2 _aside;
    private Bather? _bather;
    private float _depthInWater;

    public StandingFigure()
    {
        // Around its feet.
        Corner = new Vector2(0, 4);
        Size = new Vector2(8, 8);
    }

    /// <summary>The rig of the character.</summary>
    public required AbstractAnimationController Rig { get; init; }

    /// <inheritdoc cref="Sidestep.Ahead"/>
    internal Vector2 Ahead => _sidestep?.Ahead ?? default;

    internal override float? GivenDepth => base.GivenDepth
        ?? _seat?.Thing.DepthOfSeat(_seat.Value.Seat, isInFront: Seat is { IsCovered: true } && !IsUnderQuilt) + _depthInWater;

    internal override Standing? Carrier => _seat?.Thing.Owner.Get<Standing>();

    protected override Vector2 Place => base.Place + _aside;

    private SeatDesign? Seat => _seat?.Thing.Design.Seats.ElementAtOrDefault(_seat.Value.Seat);

    private bool IsSeated => Rig is PeepAnimationController { IsSeated: true };

    private bool IsOnSlide => Rig.CurrentAction == "Slide";

    /// <summary>People sleep as in a bed, also where there is none.</summary>
    private bool SleepsOnFloor => _seat is null && Rig.CurrentAction?.StartsWith("Sleep", StringComparison.Ordinal) == true;

    /// <summary>Whoever sits up in bed is on top of the quilt.</summary>
    private bool IsUnderQuilt => Seat is { IsCovered: true } && IsSeated && Rig.Skeleton.Clip is { Legs: ClipLegs.Own };

    internal override void Prepare()
    {
        bool wasLifted = IsLifted;
        IsLifted = _character.Dragging;
        Vector2 place = Transform.Position.AsVector2();
        ObjectLook? water = _bather?.Water;
        bool isInPool = water is not null && Bather.IsPool(water), wasInPool = isInPool && IsIn(water!);
        Sit(IsLifted ? null : water is null ? FindSeat(place) : (water, 0));
        _aside = water is not null ? _bather!.PlaceIn(water, place) - place
            : IsLifted ? Vector2.Zero
            : _seat is var (bench, seat) ? MoveOver(bench, seat)
            : _character is Pet ? BesidePets(place)
            : _sidestep?.Next() ?? Vector2.Zero;
        _depthInWater = water is null ? 0 : Bather.DepthIn(water, Place);
        Vector2 offset = _aside + new Vector2(0, water is null || isInPool ? Height() : _bather!.HeightIn(water));
        if (IsUnderQuilt && _seat!.Value.Thing.Forward is { Y: > 0 } toFeet)
            offset -= toFeet * TowardPillow;
        Transform rig = Rig.Transform;
        float share = IsLifted || wasLifted || isInPool && !wasInPool ? 1 : MathF.Min(1, Clock.Delta * (isInPool ? Glide : Hurry));
        rig.LocalPosition += new Vector3((offset - new Vector2(rig.LocalPosition.X, rig.LocalPosition.Y)) * share, 0);
        Rig.Skeleton.IsOnFurniture = IsOnSlide || Seat is { Height: > 0, Pose: not "stand" };
        TuckIn();
        ShowQuiltShape();
        (Rig as PeepAnimationController)?.TakeOffHat(
            IsUnderQuilt || Rig.CurrentAction?.StartsWith("Shower", StringComparison.Ordinal) == true);
    }

    /// <summary>Whether it sits, lies or bathes there.</summary>
    internal bool IsIn(ObjectLook thing) => _seat?.Thing == thing;

    protected override void OnWake()
    {
        _character = Owner.Get<AbstractVillager>()!;
        if (_character is not Villager person)
            return;
        _sidestep = new Sidestep(person);
        _bather = new Bather(person, (PeepAnimationController)Rig);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Sit(null);
    }

    /// <summary>Whoever gets up or sits down is within the sofa, not on top of its back.</summary>
    private (ObjectLook Thing, int Seat)? FindSeat(Vector2 place) =>
        ObjectLook.FindSeat(place)
            ?? (_character is Villager && (IsSeated || IsOnSlide || !HvGrid.Instance.NodeFromWorldPoint(new Vector3(place, 0)).IsWalkable)
                ? ObjectLook.FindSeatAround(place)
                : null);

    /// <summary>Seats are narrower than heads, so the second person on a sofa for three moves over to its free end.</summary>
    private Vector2 MoveOver(ObjectLook bench, int seat)
    {
        if (IsSeated && bench.IsToLieOn && Rig.CurrentAction is "Sleep SE" or "Sleep SW")
            return bench.MiddleOfSeats - bench.PlaceOfSeat(seat);
        if (!IsSeated || seat == 0 || seat + 1 >= bench.Design.Seats.Count || IsTaken(seat - 1) == IsTaken(seat + 1))
            return Vector2.Zero;
        Vector2 way = bench.PlaceOfSeat(IsTaken(seat - 1) ? seat + 1 : seat - 1) - bench.PlaceOfSeat(seat);
        return way.Length() < NarrowSeat ? way : Vector2.Zero;

        bool IsTaken(int other) => VillagerManager.Instance.Everybody.Any(person =>
            person.Owner.Get<StandingFigure>()?._seat == (bench, other));
    }

    /// <summary>Pets that have come to one spot, such as a basket, are seen side by side.</summary>
    private Vector2 BesidePets(Vector2 place)
    {
        int together = 0, mine = 0;
        foreach (Pet pet in VillagerManager.Instance.Pets)
        {
            if (pet == _character)
                mine = together;
            if (pet.IsInSight() && pet.Position.AsVector2() == place)
                together++;
        }

        return together < 2 ? Vector2.Zero : new Vector2(InBasket * (mine / (together - 1f) - 0.5f), 0);
    }

    private void Sit((ObjectLook Thing, int Seat)? seat)
    {
        if (_seat == seat)
            return;
        if (_seat is { } before)
            before.Thing.Occupants--;
        _seat = seat;
        if (seat is { } now)
            now.Thing.Occupants++;
    }

    /// <summary>Clips assume one seat height; other seats raise or lower the figure. While dragged, it hangs where it would land.</summary>
    private float Height()
    {
        if (IsLifted)
            return VillagerSelectionAndReportController.DragOffset.Y;
        if (Seat is not { } seat)
            return SleepsOnFloor ? -Rig.Skeleton.RestHeight : 0;
        if (IsOnSlide)
            return _seat!.Value.Thing.HeightOfSlide(Transform.Position.AsVector2());
        float expected = Rig.Skeleton.RestHeight;
        return expected > 0 || IsSeated || !seat.IsToSitOn ? seat.Height - expected : 0;
    }

    /// <summary>
    /// Legs would stick out of a quilt or a play car, so they aren't drawn there. Nor are arms, which would lie on a neighbour's pillow.
    /// </summary>
    private void TuckIn()
    {
        if (Rig is not PeepAnimationController rig)
            return;
        bool isUnderQuilt = IsUnderQuilt, hidesLegs = isUnderQuilt || Seat is { HidesLegs: true, IsCovered: false };
        if (hidesLegs || _areLegsTuckedIn)
            rig.LegAlpha = hidesLegs ? 0 : 1;
        if (isUnderQuilt || _areArmsTuckedIn)
            rig.ArmAlpha = isUnderQuilt ? 0 : 1;
        (_areLegsTuckedIn, _areArmsTuckedIn) = (hidesLegs, isUnderQuilt);
    }

    /// <summary>Light and shade over the quilt, so that it suits every pattern. Some quilts are too narrow for it.</summary>
    private void ShowQuiltShape()
    {
        bool isShown = IsUnderQuilt && Seat is { HidesLegs: false };
        if (isShown && _quiltShape is null)
            (_quiltShape = new SceneObject("QuiltShape", Transform).Add<SpriteRenderer>()).Sprite = Kit.FindPicture("blanket-shape");
        _quiltShape?.Owner.SetActive(isShown);
        if (!isShown)
            return;
        Vector2 toFeet = _seat!.Value.Thing.Forward;
        float size = 0.4f + 0.6f * ((PeepAnimationController)Rig).BodyScale;
        // A child's head lies on the pillow too, so its shape is nearer to it.
        Vector2 middle = toFeet * (toFeet.Y > 0 ? -2 : 24 * size - 18) + new Vector2(0, Seat!.Height + 3);
        _quiltShape!.Transform.LocalPosition = new Vector3(middle, -ObjectLook.Layer / 2);
        _quiltShape.Transform.LocalScale = new Vector3(new Vector2(toFeet.X * toFeet.Y < 0 ? size : -size, size) / 4, 1);
    }
}
