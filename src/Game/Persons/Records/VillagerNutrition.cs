using System.Runtime.Serialization;

/// <summary>Which food groups a person has eaten lately.</summary>
public partial class VillagerNutrition
{
    private const int FoodGroupCount = (int)FoodGroups.maxFoodGroups;

    public bool[] nutrients = new bool[FoodGroupCount];

    /// <summary>Game time at which each group stops counting.</summary>
    public DateTime[] nutrientsTimer = new DateTime[FoodGroupCount];

    public bool NutrientActive(FoodGroups food) => nutrients[(int)food];

    /// <summary>The number of active groups. Expired ones are cleared.</summary>
    /// <param name="time">In game time; null for the present.</param>
    public int FoodGroupsActive(DateTime? time = null)
    {
        DateTime now = time ?? GameSystem.GetGameDateTime();
        for (int i = 0; i < FoodGroupCount; i++)
            nutrients[i] &= nutrientsTimer[i] >= now;
        return nutrients.Count(isActive => isActive);
    }

    public void Eat(IEnumerable<FoodGroups> groups, DateTime until)
    {
        foreach (FoodGroups group in groups)
        {
            nutrients[(int)group] = true;
            nutrientsTimer[(int)group] = until;
        }
    }

    // Older saves have fewer groups, and damaged ones lack some.
    [OnDeserialized]
    private void FillUp(StreamingContext context)
    {
        Array.Resize(ref nutrients, FoodGroupCount);
        Array.Resize(ref nutrientsTimer, FoodGroupCount);
    }

    public void Set(VillagerNutrition other)
    {
        nutrients = [.. other.nutrients];
        nutrientsTimer = [.. other.nutrientsTimer];
    }
}
