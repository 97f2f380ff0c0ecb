using Engine;
using Engine.Rigs;
using Hearthvale.Character.StateBehaviours;

namespace Hearthvale.Character;

/// <summary>Picks a character's animation state from its animator parameters: an action, moving or idle.</summary>
internal abstract class CharacterStates(Rig rig, AbstractAnimationActions actions) : AnimatorController
{
    /// <summary>Movement may pause briefly at a path's corners; the walk animation continues meanwhile.</summary>
    private const float StopSeconds = 0.1f;

    private readonly Dictionary<(string Clip, bool IsMirrored, bool IsAction), FigureState> _states = [];
    private float _standsFor = StopSeconds;

    protected Rig Rig { get; } = rig;

    protected AbstractAnimationActions Actions { get; } = actions;

    /// <summary>The idle state.</summary>
    protected abstract FigureState Stand(FigureAnimator animator, BodyDirection facing);

    /// <summary>A state that overrides all actions, or null.</summary>
    protected abstract FigureState? Urgent(FigureAnimator animator, BodyDirection facing);

    protected abstract FigureState GetAlong(BodyDirection facing, bool isFast);

    protected override FigureState Choose(FigureAnimator animator)
    {
        BodyDirection facing = FacingOf(animator);
        float speed = animator.GetFloat(AbstractAnimationController.BaseParameterIds.Speed);
        _standsFor = speed > 0.01f ? 0 : _standsFor + Clock.Delta;
        if (Urgent(animator, facing) is { } urgent)
            return urgent;
        if (animator.GetInteger(AbstractAnimationController.BaseParameterIds.Action) is var action and >= 0)
            return ActionState(action, facing);
        return _standsFor < StopSeconds ? Move(animator, facing) : Stand(animator, facing);
    }

    protected static BodyDirection FacingOf(FigureAnimator animator) =>
        (BodyDirection)animator.GetInteger(AbstractAnimationController.BaseParameterIds.BodyDirection);

    /// <summary>The clip for a facing: the front or the back, mirrored for the east.</summary>
    protected FigureState Facing(string front, string back, BodyDirection facing) =>
        State(facing.IsNorth() ? back : front, facing.IsEast());

    protected FigureState State(string clip, bool isMirrored)
    {
        if (_states.TryGetValue((clip, isMirrored, false), out FigureState? state))
            return state;
        AnimationClip found = ClipOf(clip);
        var behaviours = new List<StateBehaviour>();
        if (isMirrored)
            behaviours.Add(new FlipXBehaviour());
        if (found.Speed > 0)
            behaviours.Add(new StrideBehaviour());
        return _states[(clip, isMirrored, false)] = new FigureState(clip, found, [.. behaviours]);
    }

    protected AnimationClip ClipOf(string name) =>
        Rig.FindClip(name) ?? throw new InvalidOperationException($"{Rig.Name} has no clip \"{name}\"; build the content again.");

    protected virtual FigureState Move(FigureAnimator animator, BodyDirection facing) => GetAlong(facing, IsFast(animator));

    private bool IsFast(FigureAnimator animator)
    {
        float pace = animator.GetFloat(AbstractAnimationController.BaseParameterIds.GroundSpeed) / animator.Figure.BodySize;
        AnimationClip walk = GetAlong(BodyDirection.SouthWest, isFast: false).Clip;
        AnimationClip run = GetAlong(BodyDirection.SouthWest, isFast: true).Clip;
        return pace * pace > walk.Speed * run.Speed;
    }

    /// <summary>Ids from the number of clips on are those of mirrored clips.</summary>
    private FigureState ActionState(int id, BodyDirection facing)
    {
        int count = Actions.ActionClips.Count;
        if (id >= count)
            return ActionState(
                Actions.MirrorableClips[id - count].Clip,
                Actions.MirrorableClips[id - count].MirroredName,
                isMirrored: true);
        AnimationClip clip = Actions.ActionClips[id];
        // A clip without a separate mirrored id follows the character's facing.
        bool isMirrored = facing.IsEast() && !Actions.MirrorableClips.Exists(mirrorable => mirrorable.Clip == clip);
        return ActionState(clip, clip.Name, isMirrored);
    }

    private FigureState ActionState(AnimationClip clip, string name, bool isMirrored)
    {
        if (_states.TryGetValue((name, isMirrored, true), out FigureState? state))
            return state;
        var behaviours = new List<StateBehaviour>();
        if (isMirrored)
            behaviours.Add(new FlipXBehaviour());
        if (Actions.FacingOf(name) is { } facing)
            behaviours.Add(new SetBodyDirectionBehaviour(facing));
        return _states[(name, isMirrored, true)] = new FigureState(name, clip, [.. behaviours]);
    }
}
