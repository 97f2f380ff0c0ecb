using Engine;

// Checking a plan's requirements and starting plans.
public abstract partial class AbstractVillager
{
    /// <summary>Picks one of the plans whose requirements are met and starts it.</summary>
    /// <param name="testId">Considers only this plan and reports why it passes or fails; empty in normal play.</param>
    public virtual void DecideWhatToDo(string testId)
    {
    }

    /// <returns>The plan to start instead, such as a reaction to something broken in the house.</returns>
    public virtual string StartNewBehavior(string bevToStart) => bevToStart;

    public virtual bool CanDoBehaviour(BehaviorRequirements required, string planID)
    {
        foreach (Requirement requirement in Requirements.ToCheck(required))
            if (!requirement.Holds(this, required))
                return false;
        return required.cooldown == 0 || !IsOnCooldown(planID);
    }

    public bool IsBehaviourTimeOfDay(BehaviorRequirements required) => FitsTime(required, DayTimes.Now());

    protected static bool FitsTime(BehaviorRequirements required, DayParts now) =>
        DayTimes.Of(required) is var asked && (asked & now) == asked;

    /// <inheritdoc cref="DataStorage.FindPlan"/>
    protected VillagerPlan? FindPlan(string id) => DataStorage.FindPlan(id, IsGuest());

    /// <summary>Drops all plans and starts this one.</summary>
    public void StartPlan(string id) => SetIdlePlan(id, forgetPlans: true, triggerAbort: true);

    /// <inheritdoc cref="StartPlan(string)"/>
    public void StartPlan(VillagerPlan? plan) => SetIdlePlan(plan, forgetPlans: true, triggerAbort: true);

    /// <summary>Starts a plan at the front of the queue.</summary>
    /// <param name="forgetPlans">Clears the other plans, even if the new one is then rejected.</param>
    public void SetIdlePlan(string id, bool forgetPlans, bool triggerAbort)
    {
        if (FindPlan(id) is { } plan)
            SetIdlePlan(plan, forgetPlans, triggerAbort);
        else if (id == "feedbackdelay")
            Log.Warning("Waiting feedbackdelay");
        else
            Log.Error($"{(this is Pet ? "Pet" : IsGuest() ? "Guest" : "Peep")} Plan Doesn't Exist - {id}");
    }

    /// <inheritdoc cref="SetIdlePlan(string, bool, bool)"/>
    public void SetIdlePlan(VillagerPlan? plan, bool forgetPlans, bool triggerAbort)
    {
        if (LeavingHome() || LeftHome())
        {
            Log.Info($"don't change my plan, i'm leaving {plan?.id} {Name} {GetBev()}");
            return;
        }

        if (!Exists(checkLeftHome: true) || IsLaidOut)
            return;
        if (forgetPlans)
            ForgetPlans(triggerAbort, ignoreCarrying: false, clearCurrentOject: true, hasNewPlan: true);
        if (plan is null)
        {
            Log.Error("Shouldn't set null idle plan!");
            return;
        }

        if (RefusalReason(plan) is { } reason)
        {
            Log.Error(reason);
            return;
        }

        AddVillagerPlan(plan);
        BeginPlan();
        firstTime = true;
    }

    /// <summary>The guests of the resort have plans of their own.</summary>
    public bool IsGuest() => this is Villager { villagerType: VillagerType.guest };

    public bool IsBusyWithAnotherVillager() => currentObject is AbstractVillager;

    /// <summary>Removes the person or pet for good.</summary>
    public void Kill()
    {
        if (VillagerSelectionAndReportController.SelectedAbstractVillager == this)
            VillagerSelectionAndReportController.SelectedAbstractVillager = null;
        if (SaveData is { } data)
            data.Health = 0;
        SubUpdate();
        // Its plan will never end normally, so release these here.
        ReleaseCurrentObject(isAborted: false);
        ReleaseSemaphore();
        Destroy(Owner);
    }

    [PlanStep("self destruct")]
    public virtual void UpdateSelfDestructStep()
    {
        Kill();
        StepFinished();
    }

    /// <summary>Starts the first step of the plan at the front of the queue.</summary>
    protected void BeginPlan()
    {
        BeginStepAnew();
        if (planForStep.Length == 0)
            planForStep = GetBev();
        CurrentStep = Plans[0].CurrentStep();
        if (CurrentStep is null)
            Log.Error("plan steps count is 0 ");
    }

    /// <summary>Why the plan can't start now (trip funds or cooldown), or null if it can.</summary>
    protected string? RefusalReason(VillagerPlan plan)
    {
        if (GameSave.FamilyTripFundsEnabled && GameSave.GetCurrency(Currency.TravelFunds) < plan.requirements.tripbudget)
            return "Not Enough trip funds";
        return IsOnCooldown(plan.id) ? $"Plan on cooldown for {Name}" : null;
    }

    private bool IsOnCooldown(string planId) =>
        GameSave.IsBehaviourOnCooldown($"{UniqueId}", planId) || IsGuest() && GameSave.IsBehaviourOnCooldown(Name, planId);
}
