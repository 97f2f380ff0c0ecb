using Engine;
// Dropping everything, and what every end of a plan puts in order.
public abstract partial class AbstractVillager
{
    /// <summary>Drops all plans, so that a new one is chosen.</summary>
    public void GiveUp() => ForgetPlans(triggerAbort: true, ignoreCarrying: false, clearCurrentOject: true, hasNewPlan: false);

    /// <param name="triggerAbort">Tells the object in use that it was left early.</param>
    /// <param name="ignoreCarrying">Keeps what is in the hands.</param>
    /// <param name="hasNewPlan">The caller starts another plan at once.</param>
    public virtual void ForgetPlans(bool triggerAbort, bool ignoreCarrying, bool clearCurrentOject, bool hasNewPlan)
    {
        if (clearCurrentOject)
            ReleaseCurrentObject(triggerAbort);
        Plans.Clear();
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

    /// <param name="isAborted">Whether the object learns that it was left early.</param>
    protected void ReleaseCurrentObject(bool isAborted)
    {
        if (currentObject.Ref() is not { } used)
            return;
        // It may ask at once what this one is doing.
        currentObject = null;
        used.RemoveInteractingVillager(this);
        if (isAborted)
            used.InteractionAborted(this);
    }

    /// <summary>A step that is broken off mustn't act on the next plan.</summary>
    private void LeaveStepState()
    {
        StepOutOfCorner();
        IPlanStepState? state = CurrentPlanStepState;
        CurrentPlanStepState = null;
        state?.ExitPlan();
    }

    private void ShowHiddenFurniture()
    {
        if (hiddenObject.Ref() is not { } hidden)
            return;
        hiddenObject = null;
        hidden.Owner.SetActive(true);
        if (hidden is not PlaceableInteractiveObject furniture)
            return;
        FurnitureOnMapManager.Instance.RemoveFromTypeLists(furniture, true);
        FurnitureOnMapManager.Instance.AddToMap(furniture);
    }
}
