using Engine;
using Newtonsoft.Json;

namespace Heritage;

/// <summary>Reads the heritage tables, and raises, saves and reports the family's fame.</summary>
public sealed partial class HeritageDataHandler(HeritageDataManager manager)
{
    public const string SaveKey = "HeritageData";

    public event Action<CareerCategoryContainer>? CareerCacheUpdated;

    public event Action<FameEffectContainer>? FameEffectCacheUpdated;

    public event Action<HeritageGoalContainer>? HeritageGoalDataUpdated;

    public event Action<CareerCategoryContainer>? UserHeritageProgressUpdated;

    /// <summary>Raised with the stored career whose fame has risen.</summary>
    public event Action<Career, bool>? HeritageDataSaved;

    /// <summary>The rises that the last reported career brought.</summary>
    public List<CareerChangeDetails> careerChanges { get; } = [];

    private IEnumerable<Career> Progress => manager.GetHeritageProgressCache()?.AllCareers() ?? [];

    public static CareerCategoryContainer? ReadCareerTable() => Read<CareerCategoryContainer>("CareerData");

    public void UpdateCareerDataCache() => Announce(ReadCareerTable(), CareerCacheUpdated);

    public void UpdateFameEffectCache() => Announce(Read<FameEffectContainer>("FameEffectData"), FameEffectCacheUpdated);

    public void UpdateHeritageGoalsCache() => Announce(Read<HeritageGoalContainer>("HeritageGoalsData"), HeritageGoalDataUpdated);

    public void AnnounceProgress() => Announce(manager.GetHeritageProgressCache(), UserHeritageProgressUpdated);

    /// <summary>Whether the progress holds this career, at whatever fame.</summary>
    public bool IsHeritageDataDifferent(Career career) => Progress.Any(stored => stored.ID == career.ID);

    public int GetTotalFame() => Progress.Sum(career => career.Fame);

    /// <summary>Raises the stored fame of this career if it is lower.</summary>
    public void CompareAndUpdateHeritage(Career career)
    {
        if (IsHeritageDataDifferent(career))
            HandleHeritageDataDifference(career);
        else
            Log.Info("No difference in heritage");
    }

    private void HandleHeritageDataDifference(Career reported)
    {
        careerChanges.Clear();
        List<Career> improved = [.. Progress.Where(stored => stored.ID == reported.ID && stored.Fame < reported.Fame)];
        if (improved is not [.., var last])
            return;

        // The totals are those from before the rise.
        (string Goal, int Count)[] goals =
        [
            ($"{last.Name}Fame", reported.Fame),
            ("TotalFame", GetTotalFame()),
            ("TotalWorkshopFame", FameOf(CareerCategory.Workshop)),
            ("TotalOfficeFame", FameOf(CareerCategory.Office)),
            ("TotalKitchenFame", FameOf(CareerCategory.Kitchen)),
        ];
        foreach (Career stored in improved)
        {
            careerChanges.Add(new(stored.Name ?? "", stored.Fame, reported.Fame, stored.SuccessChance, reported.SuccessChance));
            stored.Fame = reported.Fame;
        }

        string progress = JsonConvert.SerializeObject(manager.GetHeritageProgressCache(), Formatting.None);
        GameSave.SendStringToSave(SaveKey, progress);
        HeritageDataSaved?.Invoke(last, true);
        AnnounceProgress();
        foreach ((string goal, int count) in goals)
            AchievementManager.UpdateAchievement(goal, count);
    }

    private int FameOf(string category) => Progress.Where(career => career.CategoryName == category).Sum(career => career.Fame);

    private static void Announce<T>(T? table, Action<T>? listeners) where T : class
    {
        if (table is not null)
            listeners?.Invoke(table);
    }

    // Each caller gets a copy of its own: the family's progress is kept in it.
    private static T? Read<T>(string key) where T : class => TolerantJson.Read<T>(key, GameSave.TitleFlag(key, ""));
}
