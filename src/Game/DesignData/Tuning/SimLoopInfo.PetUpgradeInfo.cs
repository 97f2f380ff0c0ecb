public static partial class SimLoopInfo
{
    /// <summary>What grooming, the vet and obedience school do.</summary>
    public class PetUpgradeInfo
    {
        public int
            minValAvailable = 1, baseBumpVal = 5, randomBumpVal = 20, minBumpThreshold = 25, minBumpAdjust = 30,
            lowBumpThreshold = 50, lowBumpAdjust = 55;
    }
}
