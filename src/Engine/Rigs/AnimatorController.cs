namespace Engine.Rigs;

/// <summary>Chooses an animator's state from its parameters. Each animator has its own controller.</summary>
public abstract class AnimatorController
{
    protected internal abstract FigureState Choose(FigureAnimator animator);

    /// <summary>The clip that a layer should play; null leaves it unchanged.</summary>
    protected internal virtual AnimationClip? ChooseLayer(FigureAnimator animator, int layer) => null;
}

/// <summary>An animation state: a clip and its behaviours.</summary>
/// <param name="Behaviours">Logic that runs during the state. Behaviours are stateful, so states don't share them.</param>
public sealed record FigureState(string Name, AnimationClip Clip, params StateBehaviour[] Behaviours);

/// <summary>Logic that runs while a state is active.</summary>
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

/// <summary>Clip overrides, such as those for a better mower.</summary>
public sealed class ClipSwaps
{
    private readonly Dictionary<AnimationClip, AnimationClip> _swaps = [];

    public void Set(AnimationClip original, AnimationClip replacement) => _swaps[original] = replacement;

    public AnimationClip Replace(AnimationClip clip) => _swaps.GetValueOrDefault(clip, clip);
}
