/// <summary>Which food groups a person has eaten lately.</summary>
public partial class VillagerNutrition
{
    private const int FoodGroupCount = 4;

    public bool[] nutrients = new bool[FoodGroupCount];

    /// <summary>Game time at which each group stops counting.</summary>
    public DateTime[] nutrientsTimer = new DateTime[FoodGroupCount];

    public void Set(VillagerNutrition other)
    {
        nutrients = [.. other.nutrients];
        nutrientsTimer = [.. other.nutrientsTimer];
    }
}
