using System.Numerics;
using Engine;
using Hearthvale.Character;

namespace GamePlay.PlanSteps;

/// <summary>Waits until the other has come, too. Two persons then stand side by side, and turn to each other.</summary>
public sealed class MeetStep(AbstractVillager self) : IPlanStepState
{
    /// <summary>Seconds after which it gives up.</summary>
    private const float Patience = 120;

    /// <summary>From one to the other: their hands meet, and no head covers the other.</summary>
    private const float Apart = 40;

    /// <summary>Whoever is farther away can't be touched.</summary>
    private const float Reach = 60;

    /// <summary>Nobody moves for less.</summary>
    private const float Shuffle = 16;

    private float _elapsed;

    /// <summary>Whether it has left its place to come closer. The other waits meanwhile.</summary>
    private bool _stepsUp;

    public bool ForgetPlans { get; private set; }

    public void EnterPlan()
    {
    }

    public bool UpdatePlan()
    {
        _elapsed += Clock.Delta;
        if (self.currentObject is Villager partner && partner.currentObject != self)
            // They do something else by now, and aren't to be told that nothing comes of this.
            self.currentObject = null;
        if (self.currentObject is not AbstractVillager other || _elapsed > Patience)
        {
            Log.Warning(
                _elapsed > Patience ? $"{self.Name} meets nobody in {self.GetBev()}" : "waiting for villager but no currentObject set");
            return ForgetPlans = true;
        }

        if (!HasCome(other) || _stepsUp && !self.FollowPath())
            return false;
        if (other is Villager)
        {
            if (!_stepsUp && FindPlaceBeside(other) is { } place)
            {
                _stepsUp = true;
                self.SetDestination(place, forced: false);
                return false;
            }

            TurnTo(other, self);
            other.FinishMeeting();
        }

        TurnTo(self, other);
        return true;
    }

    public void ExitPlan()
    {
    }

    private bool HasCome(AbstractVillager other) => other is Pet
        // Beside some furniture it has no room, and stops at a distance.
        ? other.CurrentStep?.action != "go" || other.planObject != self
        : other.CurrentPlanStepState is MeetStep { _stepsUp: false };

    /// <returns>Null if it stands well.</returns>
    private Vector2? FindPlaceBeside(AbstractVillager other)
    {
        Vector2 own = self.Position.AsVector2(), theirs = other.Position.AsVector2();
        float distance = Vector2.Distance(own, theirs);
        // Nobody gets up for somebody who is at hand, or at the other end of the same sofa.
        if (IsSeated(self) && (distance < Reach || self.planObject is { } seat && seat == other.planObject))
            return null;
        float nearSide = own.X < theirs.X ? -Apart : Apart;
        foreach (float side in (ReadOnlySpan<float>)[nearSide, -nearSide])
        {
            Vector2 wanted = theirs + new Vector2(side, 0);
            if (StandingRoom.Beside(other, self, wanted) == wanted)
                return Vector2.Distance(own, wanted) > Shuffle ? wanted : null;
        }

        // A wall, furniture or somebody else is on both sides.
        if (distance <= Reach && !PersonalSpace.AreTooClose(self, other))
            return null;
        Vector2 free = StandingRoom.Find(self, theirs, target: null);
        // In a corner behind chairs there may be room only at a distance, or on the other side of the wall.
        return Vector2.Distance(free, theirs) <= Reach && AbstractVillager.BeforeWall(theirs, free) == free
            ? free
            : AbstractVillager.BeforeWall(theirs, theirs + new Vector2(nearSide, 0));
    }

    /// <summary>Whoever sits looks ahead. Two persons who stand side by side both show their faces.</summary>
    private static void TurnTo(AbstractVillager one, AbstractVillager other)
    {
        if (!IsSeated(one))
            one.AnimationController.SetDirection((other.Position - one.Position).AsVector2() - new Vector2(0, other is Pet ? 0 : Shuffle));
    }

    private static bool IsSeated(AbstractVillager one) => one.AnimationController is PeepAnimationController { IsSeated: true };
}
