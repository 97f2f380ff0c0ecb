// How hunger and energy change in a slice of age.
public abstract partial class AbstractVillager
{
    public void UpdateHungerState(SimLoopInfo.LoopFoodStoreData foodData) =>
        AdjustHunger(Clamp(foodData.hungerAdjustOnLoop, foodData.minHungerChange, foodData.maxHungerChange));

    public void UpdateEnergyState()
    {
        SimLoopInfo.LoopEnergyData tuning = SimLoopInfo.GetSimLoopEnergyData();
        int change = EnergyByHour(tuning, GameSystem.GetTimeOfDay());
        if (Happiness <= tuning.minHappyThreshold)
            change += tuning.minHappyAdjust;
        if (Health <= tuning.lowHealthThreshold)
            change += tuning.lowHealthAdjust;
        if (Health <= tuning.minHealthThreshold)
            change += tuning.minHealthAdjust;
        if (Hunger >= tuning.minHungerThreshold)
            change += tuning.minHungerAdjust;
        if (IsSick())
            change += tuning.sickAdjust;
        AdjustEnergy(Clamp(change, tuning.maxLoss, tuning.maxGain));
    }

    public abstract void UpdateHealthState();

    public abstract void UpdateHappinessState();

    public abstract void UpdateDisease();

    public abstract bool IsSick();

    /// <summary>Doesn't throw if the tuning has min and max swapped.</summary>
    protected static int Clamp(int value, int min, int max) => value < min ? min : value > max ? max : value;

    private int EnergyByHour(SimLoopInfo.LoopEnergyData tuning, float hour)
    {
        int change = 0;
        if (Energy > tuning.minNightEnergy && (hour >= tuning.maxOverNightTime || hour < tuning.minOverNightTime))
            change = tuning.overNightAdjust;
        if (Energy > tuning.maxDayEnergy)
            return change;
        if (hour >= tuning.minWorkDayTime && hour <= tuning.maxWorkDayTime)
            change += tuning.workDayAdjust;
        else if (hour >= tuning.minEveningTime && hour < tuning.maxEveningTime)
            change += tuning.eveningAdjust;
        return change;
    }

    /// <param name="food">What is left in its larder.</param>
    protected void FeelLarder(SimLoopInfo.LoopHappinessData joy, int food)
    {
        if (food <= joy.foodMinThreshold)
            AdjustHappinessTrend(joy.foodMinAdjust);
        if (food <= joy.foodLowThreshold)
            AdjustHappinessTrend(joy.foodLowAdjust);
    }

    /// <summary>Happiness follows its trend, which fades.</summary>
    /// <param name="food">What is left in its larder.</param>
    protected void FollowTrend(SimLoopInfo.LoopHappinessData joy, int food)
    {
        int change = Clamp(HappinessTrend / joy.happyTrendToHapppyMod, joy.happyChangeMin, joy.happyChangeMax);
        // Nobody grows happy while hungry or ill.
        if (change >= 1 && (food <= joy.happyChangeFoodThreshold || IsSick()))
            change = joy.happyChangeFoodSet;
        if ((change > 0 && Happiness > joy.happyCurveMax) || (change < 0 && Happiness < joy.happyCurveMin))
            change /= joy.happyCurveMod;
        AdjustHappiness(change);
        if (HappinessTrend != 0)
            HappinessTrend /= joy.trendDecay;
    }
}
