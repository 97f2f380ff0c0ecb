public static partial class SimLoopInfo
{
    /// <summary>How good food lengthens a life.</summary>
    public class MortalityData
    {
        public int nutrientSliceBonus = 20, chanceToSurviveMultiplier = 10;
    }
}
