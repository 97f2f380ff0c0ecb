using System.Numerics;
using Engine;

// Steps that pick the plan's object, and the plan that matches its orientation.
public abstract partial class AbstractVillager
{
    /// <summary>Begins the ids of the plans that only turn somebody.</summary>
    private const string Facing = "Face-";

    [PlanStep("find a room type")]
    public void UpdateFindRoomType() =>
        Find("first room is invalid? ", types => RoomManager.instance?.FindClosestRoom(types, Position));

    [PlanStep("find a furniture type")]
    public void UpdateFindFurnitureType() => Find("target id is invalid! missing point? ", types => CurrentStep!.data.miscBool
        ? FindNearest(types)
        : Island.instance?.GetTarget(types[0]));

    [PlanStep("orientation insert")]
    public void OrientationInsert()
    {
        PlanStepsData data = CurrentStep!.data;
        string plan = planObject is not { } piece ? data.miscStr5 : piece.facingDirection switch
        {
            "SW" => data.miscStr,
            "SE" => data.miscStr2,
            "NW" => data.miscStr3,
            "NE" => data.miscStr4,
            _ => "",
        };
        if (plan.StartsWith(Facing, StringComparison.Ordinal)
            && ObjectLook.FindSeat(Position.AsVector2()) is var (thing, seat)
            && thing.Owner == planObject?.Owner
            && thing.FacingOf(seat) is { } ownWay)
            plan = Facing + ownWay;
        if (plan.Length > 0)
            InsertPlanIntoCurrent(plan);
        StepFinished();
    }

    private InteractiveObject? FindNearest(List<string> types)
    {
        if (!SeatSearch.LeadsToSeat(Plans[0].plan!, Plans[0].step) || SeatSearch.FindFree(types, this) is not { } free)
            return Island.instance?.GetNearestObjectFromList(types, Position, thing => thing == currentObject)
                ?? Island.instance?.GetNearestObjectFromList(types, Position, thing => !IsBesideSleeper(thing) && !Shelter.IsExposed(thing))
                ?? Island.instance?.GetNearestObjectFromList(types, Position);
        // Nobody else sets out for it meanwhile.
        FurnitureOnMapManager.Instance.FindPeepSlot(free, this);
        return free;
    }

    private bool IsBesideSleeper(InteractiveObject thing) => this is Villager
        && (BedCompany.HasSleeper(thing) || RoomManager.instance?.RoomAt(thing.Middle) is { } room && BedCompany.HasSleeper(room));

    private void Find(string failure, Func<List<string>, InteractiveObject?> search)
    {
        // First frame only: the walk to the object must not be inserted again.
        if (jobStepStartedAt == default && !Choose(failure, search))
        {
            StepFinished();
            return;
        }

        if (TimedStep("", headFollowsAnim: true))
            StepFinished();
    }

    /// <returns>False if another plan was started instead.</returns>
    private bool Choose(string failure, Func<List<string>, InteractiveObject?> search)
    {
        PlanStepsData data = CurrentStep!.data;
        InteractiveObject? found = data.miscStr.Length > 0 ? search([.. data.miscStr.Split(',')]).Ref() : null;
        if (found is null)
        {
            Log.Warning(failure + data.miscStr);
            found = data.miscStr2.Length > 0 ? Island.instance?.GetTarget(data.miscStr2).Ref() : null;
        }

        if (found is null && data.miscStr3.Length > 0)
        {
            InsertPlanIntoCurrent(data.miscStr3);
            return false;
        }

        planObject = found;
        InsertPlanIntoCurrent("GoToPlanObject");
        return true;
    }
}
