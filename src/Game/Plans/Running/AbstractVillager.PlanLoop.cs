using Engine;

// One frame of the running plan, and how its steps follow each other.
public abstract partial class AbstractVillager
{
    /// <summary>The steps that somebody of this kind knows.</summary>
    public PlanStepTable PlanSteps { get; private set; } = null!;

    public void SetupPlanSteps() => PlanSteps = PlanStepTable.Of(GetType());

    /// <summary>Puts a plan before all others, without any check; <see cref="SetIdlePlan(string, bool, bool)"/> has them.</summary>
    public void AddVillagerPlan(VillagerPlan newPlan)
    {
        Plans.Insert(0, new ActivePlan(newPlan));
        AnimationController.StopAction();
    }

    /// <summary>Goes on with the current step, or decides what to do.</summary>
    public virtual void DoPlanLoop()
    {
        if (CurrentStep is not { } step || Plans.Count == 0)
        {
            Decide();
            return;
        }

        planForStep = GetBev();
        if (showDebug)
            Log.Info($"plan id is {planForStep} current step is {step.action} {Name}");
        if (PlanSteps.TryGetValue(step.action, out Action<AbstractVillager>? run))
        {
            run!(this);
            return;
        }

        Log.Error($"plan action not defined {step.action}");
        StepFinished(false);
    }

    /// <summary>Ends the current step. Nothing else does, and no step calls it twice.</summary>
    /// <param name="isSim">Nothing new is decided when the plans run out.</param>
    public void StepFinished(bool isSim)
    {
        StepOutOfCorner();
        if (CurrentPlanStepState is { } state)
        {
            CurrentPlanStepState = null;
            state.ExitPlan();
            if (state.ForgetPlans)
            {
                GiveUp();
                return;
            }
        }

        if (Plans.Count > 0)
        {
            Trace($"step finished {Plans[0].step}");
            // The step has started another plan, which begins with its own first step.
            if (GetBev() != planForStep)
                return;
            Plans[0].NextStep(StepCount());
        }

        jobStepStartedAt = default;
        tempCounter = 0;
        AnimationController.StopAction();
        TakeNextStep(isSim);
        SetZ(Dragging ? -10 : 0);
    }

    /// <summary>Tells the log how this one gets on, if a developer watches it.</summary>
    protected void Trace(string line)
    {
        if (showDebug)
            Log.Info(line);
    }

    private int StepCount() =>
        CurrentStep?.data is { skipStepChance: not -1 } data && RandomController.Chance(data.skipStepChance) ? data.skipStepCount : 1;

    private void TakeNextStep(bool isSim)
    {
        if (Plans.Count == 0 || Plans[0].Finished())
        {
            EndBehaviorCleanUp();
            if (Plans.Count > 0)
                Plans.RemoveAt(0);
            Resume(isSim);
            return;
        }

        CurrentStep = Plans[0].CurrentStep()!;
        Trace($"on to the next step {CurrentStep.action} {Plans[0].step}");
        if (!isHidden || StaysHidden(CurrentStep.action))
            return;
        isHidden = false;
        SetHidden();
    }

    /// <summary>Goes on with the plan that was interrupted; its step starts over.</summary>
    private void Resume(bool isSim)
    {
        CurrentStep = Plans.Count > 0 ? Plans[0].CurrentStep() : null;
        if (Plans.Count > 0)
        {
            if (CurrentStep is null)
                Log.Error($"next plan but it's null ? {GetBev()}");
        }
        else
        {
            Trace("out of existing plans");
            if (!isSim)
                Decide();
        }
    }

    private void Decide()
    {
        if (IsDead() || LeftHome() || !Owner.ActiveSelf)
            return;
        if (LeavingHome())
            // Nothing keeps it here, wherever its way out was interrupted.
            LeftHouse();
        else
            DecideWhatToDo("");
    }

    private static bool StaysHidden(string action) =>
        action == "hide" || Array.Exists(s_actsUnseen, start => action.StartsWith(start, StringComparison.Ordinal));

    private static readonly string[] s_actsUnseen = ["increase", "decrease", "sound", "activate", "deactivate"];
}
