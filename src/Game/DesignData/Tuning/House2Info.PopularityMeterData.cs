public static partial class House2Info
{
    /// <summary>How far approval moves for one or two arrows.</summary>
    public class PopularityMeterData
    {
        public int minDoubleUp = 10, minSingleUp = 5, minDoubleDown = 10, minSingleDown = 5;
    }
}
