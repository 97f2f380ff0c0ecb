// Plan weights and the weighted random choice among eligible plans.
public abstract partial class AbstractVillager
{
    // Safe to share: plans are chosen only on the game thread, one character at a time.
    protected static readonly List<(VillagerPlan Plan, int Weight)> s_pool = [];

    /// <summary>Whether a plan can be chosen, and if not, why.</summary>
    protected enum Verdict { Fits, Refused, Untimely, Disabled }

    /// <summary>Fills the pool with the plans whose requirements are met.</summary>
    /// <param name="testId">Considers only this plan and shows its requirements; empty in normal play.</param>
    /// <returns>For the log: how many plans got each verdict.</returns>
    protected string FillPool(IEnumerable<VillagerPlan> plans, string testId, bool isTest)
    {
        s_pool.Clear();
        DayParts now = DayTimes.Now();
        int[] counts = new int[(int)Verdict.Disabled + 1];
        foreach (VillagerPlan plan in plans)
        {
            if (testId.Length > 0 && plan.id != testId)
                continue;
            if (testId.Length > 0)
                ShowBehaviorRequirementsAlert(plan.requirements, plan.id);
            Verdict verdict = Judge(plan, now);
            counts[(int)verdict]++;
            if (verdict == Verdict.Fits)
                s_pool.Add((plan, Weight(plan)));
            if (isTest)
                Explain(plan, verdict);
        }

        return isTest ? $"Available Plans: {Identifier} {string.Join(' ', counts)}" : "";
    }

    protected virtual Verdict Judge(VillagerPlan plan, DayParts now)
    {
        if (!plan.requirements.enabled)
            return Verdict.Disabled;
        if (!FitsTime(plan.requirements, now))
            return Verdict.Untimely;
        return CanDoBehaviour(plan.requirements, plan.id) && LeadsSomewhere(plan) ? Verdict.Fits : Verdict.Refused;
    }

    /// <summary>Whether the plan wouldn't end as soon as it begins, for want of a seat or of company.</summary>
    protected virtual bool LeadsSomewhere(VillagerPlan plan) => HasCompanyFor(plan);

    /// <summary>The plan's learned weight, adjusted for the current situation.</summary>
    protected abstract int Weight(VillagerPlan plan);

    /// <summary>Logs the verdict for developers.</summary>
    protected virtual void Explain(VillagerPlan plan, Verdict verdict)
    {
    }

    protected bool IsUrgent(BehaviorRequirements required) =>
        IsBeyond(Health, required.healthLowerUrgentTrigger, required.healthUpperUrgentTrigger)
        || IsBeyond(Energy, required.energyLowerUrgentTrigger, required.energyUpperUrgentTrigger)
        || IsBeyond(Hunger, required.hungerLowerUrgentTrigger, required.hungerUpperUrgentTrigger)
        || IsBeyond(Dirtiness, required.dirtinessLowerUrgentTrigger, required.dirtinessUpperUrgentTrigger)
        || IsBeyond(Poo, required.pooLowerUrgentTrigger, required.pooUpperUrgentTrigger)
        || IsBeyond(Happiness, required.happinessLowerUrgentTrigger, required.happinessUpperUrgentTrigger);

    private static bool IsBeyond(int value, int lower, int upper) => lower > 0 && value < lower || upper > 0 && value > upper;

    protected static bool AsksForSymptom(BehaviorRequirements required) =>
        required.reqSymptomHiccup || required.reqSymptomThroat || required.reqSymptomStomach || required.reqSymptomHead
        || required.reqSymptomLung || required.reqSymptomSkin || required.reqSymptomNose;

    /// <returns>A weighted random plan from the pool, or <paramref name="otherwise"/> if no plan has any weight.</returns>
    protected static string Draw(string otherwise)
    {
        int drawn = RandomController.GetInt(s_pool.Sum(entry => entry.Weight), 0);
        foreach ((VillagerPlan plan, int weight) in s_pool)
        {
            if (drawn < weight)
                return plan.id;
            drawn -= weight;
        }

        return otherwise;
    }
}
