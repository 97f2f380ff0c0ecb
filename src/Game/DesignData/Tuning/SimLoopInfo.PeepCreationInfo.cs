public static partial class SimLoopInfo
{
    /// <summary>How a new person is rolled: each value is its base and a random part.</summary>
    public class PeepCreationInfo
    {
        /// <summary>
        /// A random part without a value is 0 and leaves the base as it is: happyTrendBase -300
        /// with no happyTrendRand gives -300 for everyone. With a random part the base is the
        /// lowest result, as in adultAgeBase 24 and adultAgeRand 6, which give ages from 24 up to
        /// about 30. The odds of a third and a fourth like or dislike also start at 0, so by
        /// default two is the practical limit.
        /// </summary>
        public int
            happyBase = 50, happyRand = 5, happyTrendBase = -300, happyTrendRand, energyBase = 50, energyRand, hungerBase = 50,
            hungerRand, dirtBase = 60, dirtRand, pooBase = 60, pooRand, fertBase = 15, fertRand = 75, procreateBase = 5,
            procreateRand = 95, fragileChance = 17, robustChance = 50, startCoinsBase = 150, startCoinsRand = 240,
            marriageCoinsBase = 135, marriageCoinsRand = 250, marriageCoinsDoubledOdds = 15, motherHeadChance = 50,
            fatherHeadChance = 50, sameSexChance = 10, adultAgeBase = 24, adultAgeRand = 6, familyChildToAdultAgeBase = 24,
            familyChildToAdultAgeRand = 6, chanceOfOlderGenLooks = 5, generationsToLookBack = 3, childBabyOdds = 15,
            childBabyBaseSlices = 3, childBaseSlices = 60, childRandSlices = 120, like1odds = 50, like2odds = 20, like3odds,
            like4odds, dislike1odds = 50, dislike2odds = 20, dislike3odds, dislike4odds, stOdds = 62;
        /// <summary>
        /// The two ranges adjoin without overlapping, 0 to 0.33 for the stL pair and 0.34 to 1 for
        /// the other. Moving stLMax or stMin alone opens a gap or makes them overlap.
        /// </summary>
        public float stLMax = 0.33f, stLMin, stMax = 1, stMin = 0.34f;
    }
}
