/// <summary>
/// Grades a person's constitution around 0, which Villager.Condition also reports without a status.
/// </summary>
public enum VillagerCondition
{
    fragile = -1,
    normal = 0,
    robust = 1,
}
