/// <summary>The lower or upper limit of a need, which plans can also be made to require.</summary>
public sealed class NeedLimitBonus(string subTypeID, Action<int> set, Action<BehaviorRequirements, int> require) : TierBonus(subTypeID, set)
{
    public void ChangeIdlePlansRequirements()
    {
        if (Value is not { } limit)
            return;

        foreach (VillagerPlan plan in DataStorage.IdlePlans)
            require(plan.requirements, limit);
    }
}
