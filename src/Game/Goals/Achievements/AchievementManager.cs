using Engine;

/// <summary>Tracks the player's progress toward goals.</summary>
public partial class AchievementManager : Component
{
    public static AchievementManager? Instance { get; private set; }

    public static bool IsAchievementComplete([ContentId("goal")] string id) =>
        GameSave.AchievementProgress?.GetValueOrDefault(id) is { } goal && goal.current >= goal.max;

    public static int GetAchievementProgress([ContentId("goal")] string key) =>
        GameSave.AchievementProgress?.GetValueOrDefault(key)?.current ?? 0;

    /// <summary>Resets the progress of an unfinished goal.</summary>
    public static void ResetAchievement([ContentId("goal")] string id)
    {
    }

    public static void UpdateAchievement([ContentId("goal")] string id, int count)
    {
    }
}
