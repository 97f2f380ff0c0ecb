using Engine;

// Steps that branch to other plans.
public abstract partial class AbstractVillager
{
    /// <summary>Picks the first plan in the list whose requirements are met.</summary>
    [PlanStep("choose plan")]
    public void UpdateChoosePlan()
    {
        PlanStepsData data = CurrentStep!.data;
        InsertPlanIntoCurrent(
            Array.Find(data.miscStr.Split(','), id => FindPlan(id) is { } plan && Fits(plan)) ?? data.miscStr2);
        StepFinished();
    }

    /// <summary>Replaces all plans, including the one with this step.</summary>
    [PlanStep("change plan")]
    public void UpdateChangePlan() => GoOnWith(CurrentStep!.data.miscStr);

    [PlanStep("insert plan")]
    public void UpdateInsertPlan()
    {
        PlanStepsData data = CurrentStep!.data;
        for (int i = DrawCount(data); i > 0; i--)
            InsertPlanIntoCurrent(AnyEntryOf(data.miscStr));
        StepFinished();
    }

    [PlanStep("insert weighted plan")]
    public void UpdateInsertWeightedPlan()
    {
        PlanStepsData data = CurrentStep!.data;
        var candidates = data.miscStr.Split(',').Zip(WeightsOf(data)).Where(candidate => IsAvailable(candidate.First)).ToList();
        List<string> plans = candidates.ConvertAll(candidate => candidate.First);
        List<int> weights = candidates.ConvertAll(candidate => Math.Max(0, candidate.Second));
        for (int i = DrawCount(data); i > 0; i--)
            InsertPlanIntoCurrent(weights.Sum() > 0 ? plans.GetRandomWeighted(weights)! : data.miscStr3);
        StepFinished();
    }

    [PlanStep("forget plans")]
    public virtual void UpdateForgetPlans() => GiveUp();

    private static int DrawCount(PlanStepsData data) => data.miscInt + RandomController.GetInt(data.miscInt2, 0) + 1;

    /// <summary>The weight of each of the step's plans; a missing or invalid weight counts as 1.</summary>
    private static List<int> WeightsOf(PlanStepsData data)
    {
        int count = data.miscStr.Split(',').Length;
        List<int> weights = [];
        foreach (string text in data.miscStr2.Split(','))
        {
            bool isNumber = int.TryParse(text, out int weight);
            if (!isNumber)
                Log.Error($"couldn't parse weight {data.miscStr2}");
            weights.Add(isNumber ? weight : 1);
        }

        if (weights.Count != count)
            Log.Warning(
                $"{(weights.Count > count ? "more weights than plans" : "more plans than weights")} {data.miscStr2} {data.miscStr}");
        return [.. weights.Concat(Enumerable.Repeat(1, Math.Max(0, count - weights.Count))).Take(count)];
    }

    private bool IsAvailable(string id) => (FindPlan(id) ?? DataStorage.GetGuestPlan(id)) is not { } plan || Fits(plan);

    private bool Fits(VillagerPlan plan) => IsBehaviourTimeOfDay(plan.requirements) && CanDoBehaviour(plan.requirements, plan.id);
}
