/// <summary>Gives access to the career tuning. It is saved as an empty object.</summary>
public partial class VillagerCareerData
{
    public static CareerData GetCareerData() => GameSave.TitleRecord<CareerData>("CareerChanceData");

    /// <summary>How work leads to money and promotions.</summary>
    public class CareerData
    {
        public int numRollsDivider;
        public int isSickDivider = 8;
        public int chanceInDivider = 8;
        public int isBabyNumRolls;
        public float increment = 30;
        public int maxProgress = 3000;
        public float[] bonusProgress = [7, 3, 2, 1, 1, 1, 1, 1];
        public float techMultiplier = 4;
        public float levelDivisor = 1;
        public float salaryPercentage = 0.01f;
        public float salaryDivider = 12;
        public int salaryMultiplier = 3;
        public int minimumWage = 5;
        public string[] careerTitles = [];
    }
}
