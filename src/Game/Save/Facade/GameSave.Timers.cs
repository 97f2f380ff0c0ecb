/// <remarks>Unless noted otherwise, a timer is a point in game time, and the default value means unset.</remarks>
public sealed partial class GameSave
{
    /// <summary>When the next island event check is due.</summary>
    public static DateTime IslandEventTimer
    {
        get => Island(island => island.islandEventTimer);
        set => SetIsland(island => island.islandEventTimer = value);
    }

    public static DateTime IslandEventLast
    {
        get => Island(island => island.islandEventLast);
        set => SetIsland(island => island.islandEventLast = value);
    }

    /// <summary>When the next dating email is due; unset if there won't be one.</summary>
    public static DateTime DatingTimer
    {
        get => Island(island => island.datingTimer);
        set => SetIsland(island => island.datingTimer = value);
    }

    public static DateTime WeatherTimer
    {
        get => Island(island => island.weatherTimer);
        set => SetIsland(island => island.weatherTimer = value);
    }

    public static DateTime MalfunctionTimer
    {
        get => Island(island => island.malfunctionTimer);
        set => SetIsland(island => island.malfunctionTimer = value);
    }

    /// <summary>Zero while no child is at college.</summary>
    public static DateTime CollegeKidEmailTimer
    {
        get => Island(island => island.collegeKidEmailTimer);
        set => SetIsland(island => island.collegeKidEmailTimer = value);
    }

    /// <summary>From when on somebody may think of another birthday party.</summary>
    public static DateTime BirthdayPartyTimer
    {
        get => Island(island => island.birthdayPartyTimer);
        set => SetIsland(island => island.birthdayPartyTimer = value);
    }

    public static DateTime BabyTimer
    {
        get => Island(island => island.babyTimer);
        set => SetIsland(island => island.babyTimer = value);
    }

    public static DateTime FoodClubTimer
    {
        get => Island(island => island.foodClubTimer);
        set => SetIsland(island => island.foodClubTimer = value);
    }

    /// <summary>Zero when no adoption is under way.</summary>
    public static DateTime AdoptionTimer
    {
        get => Island(island => island.adoptionTimer);
        set => SetIsland(island => island.adoptionTimer = value);
    }

    /// <summary>End of the day in which groceries count for the goal.</summary>
    public static DateTime PyramidAchievementTimer
    {
        get => Island(island => island.pyramidAchievementTimer);
        set => SetIsland(island => island.pyramidAchievementTimer = value);
    }

    public static DateTime EmailToPlayerTimer
    {
        get => Island(island => island.writeEmailToPlayerTimer);
        set => SetIsland(island => island.writeEmailToPlayerTimer = value);
    }

    /// <summary>Measured in play time.</summary>
    public static DateTime GGFlickeringLightsTimer
    {
        get => Island(island => island.ggFlickeringLightsTimer);
        set => SetIsland(island => island.ggFlickeringLightsTimer = value);
    }

    public static DateTime GGPlayingTimerInDays
    {
        get => Island(island => island.ggPlayingTimerInDays);
        set => SetIsland(island => island.ggPlayingTimerInDays = value);
    }

    /// <summary>By the server's clock. Households of earlier versions hold the device's time.</summary>
    public static DateTime LastDayAdsWatched
    {
        get => Island(island => island.lastDayAdsWatched);
        set => SetIsland(island => island.lastDayAdsWatched = value);
    }

    /// <summary>Time played in every scene, counted from the zero date.</summary>
    public static DateTime ActualTimePlayed
    {
        get => Island(island => island.actualTimePlayed);
        set => SetIsland(island => island.actualTimePlayed = value);
    }

    public static DateTime HouseTimePlayed
    {
        get => Island(island => island.houseTimePlayed);
        set => SetIsland(island => island.houseTimePlayed = value);
    }

    public static DateTime ResortTimePlayed
    {
        get => Island(island => island.resortTimePlayed);
        set => SetIsland(island => island.resortTimePlayed = value);
    }

    public static DateTime TripTimePlayed
    {
        get => Island(island => island.tripTimePlayed);
        set => SetIsland(island => island.tripTimePlayed = value);
    }

    public static DateTime IslandCropTimer
    {
        get => Island(island => island.islandCropTimer);
        set => SetIsland(island => island.islandCropTimer = value);
    }

    public static DateTime IslandRainStartTimer
    {
        get => Island(island => island.islandRainStartTimer);
        set => SetIsland(island => island.islandRainStartTimer = value);
    }

    public static DateTime GarbageTodoTimer
    {
        get => Island(island => island.garbageTodoTimer);
        set => SetIsland(island => island.garbageTodoTimer = value);
    }

    /// <summary>End of the time in which the player isn't asked again for a rating.</summary>
    public static DateTime ReviewTimer
    {
        get => Island(island => island.reviewTimer);
        set => SetIsland(island => island.reviewTimer = value);
    }

    public static DateTime RatingViewedTimer
    {
        get => Island(island => island.ratingViewedTimer);
        set => SetIsland(island => island.ratingViewedTimer = value);
    }

    /// <summary>When the current stock arrived.</summary>
    public static DateTime FleaMarketStartTimer
    {
        get => Island(island => island.fleaMarketStartTimer);
        set => SetIsland(island => island.fleaMarketStartTimer = value);
    }

    /// <summary>When the current stock arrived.</summary>
    public static DateTime ClothingStoreStartTimer
    {
        get => Island(island => island.clothingStoreStartTimer);
        set => SetIsland(island => island.clothingStoreStartTimer = value);
    }

    /// <summary>The next midnight of the server's date, when the bank pays interest.</summary>
    public static DateTime InterestTimer
    {
        get => Island(island => island.interestTimer);
        set
        {
            if (!Exists())
                return;

            SetIsland(island => island.interestTimer = value);
            SaveController.ForceSave();
        }
    }

    /// <summary>
    /// Puts off what each day brings in, for time in which nobody has grown older. Otherwise a family that naps or stays at the resort
    /// would get rich.
    /// </summary>
    public static void PutOffDailyIncome(TimeSpan span)
    {
        if (span <= TimeSpan.Zero)
            return;
        if (InterestTimer != default)
            SetIsland(island => island.interestTimer += span);
        LastDayAdsWatched += span;
    }

    /// <summary>Measured in play time.</summary>
    public static DateTime ResortStoryTimer
    {
        get => Resort(resort => resort.storyEventTimer);
        set => SetResort(resort => resort.storyEventTimer = value);
    }

    public static DateTime ResortSprinklerPaidTimer
    {
        get => Resort(resort => resort.sprinklerPaidTimer);
        set => SetResort(resort => resort.sprinklerPaidTimer = value);
    }

    public static DateTime ResortLastApprovalUpdate
    {
        get => Resort(resort => resort.lastApprovalUpdate);
        set => SetResort(resort => resort.lastApprovalUpdate = value);
    }

    // Each house has its own.
    public static DateTime GarbageTimer
    {
        get => HouseTimer(resort => resort.garbageTimer, island => island.garbageTimer);
        set => SetHouseTimer(resort => resort.garbageTimer = value, island => island.garbageTimer = value);
    }

    public static DateTime MaidTimer
    {
        get => HouseTimer(resort => resort.maidTimer, island => island.maidTimer);
        set => SetHouseTimer(resort => resort.maidTimer = value, island => island.maidTimer = value);
    }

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

    public static DateTime GardenerPaidTimer
    {
        get => HouseTimer(resort => resort.gardenerPaidTimer, island => island.gardenerPaidTimer);
        set => SetHouseTimer(resort => resort.gardenerPaidTimer = value, island => island.gardenerPaidTimer = value);
    }

    private static DateTime HouseTimer(Func<House2Save, DateTime> resort, Func<IslandGenericSave, DateTime> mainHouse) =>
        GameController.IsSecondHouse() ? Resort(resort) : Island(mainHouse);

    private static void SetHouseTimer(Action<House2Save> resort, Action<IslandGenericSave> mainHouse)
    {
        if (GameController.IsSecondHouse())
            SetResort(resort);
        else
            SetIsland(mainHouse);
    }
}
