/// <summary>The lower or upper limit of a need, which plans can also be made to require.</summary>
public sealed class NeedLimitBonus(string subTypeID, int start, Action<int> set, Action<BehaviorRequirements, int> require)
    : TierBonus(subTypeID, start, set)
{
    public void ChangeIdlePlansRequirements()
    {
        foreach (VillagerPlan plan in DataStorage.IdlePlans)
            plan.requirements.Change(required => require(required, Value));
    }
}
