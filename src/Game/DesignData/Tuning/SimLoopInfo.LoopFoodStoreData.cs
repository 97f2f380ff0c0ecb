public static partial class SimLoopInfo
{
    /// <summary>The larder: when it counts as low or full, what a household eats, and hunger.</summary>
    public class LoopFoodStoreData
    {
        public int
            foodLowLevel = 100, foodOkLevel = 500, foodAbundantLevel = 1000, foodInitialLevel = 50, foodConsumptionRate = 3,
            foodAbundantConsumptionRate = 3, foodAbundantConsumptionOdds = 75, foodClubMinThreshold = 60, foodHungerAdjust = -3,
            hungerMinThreshold = 50, lowFoodOdds = 50, lowFoodThreshold = 50, hungerAdjustOnLoop = 5, minHungerChange = -5,
            maxHungerChange = 5;
    }
}
