using Engine;

/// <summary>Combines all progress trackers. Idle trackers stay in the list but don't count.</summary>
public sealed class ProgressTracking : Component
{
    private static readonly SceneInstance<ProgressTracking> s_instance = new();

    private readonly List<BaseProgressTracker> queryBases = [];

    private static ProgressTracking? Instance => s_instance.Value;

    private static IEnumerable<BaseProgressTracker> ActiveTrackers => Instance?.queryBases.Where(tracker => tracker.Active) ?? [];

    public static bool Exists() => Instance != null;

    public static void AddQuery(BaseProgressTracker query)
    {
        if (Instance == null || Instance.queryBases.Contains(query))
            return;
        Instance.queryBases.Add(query);
        DebugTool.Log($"Added tracker {Instance.queryBases.Count}");
    }

    public static void RemoveQuery(BaseProgressTracker query) => Instance?.queryBases.Remove(query);

    /// <returns>The mean of all trackers with work; without any, 1 or 0 as <paramref name="default_completed"/> says.</returns>
    public static float GetProgress(bool default_completed) =>
        ActiveTrackers.Select(tracker => tracker.Progress).DefaultIfEmpty(default_completed ? 1 : 0).Average();

    public static bool IsActive() => ActiveTrackers.Any();

    public static bool IsSavingActive() => ActiveTrackers.Any(tracker => tracker.CurrentJob.StartsWith("Saving", StringComparison.Ordinal));

    /// <returns>What is being done, a line for each tracker.</returns>
    public static string GetCurrentJob() =>
        string.Join('\n', ActiveTrackers.Select(tracker => Utils.Localize(tracker.CurrentJob)).Where(job => job.Length > 0));

    protected override void OnWake()
    {
        s_instance.Set(this);
        World.Keep(Owner);
        DebugTool.Log("STARTED PROGRESS TRACKING");
    }
}
