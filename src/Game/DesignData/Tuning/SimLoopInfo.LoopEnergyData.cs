public static partial class SimLoopInfo
{
    /// <summary>How energy moves through day and night. Times are hours of the day.</summary>
    public class LoopEnergyData
    {
        /// <summary>
        /// Energy levels are whole numbers, while the hours below are floats, so that a boundary
        /// can fall within an hour.
        /// </summary>
        public int minNightEnergy = 10;
        /// <summary>
        /// The lower bound is the morning hour and the upper one the evening hour. Night is thus
        /// what lies outside the pair, before 5 or after 20, and runs across midnight.
        /// </summary>
        public float minOverNightTime = 5, maxOverNightTime = 20;
        public int overNightAdjust = -4, maxDayEnergy = 70;
        /// <summary>
        /// The fraction is a decimal part of an hour, not minutes: 5.1 is 5:06.
        /// </summary>
        public float minWorkDayTime = 5.1f, maxWorkDayTime = 17;
        public int workDayAdjust = 8;
        public float minEveningTime = 10.1f, maxEveningTime = 17;
        /// <summary>
        /// Adjustments carry their own sign, so they are meant to be added, and maxLoss is negative
        /// as well: it is the lower limit of a change, and maxGain the upper one. For example, -4
        /// for the night and -1 each for low happiness, health below both thresholds, hunger and
        /// sickness make -9, which is beyond the limit of -6. eveningAdjust has no value and starts
        /// at 0.
        /// </summary>
        public int
            eveningAdjust, minHappyThreshold = 10, minHappyAdjust = -1, minHealthThreshold = 10, minHealthAdjust = -1,
            lowHealthThreshold = 25, lowHealthAdjust = -1, minHungerThreshold = 90, minHungerAdjust = -1, sickAdjust = -1,
            maxLoss = -6, maxGain = 10;
    }
}
