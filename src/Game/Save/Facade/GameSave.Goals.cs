public sealed partial class GameSave
{
    private Dictionary<string, AchievementProgress>? achievementProgress;

    /// <summary>By goal; null until the plan is chosen.</summary>
    public static Dictionary<string, AchievementProgress>? AchievementProgress
    {
        get => Instance?.achievementProgress;
        set
        {
            if (Instance is { } save)
                save.achievementProgress = value;
        }
    }

    public static void SaveAchievements()
    {
        // Sends nothing while the progress is null, that is, before InitializeAchievements or the
        // setter has supplied it.
        if (AchievementProgress is { } progress)
            SendRecord("achievementProgress", progress);
    }

    /// <summary>Loads the progress and reconciles it with the current goals.</summary>
    public static void InitializeAchievements()
    {
        if (Instance is not { } save)
            return;

        // Replaces the dictionary in memory, so references taken earlier no longer see changes.
        save.achievementProgress = save.ReadLoaded<Dictionary<string, AchievementProgress>>("achievementProgress") ?? [];
        foreach (Achievement goal in TitleFlagAchievements())
        {
            // The goal's present cap wins over the stored one, and the progress made is kept: if a
            // cap goes from 10 to 20, only max changes. A goal without an entry starts at 0.
            // Entries for goals not in the list are left in place.
            if (save.achievementProgress.TryGetValue(goal.id, out AchievementProgress? progress))
                progress.max = goal.progressCap;
            else
                save.achievementProgress[goal.id] = new AchievementProgress(0, goal.progressCap);
        }
    }
}
