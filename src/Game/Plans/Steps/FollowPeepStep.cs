using System.Numerics;
using Engine;

namespace GamePlay.PlanSteps;

/// <summary>Stays near somebody for some time.</summary>
public sealed class FollowPeepStep(AbstractVillager self, AbstractVillager? target, float duration, float followDistance) : IPlanStepState
{
    private readonly float _sqrFollowDistance = followDistance * followDistance;
    private float _elapsed;
    private Vector3 _destination;

    public bool ForgetPlans => false;

    public void EnterPlan()
    {
        if (target == null)
            return;
        self.planObject = target;
        Aim();
    }

    public bool UpdatePlan()
    {
        _elapsed += Clock.Delta;
        if (self.planObject.Ref() is not AbstractVillager || _elapsed > duration)
            return true;
        bool hasArrived = self.FollowPath();
        if (!self.WaitingForPath && (hasArrived || Vector3.DistanceSquared(target!.Position, _destination) > _sqrFollowDistance)
            && Vector3.DistanceSquared(target!.Position, self.Position) > _sqrFollowDistance)
            Aim();
        return false;
    }

    public void ExitPlan()
    {
    }

    private void Aim()
    {
        Vector3 place = target!.Position;
        self.SetDestination(new Vector2(place.X, place.Y), false);
        _destination = place;
    }
}
