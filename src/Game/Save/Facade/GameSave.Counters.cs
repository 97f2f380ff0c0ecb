using System.Globalization;
using System.Numerics;

public sealed partial class GameSave
{
    private readonly IslandGenericSave islandGenericSave = new();
    private readonly House2Save house2Save = new();

    /// <summary>The whole record, for callers that change several fields.</summary>
    public static IslandGenericSave IslandGenericSave => Instance?.islandGenericSave ?? new IslandGenericSave();

    /// <summary>The event that comes next, or whose window waits for an answer; else an empty string.</summary>
    public static string IslandEventToTrigger
    {
        get => Island(island => island.islandEventToTrigger) ?? "";
        set => SetIsland(island =>
        {
            island.islandEventToTrigger = value;
            island.shownInEvent = null;
        });
    }

    /// <summary>
    /// The unique ids of the two persons and the pet in that window, each -1 if there is none, then the age up to which it suits each of
    /// the two. Null before it opens.
    /// </summary>
    public static int[]? ShownInEvent
    {
        get => Island(island => island.shownInEvent);
        set => SetIsland(island => island.shownInEvent = value);
    }

    /// <summary>Rooms that builders were called for, until their scene is shown. They may have been removed since.</summary>
    public static List<string> UncelebratedRooms
    {
        get => Island(island => island.uncelebratedRooms) ?? [];
        set => SetIsland(island => island.uncelebratedRooms = value);
    }

    /// <summary>Events that wait in the letter box or on the phone.</summary>
    public static List<string> IslandEventPending
    {
        get => Island(island => island.islandEventPending) ?? [];
        set => SetIsland(island =>
        {
            island.islandEventPending = value;
            island.boughtEvents = island.boughtEvents.FindAll(value.Contains);
        });
    }

    /// <summary>The bought ones among them.</summary>
    public static List<string> BoughtEvents
    {
        get => Island(island => island.boughtEvents) ?? [];
        set => SetIsland(island => island.boughtEvents = value);
    }

    /// <summary>The bought event whose window waits for an answer, or "". It is paid back if it can't be shown again.</summary>
    public static string ShownBoughtEvent
    {
        get => Island(island => island.shownBoughtEvent) ?? "";
        set => SetIsland(island => island.shownBoughtEvent = value);
    }

    /// <summary>Bought events that are still to be chosen. They are paid back if the game ends before.</summary>
    public static int OwedEvents
    {
        get => Island(island => island.owedEvents);
        set => SetIsland(island => island.owedEvents = value);
    }

    public static int DatingAttempts
    {
        get => Island(island => island.datingAttempts);
        set => SetIsland(island => island.datingAttempts = value);
    }

    public static bool AdoptionPending
    {
        get => Island(island => island.adoptionPending);
        set => SetIsland(island => island.adoptionPending = value);
    }

    /// <summary>The kinds of groceries bought today.</summary>
    public static bool[] PyramidAchievement
    {
        get => Island(island => island.pyramidAchievement) ?? new bool[4];
        set => SetIsland(island => island.pyramidAchievement = value);
    }

    /// <summary>The food groups eaten from organic groceries.</summary>
    public static bool[] NutritionSnobAchievement
    {
        get => Island(island => island.nutritionSnobAchievement) ?? new bool[4];
        set => SetIsland(island => island.nutritionSnobAchievement = value);
    }

    public static bool FirstEmailToPlayerWritten
    {
        get => Island(island => island.firstEmailToPlayerWritten);
        set => SetIsland(island => island.firstEmailToPlayerWritten = value);
    }

    public static int GhostGirlCount
    {
        get => Island(island => island.ggAppearanceCount);
        set => SetIsland(island => island.ggAppearanceCount = value);
    }

    /// <summary>How often the lights have flickered since the ghost girl's last haunting.</summary>
    public static int GGFlickeringLightsCount
    {
        get => Island(island => island.ggFlickeringLightsCount);
        set => SetIsland(island => island.ggFlickeringLightsCount = value);
    }

    public static int KitchenGarbageCount
    {
        get => Island(island => island.kitchenGarbageCount);
        set => SetIsland(island => island.kitchenGarbageCount = value);
    }

    public static int ResortGarbageCount
    {
        get => Island(island => island.resortGarbageCount);
        set => SetIsland(island => island.resortGarbageCount = value);
    }

    public static int SockPileCount
    {
        get => Island(island => island.sockPileCount);
        set => SetIsland(island => island.sockPileCount = value);
    }

    public static string LaundryBasketID
    {
        get => Island(island => island.laundryBasketID) ?? "";
        set => SetIsland(island => island.laundryBasketID = value);
    }

    public static int AdsWatchedToday
    {
        get => Island(island => island.adsWatchedToday);
        set => SetIsland(island => island.adsWatchedToday = value);
    }

    public static float IslandRainFor
    {
        get => Island(island => island.islandRainFor);
        set => SetIsland(island => island.islandRainFor = value);
    }

    public static float IslandRainIntensity
    {
        get => Island(island => island.islandRainIntensity);
        set => SetIsland(island => island.islandRainIntensity = value);
    }

    public static float IslandCloudIntensity
    {
        get => Island(island => island.islandCloudAmount);
        set => SetIsland(island => island.islandCloudAmount = value);
    }

    public static string NextResortStoryEvent
    {
        get => Resort(resort => resort.nextStoryEvent) ?? "";
        set => SetResort(resort => resort.nextStoryEvent = value);
    }

    public static int ResortPopularity
    {
        get => Resort(resort => resort.popularity);
        set => SetResort(resort => resort.popularity = value);
    }

    public static bool ResortVisited
    {
        get => Resort(resort => resort.visited);
        set => SetResort(resort => resort.visited = value);
    }

    public static bool ResortUnlocked => Resort(resort => resort.unlocked);

    /// <summary>Where persons stand to use the laundry basket.</summary>
    public static Vector3 LaundryBasketLoc
    {
        get => LaundryBasket.ChosenBasket is { } basket ? basket.GetStepPosition() : Island(island => island.laundryBasketLoc);
        set => SetIsland(island => island.laundryBasketLoc = value);
    }

    /// <returns>The whole minutes in a play time counter.</returns>
    public static string GetMinutesStringFromDateTimeCounter(DateTime counter) =>
        ((int)(counter - default(DateTime)).TotalMinutes).ToString(CultureInfo.InvariantCulture);

    private static T? Island<T>(Func<IslandGenericSave, T> read) => Instance is { } save ? read(save.islandGenericSave) : default;

    private static T? Resort<T>(Func<House2Save, T> read) => Instance is { } save ? read(save.house2Save) : default;

    private static void SetIsland(Action<IslandGenericSave> write)
    {
        if (Instance?.islandGenericSave is not { } island)
            return;

        write(island);
        island.SendToSave();
    }

    private static void SetResort(Action<House2Save> write)
    {
        if (Instance?.house2Save is not { } resort)
            return;

        write(resort);
        resort.SendToSave();
    }
}
