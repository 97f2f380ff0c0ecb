using System.Numerics;
using Engine.Rigs;

namespace Hearthvale.Character;

/// <summary>Animates a person, including head direction, carried items and growth.</summary>
public sealed partial class PeepAnimationController : AbstractAnimationController
{
    /// <summary>Below this size children's faces and haircuts are worn.</summary>
    private const float GrownBodyScale = 0.95f;

    /// <summary>Depth from the body to what it carries: less than between two people on neighbouring seats.</summary>
    private const float InHands = 4e-5f;

    private FigureBone _headControl = null!;
    private FigureBone _bodyRoot = null!;
    private FigureBone _carryJoint = null!;
    private int _carryLayerId;
    private int _headLayerId;
    private float _bodyScale = 1;
    private float _headScale = 1;
    private BodyDirection? _turnedFrom;

    public static class ParameterIds
    {
        public static readonly int LookDirection = FigureAnimator.Hash("LookDirection");
        public static readonly int Chasing = FigureAnimator.Hash("Chasing");
        public static readonly int RandomTrigger = FigureAnimator.Hash("Random");
        public static readonly int EndBend = FigureAnimator.Hash("EndBend");
        public static readonly int StartBend = FigureAnimator.Hash("StartBend");
        public static readonly int IsMowing = FigureAnimator.Hash("IsMowing");
        public static readonly int IsPleased = FigureAnimator.Hash("IsPleased");
    }

    public override bool IsDragging
    {
        get => base.IsDragging;
        set
        {
            base.IsDragging = value;
            IsSeated = false;
            HeadFollowsAnimation = value;
            if (value)
                SetDirection(BodyDirection.IsEast() ? BodyDirection.SouthEast.ToVector2() : BodyDirection.SouthWest.ToVector2());
        }
    }

    /// <summary>Whether the head moves with the body's clip instead of looking where <see cref="LookDirection"/> says.</summary>
    public bool HeadFollowsAnimation
    {
        get => Animator.GetLayerWeight(_headLayerId) < 0.1f;
        set => Animator.SetLayerWeight(_headLayerId, value ? 0 : 1);
    }

    public LookDirection LookDirection
    {
        get => (LookDirection)Animator.GetInteger(ParameterIds.LookDirection);
        set => Animator.SetInteger(ParameterIds.LookDirection, (int)value);
    }

    /// <summary>On a seat: reading and talking then leave the legs where they are. Ends as soon as the person moves.</summary>
    public bool IsSeated
    {
        get => Skeleton.Seat is not null;
        set => Skeleton.Seat = value ? (Skeleton.Rig.FindClip("Sit In Chair SW")!, Skeleton.Rig.FindClip("Sit In Chair NW")!) : null;
    }

    public bool IsChasing
    {
        get => Animator.GetBool(ParameterIds.Chasing);
        set => Animator.SetBool(ParameterIds.Chasing, value);
    }

    /// <summary>Ends the bending animation.</summary>
    public bool EndBend
    {
        get => Animator.GetBool(ParameterIds.EndBend);
        set => Animator.SetBool(ParameterIds.EndBend, value);
    }

    /// <summary>Size of the head on screen, whatever the body's size; 1 is that of an adult.</summary>
    public float HeadScale
    {
        get => _headScale;
        set
        {
            _headScale = value;
            _headControl.Scale = new Vector2(_headScale / _bodyScale);
        }
    }

    public float BodyScale
    {
        get => _bodyScale;
        set
        {
            _bodyScale = value;
            _headControl.Scale = new Vector2(_headScale / _bodyScale);
            _bodyRoot.Scale = new Vector2(_bodyScale);
            Skeleton.Wear("young", _bodyScale < GrownBodyScale);
        }
    }

    /// <summary>How far a person has grown, from 0 for a small child to 1 for an adult: little until ten, then quickly.</summary>
    public static float GrowthAt(int years) => 1 / (1 - 0.5f * Math.Clamp((years - 3) / 15f, 0, 1)) - 1;

    /// <summary>Scales the figure for this age.</summary>
    public void GrowTo(int years)
    {
        float growth = GrowthAt(years);
        HeadScale = 0.9f + 0.1f * growth;
        BodyScale = 0.5f + 0.5f * growth;
    }

    public override void SetMoveAndDirection(Vector2 delta)
    {
        base.SetMoveAndDirection(delta);
        if (Speed > 0.01f)
            IsSeated = false;
    }

    public override void SetDirection(Vector2 direction)
    {
        base.SetDirection(direction);
        _turnedFrom = null;
        SetLookDirectionToBodyDirection();
    }

    public void SetLookDirectionToBodyDirection() => LookDirection = BodyDirection.ToLookDirection();

    public void StartBend()
    {
        Animator.SetTrigger(ParameterIds.StartBend);
        Speed = 0;
    }

    /// <summary>Plays a short idle animation, such as scratching the neck.</summary>
    /// <param name="isPleased">A friendly one, such as waving, which needs a figure that faces the camera.</param>
    public void TriggerRandom(bool isPleased = false)
    {
        Animator.SetBool(ParameterIds.IsPleased, isPleased);
        Animator.SetTrigger(ParameterIds.RandomTrigger);
    }

    /// <summary>Whoever has turned to the player for a gesture turns back for what comes next.</summary>
    public override void PlayAction(string actionName)
    {
        if (IsMowing)
            return;
        if (_turnedFrom is { } before)
            SetDirection(before.ToVector2());
        AnimationClip? gesture = FindGestureToPlayer(actionName);
        _turnedFrom = gesture is null ? null : BodyDirection;
        // It would turn somebody toward the back of their chair, or let them run or spin upright on it.
        base.PlayAction(IsSeated && (gesture is { Legs: ClipLegs.Stand } || NeedsFloor(ClipOf(actionName))) ? "Sit In Chair" : actionName);
    }

    public override void StopAction()
    {
        EndBend = false;
        base.StopAction();
        if (!IsDragging && !IsMowing)
            HeadFollowsAnimation = false;
    }

    public override CarryPoint GetCarryPoint()
    {
        Animator.Refresh();
        Vector2 position = _carryJoint.Position;
        float depth = Skeleton.Side == Side.Back ? InHands : -InHands;
        var rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, _carryJoint.Rotation * MathF.PI / 180);
        return new CarryPoint(new Vector3(position, depth), rotation, Skeleton.ScaleX < 0);
    }

    /// <summary>Some gestures are only drawn from the front, also for those who face away.</summary>
    private AnimationClip? FindGestureToPlayer(string actionName)
    {
        if (!BodyDirection.IsNorth() || AnimationActions.FacingOf(actionName) is not null)
            return null;
        AnimationClip clip = ClipOf(actionName);
        return clip.Phases is [{ Side: Side.Front }, ..] ? clip : null;
    }

    /// <summary>Whether somebody runs or spins in it.</summary>
    private static bool NeedsFloor(AnimationClip clip) =>
        clip.Speed > 0 || Array.Exists(clip.Phases, phase => phase.Side != clip.Phases[0].Side);

    protected override void OnWake()
    {
        base.OnWake();
        _bodyRoot = Skeleton.FindBone("BodyRoot")!;
        _headControl = Skeleton.FindBone("Head_Control")!;
        _carryJoint = Skeleton.FindBone("ObjectCarry")!;
        _carryLayerId = Animator.GetLayerIndex("Carrying");
        _headLayerId = Animator.GetLayerIndex("Head");
        Skeleton.Stand = (Skeleton.Rig.FindClip("idle1_front")!, Skeleton.Rig.FindClip("idle1_back")!);
        HeadFollowsAnimation = false;
        SetLookDirectionToBodyDirection();
        FindSlots();
        FindMowers();
    }

    protected override void OnFrame()
    {
        Animator.SetLayerWeight(_carryLayerId, IsCarrying ? 1 : 0);
        // Whoever puts their plate down doesn't take up a fork for the rest of the meal.
        Skeleton.HasFullHands = IsCarrying || (IsActionOver && Skeleton.HasFullHands);
        Skeleton.HoldsFast = HoldsFast;
    }
}
