/// <summary>A milestone of fame in one career or, without a career, in any of a category.</summary>
public sealed class HeritageGoal
{
    public string Name = "";
    public int FameRequirement;
    public string? Category;
    public string? CareerID;
    public bool Unlocked;

    public bool IsReachedBy(Heritage.Career career) => career.Fame >= FameRequirement
        && (string.IsNullOrEmpty(CareerID) ? !string.IsNullOrEmpty(Category) && Category == career.CategoryName : CareerID == career.ID);
}
