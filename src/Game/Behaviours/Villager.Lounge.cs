using Engine;

// The guests' lounge in the yard.
public partial class Villager
{
    /// <summary>Does a plan that happens in the lounge's tent, if there is one.</summary>
    public void EnterAnyTent(string plan)
    {
        if (HouseManager.FindVIP().Ref() is not { } lounge)
            return;
        StartPlan(plan);
        planRoom = lounge;
    }
}
