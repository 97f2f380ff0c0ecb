/// <content>Accessors for the remote values. Every feature switch is off until they have arrived.</content>
public sealed partial class GameSwrveBridge
{
    private const string TitleDataPrefix = "titledata_";

    public static MachineLearningResources? MachineLearning => Instance?._machineLearning;

    public List<int> luxLevels => luxLevelResources.luxLevels;

    /// <returns>Null until the values have arrived.</returns>
    public static AdControlResources? AdControl() => Instance is { adControl.initialized: true } live ? live.adControl : null;

    public static SWRVEBasicResources CloningMachine() => Switch(Instance?.cloningMachine);

    public static SWRVEBasicResources VIPLounge() => Switch(Instance?.vipLounge);

    public static SWRVEBasicResources TodoList() => Switch(Instance?.todoList);

    public static SWRVEBasicResources Roulette() => Switch(Instance?.roulette);

    /// <summary>Its sku is the id of the tutorial, its duration in minutes.</summary>
    public static SWRVEBasicResources ForcedTutorial() => Switch(Instance?.forcedTutorial);

    public static InterstitialSettings? InterstitialControl() => Instance?.interstitialControl;

    /// <summary>The listings that these stores show.</summary>
    public static List<string> GetStoreIdList(List<string> ids) => ids.ConvertAll(GetStoreToLoad);

    public static string GetStoreToLoad(string id)
    {
        if (Instance?.storeToLoadResources.Find(store => store.resID == id) is { } known)
            return known.storeID;
        AnalyticSystem.ReportEvent("CONFIG.failure", "id", "store_" + id);
        return $"{GameSave.SelectedPlan}:{id}";
    }

    /// <summary>Tables that are to be read under another name.</summary>
    public static Dictionary<string, string> GetAllTitleDataList()
    {
        var names = new Dictionary<string, string>();
        foreach (TitleDataResources table in Instance?.titleDataResources ?? [])
            if (table.active != 0)
                names[KeyOf(table.resID)] = table.titleID;
        return names;
    }

    /// <returns>-1 for levels that don't exist.</returns>
    public static int LuxNeededForLevel(int level) => LuxTotals() is var totals && level < totals.Count ? totals[level] : -1;

    public static List<int> LuxTotals() => Instance?.luxLevels ?? [];

    private static SWRVEBasicResources Switch(SWRVEBasicResources? record) =>
        record is { initialized: true } ? record : new SWRVEBasicResources();

    // Resort tables have no plan prefix.
    private static string KeyOf(string resId)
    {
        string table = resId.Replace(TitleDataPrefix, "", StringComparison.Ordinal);
        return resId.StartsWith(TitleDataPrefix + "h2", StringComparison.Ordinal) ? table : $"{GameSave.SelectedPlan}:{table}";
    }
}
