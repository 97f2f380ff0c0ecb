using Engine;
using Engine.Rigs;
using Ids = Hearthvale.Character.PeepAnimationController.ParameterIds;

namespace Hearthvale.Character;

/// <summary>A person's animation states and head direction.</summary>
internal sealed class PeepStates(Rig rig, AbstractAnimationActions actions) : CharacterStates(rig, actions)
{
    private const int CarryingLayer = 0, HeadLayer = 1;

    /// <summary>Seconds after which somebody stops waving.</summary>
    private const float LongestPastime = 3;

    private static readonly string[] s_looks = [.. Enum.GetNames<LookDirection>().Select(name => "Look " + name)];

    /// <summary>What somebody does who waits, and who wants to please.</summary>
    private static readonly string[] s_fidgets = ["Random1", "Random2", "Random3", "Random4", "Random5"];
    private static readonly string[] s_greetings = ["Wave", "Pose", "Random2"];

    private enum Bending
    {
        No,
        Down,
        Below,
        Up,
    }

    private Bending _bending;
    private string _pastime = "";
    private float _pastimeSeconds;

    protected override FigureState? Urgent(FigureAnimator animator, BodyDirection facing)
    {
        bool bends = animator.TakeTrigger(Ids.StartBend);
        if (animator.GetBool(AbstractAnimationController.BaseParameterIds.Dragging))
            return State("Dragged", facing.IsEast());
        if (animator.GetBool(Ids.IsMowing))
            return Facing("LawnmowerSW", "LawnmowerNW", facing);
        return Bend(animator, bends) is { } bend ? State(bend, facing.IsEast()) : null;
    }

    protected override FigureState Move(FigureAnimator animator, BodyDirection facing) =>
        animator.GetBool(Ids.Chasing) ? Facing("Chase SW", "Chase NW", facing) : base.Move(animator, facing);

    protected override FigureState GetAlong(BodyDirection facing, bool isFast) =>
        isFast ? Facing("run_front", "run_back", facing) : Facing("Walk SW", "Walk NW", facing);

    protected override FigureState Stand(FigureAnimator animator, BodyDirection facing)
    {
        bool begins = animator.TakeTrigger(Ids.RandomTrigger);
        if (begins)
        {
            string[] choice = animator.GetBool(Ids.IsPleased) ? s_greetings : s_fidgets;
            _pastime = choice[RandomSource.Looks.Next(0, choice.Length)];
        }

        if (_pastime.Length > 0)
        {
            FigureState state = Facing($"{_pastime} SW", $"{_pastime} NW", facing);
            _pastimeSeconds = begins ? 0 : _pastimeSeconds + Clock.Delta;
            bool isOver = state.Clip.IsLoop ? _pastimeSeconds > LongestPastime : animator.Figure.IsClipOver;
            if (begins || (ReferenceEquals(animator.State, state) && !isOver))
                return state;
            _pastime = "";
        }

        return Facing("idle1_front", "idle1_back", facing);
    }

    protected override AnimationClip? ChooseLayer(FigureAnimator animator, int layer) => layer switch
    {
        CarryingLayer => ClipOf(animator.Figure.Side == Side.Back ? "Carrying NW" : "Carrying SW"),
        HeadLayer => ClipOf(s_looks[(int)LookOf(animator)]),
        _ => null,
    };

    /// <summary>The head direction. The head can't look straight back, so it then follows the body.</summary>
    private static LookDirection LookOf(FigureAnimator animator)
    {
        var wanted = (LookDirection)animator.GetInteger(Ids.LookDirection);
        var straight = FacingOf(animator).ToLookDirection();
        return wanted <= LookDirection.Northwest && Math.Abs(wanted - straight) == 2 ? straight : wanted;
    }

    /// <summary>Bends down, holds until told to end, then stands up.</summary>
    private string? Bend(FigureAnimator animator, bool begins)
    {
        bool isElsewhere = animator.GetInteger(AbstractAnimationController.BaseParameterIds.Action) >= 0
            || animator.GetFloat(AbstractAnimationController.BaseParameterIds.Speed) > 0.01f;
        if (begins)
            _bending = Bending.Down;
        else if (isElsewhere)
            _bending = Bending.No;

        bool isOver = animator.Figure.IsClipOver;
        _bending = _bending switch
        {
            Bending.Down when !begins && isOver => Bending.Below,
            Bending.Below when animator.GetBool(Ids.EndBend) => Bending.Up,
            Bending.Up when isOver => Bending.No,
            _ => _bending,
        };
        return _bending switch
        {
            Bending.Down => "Bend_Start",
            Bending.Below => "Bend_Looping",
            Bending.Up => "Bend_End",
            _ => null,
        };
    }
}
