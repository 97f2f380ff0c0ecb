public abstract partial class AbstractVillager
{
    /// <summary>Starts a plan that works with an object.</summary>
    public void SetIdlePlanWithObject(string id, InteractiveObject? obj, bool forgetPlans, bool triggerAbort)
    {
        SetIdlePlan(id, forgetPlans, triggerAbort);
        planObject = obj;
    }

    public bool IsDoingPlanOfType(PlanType type) => Plans.Count > 0 && Plans[0].plan?.Is(type) == true;
}
