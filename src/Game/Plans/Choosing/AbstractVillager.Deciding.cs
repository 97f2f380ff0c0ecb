using Engine;

// Whether a plan fits, and starting one.
public abstract partial class AbstractVillager
{
    /// <summary>Chooses among all plans that fit now, and starts one.</summary>
    /// <param name="testId">Only this plan, with a report of why it fits or not; empty in play.</param>
    public virtual void DecideWhatToDo(string testId)
    {
    }

    /// <returns>The plan to start instead: when something in the house is broken, nobody goes on as if nothing had happened.</returns>
    public virtual string StartNewBehavior(string bevToStart) => bevToStart;

    public virtual bool CanDoBehaviour(BehaviorRequirements required, string planID)
    {
        foreach (Requirement requirement in Requirements.ToCheck(required))
            if (!requirement.Holds(this, required))
                return false;
        return required.cooldown == 0 || !GameSave.IsBehaviourOnCooldown($"{UniqueId}", planID)
            || IsGuest() && !GameSave.IsBehaviourOnCooldown(Name, planID);
    }

    public bool IsBehaviourTimeOfDay(BehaviorRequirements required) => FitsTime(required, DayTimes.Now());

    protected static bool FitsTime(BehaviorRequirements required, DayParts now) => DayTimes.Of(required) is var asked && (asked & now) == asked;

    /// <summary>Drops all plans and starts this one.</summary>
    public void StartPlan(string id) => SetIdlePlan(id, forgetPlans: true, triggerAbort: true);

    /// <inheritdoc cref="StartPlan(string)"/>
    public void StartPlan(VillagerPlan? plan) => SetIdlePlan(plan, forgetPlans: true, triggerAbort: true);

    /// <summary>Starts a plan before all others.</summary>
    /// <param name="forgetPlans">Drops the others, even when the new one is then refused.</param>
    public void SetIdlePlan(string id, bool forgetPlans, bool triggerAbort)
    {
        if ((DataStorage.GetIdlePlan(id) ?? (IsGuest() ? DataStorage.GetGuestPlan(id) : null)) is { } plan)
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
            Log.Error($"don't change my plan, i'm leaving {plan?.id} {Name} {GetBev()}");
            return;
        }

        if (!Exists(checkLeftHome: true))
            return;
        if (forgetPlans)
            ForgetPlans(triggerAbort, false, true, true);
        if (plan is null)
        {
            Log.Error("Shouldn't set null idle plan!");
            return;
        }

        if (WhyNotNow(plan) is { } reason)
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

    public bool IsBusyWithAnotherVillager() => currentObject.Ref() is AbstractVillager;

    /// <summary>Removes the person or pet for good.</summary>
    public void Kill()
    {
        if (VillagerSelectionAndReportController.SelectedAbstractVillager == this)
            VillagerSelectionAndReportController.SelectedAbstractVillager = null;
        if (SaveData is { } data)
            data.Health = 0;
        ForceSave();
        SubUpdate();
        // Its plan never comes to the end that would free these.
        ReleaseCurrentObject(isAborted: false);
        ReleaseSemaphore();
        Destroy(Owner);
    }

    [PlanStep("self destruct")]
    public virtual void UpdateSelfDestructStep()
    {
        Kill();
        StepFinished(false);
    }

    /// <summary>Takes the first step of the plan that was put before the others.</summary>
    protected void BeginPlan()
    {
        LeaveStepState();
        jobStepStartedAt = default;
        if (planForStep.Length == 0)
            planForStep = GetBev();
        CurrentStep = Plans[0].CurrentStep();
        if (CurrentStep is null)
            Log.Error("plan steps count is 0 ");
    }

    /// <summary>Money and patience that a plan can't do without.</summary>
    protected string? WhyNotNow(VillagerPlan plan)
    {
        if (GameSave.FamilyTripFundsEnabled && GameSave.GetCurrency(Currency.TravelFunds) < plan.requirements.tripbudget)
            return "Not Enough trip funds";
        bool isOnCooldown = GameSave.IsBehaviourOnCooldown($"{UniqueId}", plan.id) || IsGuest() && GameSave.IsBehaviourOnCooldown(Name, plan.id);
        return isOnCooldown ? $"Plan on cooldown for {Name}" : null;
    }
}
