using Engine.Rigs;

namespace Hearthvale.Character.StateBehaviours;

/// <summary>Matches the animation speed to the ground speed, so that feet don't slide.</summary>
internal sealed class StrideBehaviour : StateBehaviour
{
    private const float Slowest = 0.4f, Fastest = 2.2f;

    protected override void OnFrame(FigureAnimator animator)
    {
        Figure figure = animator.Figure;
        float ground = animator.GetFloat(AbstractAnimationController.BaseParameterIds.GroundSpeed);
        if (figure.Clip is { Speed: > 0 } clip && ground > 0)
            figure.Rate = Math.Clamp(ground / clip.Speed / figure.BodySize, Slowest, Fastest);
    }

    protected override void OnExit(FigureAnimator animator) => animator.Figure.Rate = 1;
}
