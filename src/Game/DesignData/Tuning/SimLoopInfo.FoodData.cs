public static partial class SimLoopInfo
{
    /// <summary>What each food puts into the larder, and which food groups it covers.</summary>
    public class FoodData
    {
        public Dictionary<string, int> foodAmounts = [];
        public Dictionary<string, int[]> foodNutrients = [];
        public int nutrientTimer = 86400;
    }
}
