using System.Numerics;
using Engine;
using GamePlay.PlanSteps;
using Hearthvale.Character;
using Navigation;

// Steps that walk or teleport.
public abstract partial class AbstractVillager
{
    /// <summary>Squared distance within which a character doesn't turn toward a waypoint.</summary>
    private const float AtWayPoint = 50;

    /// <summary>How near a thing must be for somebody who works with it to turn to it.</summary>
    private const float AtHand = 60;

    /// <summary>Seconds that a stroll may take longer, so that it doesn't end on somebody's feet.</summary>
    private const float LongestOvertime = 10;

    /// <summary>A stroll with at least this reach may lead into other rooms.</summary>
    private const float LongStroll = 100;

    /// <summary>How many cells around the end of a short stroll are searched for a free one in the same room.</summary>
    private const int ShortSearch = 25;

    [PlanStep("go", isWalk: true)]
    public void UpdateGo() => RunState(data => new GoStep(this, data, GetStepPosition));

    [PlanStep("go to point", isWalk: true)]
    public void UpdateGoToPoint() => RunState(data => new GoStep(this, data, GetPointOfPlanObject));

    [PlanStep("wander", isWalk: true)]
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

    /// <summary>Turns to the step's object, or else to what the plan is about, if that is at hand, or to the waypoint.</summary>
    internal void FaceTarget(InteractiveObject? target)
    {
        if ((target ?? planObject) is { } thing
            && StandingRoom.PointToFace(thing, Position.AsVector2()) is var point
            && (target is not null || Vector2.Distance(point, Position.AsVector2()) < AtHand))
            FaceTo(point);
        else if (GetStepWayPoint() is { } mark
            && Vector2.DistanceSquared(new Vector2(mark.xPos, mark.yPos), Position.AsVector2()) > AtWayPoint)
            FaceTo(new Vector2(mark.xPos, mark.yPos));
    }

    /// <summary>Stands or sits at the end of the path, in the very spot if the step or the thing needs that.</summary>
    internal void ComeToRest(PlanStepsData data, InteractiveObject? target)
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
    internal static Vector2 BeforeWall(Vector2 from, Vector2 wanted)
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
