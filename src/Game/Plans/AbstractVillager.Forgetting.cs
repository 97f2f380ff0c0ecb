// Dropping everything, and what every end of a plan puts in order.
public abstract partial class AbstractVillager
{
    /// <param name="triggerAbort">Tells the object in use that it was left early.</param>
    /// <param name="ignoreCarrying">Keeps what is in the hands.</param>
    /// <param name="hasNewPlan">The caller starts another plan at once.</param>
    public virtual void ForgetPlans(bool triggerAbort, bool ignoreCarrying, bool clearCurrentOject, bool hasNewPlan)
    {
        Plans.Clear();
        CurrentStep = null;
        EndBehaviorCleanUp();
    }

    public void EndBehaviorCleanUp()
    {
        planObject = null;
        planSeat = -1;
        planProp = "";
    }
}
