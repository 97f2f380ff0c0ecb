/*
 * Checks fame milestones whenever a career's heritage data is saved, and keeps the unlocked ones
 * in the game save. Loading a save only collects the names of unlocked goals and drops the cache;
 * the next check asks the handler for the goals, which come back through an event and get their
 * flags by name. From then on the cache holds both the goals and their state, and is what gets
 * saved.
 */
using Engine;
using Heritage;
using Newtonsoft.Json;

/// <summary>Unlocks the milestones of fame and stores which ones the family has reached.</summary>
public sealed class HeritageGoalsManager : Singleton<HeritageGoalsManager>
{
    private const string SaveKey = "HeritageGoals";

    private HeritageDataHandler handler = null!;
    private HashSet<string> _savedUnlocks = [];

    public event Action<HeritageGoal, Career>? HeritageGoalUnlocked;

    /// <summary>Null until the first rise in fame, when title data is sure to have arrived.</summary>
    public HeritageGoalContainer? HeritageGoalCache { get; private set; }

    public void AttemptUnlockHeritageGoal(Career c)
    {
        // If the cache is still null after this request, the loop gets an empty list and the call
        // unlocks nothing.
        if (HeritageGoalCache is null)
            handler.UpdateHeritageGoalsCache();
        // FindAll builds a separate list, so a subscriber may change Goals during the loop.
        foreach (HeritageGoal goal in HeritageGoalCache?.Goals.FindAll(goal => !goal.Unlocked && goal.IsReachedBy(c)) ?? [])
        {
            // Set before saving, so that the stored record includes this goal by the time
            // subscribers hear of it.
            goal.Unlocked = true;
            SaveHeritageGoals();
            HeritageGoalUnlocked?.Invoke(goal, c);
        }
    }

    protected override void OnWake()
    {
        BecomeInstance();
        World.Keep(Owner);
        handler = HeritageDataManager.Instance.heritageData;
        handler.HeritageDataSaved += HandleHeritageDataSaved;
        handler.HeritageGoalDataUpdated += HandleHeritageGoalDataUpdated;
        GameSave.UserDataDownloaded += HandleGameLoaded;
    }

    protected override void OnRemoved()
    {
        handler.HeritageDataSaved -= HandleHeritageDataSaved;
        handler.HeritageGoalDataUpdated -= HandleHeritageGoalDataUpdated;
        GameSave.UserDataDownloaded -= HandleGameLoaded;
    }

    private void SaveHeritageGoals() =>
        GameSave.SendStringToSave(SaveKey, JsonConvert.SerializeObject(HeritageGoalCache, Formatting.None));

    private void HandleGameLoaded(Dictionary<string, SaveValue> data)
    {
        List<HeritageGoal> saved = data.GetValueOrDefault(SaveKey)?.GetRecord<HeritageGoalContainer>(SaveKey)?.Goals ?? [];
        _savedUnlocks = [.. saved.Where(goal => goal.Unlocked).Select(goal => goal.Name)];
        // Forces a new request, so that flags from the previously loaded save don't carry over.
        HeritageGoalCache = null;
    }

    private void HandleHeritageGoalDataUpdated(HeritageGoalContainer cache)
    {
        // Only adds unlocks: a goal that arrives already unlocked stays so.
        foreach (HeritageGoal goal in cache.Goals)
            goal.Unlocked |= _savedUnlocks.Contains(goal.Name);
        HeritageGoalCache = cache;
    }

    private void HandleHeritageDataSaved(Career career, bool overwritten) => AttemptUnlockHeritageGoal(career);
}
