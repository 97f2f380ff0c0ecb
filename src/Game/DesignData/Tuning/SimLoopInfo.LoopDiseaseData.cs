public static partial class SimLoopInfo
{
    /// <summary>How people get infected, get symptoms and recover.</summary>
    public class LoopDiseaseData
    {
        /// <summary>
        /// Some chances come with odds of their own instead of being percentages: chanceOfDisease
        /// 10 against chanceOfDiseaseOdds 1000 is 1 percent, while infectionRollChance 10 against
        /// infectionRollOdds 100 is 10 percent. Change such a pair together. The adjustments for
        /// one and two nutrients have no value and start at 0, against -2 for three and -5 for
        /// four.
        /// </summary>
        public int
            infectionMaxSymptomGain = 1, infectionToSymptomChance = 50, infectionToClearChance = 3,
            sevInfectionMaxSymptomGain = 2, sevInfectionToSymptomChance = 50, sevInfectionToClearOdds = 250,
            sevInfectionToClearChance = 3, chanceOfDisease = 10, chanceOfDiseaseOtherSick = 25, chanceOfDisease1NutrientAdjust,
            chanceOfDisease2NutrientAdjust, chanceOfDisease3NutrientAdjust = -2, chanceOfDisease4NutrientAdjust = -5,
            chanceOfDiseaseOdds = 1000, infectionRollOdds = 100, infectionRollChance = 10, infectionRollSevereChance = 3;
        /// <summary>
        /// Seven entries, so indexes run from 0 to 6 unless title data supplies an array of another
        /// length.
        /// </summary>
        public int[] symptomTimes = [6, 6, 6, 6, 6, 6, 6];
        public int symptomTimeRandomHours = 12;
    }
}
