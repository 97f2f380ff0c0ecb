public static partial class House2Info
{
    /// <summary>How fast the resort's popularity follows its furniture.</summary>
    public class PopularityFormulaValues
    {
        public float PercentUp = 0.1f, PercentDown = 0.1f, MinimumIncrease, GarbageImpact;
        public int approvalCalculationFreq = 60;
    }
}
