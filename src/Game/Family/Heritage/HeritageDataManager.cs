using Engine;
using Heritage;

/// <summary>The fame that the family's careers have earned over the generations, and the tables that belong to it.</summary>
public sealed class HeritageDataManager : Singleton<HeritageDataManager>
{
    private CareerCategoryContainer? CareerDataCache;
    private CareerCategoryContainer? heritageProgressCache;
    private FameEffectContainer? FameEffectCache;
    private CareerCategoryContainer? HeritageDataCache;
    private int CurrentOverallFame;

    public HeritageDataManager() => heritageData = new HeritageDataHandler(this);

    public HeritageDataHandler heritageData { get; }

    /// <summary>Only what a caller has handed to <see cref="HandleUserDataDownloaded"/>.</summary>
    public Dictionary<string, SaveValue>? dataCache { get; private set; }

    /// <summary>The live progress. A family that has none yet starts with every career at fame 0.</summary>
    public CareerCategoryContainer? GetHeritageProgressCache() => heritageProgressCache ??= HeritageDataHandler.ReadCareerTable();

    public FameEffectContainer? GetFameEffectCache() => FameEffectCache;

    public void SetFameEffectCache(FameEffectContainer? cache) => FameEffectCache = cache;

    public void SetCareerDataCache(CareerCategoryContainer? cache) => CareerDataCache = cache;

    /// <summary>Only what a caller has set. The family's progress is <see cref="GetHeritageProgressCache"/>.</summary>
    public CareerCategoryContainer? GetHeritageDataCache() => HeritageDataCache;

    public void SetHeritageDataCache(CareerCategoryContainer? cache) => HeritageDataCache = cache;

    /// <summary>Only what a caller has set. The family's fame is <see cref="HeritageDataHandler.GetTotalFame"/>.</summary>
    public int GetFame() => CurrentOverallFame;

    public void SetFame(int fame) => CurrentOverallFame = fame;

    public void HandleUserDataDownloaded(Dictionary<string, SaveValue> data) => dataCache = data;

    /// <summary>Has the handler announce the live progress.</summary>
    public void GetUserHeritageProgress() => heritageData.AnnounceProgress();

    /// <summary>Takes the career level of a person who has died into the family's fame.</summary>
    public void CheckFameOnGenerationChange(Villager previousVillager)
    {
        if (previousVillager.status?.career is not { careerObject: { } job, careerLevel: var level and not VillagerSkills.NoCareer })
            return;

        Log.Info($"Career Status on Generation Change: {job.name} Level: {level}");
        heritageData.CompareAndUpdateHeritage(new Career { ID = job.id, Rank = level, Fame = level });
    }

    public CareerCategoryContainer? GetAllCareerCategories()
    {
        if (CareerDataCache is not { Categories.Count: > 0 })
            UpdateAllCareerCategories();
        return CareerDataCache;
    }

    public void UpdateAllCareerCategories() => heritageData.UpdateCareerDataCache();

    public CareerCategory? GetCareerCatergory(string nameOrID) =>
        GetAllCareerCategories()?.Categories.Find(category => category.Name == nameOrID || category.ID == nameOrID);

    /// <param name="category">Null for the careers of all categories.</param>
    public List<Career> GetListCareers(string? category) =>
        category is null ? [.. GetAllCareerCategories()?.AllCareers() ?? []] : GetCareerCatergory(category)?.Careers ?? [];

    /// <param name="category">Null for the careers of all categories.</param>
    /// <param name="parameter">"rank", "fame" or "successchance"; anything else keeps the table's order.</param>
    /// <param name="desc">Highest first.</param>
    public List<Career> GetSortedListCareers(string? category, string parameter, bool desc)
    {
        Func<Career, float> key = parameter.ToUpperInvariant() switch
        {
            "RANK" => career => career.Rank,
            "FAME" => career => career.Fame,
            "SUCCESSCHANCE" => career => career.SuccessChance,
            _ => _ => 0,
        };
        List<Career> careers = GetListCareers(category);
        return [.. desc ? careers.OrderByDescending(key) : careers.OrderBy(key)];
    }

    protected override void OnWake()
    {
        BecomeInstance();
        World.Keep(Owner);
        GameSave.UserDataDownloaded += HandleGameLoaded;
        heritageData.CareerCacheUpdated += SetCareerDataCache;
        heritageData.FameEffectCacheUpdated += SetFameEffectCache;
    }

    protected override void OnRemoved() => GameSave.UserDataDownloaded -= HandleGameLoaded;

    // Read only once: the downloaded data lacks the fame that is won afterwards.
    private void HandleGameLoaded(Dictionary<string, SaveValue> data)
    {
        const string Key = HeritageDataHandler.SaveKey;
        CareerCategoryContainer? saved = data.GetValueOrDefault(Key)?.GetRecord<CareerCategoryContainer>(Key);
        heritageProgressCache = saved is { Categories.Count: > 0 } ? saved : null;
        if (heritageProgressCache is not null)
            AddNewCareers(heritageProgressCache);
    }

    // The table may have gained some since the progress was saved.
    private static void AddNewCareers(CareerCategoryContainer progress)
    {
        foreach (CareerCategory group in HeritageDataHandler.ReadCareerTable()?.Categories ?? [])
            progress.Categories.Find(known => known.ID == group.ID)?.Careers
                .AddRange([.. group.Careers.ExceptBy(progress.AllCareers().Select(known => known.ID), career => career.ID)]);
    }
}
