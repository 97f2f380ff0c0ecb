// Cancelling all plans, and the cleanup when a plan ends.
public abstract partial class AbstractVillager
{
    /// <summary>Drops all plans, so that a new one is chosen.</summary>
    public void GiveUp()
    {
        if (!IsLaidOut)
            ForgetPlans(triggerAbort: true, ignoreCarrying: false, clearCurrentOject: true, hasNewPlan: false);
    }

    /// <summary>The furniture or room that the plan works with is taken away.</summary>
    internal virtual void LosePlace() => GiveUp();

    /// <summary>What the plan works with is gone, or was taken by others for too long.</summary>
    internal virtual void BreakOff() => GiveUp();

    /// <param name="triggerAbort">Tells the object in use that it was left early.</param>
    /// <param name="ignoreCarrying">Keeps the carried item.</param>
    /// <param name="hasNewPlan">The caller starts another plan at once.</param>
    public virtual void ForgetPlans(bool triggerAbort, bool ignoreCarrying, bool clearCurrentOject, bool hasNewPlan)
    {
        if (clearCurrentOject)
            ReleaseCurrentObject(triggerAbort);
        ActivePlan? brokenOff = Plans.FirstOrDefault();
        Plans.Clear();
        PutBack(brokenOff);
        StopWalking();
        CurrentStep = null;
        LeaveStepState();
        AnimationController.Speed = 0;
        AnimationController.StopAction();
    }

    public void EndBehaviorCleanUp()
    {
        ShowHiddenFurniture();
        StopSound();
        if (isHidden)
        {
            isHidden = false;
            SetHidden();
        }

        planObject = null;
        planRoom = null;
        planSeat = -1;
        planProp = "";
        ReleaseSemaphore();
    }

    /// <param name="isAborted">Whether the object is told that its use was aborted.</param>
    protected void ReleaseCurrentObject(bool isAborted)
    {
        if (currentObject is not { } used)
            return;
        // Cleared first: the object may immediately query what this character is doing.
        currentObject = null;
        used.RemoveInteractingVillager(this);
        if (isAborted)
            used.InteractionAborted(this);
    }

    /// <summary>The step starts again from its beginning.</summary>
    internal void BeginStepAnew()
    {
        LeaveStepState();
        AnimationController.FinishAction();
        jobStepStartedAt = default;
    }

    /// <summary>An interrupted step must not affect the next plan.</summary>
    private void LeaveStepState()
    {
        EndWay();
        IPlanStepState? state = CurrentPlanStepState;
        CurrentPlanStepState = null;
        state?.ExitPlan();
    }

    private void ShowHiddenFurniture()
    {
        if (hiddenObject is not { } hidden)
            return;
        hiddenObject = null;
        hidden.Owner.SetActive(true);
        if (hidden is not PlaceableInteractiveObject furniture)
            return;
        FurnitureOnMapManager.Instance.RemoveFromTypeLists(furniture, pickUp: true);
        FurnitureOnMapManager.Instance.AddToMap(furniture);
    }
}
