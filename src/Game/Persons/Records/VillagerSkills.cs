/// <summary>How far a person has come in their career.</summary>
public partial class VillagerSkills
{
    public const int NoCareer = 255;

    public int careerLevel = NoCareer;
    public int careerProgress;
    public int salary;
    public VillagerCareerObject.CareerSaveObject careerObject = new();

    /// <summary>The career itself is shared with the other person.</summary>
    public void Copy(VillagerSkills other)
    {
        careerLevel = other.careerLevel;
        careerProgress = other.careerProgress;
        salary = other.salary;
        careerObject = other.careerObject;
    }
}
