using Engine;

/// <summary>The careers that persons can have.</summary>
public partial class VillagerCareerObject : Component
{
    /// <summary>A person's own copy of a career.</summary>
    public class CareerSaveObject
    {
        public string id = "-1";
        public string name = "none";
        public VillagerType villagerType;
        public CareerType careerType;
        public CareerCurveType careerCurveType = CareerCurveType.typical;

        /// <summary>The salary of each level.</summary>
        public int[]? monthDaysReset;
    }
}
