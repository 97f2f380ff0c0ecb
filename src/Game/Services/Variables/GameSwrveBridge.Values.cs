/// <content>Accessors for the remote values. Every feature switch is off until they have arrived.</content>
public sealed partial class GameSwrveBridge
{
    private const string TitleDataPrefix = "titledata_";

    public static MachineLearningResources? MachineLearning => s_instance?._machineLearning;

    public List<int> luxLevels => luxLevelResources.luxLevels;

    /// <returns>Null until the values have arrived.</returns>
    public static AdControlResources? AdControl() => s_instance is { adControl.initialized: true } live ? live.adControl : null;

    public static SWRVEBasicResources CloningMachine() => Switch(s_instance?.cloningMachine);

    public static SWRVEBasicResources VIPLounge() => Switch(s_instance?.vipLounge);

    public static SWRVEBasicResources TodoList() => Switch(s_instance?.todoList);

    public static SWRVEBasicResources Roulette() => Switch(s_instance?.roulette);

    /// <summary>Its sku is the id of the tutorial, its duration in minutes.</summary>
    public static SWRVEBasicResources ForcedTutorial() => Switch(s_instance?.forcedTutorial);

    public static InterstitialSettings? InterstitialControl() => s_instance?.interstitialControl;

    /// <summary>The listings that these stores show.</summary>
    public static List<string> GetStoreIdList(List<string> ids) => ids.ConvertAll(GetStoreToLoad);

    public static string GetStoreToLoad(string id)
    {
        if (s_instance?.storeToLoadResources.Find(store => store.resID == id) is { } known)
            return known.storeID;
        AnalyticSystem.ReportEvent("CONFIG.failure", "id", "store_" + id);
        return $"{GameSave.SelectedPlan}:{id}";
    }

    /// <summary>Tables that are to be read under another name.</summary>
    public static Dictionary<string, string> GetAllTitleDataList()
    {
        var names = new Dictionary<string, string>();
        foreach (TitleDataResources table in s_instance?.titleDataResources ?? [])
            if (table.active != 0)
                names[KeyOf(table.resID)] = table.titleID;
        return names;
    }

    /// <returns>-1 for levels that don't exist.</returns>
    public static int LuxNeededForLevel(int level) => LuxTotals() is var totals && level < totals.Count ? totals[level] : -1;

    public static List<int> LuxTotals() => s_instance?.luxLevels ?? [];

    private static SWRVEBasicResources Switch(SWRVEBasicResources? record) =>
        record is { initialized: true } ? record : new SWRVEBasicResources();

    // Resort tables have no plan prefix.
    private static string KeyOf(string resId)
    {
        string table = resId.Replace(TitleDataPrefix, "", StringComparison.Ordinal);
        return resId.StartsWith(TitleDataPrefix + "h2", StringComparison.Ordinal) ? table : $"{GameSave.SelectedPlan}:{table}";
    }
}
