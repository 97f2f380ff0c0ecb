public static partial class SimLoopInfo
{
    /// <summary>What a course of therapy does.</summary>
    public class PsychoTherapyInfo
    {
        /// <summary>
        /// The base and the random part of the happiness bump come to about 5 + 20 = 25 at most,
        /// before any adjustment for low happiness. minHTBeforeSet has no value and starts at 0.
        /// </summary>
        public int
            minHappyAvailable = 50, baseHappyBump = 5, minHappyBumpThreshold = 25, minHappyBumpAdjust = 30,
            lowHappyBumpThreshold = 50, lowHappyBumpAdjust = 55, randomHappyBump = 20, minHTBeforeSet, minHTSetHT = 70,
            randomHTBump = 30;
    }
}
