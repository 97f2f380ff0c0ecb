// Plan weights and the weighted random choice among eligible plans.
public abstract partial class AbstractVillager
{
    // Safe to share: plans are chosen only on the game thread, one character at a time.
    protected static readonly List<(VillagerPlan Plan, int Weight)> s_pool = [];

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
