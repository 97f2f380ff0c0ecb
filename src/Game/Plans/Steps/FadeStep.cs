using Engine;
using Hearthvale.Character;

namespace GamePlay.PlanSteps;

/// <summary>Fades a person in or out.</summary>
public sealed class FadeStep(PeepAnimationController animationController, float duration, float endAlpha) : IPlanStepState
{
    private readonly float _startAlpha = animationController.Alpha;
    private float _elapsed;

    public bool ForgetPlans => false;

    public void EnterPlan() => _elapsed = 0;

    public bool UpdatePlan()
    {
        if (_elapsed >= duration)
            return true;
        _elapsed += Clock.Delta;
        animationController.Alpha = _startAlpha + (endAlpha - _startAlpha) * Math.Clamp(_elapsed / duration, 0, 1);
        return false;
    }

    public void ExitPlan() => animationController.Alpha = endAlpha;
}
