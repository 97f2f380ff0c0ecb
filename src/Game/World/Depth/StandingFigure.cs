using System.Numerics;
using Engine;
using Hearthvale.Character;

/// <summary>Depth sorting for a person or pet, which can stand on furniture or sit between the parts of a chair.</summary>
public sealed class StandingFigure : Standing
{
    /// <summary>Easing rate of the move onto a seat: the multiple of the remaining distance covered per second.</summary>
    private const float Hurry = 15;

    private AbstractVillager _character = null!;
    private (ObjectLook Thing, int Seat)? _seat;

    public StandingFigure()
    {
        // Around its feet.
        Corner = new Vector2(0, 4);
        Size = new Vector2(8, 8);
    }

    /// <summary>The rig of the character.</summary>
    public required AbstractAnimationController Rig { get; init; }

    internal override float? GivenDepth => base.GivenDepth ?? _seat?.Thing.DepthOfSeat(_seat.Value.Seat);

    internal override Standing? Carrier => _seat?.Thing.Owner.Get<Standing>();

    internal override void Prepare()
    {
        bool wasLifted = IsLifted;
        IsLifted = _character.Dragging;
        Vector3 place = Transform.Position;
        Sit(IsLifted ? null : ObjectLook.FindSeat(new Vector2(place.X, place.Y)));
        Transform rig = Rig.Transform;
        float share = IsLifted || wasLifted ? 1 : MathF.Min(1, Clock.Delta * Hurry);
        rig.LocalPosition += new Vector3(0, (Height() - rig.LocalPosition.Y) * share, 0);
    }

    protected override void OnWake() => _character = Owner.Get<AbstractVillager>()!;

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Sit(null);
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
        if (_seat is not var (thing, index) || thing.Design.Seats.ElementAtOrDefault(index) is not { } seat)
            return 0;
        float expected = Rig.Skeleton.RestHeight;
        return expected > 0 || seat.Pose is not ("sit" or "lie") ? seat.Height - expected : 0;
    }
}
