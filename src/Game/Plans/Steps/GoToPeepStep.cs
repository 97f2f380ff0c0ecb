using System.Numerics;
using Engine;

namespace GamePlay.PlanSteps;

/// <summary>Walks up to another character, who may be moving.</summary>
/// <param name="duration">Seconds after which it gives up.</param>
public sealed class GoToPeepStep(AbstractVillager self, AbstractVillager? target, float duration, float repathDistance) : IPlanStepState
{
    /// <summary>Cells of the old path that are kept when the target has moved.</summary>
    private const int KeptPathCells = 4;

    private readonly float _sqrRepathDistance = repathDistance * repathDistance;
    private float _elapsed;
    private Vector2 _destination;
    private bool _hasMovedOver;

    /// <summary>The target is missing, has left or wants to be alone by now, or the walk took too long.</summary>
    public bool ForgetPlans { get; private set; }

    public void EnterPlan()
    {
        self.planObject = target;
        if (target == null)
        {
            ForgetPlans = true;
            return;
        }

        _destination = target.Position.AsVector2();
        self.SetDestination(MeetingPoint(target), forced: false);
    }

    public bool UpdatePlan()
    {
        _elapsed += Clock.Delta;
        if (target == null || !target.IsPresent() || self.planObject == null || _elapsed > duration
            || target is Villager person && AbstractVillager.WantsToBeAlone(person))
        {
            ForgetPlans = true;
            return true;
        }

        Vector2 place = target.Position.AsVector2();
        if (!self.WaitingForPath && Vector2.DistanceSquared(place, _destination) > _sqrRepathDistance)
        {
            _destination = place;
            self.UpdateDestination(MeetingPoint(target), KeptPathCells);
        }

        if (!self.FollowPath())
            return false;
        if (_hasMovedOver || self is not Villager
            || !PersonalSpace.AreTooClose(self, target) && !PersonalSpace.IsCrowded(self.Position.AsVector2(), self, partner: target))
            return true;
        // The other has come to rest a little further on, or a third person was quicker.
        _hasMovedOver = true;
        self.SetDestination(MeetingPoint(target), forced: false);
        return false;
    }

    public void ExitPlan()
    {
        if (!ForgetPlans && target != null && self != null)
            self.AnimationController.SetDirection((target.Position - self.Position).AsVector2());
    }

    private Vector2 MeetingPoint(AbstractVillager other)
    {
        // Push-ups take the room of two.
        float distance = other.AnimationController.CurrentAction == "Exercise" ? 2 : 1;
        Vector2 beside = other is Pet ? other.GetStandPoint(self) : other.GetDirectionAdjustedStandPoint(0).AsVector2();
        return StandingRoom.Beside(other, self, other.Position.AsVector2() + beside * distance);
    }
}
