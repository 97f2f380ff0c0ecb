/// <remarks>Unless noted otherwise, a timer is a point in game time, and the default value means unset.</remarks>
public sealed partial class GameSave
{
    /// <summary>When the next island event check is due.</summary>
    public static DateTime IslandEventTimer
    {
        get => Island(island => island.islandEventTimer);
        // Like the other plain setters here, this changes only the save in memory and drops the
        // value when there is no save. Storing it for good is left to a later save.
        set => Instance?.islandGenericSave.islandEventTimer = value;
    }

    /// <summary>
    /// A moment in the past, not a due time: CurrentForcedEventTime adds the crisis hours to it.
    /// </summary>
    public static DateTime IslandEventLast
    {
        get => Island(island => island.islandEventLast);
        set => Instance?.islandGenericSave.islandEventLast = value;
    }

    /// <summary>When the next dating email is due; unset if there won't be one.</summary>
    public static DateTime DatingTimer
    {
        get => Island(island => island.datingTimer);
        set => Instance?.islandGenericSave.datingTimer = value;
    }

    /// <summary>
    /// CurrentWeatherEventTime turns positive once game time has passed this moment.
    /// </summary>
    public static DateTime WeatherTimer
    {
        get => Island(island => island.weatherTimer);
        set => Instance?.islandGenericSave.weatherTimer = value;
    }

    /// <summary>
    /// Compared with game time by CurrentMalfunctionTime: a value two hours ahead reads there as
    /// minus two hours.
    /// </summary>
    public static DateTime MalfunctionTimer
    {
        get => Island(island => island.malfunctionTimer);
        set => Instance?.islandGenericSave.malfunctionTimer = value;
    }

    /// <summary>Zero while no child is at college.</summary>
    public static DateTime CollegeKidEmailTimer
    {
        get => Island(island => island.collegeKidEmailTimer);
        set => Instance?.islandGenericSave.collegeKidEmailTimer = value;
    }

    public static DateTime BabyTimer
    {
        get => Island(island => island.babyTimer);
        set => Instance?.islandGenericSave.babyTimer = value;
    }

    public static DateTime FoodClubTimer
    {
        get => Island(island => island.foodClubTimer);
        set => Instance?.islandGenericSave.foodClubTimer = value;
    }

    /// <summary>Zero when no adoption is under way.</summary>
    public static DateTime AdoptionTimer
    {
        get => Island(island => island.adoptionTimer);
        set => Instance?.islandGenericSave.adoptionTimer = value;
    }

    /// <summary>End of the day in which groceries count for the goal.</summary>
    public static DateTime PyramidAchievementTimer
    {
        get => Island(island => island.pyramidAchievementTimer);
        set => Instance?.islandGenericSave.pyramidAchievementTimer = value;
    }

    /// <summary>
    /// Set by ResetEmailTimer to an hour before the present, so that CurrentEmailToPlayerTime reads
    /// as overdue at once.
    /// </summary>
    public static DateTime EmailToPlayerTimer
    {
        get => Island(island => island.writeEmailToPlayerTimer);
        set => Instance?.islandGenericSave.writeEmailToPlayerTimer = value;
    }

    /// <summary>Measured in play time.</summary>
    public static DateTime GGFlickeringLightsTimer
    {
        // CurrentGGFlickeringLightsTimerTime subtracts this from ActualTimePlayed, so a new value
        // must be built from ActualTimePlayed too. A calendar date would lie centuries ahead of
        // any play time and never come due.
        get => Island(island => island.ggFlickeringLightsTimer);
        set => Instance?.islandGenericSave.ggFlickeringLightsTimer = value;
    }

    /// <summary>
    /// Holds a point in game time, not a number of days; CurrentGGPlayingTimerInDaysTime gives the
    /// span since then.
    /// </summary>
    public static DateTime GGPlayingTimerInDays
    {
        get => Island(island => island.ggPlayingTimerInDays);
        set => Instance?.islandGenericSave.ggPlayingTimerInDays = value;
    }

    /// <summary>By the server's clock. Households of earlier versions hold the device's time.</summary>
    public static DateTime LastDayAdsWatched
    {
        get => Island(island => island.lastDayAdsWatched);
        set => Instance?.islandGenericSave.lastDayAdsWatched = value;
    }

    /// <summary>Time played in every scene, counted from the zero date.</summary>
    public static DateTime ActualTimePlayed
    {
        // A duration kept as a date: ninety minutes of play is 01:30 on the first day of year 1.
        // The default value therefore means that nothing has been played yet, not that a timer is
        // unset.
        get => Island(island => island.actualTimePlayed);
        set => Instance?.islandGenericSave.actualTimePlayed = value;
    }

    /// <summary>
    /// Has a field of its own, so setting it leaves ActualTimePlayed as it was. Code that advances
    /// both must write both.
    /// </summary>
    public static DateTime HouseTimePlayed
    {
        get => Island(island => island.houseTimePlayed);
        set => Instance?.islandGenericSave.houseTimePlayed = value;
    }

    public static DateTime ResortTimePlayed
    {
        get => Island(island => island.resortTimePlayed);
        set => Instance?.islandGenericSave.resortTimePlayed = value;
    }

    public static DateTime TripTimePlayed
    {
        get => Island(island => island.tripTimePlayed);
        set => Instance?.islandGenericSave.tripTimePlayed = value;
    }

    /// <summary>
    /// CurrentCropTime measures from this moment in game time and stays at zero while it is unset.
    /// </summary>
    public static DateTime IslandCropTimer
    {
        get => Island(island => island.islandCropTimer);
        set => Instance?.islandGenericSave.islandCropTimer = value;
    }

    /// <summary>
    /// The start of a span rather than its end: CurrentIslandRainTime gives the game time gone by
    /// since then.
    /// </summary>
    public static DateTime IslandRainStartTimer
    {
        get => Island(island => island.islandRainStartTimer);
        set => Instance?.islandGenericSave.islandRainStartTimer = value;
    }

    /// <summary>
    /// One value serves both houses, whereas GarbageTimer is kept for each house.
    /// </summary>
    public static DateTime GarbageTodoTimer
    {
        get => Island(island => island.garbageTodoTimer);
        set => Instance?.islandGenericSave.garbageTodoTimer = value;
    }

    /// <summary>End of the time in which the player isn't asked again for a rating.</summary>
    public static DateTime ReviewTimer
    {
        get => Island(island => island.reviewTimer);
        set => Instance?.islandGenericSave.reviewTimer = value;
    }

    /// <summary>
    /// Independent of ReviewTimer: setting either one leaves the other alone.
    /// </summary>
    public static DateTime RatingViewedTimer
    {
        get => Island(island => island.ratingViewedTimer);
        set => Instance?.islandGenericSave.ratingViewedTimer = value;
    }

    /// <summary>When the current stock arrived.</summary>
    public static DateTime FleaMarketStartTimer
    {
        get => Island(island => island.fleaMarketStartTimer);
        set => Instance?.islandGenericSave.fleaMarketStartTimer = value;
    }

    /// <summary>When the current stock arrived.</summary>
    public static DateTime ClothingStoreStartTimer
    {
        get => Island(island => island.clothingStoreStartTimer);
        set => Instance?.islandGenericSave.clothingStoreStartTimer = value;
    }

    /// <summary>The next midnight of the server's date, when the bank pays interest.</summary>
    public static DateTime InterestTimer
    {
        get => Island(island => island.interestTimer);
        set
        {
            // Without a save there is nothing to store, so ForceSave isn't called either.
            if (Instance is not { } save)
                return;

            // The date must be in place before ForceSave, which would otherwise store the old one.
            // Left in memory only, the new date would be lost if the game stopped before the next
            // save, and the old one would come back.
            save.islandGenericSave.interestTimer = value;
            SaveController.ForceSave();
        }
    }

    /// <summary>Measured in play time.</summary>
    public static DateTime ResortStoryTimer
    {
        // Read from the second house's save whichever house is in view, unlike the timers further
        // down that go through HouseTimer.
        get => Resort(resort => resort.storyEventTimer);
        set => Instance?.house2Save.storyEventTimer = value;
    }

    /// <summary>
    /// Belongs to the resort alone, so code running in the main house reads and writes the resort's
    /// value here.
    /// </summary>
    public static DateTime ResortSprinklerPaidTimer
    {
        get => Resort(resort => resort.sprinklerPaidTimer);
        set => Instance?.house2Save.sprinklerPaidTimer = value;
    }

    public static DateTime ResortLastApprovalUpdate
    {
        get => Resort(resort => resort.lastApprovalUpdate);
        set => Instance?.house2Save.lastApprovalUpdate = value;
    }

    // Each house has its own.
    public static DateTime GarbageTimer
    {
        // Both fields are offered and HouseTimer picks one. The two lambdas must name the same
        // timer, or the houses would disagree about what this property means.
        get => HouseTimer(resort => resort.garbageTimer, island => island.garbageTimer);
        set => SetHouseTimer(resort => resort.garbageTimer = value, island => island.garbageTimer = value);
    }

    /// <summary>
    /// The value belongs to the house in view at the moment of the call. Read in one house and
    /// written back in the other, it would overwrite the other maid's timer.
    /// </summary>
    public static DateTime MaidTimer
    {
        get => HouseTimer(resort => resort.maidTimer, island => island.maidTimer);
        set => SetHouseTimer(resort => resort.maidTimer = value, island => island.maidTimer = value);
    }

    /// <summary>
    /// Kept apart from MaidTimer, so setting one doesn't move the other.
    /// </summary>
    public static DateTime MaidPaidTimer
    {
        get => HouseTimer(resort => resort.maidPaidTimer, island => island.maidPaidTimer);
        set => SetHouseTimer(resort => resort.maidPaidTimer = value, island => island.maidPaidTimer = value);
    }

    public static DateTime GardenerTimer
    {
        get => HouseTimer(resort => resort.gardenerTimer, island => island.gardenerTimer);
        set => SetHouseTimer(resort => resort.gardenerTimer = value, island => island.gardenerTimer = value);
    }

    /// <summary>
    /// As with the maid, a separate value from GardenerTimer, and one for each house.
    /// </summary>
    public static DateTime GardenerPaidTimer
    {
        get => HouseTimer(resort => resort.gardenerPaidTimer, island => island.gardenerPaidTimer);
        set => SetHouseTimer(resort => resort.gardenerPaidTimer = value, island => island.gardenerPaidTimer = value);
    }

    /// <summary>
    /// The house is asked for at each read and not remembered, so the same property can give
    /// another time right after the player changes house.
    /// </summary>
    private static DateTime HouseTimer(Func<House2Save, DateTime> resort, Func<IslandGenericSave, DateTime> mainHouse) =>
        GameController.IsSecondHouse() ? Resort(resort) : Island(mainHouse);

    /// <summary>
    /// Takes one assignment for each house and runs exactly one of them, chosen by the same test as
    /// in HouseTimer, so that a value written is read back while the house stays the same.
    /// </summary>
    private static void SetHouseTimer(Action<House2Save> resort, Action<IslandGenericSave> mainHouse)
    {
        if (Instance is not { } save)
            return;

        if (GameController.IsSecondHouse())
            resort(save.house2Save);
        else
            mainHouse(save.islandGenericSave);
    }
}
