public static partial class SimLoopInfo
{
    /// <summary>When things break (minutes), and which.</summary>
    public class MalfunctionWeights
    {
        /// <summary>
        /// Each wait is a base and a random part: 480 minutes with up to about 180 more is a wait
        /// of 8 to 11 hours.
        /// </summary>
        public int
            minsBeforeFirstMalf = 480, minsBeforeFirstMalfRand = 180, minsBetweenMalfs = 480, minsBetweenMalfsRand = 180,
            malfunctionOdds = 2400;
        /// <summary>
        /// Starts empty, so there is nothing to choose from until title data supplies the entries.
        /// </summary>
        public Dictionary<string, int> malWeights = [];
    }
}
