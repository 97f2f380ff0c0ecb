using Engine;
using Hearthvale.Character;

// Inserting other plans and single steps into the current plan.
public abstract partial class AbstractVillager
{
    /// <summary>Inserts a plan's steps right after the current step. If several are inserted, the last one runs first.</summary>
    /// <returns>The index after the last new step.</returns>
    public int InsertPlanIntoCurrent(string planID)
    {
        if (Running(planID) is not { } head)
            return 0;
        VillagerPlan? plan = FindPlan(planID) ?? DataStorage.GetGuestPlan(planID);
        firstTime = true;
        return head.step + 1 + Splice(head, head.step + 1, plan, planID);
    }

    /// <summary>Runs a plan's steps next. For what others cause, who don't know whether somebody is just between two plans.</summary>
    public void TakeUp(string planID)
    {
        if (Plans.Count > 0)
            InsertPlanIntoCurrent(planID);
        else
            StartPlan(planID);
    }

    /// <returns>The index of the new last step.</returns>
    public int InsertPlanAtEnd(string planID)
    {
        if (Running(planID) is not { } head)
            return 0;
        int end = head.plan!.steps.Count;
        return end - 1 + Splice(head, end, FindPlan(planID), planID);
    }

    /// <summary>Runs a plan's steps immediately; the interrupted step restarts after them.</summary>
    /// <returns>The index of the interrupted step.</returns>
    public int InsertPlanIntoCurrentStep(string planID)
    {
        if (Running(planID) is not { } head)
            return 0;
        int count = Splice(head, head.step, FindPlan(planID), planID);
        if (count == 0)
            return head.step;
        // At the stove, they turn back to it.
        string turn = Facing + AnimationController.BodyDirection.ToDirectionString();
        count += Splice(head, head.step + count, FindPlan(turn), turn);
        BeginStepAnew();
        CurrentStep = head.CurrentStep();
        UpdateCurrentNode();
        return head.step + count;
    }

    public int InsertPlanAtStep(int index, string planID) =>
        Running(planID) is { } head ? index + Splice(head, index, FindPlan(planID), planID) : 0;

    /// <summary>Puts a step made by code right after the current one.</summary>
    public void InsertPlanStepIntoCurrent(PlanSteps step)
    {
        if (Running("") is { } head)
            head.Insert(head.step + 1, [step], "fromCode");
    }

    /// <summary>Appends a step that shows a thought.</summary>
    public void InsertLabelPlanSetpAtEnd(string thought)
    {
        if (Plans.Count > 0)
            Plans[0].Insert(Plans[0].plan!.steps.Count, [ThoughtStep(thought)], null);
    }

    protected static PlanSteps ThoughtStep(string thought) =>
        new() { action = "set behavior label", data = new PlanStepsData { miscStr = thought } };

    private ActivePlan? Running(string planID)
    {
        if (Plans.Count > 0)
            return Plans[0];
        Log.Error($"can't insert plan, no current plan {planID}");
        return null;
    }

    private static int Splice(ActivePlan head, int index, VillagerPlan? plan, string planID)
    {
        if (plan is null)
        {
            Log.Error($"couldn't find idle plan {planID}");
            return 0;
        }

        head.Insert(index, plan.steps, planID);
        return plan.steps.Count;
    }
}
