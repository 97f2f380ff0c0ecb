/// <summary>The goals that count the events a household has met.</summary>
internal static class EventGoals
{
    public static void CountEvent()
    {
        AchievementManager.UpdateAchievement("EventfulWeek", 1);
        AchievementManager.UpdateAchievement("NeverDullMoment", 1);
    }
}
