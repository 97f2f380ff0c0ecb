/*
 * Turns the downloaded keys and values into the fields of the save. HandleGameFirstLoad keeps the
 * dictionary in loadedData and then calls the Read methods, one for each group of fields.
 * ReadDates has to run before ReadHousehold and CheckFamilyTree, because it sets newVillage, which
 * both of them test. Repairs follow once the household is in memory, and only then are the version
 * sent, the save requested and the listeners told that the user is loaded.
 */
using Engine;

/// <remarks>
/// Loads the downloaded save into memory. A missing or unreadable value takes its default without affecting the rest. House data is loaded
/// when that house is shown.
/// </remarks>
public sealed partial class GameSave
{
    // The rate with all four broker upgrades.
    private const float LeastInterestRate = 4 * GameSettings.moneyInterestRateBump;

    /// <summary>
    /// The comparison is strict: after 22 hours away the family says nothing, after 24 hours it
    /// does.
    /// </summary>
    private static readonly TimeSpan s_longAbsence = TimeSpan.FromHours(23);

    private void HandleGameFirstLoad(Dictionary<string, SaveValue> data, List<string>? remove)
    {
        // Listeners get the raw data before any field is filled from it, so they must read from
        // the dictionary and not from the save's properties.
        UserDataDownloaded?.Invoke(data);
        loadedData = data;
        // The key's presence is enough; its value is not read. The profile is reset and none of
        // the data is loaded into the fields below.
        if (data.ContainsKey("resetProgress"))
        {
            GameSystem.ResetProfile(forced: true);
            return;
        }

        settings = ReadLoaded<SettingsDefinition>("settings") ?? new SettingsDefinition();
        EventManager.Audio.OnSoundToggled(settings.sfx);
        ReadDates(data);
        ReadVersion(data);
        ReadStores();
        ReadFlags(data);
        ReadFamilyNews();
        ReadHouseholdGoods();
        ReadPrizes();
        ReadSections(data);
        ReadHousehold(data);
        // Only a family that has written before speaks of an absence.
        dailyEmailSave.commentOnTimeSinceLastPlay =
            data.ContainsKey("dailyEmail") && GameSystem.GetRealServerDateTime() - LastTimePlayed > s_longAbsence;
        // Before the repairs, so that they count as changes.
        MeetRecords();
        RepairLoaded();
        // Judged by the loaded lists, while newVillage is judged by the keys. A save with
        // "villagerLastSave" but no people and no family records gives newVillage false and isNew
        // true.
        isNew = villagers.Count == 0 && familyRecords.Count == 0;

        SendStringToSave("GameSave", DataStorage.VersionString);
        SaveController.SaveGame();
        if (isNew)
            GreetNewAccount();
        // Raised after reading and repairs, so listeners find the fields filled.
        EventManager.Load.OnUserLoaded();
        CheckLastDayPlayed();
    }

    private void ReadDates(Dictionary<string, SaveValue> data)
    {
        // Dates may be missing from a damaged save. Where somebody lives or lived, nothing begins anew.
        newVillage = !data.Keys.Any(static key => key is "villageStarted" or "villagerLastSave"
            || key.StartsWith("villagers_", StringComparison.Ordinal) || key.StartsWith("families_", StringComparison.Ordinal));
        villageStarted = Read("villageStarted", Clock.UtcNow);
        lastSave = Read("villagerLastSave", Clock.UtcNow);
        // For example, data with "villagers_0" but no "villagerLastSave" gives the default date
        // here. A new village keeps that default.
        if (!newVillage && lastSave == default)
        {
            // Else the family would live through two thousand years at once.
            Log.Warning("The time of the last visit is missing, so no time has passed");
            lastSave = Clock.UtcNow;
        }

        analyticInfoSave.Load(data);
        simulationPausedTime = Read("pausedTime", TimeSpan.Zero);
        userPausedTime = Read("userPause", TimeSpan.Zero);
        userPausedAt = Read("userPausedAt", Clock.UtcNow);

        // Tells two cases apart: a missing key gives the type's default, an unreadable value gives
        // the fallback passed in. So without "userPausedAt" the player is not paused, while an
        // unreadable one counts as a pause that starts now.
        T Read<T>(string key, T unreadable)
            where T : struct =>
            data.TryGetValue(key, out SaveValue? value) ? value.GetValue(key, unreadable) : default;
    }

    private void ReadVersion(Dictionary<string, SaveValue> data)
    {
        player = GetStringFromSave("player");
        // A stored version is only copied into the field. Without one the account counts as just
        // created: it takes the current version and the creation is reported.
        if (data.TryGetValue("saveVersion", out SaveValue? version))
        {
            saveVersion = version.GetInt();
            return;
        }

        SaveVersion = DataStorage.SaveVersion;
        AnalyticSystem.ReportEvent("GAME.CreateAccount");
    }

    private void ReadStores()
    {
        sales = ReadLoaded<List<SaleProgress>>("sales") ?? [];
        saleMessages = ReadLoaded<List<string>>("salesSeen") ?? [];
        events = ReadLoaded<List<EventSave>>("eventSaves") ?? [];
        firstTimeOffer = ReadLoaded<FirstTimeOfferValues>("firstTimeOffer") ?? new FirstTimeOfferValues();
        CheckForCompletedSaleTimers();
        furnitureSaleData = ReadSaleData(FurnitureSaleDataKey);
        petSaleData = ReadSaleData(PetSaleDataKey);
        fleaMarketPurchases = ReadLoaded<List<string>>(FleaMarketPurchasesKey) ?? [];
    }

    /// <summary>
    /// Null means that no record was stored. A record that is present but unreadable becomes an
    /// empty one, so the two cases stay distinct.
    /// </summary>
    private FurnitureSaleData? ReadSaleData(string key) =>
        loadedData!.ContainsKey(key) ? ReadLoaded<FurnitureSaleData>(key) ?? new FurnitureSaleData() : null;

    private void ReadFlags(Dictionary<string, SaveValue> data)
    {
        triggerOnces = ReadValues("triggerOnces");
        unviewedCollectibles = ReadValues("unviewedCollectibles");
        machineLearningSave = MachineLearningSave.CreateFromUserData(data);
        notificationSettings = ReadLoaded<NotificationSettings>("notificationSettings") ?? new NotificationSettings();
        _interstitialData = ReadLoaded<InterstitialUserData>(InterstitialUserData.UserDataKey) ?? new InterstitialUserData();
        offerwallLatestTransactionId = GetStringFromSave(TransactionKey);

        // Reads the batches first. Only when they hold nothing are the values under the bare
        // prefix added to the new list, so the old key cannot bring back values once batches
        // exist.
        SaveList<string> ReadValues(string prefix)
        {
            var values = new SaveList<string>(FlagsPerBatch, prefix, data);

            // Older saves hold them all under one key.
            if (values.Count == 0)
                values.AddRange(ReadLoaded<List<string>>(prefix) ?? []);
            return values;
        }
    }

    private void ReadFamilyNews()
    {
        // Goes through the static method, which reads by way of Instance, so Instance must already
        // be set when loading starts.
        adoptionPendingQueue = LoadAdoptionQueue();
        pendingKidIndex = ReadLoaded<List<VillagerSave>>("pendingKids") ?? [];
        // Without a stored record the present object is kept, whereas lifeEventQueue below is
        // replaced by a new one.
        dailyEmailSave = ReadLoaded<DailyEmailSave>("dailyEmail") ?? dailyEmailSave;
        lifeEventQueue = ReadLoaded<LifeEventQueue>("lifeEvents") ?? new LifeEventQueue();
    }

    /// <summary>The adoption as it was at login, or null.</summary>
    public static AdoptionQueue? LoadAdoptionQueue() => Instance?.ReadLoaded<AdoptionQueue>("adoptionQueue");

    /// <summary>Keeps only the last death event of each person.</summary>
    private static void DropRepeatedDeaths(List<LifeEventSave> queue)
    {
        HashSet<int> dead = [];
        // Runs from the end, so the last death of a person is met first and kept, and a removal
        // does not shift entries still to be checked. Deaths of persons 4, 9 and 4 leave 9 and the
        // second 4.
        for (int i = queue.Count - 1; i >= 0; i--)
        {
            if (queue[i].lifeEvent == ELifeEventId.eLifeEvent_Death && !dead.Add(queue[i].villagerUniqueID))
                queue.RemoveAt(i);
        }
    }

    private void ReadHouseholdGoods()
    {
        gardenAndLawnData = ReadLoaded<Hearthvale.GardenAndLawn.LawnAndGardenManager>("GardenAndLawnData") ?? gardenAndLawnData;
        weatherData = ReadLoaded<WeatherSettings>("WeatherData") ?? new WeatherSettings();
        money = ReadLoaded<Money>("money") ?? new Money();
        foodStore = ReadLoaded<FoodStore>("foodStore") ?? new FoodStore();
        vipSettings = ReadLoaded<VIPSettings>("vipSettings") ?? new VIPSettings();
    }

    private void ReadPrizes()
    {
        familyTripProgress = ReadLoaded<List<string>>("completedTrips") ?? [];
        gatchaPools = ReadLoaded<Dictionary<string, Dictionary<string, int>>>(PoolKey) ?? [];
        gatchaPoolRolls = ReadLoaded<Dictionary<string, int>>("gatchaPoolRolls") ?? [];
        rouletteSettings = ReadLoaded<RouletteSettings>("rouletteSettings") ?? new RouletteSettings();
    }

    private void ReadSections(Dictionary<string, SaveValue> data)
    {
        // These objects fill themselves from the data and are not replaced, so references to them
        // stay valid.
        islandGenericSave.Load(data);
        house2Save.Load(data);
        userInfo.Load(data);
        familyTripSave.Load(data);
    }

    private void ReadHousehold(Dictionary<string, SaveValue> data)
    {
        familyTreeSave = ReadLoaded<FamilyTreeSave>("familyTreeSave") ?? new FamilyTreeSave();
        behaviourCooldowns = ReadLoaded<Dictionary<string, Dictionary<string, DateTime>>>(CooldownKey) ?? [];
        // Only these three lists are emptied; interactiveObjects and inventoryItems keep what they
        // hold.
        if (newVillage)
        {
            villagers = NewVillagers();
            pets = NewPets();
            familyRecords = NewFamilyRecords();
            return;
        }

        villagers = new(GameSettings.villagerSaveBatchCount, "villagers", data);
        pets = new(GameSettings.PetSaveBatchCount, "pets", data);
        familyRecords = new(RecordsPerBatch, "families", data);
        interactiveObjects = new(
            GameSettings.villagerSaveBatchCount,
            "intObjects",
            data,
            InteractiveObjectSave.CreateFromJson);
        // Batch size and prefix are the same as in NewInventory; change them together.
        inventoryItems = new(GameSettings.villagerSaveBatchCount * 10, "inventory", data);
    }

    private void RepairLoaded()
    {
        // Raises a rate below four bumps to that minimum and leaves a higher one alone.
        money.interestRate = Math.Max(money.interestRate, LeastInterestRate);
        DropRepeatedDeaths(lifeEventQueue.eventQueue);
        CheckFamilyTree();
        DropCooldowns(_ => false);
    }

    private void CheckFamilyTree()
    {
        if (familyRecords.Count == 0)
            return;

        if (!newVillage)
            CheckAndFixFamilyTree();

        // One more than the highest family id: ids 0, 1 and 4 give 5. Computed after the tree
        // check, which may change the records; should none be left, DefaultIfEmpty yields 0 where
        // Max would throw.
        int nextTreeId = familyRecords.Select(family => family.id + 1).DefaultIfEmpty().Max();
        // A counter that is already set is left alone; only zero is replaced.
        if (familyTreeSave.uniqueTreeId != 0 || nextTreeId <= 0)
            return;

        familyTreeSave.uniqueTreeId = nextTreeId;
        Log.Error($"update tree save with unique {familyTreeSave.uniqueTreeId}");
    }
}
