/// <remarks>Starts everything that depends on the remote variables once they have arrived.</remarks>
public sealed partial class GameSave
{
    /// <summary>
    /// Null until HandlePlanSelected has run, and also read as null through the static properties
    /// while there is no household, so callers must handle null in both cases.
    /// </summary>
    private FurnStore[]? furnStores;
    private FurnStore[]? petStores;
    private FurnStore[]? resortStores;

    public static FurnStore[]? FurnStores => Instance?.furnStores;

    public static FurnStore[]? PetStores => Instance?.petStores;

    public static FurnStore[]? ResortStores => Instance?.resortStores;

    /// <summary>
    /// The order matters: the overrides are in place before the steps that read title flags, such
    /// as ReadTrips, and the load events come last, so their handlers find the trips, achievements
    /// and to-do list set up.
    /// </summary>
    private void SwrveInitializedHandler()
    {
        selectedPlan = "PlanA";
        foreach ((string key, string replacement) in GameSwrveBridge.GetAllTitleDataList())
        {
            // A replacement is taken over if its key already exists in titleFlags; an empty or
            // unknown key is skipped.
            if (key.Length > 0 && titleFlags.ContainsKey(key))
                dataKeyOverrides[key] = replacement;
        }

        // Replaced after the overrides are written, so entries made under the earlier keys don't
        // outlast them.
        titleTables = [];

        SendStringToSave("UsersPlan", selectedPlan);
        ResortUnlockCheck();
        // Comes after the plan and the resort check, so a resort unlocked just now is already set
        // when the game is saved.
        SaveController.SaveGame();
        AnalyticSystem.ReportUserData("UsersPlan", selectedPlan);
        RaffleSystem.SetAB();
        InitializeAchievements();
        InitializeTodoList();
        ReadTrips();
        EventManager.Load.OnPlanSelected();
        EventManager.Load.OnPostPlanSelected();
    }

    private void ReadTrips()
    {
        familyTripDefinitions = [];
        // Keyed by trip id: if an id occurs twice, the later definition wins.
        foreach (TripEventDefinition trip in TitleFlagObject<List<TripEventDefinition>>("TripEventData", []))
            familyTripDefinitions[trip.id] = trip;
    }

    private void ResortUnlockCheck()
    {
        if (house2Save.unlocked)
            return;

        // Subscribes just when the resort is still locked and the generation is too low; the
        // handler then retries at each new generation.
        if (!TryUnlockResort())
            EventManager.Game.NewGenerationStarted += HandleNewGenerationStarted;
    }

    private void HandleNewGenerationStarted()
    {
        // Unsubscribes once the unlock succeeds, so the event isn't reported again in later
        // generations.
        if (TryUnlockResort())
            EventManager.Game.NewGenerationStarted -= HandleNewGenerationStarted;
    }

    private bool TryUnlockResort()
    {
        if (familyTreeSave.CurrentGeneration < House2Info.GetGeneralData().genToUnlock)
            return false;

        house2Save.unlocked = true;
        AnalyticSystem.ReportEvent("RESORT.UNLOCKED");
        return true;
    }

    private void HandlePlanSelected()
    {
        // The stores are read before the dated sales start, so handlers of a sale's start event
        // already find them filled.
        furnStores = TitleFlagFurnStore();
        petStores = TitleFlagPetStore();
        resortStores = TitleFlagResortStore();
        StartDatedSales(GameSystem.GetRealServerDateTime());
    }

    private static void StartDatedSales(DateTime now)
    {
        foreach (SaleDefinition sale in TitleFlagObject<List<SaleDefinition>>("SaleData", []))
        {
            // Stop at the first sale without dates: those after it aren't ready.
            if (sale.startDate == default || sale.endDate == default)
                return;

            if (WindowAround(sale, now) is { } window)
                TriggerNewDateSale(window);
        }
    }

    /// <summary>The sale with the date range that contains now, or null. A yearly sale may have begun the year before.</summary>
    private static SaleDefinition? WindowAround(SaleDefinition sale, DateTime now)
    {
        // Counts from the end date's year, because a sale over New Year ends in the year after its
        // start. Take 20 Dec 2020 to 5 Jan 2021. On 2 Jan 2023 the shift is 2, giving 20 Dec 2022
        // to 5 Jan 2023, which fits. On 25 Dec 2023 that shift gives a window already past, and
        // the next one, 3, fits.
        int years = now.Year - sale.endDate.Year;
        int[] shifts = sale.recurring ? [years, years + 1] : [0];
        // Builds shifted copies, so the definition keeps its own dates. Both limits are exclusive.
        // AddYears turns 29 February into the 28th in a common year.
        return shifts
            .Select(shift => new SaleDefinition
            {
                startDate = sale.startDate.AddYears(shift),
                endDate = sale.endDate.AddYears(shift),
                item = sale.item,
                recurring = sale.recurring,
            })
            .FirstOrDefault(window => window.startDate < now && now < window.endDate);
    }
}
