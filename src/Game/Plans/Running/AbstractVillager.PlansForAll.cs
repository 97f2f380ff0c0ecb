public abstract partial class AbstractVillager
{
    /// <summary>Starts a plan that works with an object.</summary>
    public void SetIdlePlanWithObject(string id, InteractiveObject? obj, bool forgetPlans, bool triggerAbort)
    {
        SetIdlePlan(id, forgetPlans, triggerAbort);
        planObject = obj;
    }

    /// <param name="type">A plan category, such as "computer".</param>
    public bool IsDoingPlanOfType(string type) => Plans.Count > 0 && Plans[0].plan?.planTypes.Contains(type) == true;
}
