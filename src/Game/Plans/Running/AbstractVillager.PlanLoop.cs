using Engine;

// The per-frame plan update and the transitions between steps.
public abstract partial class AbstractVillager
{
    /// <summary>The step handlers for this character's class.</summary>
    public PlanStepTable PlanSteps { get; private set; } = null!;

    public void SetupPlanSteps() => PlanSteps = PlanStepTable.Of(GetType());

    /// <summary>Puts a plan at the front of the queue unchecked; <see cref="SetIdlePlan(string, bool, bool)"/> does the checks.</summary>
    public void AddVillagerPlan(VillagerPlan newPlan)
    {
        Plans.Insert(0, new ActivePlan(newPlan));
        AnimationController.StopAction();
    }

    /// <summary>Lets a plan wait until all others have ended, with the steps that they still add.</summary>
    internal void DoAfterwards(VillagerPlan? plan)
    {
        if (plan is not null)
            Plans.Add(new ActivePlan(plan));
    }

    /// <summary>Updates the current step, or picks a new plan.</summary>
    public void DoPlanLoop()
    {
        if (IsBeingMoved(planObject) || IsBeingMoved(currentObject))
        {
            LosePlace();
            return;
        }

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
            // A step that takes time begins an action of its own, or ends that of the last step: a walk as soon as the way is known.
            if (CurrentStep == step && !WaitingForPath)
                AnimationController.StopFinishedAction();
            return;
        }

        Log.Error($"plan action not defined {step.action}");
        StepFinished();
    }

    protected static bool IsBeingMoved(InteractiveObject? thing) => thing.Ref() is PlaceableInteractiveObject { dragging: true };

    /// <summary>The only way to end the current step. A step must not call it twice.</summary>
    public void StepFinished()
    {
        EndWay();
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
        TakeNextStep();
        SetZ(Dragging ? -10 : 0);
    }

    /// <summary>Logs a line if tracing is on for this character.</summary>
    protected void Trace(string line)
    {
        if (showDebug)
            Log.Info(line);
    }

    private int StepCount() =>
        CurrentStep?.data is { skipStepChance: not -1 } data && RandomController.Chance(data.skipStepChance) ? data.skipStepCount : 1;

    private void TakeNextStep()
    {
        if (Plans.Count == 0 || Plans[0].Finished())
        {
            AnimationController.StopAction();
            EndBehaviorCleanUp();
            if (Plans.Count > 0)
                Plans.RemoveAt(0);
            Resume();
            return;
        }

        // The next action may be some frames away. Sleepers would sit up in between.
        AnimationController.FinishAction();
        CurrentStep = Plans[0].CurrentStep()!;
        Trace($"on to the next step {CurrentStep.action} {Plans[0].step}");
        if (!isHidden || StaysHidden(CurrentStep.action))
            return;
        isHidden = false;
        SetHidden();
    }

    /// <summary>Resumes the interrupted plan and restarts its current step.</summary>
    private void Resume()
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
            Decide();
        }
    }

    private void Decide()
    {
        if (IsDead() || LeftHome() || !Owner.ActiveSelf)
            return;
        IsDoingAsTold = false;
        if (LeavingHome())
            // Finish leaving, wherever the walk out was interrupted.
            LeftHouse();
        else
            DecideWhatToDo("");
    }

    /// <summary>Whether the current step leads to a place that they enter out of sight, such as a tent.</summary>
    internal bool GoesInside => Plans is [{ plan: { } plan } active, ..]
        && plan.steps.Skip(active.step + 1).FirstOrDefault(static next => next.action == "hide" || !StaysHidden(next.action))
            is { action: "hide" };

    private static bool StaysHidden(string action) =>
        action == "hide" || Array.Exists(s_actsUnseen, start => action.StartsWith(start, StringComparison.Ordinal));

    private static readonly string[] s_actsUnseen = ["increase", "decrease", "sound", "activate", "deactivate"];
}
