/// <summary>What a lucky find adds to the chances of the next ones.</summary>
public class LuckyRockInfo
{
    /// <summary>Percentage points.</summary>
    public float chanceIncrease;
    public float weightMultiplier;
}
