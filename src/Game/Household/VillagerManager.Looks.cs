/// <content>Which looks are whose.</content>
public partial class VillagerManager
{
    /// <summary>The clothes that bring their own head, such as a uniform with a helmet.</summary>
    public static IEnumerable<int> GetOverrideHeadIds(VillagerGender gender, params int[] alsoExclude)
    {
        if (gender is not (VillagerGender.male or VillagerGender.female))
            throw new ArgumentOutOfRangeException(nameof(gender), gender, null);
        return [];
    }
}
