/// <summary>How persons grow up and old.</summary>
public static partial class VillagerInfo
{
    public static AgeData GetAgeData() => GameSave.TitleRecord<AgeData>("AgeData");

    /// <summary>Years, unless it says otherwise. Without the design data a household must not suddenly grow up.</summary>
    public partial class AgeData
    {
        public int ageAdult = 14;

        /// <summary>Age slices per year.</summary>
        public int ageSlices = 12;
        public int ageUntilLeaveHome = 18;
        public int ageCanBreed = 18;
        public int ageElderly = 60;
        public int ageMortality = 70;
        public int ageNotToddler = 4;
        public int ageCanSwim = 5;
        public int ageTeenAger = 13;
        public int ageNotTeenAger = 18;
        public int ageElementary = 6;
        public int ageBaby = 1;
        public int greyHairOnsetOffset = 5;

        /// <summary>No rule uses it: <see cref="ageBaby"/> is how long a pregnancy lasts.</summary>
        public int agesOfPregnancy;

        public float amountOfHairGreynessForElderly;

        /// <summary>The first year of a stage of life; 0 for <see cref="LifeStage.Any"/>.</summary>
        internal int FirstYearOf(LifeStage stage) => stage switch
        {
            LifeStage.Swimmer => ageCanSwim,
            LifeStage.Pupil => ageElementary,
            LifeStage.Teenager => ageTeenAger,
            LifeStage.Adult => ageAdult,
            LifeStage.Parent => ageCanBreed,
            _ => 0,
        };

        public int YearsOf(int slices) => ageSlices == 0 ? 0 : slices / ageSlices;
    }
}
