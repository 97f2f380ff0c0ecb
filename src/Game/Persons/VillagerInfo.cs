/// <summary>How persons grow up and old.</summary>
public static partial class VillagerInfo
{
    private static readonly TitleRecord<AgeData> _ageData = new("AgeData");

    public static AgeData GetAgeData() => _ageData.Value;

    /// <summary>Years, unless it says otherwise.</summary>
    public partial class AgeData
    {
        public int ageAdult = 14;

        /// <summary>Age slices per year.</summary>
        public int ageSlices;
        public int ageUntilLeaveHome;
        public int ageCanBreed;
        public int ageElderly;
        public int ageMortality;
        public int ageNotToddler;
        public int ageCanSwim;
        public int ageTeenAger;
        public int ageNotTeenAger;
        public int ageElementary;
        public int ageBaby;
        public int greyHairOnsetOffset;
        public int agesOfPregnancy;
        public float amountOfHairGreynessForElderly;

        public int YearsOf(int slices) => ageSlices == 0 ? 0 : slices / ageSlices;
    }
}
