public sealed partial class GameSave
{
    /// <summary>The family and the one before it, whose child heads it.</summary>
    private const int CurrentGenerations = 2;

    private readonly RecordComparison _comparison = new();

    /// <summary>The lists that grow over the years. Their elements are mostly replaced, and seldom changed in place.</summary>
    private IEnumerable<ComparedRecord> LongLists =>
        [.. familyRecords.Batches(), .. inventoryItems.Batches(), .. furnitureSaveNew.Batches(), .. h2_furnitureSave.Batches()];

    /// <summary>Writes every record that was changed in place.</summary>
    /// <param name="isThorough">Whether to look through the long lists too.</param>
    internal static void WriteChangedRecords(bool isThorough)
    {
        if (Instance is { loadedData: not null } save)
            save._comparison.WriteChanges(isThorough ? save.RecordsInUse().Concat(save.LongLists) : save.RecordsInUse());
    }

    /// <summary>To be called whenever records were loaded.</summary>
    private void MeetRecords() => _comparison.Meet(RecordsInUse().Concat(LongLists));

    /// <summary>What is often changed in place. What isn't loaded yet is null and left out.</summary>
    private IEnumerable<ComparedRecord> RecordsInUse()
    {
        (string Key, object? Value)[] records =
        [
            (IslandGenericSave.Key, islandGenericSave),
            (House2Save.Key, house2Save),
            (FamilyTripSave.Key, familyTripSave),
            (UserInfo.Key, userInfo),
            (AnalyticInfoSave.Key, analyticInfoSave),
            (InterstitialUserData.UserDataKey, _interstitialData),
            ("settings", settings),
            ("notificationSettings", notificationSettings),
            ("money", money),
            ("foodStore", foodStore),
            ("vipSettings", vipSettings),
            ("rouletteSettings", rouletteSettings),
            ("WeatherData", weatherData),
            ("adoptionQueue", adoptionPendingQueue),
            ("pendingKids", pendingKidIndex),
            ("dailyEmail", dailyEmailSave),
            ("lifeEvents", lifeEventQueue),
            ("familyTreeSave", familyTreeSave),
            ("achievementProgress", achievementProgress),
            ("todoProgress", todoProgress),
            ("todoListCurrent", todoListCurrent),
            ("eventSaves", events),
            ("completedTrips", familyTripProgress),
            ("firstTimeOffer", firstTimeOffer),
            ("todoRewardQueue", todoRewardQueue),
            ("sales", LastingSales),
            ("salesSeen", saleMessages),
            (FleaMarketPurchasesKey, fleaMarketPurchases),
            (FurnitureSaleDataKey, furnitureSaleData),
            (PetSaleDataKey, petSaleData),
            (PoolKey, gatchaPools),
            ("gatchaPoolRolls", gatchaPoolRolls),
            (CooldownKey, behaviourCooldowns),
            ("activeRooms", roomDictionarySave),
            ("h2activeRooms", h2_roomDictionarySave),
            ("malfunctionData", roomsLoaded ? malfunctionList : null),
            ("collections", collectionsLoaded ? newCollectionSave : null),
            ("GardenAndLawnData", gardenAndLawnData),
            ("trashOnMap", allTrash),
            ("h2trashOnMap", h2_allTrash),
            ("collectiblesOnMap", onMapCollectibles),
            ("h2collectiblesOnMap", h2_onMapCollectibles),
        ];
        return
        [
            .. villagers.Batches(), .. pets.Batches(), .. familyRecords.LastBatches(CurrentGenerations),
            .. from record in records where record.Value is not null select new ComparedRecord(record.Key, record.Value),
        ];
    }
}
