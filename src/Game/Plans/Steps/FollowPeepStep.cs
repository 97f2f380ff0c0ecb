using System.Numerics;
using Engine;

namespace GamePlay.PlanSteps;

/// <summary>Stays near somebody for some time.</summary>
public sealed class FollowPeepStep(AbstractVillager self, AbstractVillager? target, float duration, float followDistance) : IPlanStepState
{
    private readonly float _sqrFollowDistance = followDistance * followDistance;
    private float _elapsed;
    private Vector2 _destination;
    private bool _hasArrived;

    public bool ForgetPlans => false;

    public void EnterPlan()
    {
        if (target == null)
            return;
        self.planObject = target;
        ShowChasing(true);
        Aim();
    }

    public bool UpdatePlan()
    {
        _elapsed += Clock.Delta;
        if (target == null || self.planObject == null || _elapsed > duration)
            return true;
        Vector2 place = target.Position.AsVector2();
        if (self.WaitingForPath || IsNear(place, self.Position.AsVector2()))
            return false;
        // Move first: a character that only requested new paths would never leave the spot.
        _hasArrived = _hasArrived || self.FollowPath();
        if (!IsNear(place, _destination))
            Aim();
        return false;
    }

    public void ExitPlan() => ShowChasing(false);

    private void ShowChasing(bool isChasing)
    {
        if ((self as Villager)?.Animator.Ref() is { } rig)
            rig.IsChasing = isChasing;
    }

    private void Aim()
    {
        _destination = target!.Position.AsVector2();
        _hasArrived = false;
        self.SetDestination(_destination, forced: false);
    }

    private bool IsNear(Vector2 one, Vector2 other) => Vector2.DistanceSquared(one, other) <= _sqrFollowDistance;
}
