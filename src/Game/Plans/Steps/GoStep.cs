using System.Numerics;
using Engine;
using Hearthvale.Character;

namespace GamePlay.PlanSteps;

/// <summary>Walks to a place, and stands or sits down there as soon as nobody else has it.</summary>
/// <param name="findPlace">The place, and the allowed offset from it in either direction.</param>
public sealed class GoStep(AbstractVillager self, PlanStepsData data, Func<(Vector2 Position, Vector3 Range)> findPlace) : IPlanStepState
{
    /// <summary>Seconds after which a walker no longer waits for a sink, a seat or the like.</summary>
    private const float LongestWait = 75;

    /// <summary>World units per second from the floor onto a seat.</summary>
    private const float SpeedToSeat = 90;

    /// <summary>Whoever goes to a pet goes after it if it has moved farther than this.</summary>
    private const float AtHand = 76;

    /// <summary>What it goes to use, if anything, and where that was when the walk began.</summary>
    private InteractiveObject? _target;
    private Vector3 _setOutFor;

    /// <summary>Whether it keeps beside the target, which somebody else is using.</summary>
    private bool _standsBy;

    /// <summary>Since when it has been waiting for somebody else to leave.</summary>
    private DateTime _waitsSince;

    /// <summary>Whether the way on the floor is done, and only the seat itself is left to reach.</summary>
    private bool _sitsDown;

    public bool ForgetPlans => false;

    /// <summary>Looking for the target can end the step: it may be broken or gone, or all its seats taken.</summary>
    private bool IsOver => self.CurrentPlanStepState != this;

    public void EnterPlan()
    {
        // From now on the step keeps the target that it draws.
        self.jobStepStartedAt = GameSystem.GetGameDateTime();
        if (data.objectTarget.Contains("MISSING"))
        {
            Log.Error($"Plan goto is missing target {self.GetBev()}");
            self.StepFinished();
            return;
        }

        TakeUpTarget();
        if (IsOver)
            return;
        (Vector2 place, Vector3 range) = findPlace();
        if (IsOver)
            return;
        if (place.LengthSquared() < AbstractVillager.NoPlace)
            GoNowhere();
        else
            SetOut(AbstractVillager.BeforeWall(place, place + AbstractVillager.Spread(range)));
    }

    public bool UpdatePlan()
    {
        if (self.WaitingForPath || !_sitsDown && !self.FollowPath())
            return false;
        if (data.miscBool ? !GetsToSeat() : WaitsForTurn())
            return false;
        InteractiveObject? target = self.GetStepObject(ignoreCurrent: true);
        if (IsOver)
            return false;
        if (target is Pet pet && HasMovedOn(pet))
        {
            // Go after it.
            self.BeginStepAnew();
            return false;
        }

        self.ComeToRest(data, target);
        self.SetCurrentNode(self.DestinationNode);
        return true;
    }

    public void ExitPlan()
    {
    }

    private void TakeUpTarget()
    {
        InteractiveObject? target = self.GetStepObject(ignoreCurrent: true);
        if (AnswerBreakdown(target) is { } answer)
            self.StartPlan(answer);
        else if (target is not null && self.currentObject == null)
            self.SetCurrentObject(target, forgetPlans: false, triggerAbort: false, doPlan: false, ignoreCarrying: false);
    }

    /// <summary>Whoever does as told and needs a broken fixture for that is answered as if they were sent to it.</summary>
    private string? AnswerBreakdown(InteractiveObject? target) =>
        self is Villager { IsDoingAsTold: true, IsTempWorker: false } person && !Breakdowns.IsReason(person.GetBev())
            ? (target as StationaryInteractiveObject)?.AnswerBreakdown(person)
            : null;

    private void GoNowhere()
    {
        // Plans of the main house also run elsewhere, without their walks to its rooms.
        if (!GameController.IsMainHouse())
        {
            self.StepFinished();
            return;
        }

        Log.Error($"Invalid target! Forgetting plan {self.CurrentStep!.planId} {self.Name} {self.GetBev()}");
        self.GiveUp();
    }

    private void SetOut(Vector2 place)
    {
        _target = TakingTurns.TargetUnlessPanicking(self.GetStepObject(ignoreCurrent: true), self);
        _setOutFor = _target?.Transform.Position ?? default;
        _standsBy = !data.miscBool && TakingTurns.IsInUse(_target, self);
        // Whoever steps beside a pet may come close enough to stroke it.
        self.SetDestination(data.miscBool ? place : StandingRoom.Find(self, place, _target ?? self.planObject as Pet), forced: false);
    }

    /// <summary>Stands by while somebody else has the sink, telephone or the like, then steps up to it.</summary>
    private bool WaitsForTurn()
    {
        if (_target.Ref() is not { } thing)
            return false;
        bool isInUse = TakingTurns.IsInUse(thing, self);
        if (isInUse != _standsBy)
        {
            // Somebody else was quicker, or has left.
            Vector2 place = thing.Transform.Position.AsVector2() + thing.GetStandPoint(self);
            self.SetDestination(isInUse ? StandingRoom.Find(self, place, thing) : place, forced: false);
            _standsBy = isInUse;
            _waitsSince = default;
            return true;
        }

        if (!isInUse)
        {
            TakingTurns.SendOnlookersAway(thing, self);
            return false;
        }

        if (_waitsSince == default)
            self.FaceTarget(thing);
        if (HasWaitedLongEnough())
            self.BreakOff();
        return true;
    }

    /// <summary>Takes the last step, which leads off the floor, as soon as whoever sat there has got up.</summary>
    private bool GetsToSeat()
    {
        _sitsDown = true;
        if (PersonalSpace.IsSeatTaken(self.AbsolutesDestination, self) && !HasWaitedLongEnough())
            return false;
        Vector2 place = self.Position.AsVector2(), way = self.AbsolutesDestination - place;
        float stride = SpeedToSeat * Clock.Delta;
        if (way.Length() <= stride)
            return true;
        self.SetPosition(new Vector3(place + Vector2.Normalize(way) * stride, self.Position.Z));
        SitOnEdge();
        return false;
    }

    /// <summary>Nobody stands on a sofa or in a table to reach their seat there.</summary>
    private void SitOnEdge()
    {
        if (self.AnimationController is not PeepAnimationController rig
            || ObjectLook.FindSeat(self.AbsolutesDestination) is not var (thing, seat)
            || ObjectLook.FindToSlideOn(self.Position.AsVector2()) != thing)
            return;
        self.OldPosition = self.Position;
        rig.SetDirection(thing.WayOf(seat));
        rig.IsSeated = true;
    }

    private bool HasWaitedLongEnough()
    {
        DateTime now = GameSystem.GetGameDateTime();
        if (_waitsSince == default)
            _waitsSince = now;
        return (now - _waitsSince).TotalSeconds > LongestWait;
    }

    private bool HasMovedOn(Pet pet) =>
        pet.IsPresent() && !pet.Dragging && Vector3.Distance(pet.Position, _setOutFor) > AtHand;
}
