// How urgent a plan is, and the draw among those that fit.
public abstract partial class AbstractVillager
{
    // Choosing happens on the game's thread only, one after the other.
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

    /// <returns>One of the plans in the pool, by their weights, or the other one when none has any.</returns>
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
