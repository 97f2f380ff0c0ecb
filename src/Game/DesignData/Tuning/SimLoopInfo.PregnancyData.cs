public static partial class SimLoopInfo
{
    /// <summary>Who can have children, and how often twins come.</summary>
    public class PregnancyData
    {
        /// <summary>
        /// The divisors are integers, and dividing an integer by 0 throws, so title data must not
        /// set them to 0. The female ages build on each other: adjustment starts at
        /// femaleAgeToAdjust 30 and fertility ends at femaleAgeInfertile 50, so the first must stay
        /// below the second. Not all chances are percentages: procreationDesireOdds and
        /// procreationDesireOddsHigh are above 100.
        /// </summary>
        public int
            baseFertilityIndex = 105, maleFertilityDivisor = 3, femaleFertilityDivisor = 3, maleAgeToAdjust = 40,
            maleAgeDivisor = 5, femaleAgeInfertile = 50, femaleAgeToAdjust = 30, femaleAgeToSubtract = 20,
            femaleAgeMultiplier = 2, chanceOfMatingWhileHungry = 33, matingHungerThreshold = 55,
            lowProcreationDesireThreshold = 4, procreationDesireMultiplier = 10, popDesireMultiplier = 10,
            minProcreationDesireMultiplier = 5, procreationDesireOdds = 115, procreationDesireOddsHigh = 135,
            minsBetweenBabyAttempts = 20, twinsChanceFertilityThreshold = 85, chanceOfTwins = 7, chanceOfTriplets = 25;
    }
}
