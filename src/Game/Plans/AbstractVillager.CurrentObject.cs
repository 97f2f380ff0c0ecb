public abstract partial class AbstractVillager
{
    /// <summary>Takes up an object, and with it the plan that the object has for somebody like this.</summary>
    /// <returns>Whether there was anything to do.</returns>
    public virtual bool SetCurrentObject(InteractiveObject? other, bool forgetPlans, bool triggerAbort, bool doPlan, bool ignoreCarrying) => false;
}
