using System.Collections;
using Engine;

/// <content>Loads all design data at startup.</content>
public sealed partial class DataStorage
{
    /// <summary>Texts of the items, goals and finds, which come with their tables.</summary>
    private const string TableTexts = "TableTexts";

    public static void Load()
    {
        if (instance is { } storage)
            storage.LoadDefinitions();
        else
            DebugTool.Log("No instance of Definitions!");
    }

    /// <summary>Does nothing if the content has no such bundle or has loaded it.</summary>
    public static IEnumerator LoadAssetBundle(string bundleName)
    {
        if (instance is { } storage && AssetBundleManager.IsMissing(bundleName))
            yield return storage.StartRoutine(AssetBundleManager._DownloadAssetBundle(bundleName));
    }

    /// <summary>Stops whatever is still loading.</summary>
    public static void CleanUp() => instance?.StopAllRoutines();

    public void LoadDefinitions() => StartRoutine(Download());

    public IEnumerator Download()
    {
        progressTracker.SetupNewQueries(7);
        progressTracker.StartQuery(1);
        progressTracker.CurrentJob = "Loading_FetchVersion";
        yield return AssetBundleManager._DownloadPathAssetBundle();
        progressTracker.FinishQuery(1);
        yield return Wait.EndOfFrame;

        if (AssetBundleManager.AssetPath?.BundleGroups is not { } groups)
        {
            EventManager.Cloud.OnGameServerError("Asset Bundle Issue", "Missing Assets Info", "");
            yield break;
        }

        foreach ((List<BundleDL>? bundles, string message) in groups)
        {
            progressTracker.StartQuery(1);
            progressTracker.CurrentJob = message.Length > 0 ? message : "Loading_FetchConfig";
            foreach (BundleDL bundle in bundles ?? [])
                for (IEnumerator steps = AssetBundleManager._DownloadAssetBundle(bundle.Name); bundle.AutoLoad && steps.MoveNext();)
                    yield return steps.Current;
            progressTracker.FinishQuery(1);
        }

        AnalyticSystem.ReportEvent("LOADING.DATA_BUNDLES_LOADED");
        progressTracker.CurrentJob = "Loading_PrepareDefinitions";
        villagerNames.LoadVillagerNames();

        yield return Download(
            "GameConfig",
            "UniqueBehaviours",
            Take<Dictionary<string, LuxuryDetails>>("UniqueBehaviours", table => uniqueBehaviours = table));
        yield return Download(
            "GameConfig",
            "PlanBFurnData",
            Take<Dictionary<string, List<UniqueBehaviours>>>("PlanBFurnData", table => luxuryBehaviours = table));
        yield return Download("GameConfig", "genPlans", Take<List<VillagerPlan>>("genPlans", TakePlans));
        yield return Download("GameConfig", "dlcPlans", Take<List<VillagerPlan>>("dlcPlans", MergePlans));
        yield return Download("GameConfig", "Audio", Take<AudioDefinitions>("Audio", table => audios = table));
        yield return Download("", "Audio_DLC", Take<AudioDefinitions>("Audio_DLC", table => audios.def.AddRange(table.def)));
        yield return Download("GameConfig", "H1RoomData", Take<List<RoomConstructionInfo>>("H1RoomData", table => roomsConst = table));

        if (AssetLoader.GetAsset<string>(TableTexts, this) is { } texts)
            Texts.AddTable(Texts.Language, texts);
        AssetLoader.ReturnAsset(this);

        AnalyticSystem.ReportEvent("LOADING.DATA_BUNDLES_PROCESSED");
        loaded = true;
        EventManager.Load.OnDefinitionLoaded();
    }

    /// <summary>Passes a table's text to the callback. If the table is missing, the current data is kept.</summary>
    public IEnumerator Download(string filePath, string name, Action<string> result)
    {
        progressTracker.StartQuery(1);
        string? text = AssetLoader.GetAsset<string>($"{filePath}/{name}", this);
        if (text is null)
            DebugTool.Log("file not loaded " + name);
        else
            result(text);
        AssetLoader.ReturnAsset(this);
        progressTracker.FinishQuery(1);
        // Yield a frame between tables, unless the table was missing.
        if (text is not null)
            yield return Wait.EndOfFrame;
    }

    /// <summary>Returns a callback that parses a table; if parsing fails, the current data is kept.</summary>
    private static Action<string> Take<T>(string table, Action<T> take) where T : class => text =>
    {
        if (TolerantJson.Read<T>(table, text) is { } records)
            take(records);
    };
}
