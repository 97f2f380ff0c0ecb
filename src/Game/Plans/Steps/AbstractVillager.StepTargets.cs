using System.Numerics;
using Engine;
using Metadata;

// A step's target: an object, a map position, or both.
public abstract partial class AbstractVillager
{
    protected const string PlanObjectTarget = "planObject";
    protected const string PlanRoomPrefix = "planRoom-", PlanObjectPrefix = "planObject-";

    /// <summary>A position this close to the origin means that the step has no position.</summary>
    internal const float NoPlace = 1e-10f;

    /// <summary>The target randomly chosen for a step, and when that step began.</summary>
    private (PlanSteps? Step, DateTime Start, string Target) _drawn;

    /// <param name="ignoreCurrent">Searches the house even if the object in use would match.</param>
    public InteractiveObject? GetStepObject(bool ignoreCurrent)
    {
        List<string> targets = CurrentStep?.data.objectTarget ?? [];
        InteractiveObject? used = currentObject;
        if (targets.Count == 0)
            return ignoreCurrent ? null : used;
        if (targets[0] == PlanObjectTarget)
            return planObject ?? GiveUpWithoutPlanObject();
        if (targets[0].StartsWith(PlanRoomPrefix, StringComparison.Ordinal))
            return planRoom is { } room
                ? room.GetInteractiveObject(targets[0][PlanRoomPrefix.Length..])
                : GiveUpFor("planRoom is NULL and it shouldn't be. ");
        // Whoever was dropped on one of several stalls stays there.
        if ((!ignoreCurrent || used is FamilyTripNode) && used is not null
            && (targets.Contains(used.Identifier) || targets.Contains(used.ObjectType)))
            return used;
        return FirstFound(targets, static target => Island.instance?.GetTarget(target)) ?? (ignoreCurrent ? null : used);
    }

    public WayPoint? GetStepWayPoint()
    {
        if (CurrentStep?.data.objectTarget is { } targets)
            return FirstFound(targets, static target => Island.instance?.GetTargetWayPoint(target));
        Log.Error($"current step or data or target is null {GetBev()}");
        return null;
    }

    /// <returns>The step's destination, and the allowed offset from it in either direction.</returns>
    public (Vector2 Position, Vector3 Range) GetStepPosition()
    {
        if (CurrentStep?.data is not { } data)
        {
            Log.Error($"current step null {GetBev()}");
            return (Position.AsVector2(), Vector3.Zero);
        }

        var place = new Vector2(data.x, data.y);
        if (data.positionObjectRelative)
        {
            if (GetStepObject(ignoreCurrent: true) is { } target)
            {
                Vector2 anchor = AnchorOf(target, data);
                place += anchor + PointAt(target, data);
                // Somebody may stand beside a wall; a place behind it would be in the next room.
                if (target is AbstractVillager)
                    place = BeforeWall(anchor, place);
            }
            else if (GetStepWayPoint() is { } point)
            {
                place += new Vector2(point.xPos, point.yPos);
            }
        }

        return (place, new Vector3(data.xRandom, data.yRandom, 0));
    }

    internal static Vector2 Spread(Vector3 range) => RandomController.GetVec2(range.X, range.Y, -range.X, -range.Y);

    /// <summary>Cancels all plans because the plan's object is gone.</summary>
    private InteractiveObject? GiveUpWithoutPlanObject()
    {
        if (!HasLostPlanObject)
            return GiveUpFor("planObject null and it shouldn't be. ");

        // The player has stored or sold it, or somebody else was quicker, which is no error.
        BreakOff();
        return null;
    }

    private InteractiveObject? GiveUpFor(string reason)
    {
        Log.Error(reason + GetBev());
        GiveUp();
        return null;
    }

    /// <summary>The target's position; for the sock pile, the laundry basket's if there is one.</summary>
    private static Vector2 AnchorOf(InteractiveObject target, PlanStepsData data) =>
        data.objectTarget[0] == "SockPile" && FurnitureOnMapManager.Instance.DoesFurnitureOfTypeExist("LaundryBasket")
            ? GameSave.LaundryBasketLoc.AsVector2()
            : target.Transform.Position.AsVector2();

    private Vector2 PointAt(InteractiveObject target, PlanStepsData data)
    {
        if (!data.miscBool)
            return target.GetStandPoint(this);
        if (target.SitPointCount == 0)
        {
            Log.Error($"Go step says sit but object has no sit points {target.Identifier}");
            return target.GetStandPoint(this);
        }

        if (data.objectTarget[0] != PlanObjectTarget)
            return target.GetSitPoint(0);
        if (planSeat < 0 && target.semaphores.Contains("Seat0"))
            TakeSeat(target);
        else
            planSeat = Math.Max(0, planSeat);
        return target.GetSitPoint(Math.Max(0, planSeat));
    }

    /// <summary>
    /// Tries the targets in random order. The result is cached for the step, so that the character faces the target it walked to.
    /// </summary>
    private T? FirstFound<T>(List<string> targets, Func<string, T?> find) where T : class
    {
        if (jobStepStartedAt != default && _drawn.Step == CurrentStep && _drawn.Start == jobStepStartedAt)
            return find(_drawn.Target);
        List<string> left = [.. targets];
        while (left.Count > 0)
        {
            int index = RandomController.GetInt(left.Count, 0);
            if (find(left[index]) is { } found)
            {
                _drawn = (CurrentStep, jobStepStartedAt, left[index]);
                return found;
            }

            left.RemoveAt(index);
        }

        return null;
    }
}
