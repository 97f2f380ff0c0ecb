public static partial class SimLoopInfo
{
    /// <summary>How health moves. Chances are percent.</summary>
    public class LoopHealthData
    {
        /// <summary>
        /// A chance and the damage of the same name belong together: infectionChanceToDamage 40
        /// with infectionDamage -1 costs 0.4 health per check on average. Damage is negative and
        /// restoring positive, so both are added. The nutrient pairs reward variety, with -1 at one
        /// active nutrient and 1 at four. maxLoss is negative too: it is the lower limit of a
        /// change, as maxGain is the upper one.
        /// </summary>
        public int
            minHappyThreshold = 10, minHappyAdjust = -1, lowHungerThreshold = 90, lowHungerAdjust = -1, maxHungerThreshold = 90,
            maxHungerAdjust = -1, minNutrientsActive = 1, minNutrientsAdjust = -1, maxNutrientsActive = 4, maxNutrientsAdjust = 1,
            infectionChanceToDamage = 40, infectionDamage = -1, sickChanceToDamage = 15, sickDamage = -1,
            lowFoodChanceToDamage = 30, lowFoodDamage = -1, healthMercyLevel = 30, chanceOfMercy = 30, mercyRestore = 1,
            chanceOfStarvationDamage = -1, starvationDamage = -1, chanceOfDiseaseDamage = 60, diseaseDamage = -1,
            chanceOfRecuperating = 50, recuperateRestore = 1, oldAgechanceOfRecuperating = 20, maxLoss = -5, maxGain = 5;
    }
}
