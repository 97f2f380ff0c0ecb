public class AchievementProgress
{
    public int current;
    public int max;
    public bool completed;

    /// <summary>The zero date for a goal without an end.</summary>
    public DateTime endDate;

    public AchievementProgress()
    {
    }

    public AchievementProgress(int low, int high)
    {
        current = low;
        max = high;
    }
}
