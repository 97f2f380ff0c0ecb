public partial class Villager
{
    public override void UpdateHealthState()
    {
        SimLoopInfo.LoopHealthData tuning = SimLoopInfo.GetSimLoopHealthData();
        int change = Happiness <= tuning.minHappyThreshold ? tuning.minHappyAdjust : 0;
        if (Hunger >= tuning.lowHungerThreshold)
            change += tuning.lowHungerAdjust;
        if (Hunger >= tuning.maxHungerThreshold)
            change += tuning.maxHungerAdjust;

        int foodGroups = ActiveFoodGroups();
        if (foodGroups == tuning.minNutrientsActive)
            change += tuning.minNutrientsAdjust;
        else if (foodGroups == tuning.maxNutrientsActive)
            change += tuning.maxNutrientsAdjust;

        if (IsSick())
            change += DamageOfSickness(tuning);
        change = Clamp(change, tuning.maxLoss, tuning.maxGain);
        if (showDebug)
            DebugTool.Log($"Update villager health state {FirstName} {change} current {Health}");
        AdjustHealth(change);
        if (showDebug && Health < 1)
            DebugTool.Log($"Update villager health state they died {FirstName} {change} current {Health}");
    }

    public int ActiveFoodGroups() => status?.nutrition.FoodGroupsActive(SliceTime()) ?? 0;

    private int DamageOfSickness(SimLoopInfo.LoopHealthData tuning)
    {
        (int chance, int damage) = HasInfection() || HasSevereInfection()
            ? (tuning.infectionChanceToDamage, tuning.infectionDamage)
            : (tuning.sickChanceToDamage, tuning.sickDamage);
        return RandomController.Chance(chance) ? damage : 0;
    }
}
