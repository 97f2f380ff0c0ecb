using System.Numerics;
using Engine;
using Hearthvale.Character;
using Navigation;

// Steps that walk or teleport.
public abstract partial class AbstractVillager
{
    /// <summary>Squared distance within which a character doesn't turn toward a waypoint.</summary>
    private const float AtWayPoint = 50;

    /// <summary>Seconds after which a walker no longer waits for a sink or the like.</summary>
    private const float LongestWait = 75;

    /// <summary>Seconds that a stroll may take longer, so that it doesn't end on somebody's feet.</summary>
    private const float LongestOvertime = 10;

    /// <summary>World units per second from the floor onto a seat.</summary>
    private const float SpeedToSeat = 90;

    /// <summary>A stroll with at least this reach may lead into other rooms.</summary>
    private const float LongStroll = 100;

    /// <summary>How many cells around the end of a short stroll are searched for a free one in the same room.</summary>
    private const int ShortSearch = 25;

    /// <summary>What the walker must have to itself, and whether it stands by for it.</summary>
    private (InteractiveObject? Thing, bool StandsBy) _turn;
    private DateTime _standsBySince;

    /// <summary>Whether the place to which it set out was somebody else's by the time it came.</summary>
    private bool _hasSteppedAside;

    /// <summary>Where the step's object was when the walk to it began.</summary>
    private Vector3 _setOutFor;

    /// <summary>Whether the way on the floor is done, and only the seat itself is left to reach.</summary>
    private bool _sitsDown;

    [PlanStep("go")]
    public void UpdateGo()
    {
        if (WaitingForPath)
            return;
        if (jobStepStartedAt == default)
            SetOut(GetStepPosition);
        else if (_sitsDown || FollowPath() && !WaitsForTurn() && !StepsAside())
            Arrive();
    }

    [PlanStep("go to point")]
    public void UpdateGoToPoint()
    {
        if (WaitingForPath)
            return;
        if (jobStepStartedAt == default)
            SetOut(GetPointOfPlanObject);
        else if (_sitsDown || FollowPath())
            Arrive();
    }

    [PlanStep("wander")]
    public void UpdateWander()
    {
        if (WaitingForPath)
            return;
        if (jobStepStartedAt == default)
        {
            PlanStepsData data = CurrentStep!.data;
            jobStepStartedAt = GameSystem.GetGameDateTime();
            jobRandTime = data.time + RandomController.GetFloat(data.timeRandom, 0);
            StrollOn();
            return;
        }

        if (FollowPath())
        {
            SetCurrentNode(DestinationNode);
            StrollOn();
        }

        double overtime = (GameSystem.GetGameDateTime() - jobStepStartedAt).TotalSeconds - jobRandTime;
        if (overtime > LongestOvertime || overtime > 0 && StandingRoom.HasRoom(this))
            StepFinished();
    }

    [PlanStep("teleport")]
    public void UpdateTeleport()
    {
        PlanSteps step = CurrentStep!;
        (Vector2 place, Vector3 range) = GetStepPosition();
        // The target was gone, so the lookup cancelled the plan.
        if (CurrentStep != step)
            return;
        SetPosition(new Vector3(place + Spread(range), 0));
        UpdateCurrentNode();
        StepFinished();
    }

    private void SetOut(Func<(Vector2 Position, Vector3 Range)> aim)
    {
        PlanSteps step = CurrentStep!;
        _sitsDown = false;
        AnimationController.StopAction();
        jobStepStartedAt = GameSystem.GetGameDateTime();
        if (step.data.objectTarget.Contains("MISSING"))
        {
            Log.Error($"Plan goto is missing target {GetBev()}");
            StepFinished();
            return;
        }

        TakeUpTarget();
        if (CurrentStep != step)
            return;
        (Vector2 place, Vector3 range) = aim();
        // All seats were taken.
        if (CurrentStep != step)
            return;
        if (place.LengthSquared() < NoPlace)
            GoNowhere();
        else
            GoTo(BeforeWall(place, place + Spread(range)), step.data.miscBool);
    }

    private void TakeUpTarget()
    {
        InteractiveObject? target = GetStepObject(ignoreCurrent: true);
        if (AnswerBreakdown(target) is { } answer)
            StartPlan(answer);
        else if (target is not null && currentObject == null)
            SetCurrentObject(target, forgetPlans: false, triggerAbort: false, doPlan: false, ignoreCarrying: false);
    }

    private void GoNowhere()
    {
        // Plans of the main house also run elsewhere, without their walks to its rooms.
        if (!GameController.IsMainHouse())
        {
            StepFinished();
            return;
        }

        Log.Error($"Invalid target! Forgetting plan {CurrentStep!.planId} {Name} {GetBev()}");
        GiveUp();
    }

    private void GoTo(Vector2 place, bool isExact)
    {
        InteractiveObject? thing = GetStepObject(ignoreCurrent: true);
        _turn = isExact ? default : (thing, StandingRoom.IsInUse(thing, this));
        _standsBySince = default;
        _hasSteppedAside = false;
        _setOutFor = thing?.Transform.Position ?? default;
        SetDestination(isExact ? place : StandingRoom.Find(this, place, thing), forced: false);
    }

    /// <summary>Whoever does as told and needs a broken fixture for that is answered as if they were sent to it.</summary>
    private string? AnswerBreakdown(InteractiveObject? target) =>
        IsDoingAsTold && this is Villager { IsTempWorker: false } person && !Breakdowns.IsReason(GetBev())
            ? (target as StationaryInteractiveObject)?.AnswerBreakdown(person)
            : null;

    /// <summary>Stands by while somebody else has the sink, telephone or the like, then steps up to it.</summary>
    private bool WaitsForTurn()
    {
        if (_turn.Thing.Ref() is not { } thing)
            return false;
        Vector2 place = thing.Transform.Position.AsVector2() + thing.GetStandPoint(this);
        if (StandingRoom.IsInUse(thing, this))
        {
            if (!_turn.StandsBy)
            {
                // Somebody else was quicker.
                _turn.StandsBy = true;
                SetDestination(StandingRoom.Find(this, place, thing), forced: false);
                return true;
            }

            DateTime now = GameSystem.GetGameDateTime();
            if (_standsBySince == default)
            {
                FaceTarget(thing);
                _standsBySince = now;
            }

            if ((now - _standsBySince).TotalSeconds > LongestWait)
                BreakOff();
            return true;
        }

        _standsBySince = default;
        if (!_turn.StandsBy)
        {
            StandingRoom.SendOnlookersAway(thing, this);
            return false;
        }

        _turn.StandsBy = false;
        SetDestination(place, forced: false);
        return true;
    }

    /// <summary>Stops beside somebody who has come here to use a thing since the walker set out.</summary>
    private bool StepsAside()
    {
        if (_hasSteppedAside || CurrentStep!.data.miscBool || GoesInside || this is not Villager || !StandingRoom.IsTaken(this))
            return false;
        Vector2 place = Position.AsVector2(), free = StandingRoom.Find(this, place, _turn.Thing.Ref());
        _hasSteppedAside = free != place;
        if (_hasSteppedAside)
            SetDestination(free, forced: false);
        return _hasSteppedAside;
    }

    private void Arrive()
    {
        PlanSteps step = CurrentStep!;
        _sitsDown = step.data.miscBool && !GetsToSeat();
        if (_sitsDown)
            return;
        InteractiveObject? target = GetStepObject(ignoreCurrent: true);
        if (CurrentStep != step)
            return;
        if (target is Pet pet && HasMovedOn(pet))
        {
            // Go after it.
            jobStepStartedAt = default;
            return;
        }

        ComeToRest(step.data, target);
        StepFinished();
        SetCurrentNode(DestinationNode);
    }

    private bool HasMovedOn(Pet pet) =>
        pet.IsPresent() && !pet.Dragging && Vector3.Distance(pet.Position, _setOutFor) > MeetingDistance;

    /// <summary>Takes the last step, which leads off the floor, as soon as whoever sat there has got up.</summary>
    private bool GetsToSeat()
    {
        if (StandingRoom.IsSeatTaken(AbsolutesDestination, this))
        {
            DateTime now = GameSystem.GetGameDateTime();
            if (_standsBySince == default)
                _standsBySince = now;
            if ((now - _standsBySince).TotalSeconds < LongestWait)
                return false;
        }

        Vector2 place = Position.AsVector2(), way = AbsolutesDestination - place;
        float stride = SpeedToSeat * Clock.Delta;
        if (way.Length() <= stride)
            return true;
        SetPosition(new Vector3(place + Vector2.Normalize(way) * stride, Position.Z));
        SitOnEdge();
        return false;
    }

    /// <summary>Nobody stands on a sofa or in a table to reach their seat there.</summary>
    private void SitOnEdge()
    {
        if (AnimationController is not PeepAnimationController rig
            || ObjectLook.FindSeat(AbsolutesDestination) is not var (thing, seat)
            || ObjectLook.FindToSlideOn(Position.AsVector2()) != thing)
            return;
        OldPosition = Position;
        rig.SetDirection(thing.WayOf(seat));
        rig.IsSeated = true;
    }

    /// <summary>Turns to the step's object, or else to its waypoint.</summary>
    private void FaceTarget(InteractiveObject? target)
    {
        if (target is not null)
            FaceTo(StandingRoom.PointToFace(target, Position.AsVector2()));
        else if (GetStepWayPoint() is { } point
            && Vector2.DistanceSquared(new Vector2(point.xPos, point.yPos), Position.AsVector2()) > AtWayPoint)
            FaceTo(new Vector2(point.xPos, point.yPos));
    }

    /// <summary>Stands or sits at the end of the path, in the very spot if the step or the thing needs that.</summary>
    private protected void ComeToRest(PlanStepsData data, InteractiveObject? target)
    {
        var exactly = new Vector3(AbsolutesDestination, 0);
        if (data.miscBool
            || planObject is { useStandPointAbsolutePosition: true } && HvGrid.Instance.NodeFromWorldPoint(exactly).IsWalkable)
            SetPosition(exactly);
        FaceTarget(target);
        OldPosition = Position;
        if (AnimationController is not PeepAnimationController rig)
            return;
        rig.SetLookDirectionToBodyDirection();
        rig.IsSeated = data.miscBool && IsToSitOn(Position.AsVector2());
    }

    private static bool IsToSitOn(Vector2 place) =>
        ObjectLook.FindSeat(place) is not var (thing, seat)
        || thing.Design.Seats.ElementAtOrDefault(seat) is null or { IsToSitOn: true };

    protected void FaceTo(Vector2 place) => AnimationController.SetDirection(place - Position.AsVector2());

    private (Vector2 Position, Vector3 Range) GetPointOfPlanObject()
    {
        PlanStepsData data = CurrentStep!.data;
        if (planObject is not { } target)
            return default;
        Vector2? point = data.miscStr switch
        {
            "StandPoint" => target.GetStandPoint(this),
            "SitPoint" => target.GetSitPoint(0),
            "PetSleepPoint" => target.GetPetSleepPoint(0),
            "PetScratchPoint" => target.GetPetScratchPoint(0),
            "PetGuardPoint" => target.GetPetGuardPoint(0),
            "PetHidePoint" => target.GetPetHidePoint(0),
            _ => null,
        };
        if (point is null)
            Log.Error($"<color=orange>unrecognized semaphore type '{data.miscStr}'</color>");
        if (point is not { } offset || offset == Vector2.Zero)
            return default;
        return (offset + target.Transform.Position.AsVector2(), new Vector3(data.xRandom, data.yRandom, 0));
    }

    /// <summary>
    /// The wanted place, or the last one before a wall on the straight way to it: nobody eats at a barbecue from the next room.
    /// </summary>
    private static Vector2 BeforeWall(Vector2 from, Vector2 wanted)
    {
        HvGrid grid = HvGrid.Instance;
        HvNode? last = grid.Line(new Vector3(from, 0), new Vector3(wanted, 0)).TakeWhile(static cell => cell.IsWalkable).LastOrDefault();
        return last is null || last == grid.NodeFromWorldPoint(new Vector3(wanted, 0)) ? wanted : last.WorldPosition.AsVector2();
    }

    private void StrollOn()
    {
        PlanStepsData data = CurrentStep!.data;
        HvGrid grid = HvGrid.Instance;
        HvNode? next;
        if (data.xRandom == 0 && data.yRandom == 0)
        {
            next = grid.GetRandomWalkable();
        }
        else
        {
            float angle = RandomController.GetFloat(MathF.Tau, 0), distance = MathF.Sqrt(RandomController.GetFloat(1, 0));
            Vector3 offset = new Vector3(data.xRandom * MathF.Cos(angle), data.yRandom * MathF.Sin(angle), 0) * distance;
            bool staysIn = WeatherManager.IsBad && !Shelter.IsUnderTheSky(Position);
            next = (MathF.Max(data.xRandom, data.yRandom) < LongStroll ? Find(IsInOpenLine, ShortSearch) : null)
                ?? Find(static _ => true, NodeSearch);

            HvNode? Find(Predicate<HvNode> suits, int cutoff) => grid.FindNearestNodeAt(
                Position + offset,
                cell => HvGrid.IsWalkablePredicate(cell) && (cell.IsUnderRoof || !staysIn) && suits(cell)
                    && StandingRoom.HasRoom(this, cell.WorldPosition.AsVector2()),
                cutoff);
        }

        if (next is not null)
            SetDestination(next.WorldPosition.AsVector2(), forced: false);

        // Behind a wall, the way would lead through half the house.
        bool IsInOpenLine(HvNode cell) => grid.Line(Position, cell.WorldPosition).All(static passed => passed.IsWalkable);
    }
}
