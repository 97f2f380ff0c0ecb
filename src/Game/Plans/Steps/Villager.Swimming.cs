using System.Numerics;
using Engine;

public partial class Villager
{
    /// <summary>Sentinel values for a step's time and random time that mean "swim back to the edge".</summary>
    private const int BackToEdge = 9001, BackToEdgeRandom = 7;

    private const int SpeedToEdge = 7;
    private const int NearEnough = 20;

    internal bool IsSwimming => AnimationController.CurrentAction?.Contains("Swim", StringComparison.Ordinal) == true;

    [PlanStep("swim")]
    public void UpdateSwim()
    {
        PlanStepsData data = CurrentStep!.data;
        if (planObject == null || data.miscStr2 == "overrideObject")
            planObject = GetStepObject(ignoreCurrent: true);
        if (planObject is not { } water)
        {
            StepFinished();
            return;
        }

        bool isAground = IsSwimming && !IsIn(water, Position.AsVector2());
        if (IsWayBack(data))
            SwimToEdge(water, isAground);
        else if (isAground)
            StepFinished();
        else
            SwimAbout(water, data);
    }

    /// <summary>Ends a swim early.</summary>
    internal void SwimBack()
    {
        if (!IsWayBack(CurrentStep!.data))
            StepFinished();
    }

    /// <summary>Whoever breaks off a dive or a swim stands beside the water at once, not on it.</summary>
    private void LeaveWater()
    {
        bool isDiving = CurrentStep is { action: "dive" } && jobStepStartedAt != default;
        // In a lake the plan has no object of its own.
        if (!(isDiving || IsSwimming) || (planObject ?? currentObject) is not { } water)
            return;
        if (isDiving)
            SetPosition(new Vector3(_leapStart, Position.Z));
        // A pool that is carried away leaves its swimmers on the lawn.
        else if (!IsBeingMoved(water))
            SetPosition(water.GetStandPointInWorld(ensureWalkablePoint: true) with { Z = Position.Z });
        if (water.ObjectType == "Pool")
            StopWaves(water);
    }

    /// <summary>Whoever is through first leaves the waves to those who still swim or splash.</summary>
    internal void StopWaves(InteractiveObject water)
    {
        if (!VillagerManager.Instance.Everybody.Any(other => other != this && other.planObject == water
            && (other.IsSwimming || other.GetBev() == "SplashingPool")))
            water.TurnOff();
    }

    private static bool IsWayBack(PlanStepsData data) => (int)data.time == BackToEdge && (int)data.timeRandom == BackToEdgeRandom;

    /// <summary>It is too small to lie in.</summary>
    private static bool IsPaddlingPool(InteractiveObject water) => water.Identifier.Contains("Kids", StringComparison.Ordinal);

    private static bool IsIn(InteractiveObject water, Vector2 place) =>
        Colliders.At(ColliderSet.Placed, place).Concat(Colliders.At(ColliderSet.House, place))
            .Any(hit => ReferenceEquals(hit.Owner.Get<InteractiveObject>(), water));

    /// <param name="isAground">The water ends before the exit point.</param>
    private void SwimToEdge(InteractiveObject water, bool isAground)
    {
        bool hasSteps = water.Identifier == "HotTubSteps";
        if (jobStepStartedAt == default || firstSwim)
            StartSwim(hasSteps ? null : IsPaddlingPool(water) ? "Swim" : "SwimOnBack");
        Vector2 edge = water.GetStandPointInWorld(ensureWalkablePoint: true).AsVector2();
        Vector2 place = Drift(edge - Position.AsVector2(), NearEnough, SpeedToEdge * SecondsInStep, Position.AsVector2());
        // However long a frame lasts, nobody swims past the edge.
        place = Vector2.Clamp(place, Vector2.Min(cjsDestination, edge), Vector2.Max(cjsDestination, edge));
        bool isThere = Vector2.DistanceSquared(place, edge) < (IsPaddlingPool(water) ? 3000 : 900);
        SetPosition(new Vector3(isThere ? edge : place, Position.Z));
        if (!isThere && !isAground)
            return;
        if (!hasSteps)
            StopWaves(water);
        StepFinished();
        // On land they don't swim on until the next action begins.
        AnimationController.StopFinishedAction();
    }

    private void SwimAbout(InteractiveObject water, PlanStepsData data)
    {
        if (jobStepStartedAt == default)
        {
            Vector2 entry = firstSwim ? EntryOf(water) : Vector2.Zero;
            StartSwim(data.miscStr3 == "swim" ? "Swim" : "SwimOnBack");
            cjsDestination += entry;
        }

        int speed = water.Identifier switch { "DeluxePool" => 7, "Pool" or "PoolLargeStd" or "HotTubSwim" or "Spa" => 6, _ => 3 };
        int stillness = water.Identifier is "HotTubSwim" or "Spa" ? 15 : 10;
        Vector2 middle = water.GetSitPointInWorld(1).AsVector2();
        float far = speed * MathF.Min(SecondsInStep, data.time + data.timeRandom);
        SetPosition(new Vector3(Drift(middle - cjsDestination, stillness, far, cjsDestination), 0));
        if (data.time + RandomController.GetFloat(data.timeRandom, 0) < SecondsInStep)
            StepFinished();
    }

    private void StartSwim(string? clip)
    {
        jobStepStartedAt = GameSystem.GetGameDateTime();
        cjsDestination = Position.AsVector2();
        firstSwim = false;
        Plans[0].SetCurrentTime(1);
        Play(clip, headFollowsAnim: true);
    }

    private static Vector2 EntryOf(InteractiveObject water) => water.Identifier switch
    {
        "DeluxePool" when water.facingDirection == "SW" => new(-20, 0),
        "Pool" or "PoolLargeStd" or "Spa" => new(-20, -40),
        var id when id.Contains("Kids", StringComparison.Ordinal) => new(0, -30),
        _ => Vector2.Zero,
    };

    /// <summary>Offsets the starting point along each axis whose remaining distance exceeds <paramref name="stillness"/>.</summary>
    private Vector2 Drift(Vector2 way, int stillness, float far, Vector2 rest)
    {
        return new(Along(way.X, cjsDestination.X, rest.X), Along(way.Y, cjsDestination.Y, rest.Y));

        float Along(float left, float from, float stay) => left > stillness ? from + far : left < -stillness ? from - far : stay;
    }
}
