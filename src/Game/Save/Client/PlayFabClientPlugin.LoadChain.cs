using System.Globalization;
using Backend;
using Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

/// <content>Requests server time, title data, catalogue and player data in sequence.</content>
public sealed partial class PlayFabClientPlugin
{
    private const string cloudScriptRevisionMapKey = "cloudScriptRevisionData";
    private const string WasForcedPreference = "wasForced";
    private const int MostItems = 1000;
    private const string VersionKey = "saveVersion";

    // Assumed when the save's version is unreadable: the last upgrade step leaves newer formats unchanged.
    private const int SafeVersion = DataStorage.SaveVersion - 1;

    private static readonly string[] s_momentaryItems = ["IslandEvent", "Adoption", "TimeWarp"];

    private DateTime m_lastServerTime;
    private double m_localLastServerTime;
    private bool m_firstTimeGot;
    private Dictionary<int, int>? _bundleVersionToCloudScriptRevisionMap;

    /// <summary>Extrapolated with the device's monotonic timer, so changing its clock has no effect.</summary>
    protected override DateTime InternalUTCTime() =>
        m_firstTimeGot ? m_lastServerTime.AddSeconds(Clock.SinceStart - m_localLastServerTime) : default;

    private void HandleGetTimeRequest()
    {
        if (m_firstTimeGot)
            progressTracker.SetupNewQueries(1);
        BeginStep("Loading_GetTime", RequestId.Time, out int index);
        _backend.GetTime(time => HandleGetTimeResponse(time, RequestId.Time, index), error => FailStep(error, RequestId.Time, index, 1));
    }

    private void HandleGetTimeResponse(DateTime time, int id, int index)
    {
        progressTracker.FinishQuery(1);
        m_watchDog.StopTimer(id, index);
        m_lastServerTime = time;
        m_localLastServerTime = Clock.SinceStart;
        bool isFirst = !m_firstTimeGot;
        m_firstTimeGot = true;
        EventManager.Cloud.OnGetTimeResponse(time);
        if (isFirst)
            HandleFirstGetTime();
    }

    private void HandleFirstGetTime()
    {
        BeginStep("Loading_GameData", RequestId.TitleData, out int index);
        _backend.GetTitleData(values =>
            HandleTitleData(values, RequestId.TitleData, index), error => FailStep(error, RequestId.TitleData, index, 4));
    }

    private void HandleTitleData(Dictionary<string, string> values, int id, int oindex)
    {
        m_watchDog.StopTimer(id, oindex);
        if (values.TryGetValue(cloudScriptRevisionMapKey, out string? revisions))
            ReadRevisions(revisions);
        EventManager.Cloud.OnCustomTitleData(new Dictionary<string, string>(values));
        progressTracker.FinishQuery(1);
        BeginStep("Loading_ItemData", RequestId.Catalog, out int index);
        _backend.GetCatalog(CatalogVersion, items => HandleCatalogItemsStoreItems(items, RequestId.Catalog, index),
            error => FailStep(error, RequestId.Catalog, index, 3));
    }

    private void HandleCatalogItemsStoreItems(List<CatalogItem> items, int id, int oindex)
    {
        m_watchDog.StopTimer(id, oindex);
        foreach (CatalogItem item in items)
            AddDefinition(item, DataStorage.VersionBundle);
        progressTracker.FinishQuery(1);
        BeginStep("Loading_UserData", RequestId.PlayerData, out int index);
        _backend.GetPlayerData(PlayerDataParts.UserData | PlayerDataParts.Inventory | PlayerDataParts.Currencies,
            data => HandleUserData(data, RequestId.PlayerData, index), error => FailStep(error, RequestId.PlayerData, index, 1));
    }

    private void HandleUserData(PlayerData data, int id, int index)
    {
        m_watchDog.StopTimer(id, index);
        progressTracker.CurrentJob = "Loading_Loaded";
        var save = data.UserData.ToDictionary(
            pair => pair.Key,
            pair => new SaveValue(pair.Value),
            StringComparer.Ordinal);
        if (HasLostSomebody(save))
            OfferCopyOr(() => TakeUserData(data, save));
        else
            TakeUserData(data, save);
    }

    /// <summary>Fields can take their defaults, but nothing is left of a person or pet whose whole record is unreadable.</summary>
    private static bool HasLostSomebody(Dictionary<string, SaveValue> save) =>
        SaveBatches.KeysIn(save, "villagers").Concat(SaveBatches.KeysIn(save, "pets"))
            .Any(key => TolerantJson.Read<JArray>(key, save[key].StringValue)?.All(one => one is JObject) != true);

    private void TakeUserData(PlayerData data, Dictionary<string, SaveValue> save)
    {
        SaveController.DropEarlyWrites(save.Keys);
        ProcessInventoryList(data.Inventory);
        progressTracker.FinishQuery(1);

        bool isNewAccount = TakeForcedReset() || save.Keys.All(PlayerKeys.Kept.Contains);
        int version = save.TryGetValue(VersionKey, out SaveValue? stored) ? ReadVersion(stored)
            : isNewAccount ? DataStorage.SaveVersion
            : 0;
        EventManager.Save.OnUpgradeGameSaveRequest(version, save);
        EventManager.Cloud.OnCurrenciesResponse(data.Currencies);
        if (isNewAccount)
        {
            AnalyticSystem.ReportUserData("installVersion", DataStorage.VersionString);
            AnalyticSystem.ReportEvent("GAME.FIRST_LAUNCH");
            return;
        }

        CleanUpInventory();
    }

    private static int ReadVersion(SaveValue stored) =>
        stored.GetValue(VersionKey, SafeVersion) is > 0 and var version ? version : SafeVersion;

    /// <summary>Whether the player has asked to reset the household. Reading clears the request.</summary>
    private static bool TakeForcedReset()
    {
        if (Preferences.GetInt(WasForcedPreference) <= 0)
            return false;

        Preferences.Set(WasForcedPreference, 0);
        Preferences.Save();
        return true;
    }

    private static void CleanUpInventory()
    {
        // The fee was paid, but the game ended before the player had chosen a child.
        if (GameSave.GetServerInventoryItem("Adoption") is { } unused)
            SaveController.AddCurrency(Currency.Coins, (int)unused.UnitPrice);
        if (s_momentaryItems.Any(GameSave.IsServerInventoryItemAcquired))
            EventManager.Cloud.OnCloudScriptRequest("CleanupNonConsumedItems", null);
        if (GameSave.ServerInventory.Count <= MostItems)
            return;

        BackendNotice.ShowTidying();
        EventManager.Cloud.OnCloudScriptRequest("CleanupConsumables", null);
    }

    private static void ProcessInventoryList(List<ItemInstance> items) =>
        EventManager.Cloud.OnUpdateServerInventory([.. items.Select(item => new ServerInventoryItem(item))]);

    private static void AddDefinition(CatalogItem item, int versionBundle)
    {
        try
        {
            switch (item.ItemClass)
            {
                case "storeItem" or "gameObject":
                    Add(DataStorage.StoreItems, new StoreItemDefinition(item));
                    break;
                case "furnitureItem":
                    Add(DataStorage.StoreItems, new FurnitureItemDefinition(item));
                    break;
                case "peepUpgrade":
                    Add(DataStorage.StoreItems, new PeepUpgradeItemDefinition(item));
                    break;
                case "clothingItem":
                    Add(DataStorage.ClothingItems, new ClothingStoreItemDefinition(item));
                    break;
                case "petItem":
                    Add(DataStorage.PetItems, new PetStoreItemDefinition(item));
                    break;
                case "villagerItem":
                    Add(DataStorage.VillagerItems, new VillagerItemDefinition(item));
                    break;
                case "Sales" when new SalesInfoDefinition(item) is var sale && IsAllowed(sale.saleData.minVersion):
                    DataStorage.SalesInfo.Add(sale);
                    break;
            }
        }
        catch (Exception error) when (error is JsonException or ArgumentException or FormatException)
        {
            Log.Error($"Catalogue item {item.ItemId} can't be read and is left out: {error.Message}");
        }

        void Add<T>(List<T> list, T definition)
            where T : IStoreItem
        {
            if (IsAllowed(definition.MinVersion))
                list.Add(definition);
        }

        bool IsAllowed(int minVersion) => minVersion == 0 || minVersion <= versionBundle;
    }

    private void ReadRevisions(string text)
    {
        try
        {
            Dictionary<string, Dictionary<string, int>>? revisions =
                JsonConvert.DeserializeObject<Dictionary<string, Dictionary<string, int>>>(text);
            if (revisions?.TryGetValue(TitleID, out Dictionary<string, int>? own) == true)
                _bundleVersionToCloudScriptRevisionMap =
                    own.ToDictionary(pair => int.Parse(pair.Key, CultureInfo.InvariantCulture), pair => pair.Value);
        }
        catch (Exception error) when (error is JsonException or FormatException or OverflowException)
        {
            Log.Error($"Title data {cloudScriptRevisionMapKey} can't be read, using the live scripts: {error.Message}");
        }
    }

    private void BeginStep(string job, int id, out int index)
    {
        progressTracker.StartQuery(1);
        progressTracker.CurrentJob = job;
        m_watchDog.StartTimer(id, out index, 0);
    }

    private void FailStep(BackendError error, int id, int index, int queriesLeft)
    {
        progressTracker.FinishQuery(queriesLeft);
        HandleError(error, id, index);
    }
}
