/// <summary>A row of the goals screen.</summary>
/// <param name="EndDate">Of a time-limited goal; the zero date for a permanent one.</param>
public readonly record struct Goal(string Id, int Current, int Max, bool IsCompleted, DateTime EndDate)
{
    private const string EventCategory = "event";

    /// <summary>Whether its counter is a time in seconds.</summary>
    public bool IsTime => Id is "ResortTime" or "TimeFlies";

    public bool IsRunningOut => !IsCompleted && EndDate != default;

    /// <summary>Open time-limited goals, the soonest to end first; then completed ones, the latest first; then permanent goals.</summary>
    public static List<Goal> InCategory(string category, Achievement[] permanent)
    {
        List<Goal> limited = TimeLimited(category);
        return
        [
            .. limited.Where(static goal => !goal.IsCompleted).OrderBy(static goal => goal.EndDate),
            .. limited.Where(static goal => goal.IsCompleted).OrderByDescending(static goal => goal.EndDate),
            .. permanent.Where(goal => goal.category == category).Select(static goal => Read(goal.id, goal.progressCap, default)),
        ];
    }

    private static List<Goal> TimeLimited(string category)
    {
        List<Goal> goals = [.. AchievementManager.EventInstances
            .Where(running => running.category.Contains(category, StringComparison.Ordinal))
            .Select(static running => Read(running.achievementId, running.progressCap, running.EndDate))];
        if (category != EventCategory)
            return goals;

        foreach ((string id, AchievementProgress progress) in GameSave.AchievementProgress ?? [])
        {
            if (progress is { completed: true } && progress.endDate != default && !goals.Exists(goal => goal.Id == id))
                goals.Add(new Goal(id, progress.current, progress.max, IsCompleted: true, progress.endDate));
        }

        return goals;
    }

    private static Goal Read(string id, int target, DateTime endDate)
    {
        AchievementProgress progress = GameSave.AchievementProgress?.GetValueOrDefault(id) ?? new AchievementProgress(0, target);
        return new Goal(id, progress.current, target, progress.completed, endDate);
    }
}
