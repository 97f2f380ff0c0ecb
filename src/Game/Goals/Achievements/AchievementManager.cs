/*
 * Keeps the goal counters of the save moving and reacts when one reaches its target. Callers use
 * the static methods, which work on GameSave.AchievementProgress; the component in the scene holds
 * the running time-limited goals and the event subscriptions. Every advance goes through
 * UpdateAchievement, which calls Complete once per goal; that marks the goal, advances the goals
 * that count other goals, then pays, announces and reports it. Time-limited goals must first be
 * entered in the save by RefreshEventGoals, or their ids are rejected as wrong.
 */
using CheatsMenu.Attributes;
using Engine;

/// <summary>Counts the player's progress toward goals, and pays each goal once. Goals only advance in a scene that has one.</summary>
public sealed class AchievementManager : Component
{
    private const string achievementEffect = "Gong";

    private static readonly string[] s_goalsForGoals = ["AchievementCollector", "Unachievable", "OverAchiever", "ImpossibleDream"];
    private static readonly SceneInstance<AchievementManager> s_instance = new();

    private HvEventSystem.TimeLimitedAchievementEventInstance[] _eventInstances = [];

    static AchievementManager() => Statics.OnReset(() =>
    {
        // Drops all subscribers, so a listener that outlives the reset has to subscribe again.
        OnAchievementsUpdated = null;
    });

    /// <summary>Raised when the time-limited goals have been refreshed.</summary>
    public static event Action? OnAchievementsUpdated;

    public static AchievementManager? Instance => s_instance.Value;

    /// <summary>The time-limited goals that are running.</summary>
    public static IReadOnlyList<HvEventSystem.TimeLimitedAchievementEventInstance> EventInstances => Instance?._eventInstances ?? [];

    public static bool Exists() => Instance != null;

    /// <summary>
    /// Compares the counter with the target and not the completed flag, so the answer can turn
    /// false again when the target is raised above the counter.
    /// </summary>
    public static bool IsAchievementComplete([ContentId("goal")] string id) => Find(id) is { } goal && goal.current >= goal.max;

    public static int GetAchievementProgress([ContentId("goal")] string key) => Find(key)?.current ?? 0;

    public static bool DoesAchievementExist(string key) => FindDefinition(key) is not null || IsTimeLimited(key);

    /// <summary>Resets the progress of an unfinished goal.</summary>
    [Cheat("Reset A Goal", "ScreenManager")]
    public static void ResetAchievement([ContentId("goal")] string id)
    {
        // A completed goal keeps its counter, and an unknown id or a save that isn't loaded is
        // ignored.
        if (Find(id) is { completed: false } goal)
            goal.current = 0;
    }

    /// <summary>Adds to a goal's counter, and completes the goal when the counter first reaches its target.</summary>
    public static void UpdateAchievement([ContentId("goal")] string id, int count)
    {
        // Without a manager in the scene or a loaded save the count is dropped, not kept for
        // later.
        if (!Exists() || GameSave.AchievementProgress is not { } goals)
        {
            CrashReporter.Log($"UpdateAchievement: Update {id}, null save");
            return;
        }

        if (goals.GetValueOrDefault(id) is not { } goal)
        {
            Log.Error($"Achievement ID is wrong: {id}");
            return;
        }

        // The sum is made as a long and then clamped, so a counter near int.MaxValue stops there
        // instead of wrapping round to a negative number.
        goal.current = (int)Math.Clamp((long)goal.current + count, int.MinValue, int.MaxValue);
        if (!goal.completed && goal.current >= goal.max)
            Complete(id, goal);
    }

    /// <summary>Adds the same count to several goals, in order.</summary>
    public static void UpdateAchievements(int count, params ReadOnlySpan<string> ids)
    {
        foreach (string id in ids)
            UpdateAchievement(id, count);
    }

    [Cheat("Trigger A Goal", "ScreenManager")]
    public static void CheatShow() => AchievementPop.ShowAchievementNoBackScreen(
        "AchievementCollector", Utils.Localize("AchievementAchievementCollectorTitle"), "Reward: 10 CN");

    protected override void OnWake()
    {
        s_instance.Set(this);
        EventManager.Cloud.ItemsPurchased += PurchaseGoals.Count;
        EventManager.Game.VillagersReady += CompleteReachedGoals;
        HvEventSystem.OnEventsLoaded += RefreshEventGoals;
        HvEventSystem.OnEventStatusChange += HandleEventStatusChange;
        // The events are usually loaded before the scene is.
        RefreshEventGoals();
    }

    /// <summary>
    /// Undoes each subscription of OnWake. A handler left behind would still run for a manager that
    /// is gone, and the static ones would run twice after the next manager wakes.
    /// </summary>
    protected override void OnRemoved()
    {
        EventManager.Cloud.ItemsPurchased -= PurchaseGoals.Count;
        EventManager.Game.VillagersReady -= CompleteReachedGoals;
        HvEventSystem.OnEventsLoaded -= RefreshEventGoals;
        HvEventSystem.OnEventStatusChange -= HandleEventStatusChange;
    }

    protected override void OnLateFrame()
    {
        // The grocery day and its timer are stored in the save, so there is nothing to restart
        // until that is loaded.
        if (GameSave.AchievementProgress is not null)
            PurchaseGoals.RestartGroceryDayIfOver();
    }

    private static AchievementProgress? Find(string id) => GameSave.AchievementProgress?.GetValueOrDefault(id);

    private static Achievement? FindDefinition(string id) => Array.Find(GameSave.TitleFlagAchievements(), goal => goal?.id == id);

    private static bool IsTimeLimited(string id) => EventInstances.Any(running => running.achievementId == id);

    private static void Complete(string id, AchievementProgress progress)
    {
        // Set first: the goals below, and the coins of the reward, may advance this one again.
        progress.completed = true;
        // Each of these three outfit goals adds one to "Fashionista", which may complete in turn
        // and come back through this method.
        if (id is "WardrobeWarrior" or "Frugalista" or "RookieStylist")
            UpdateAchievement("Fashionista", 1);
        // Every completion counts here, also that of one of these four. A goal completed by this
        // call is paid and announced before the current one, as the calls are nested.
        UpdateAchievements(1, s_goalsForGoals);

        // A goal without a permanent definition, as a time-limited one may be, still gets its id,
        // from which the announcement builds its text keys.
        Achievement goal = FindDefinition(id) ?? new Achievement { id = id };
        SoundController.PlayEffect(achievementEffect);
        Reward(id, goal.rewardType, goal.rewardAmount);
        Announce(goal);
    }

    private static void Reward(string achievementID, string type, int amount)
    {
        if (type == Currency.Coins)
        {
            GameSave.GainCurrency(type, amount, "AchievementReward", achievementID);
            return;
        }

        // One request is sent for each item: an amount of 3 sends three, and 0 sends none.
        for (int i = 0; i < amount; i++)
            EventManager.Cloud.OnCloudScriptRequest("Deeplinking", "gift^" + type);
    }

    private static void Announce(Achievement goal)
    {
        // Just an amount of 1 takes the "Single" text; 0 takes "Multiple" as well.
        string unit = Utils.Localize($"Reward_{goal.rewardType}_{(goal.rewardAmount == 1 ? "Single" : "Multiple")}");
        string message =
            $"Achievement Unlocked: {Utils.Localize($"Achievement{goal.id}Desc")}\nReward: {Utils.NumberFormat(goal.rewardAmount)} {unit}";
        AchievementPop.ShowAchievementNoBackScreen(goal.id, Utils.Localize($"Achievement{goal.id}Title"), message);
        AnalyticSystem.ReportEvent("GOALS.CompleteGoal", new Dictionary<string, object>
        {
            ["GoalId"] = goal.id,
            ["RewardType"] = goal.rewardType,
            ["RewardAmount"] = goal.rewardAmount,
            ["TimeLimitedGoal"] = IsTimeLimited(goal.id),
        });
    }

    private void HandleEventStatusChange(HvEventSystem.EventData eventData)
    {
        // The targets must be refreshed before the check: if a cap falls from 10 to 5 while the
        // counter stands at 7, the goal is completed now.
        RefreshEventGoals();
        CompleteReachedGoals();
    }

    // The tables may ask for less than when the counter rose.
    private static void CompleteReachedGoals()
    {
        // Loops over a copy, since completing a goal runs other code that may change the
        // collection. The flag is read at each step, so a goal completed by an earlier one is
        // skipped. A count of 0 leaves the counter alone and only triggers the check for
        // completion.
        foreach ((string id, AchievementProgress goal) in GameSave.AchievementProgress?.ToArray() ?? [])
            if (goal is { completed: false } && goal.current >= goal.max)
                UpdateAchievement(id, 0);
    }

    private void RefreshEventGoals()
    {
        // Replaced before the save is checked, so EventInstances is up to date even when no
        // progress is loaded. Listeners aren't told in that case.
        _eventInstances = [.. HvEventSystem.GetActiveEventInstancesOf<HvEventSystem.TimeLimitedAchievementEventInstance>()];
        if (GameSave.AchievementProgress is not { } goals)
            return;

        foreach (HvEventSystem.TimeLimitedAchievementEventInstance running in _eventInstances)
        {
            // Adds an entry only where there is none, so progress already made survives each
            // refresh; target and end date are overwritten.
            goals.TryAdd(running.achievementId, new AchievementProgress());
            AchievementProgress goal = goals[running.achievementId];
            goal.max = running.progressCap;
            // A completed goal stays in the list after its event.
            goal.endDate = running.EndDate;
        }

        OnAchievementsUpdated?.Invoke();
    }
}
