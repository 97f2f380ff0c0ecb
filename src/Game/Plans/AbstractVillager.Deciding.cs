using Engine;

// Choosing a plan and starting it.
public abstract partial class AbstractVillager
{
    /// <summary>Chooses among all plans that fit now, and starts one.</summary>
    /// <param name="testId">Only this plan, with a report of why it fits or not; empty in play.</param>
    public virtual void DecideWhatToDo(string testId)
    {
    }

    public virtual bool CanDoBehaviour(BehaviorRequirements required, string planID) => true;

    /// <returns>The plan to start instead: when something in the house is broken, nobody goes on as if nothing had happened.</returns>
    public virtual string StartNewBehavior(string bevToStart) => bevToStart;

    /// <summary>Starts a plan before all others.</summary>
    /// <param name="forgetPlans">Drops the others.</param>
    public void SetIdlePlan(string id, bool forgetPlans, bool triggerAbort)
    {
        if (DataStorage.GetIdlePlan(id) is { } plan)
            SetIdlePlan(plan, forgetPlans, triggerAbort);
        else
            Log.Error($"Peep Plan Doesn't Exist - {id}");
    }

    /// <inheritdoc cref="SetIdlePlan(string, bool, bool)"/>
    public void SetIdlePlan(VillagerPlan? plan, bool forgetPlans, bool triggerAbort)
    {
        if (forgetPlans)
            ForgetPlans(triggerAbort, false, true, true);
        if (plan is null)
            return;
        AddVillagerPlan(plan);
        jobStepStartedAt = default;
        CurrentStep = Plans[0].CurrentStep();
    }

    public bool IsDead() => GetBev() == "BeingDead";

    public bool IsGuest() => false;

    public bool IsBusyWithAnotherVillager() => currentObject is AbstractVillager;
}
