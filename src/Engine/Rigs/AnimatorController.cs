namespace Engine.Rigs;

/// <summary>Decides which state the values of an animator lead to. Each animator has a controller of its own.</summary>
public abstract class AnimatorController
{
    protected internal abstract FigureState Choose(FigureAnimator animator);

    /// <summary>What a layer plays; none leaves it as it is.</summary>
    protected internal virtual AnimationClip? ChooseLayer(FigureAnimator animator, int layer) => null;
}

/// <summary>One thing that a figure can be doing.</summary>
/// <param name="Behaviours">What else happens meanwhile; they keep what they found out, so each state has its own.</param>
public sealed record FigureState(string Name, AnimationClip Clip, params StateBehaviour[] Behaviours);

/// <summary>Something that goes with a state, besides the clip.</summary>
public abstract class StateBehaviour
{
    protected internal virtual void OnEnter(FigureAnimator animator)
    {
    }

    protected internal virtual void OnFrame(FigureAnimator animator)
    {
    }

    protected internal virtual void OnExit(FigureAnimator animator)
    {
    }
}

/// <summary>Clips that stand in for others, such as those of a better mower.</summary>
public sealed class ClipSwaps
{
    private readonly Dictionary<AnimationClip, AnimationClip> _swaps = [];

    public void Set(AnimationClip original, AnimationClip replacement) => _swaps[original] = replacement;

    public AnimationClip Replace(AnimationClip clip) => _swaps.GetValueOrDefault(clip, clip);
}
