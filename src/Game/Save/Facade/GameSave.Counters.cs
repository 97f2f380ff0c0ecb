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
        set
        {
            Instance?.islandGenericSave.islandEventToTrigger = value;
            ShownInEvent = null;
        }
    }

    /// <summary>What was drawn for the event in that window, see <see cref="EventDraw"/>. Null before it opens.</summary>
    public static int[]? ShownInEvent
    {
        get => Island(island => island.shownInEvent);
        set => Instance?.islandGenericSave.shownInEvent = value;
    }

    /// <summary>Rooms that builders were called for, until their scene is shown. They may have been removed since.</summary>
    public static List<string> UncelebratedRooms
    {
        get => Island(island => island.uncelebratedRooms) ?? [];
        set => Instance?.islandGenericSave.uncelebratedRooms = value;
    }

    /// <summary>Events that wait in the letter box or on the phone.</summary>
    public static List<string> IslandEventPending
    {
        get => Island(island => island.islandEventPending) ?? [];
        set
        {
            Instance?.islandGenericSave.islandEventPending = value;
            BoughtEvents = BoughtEvents.FindAll(value.Contains);
            foreach (string gone in DrawnLetters.Keys.Except(value).ToList())
                DrawnLetters.Remove(gone);
        }
    }

    /// <summary>The bought ones among them.</summary>
    public static List<string> BoughtEvents
    {
        get => Island(island => island.boughtEvents) ?? [];
        set => Instance?.islandGenericSave.boughtEvents = value;
    }

    /// <summary>What was drawn for the pending letters that somebody has opened, see <see cref="EventDraw"/>.</summary>
    public static Dictionary<string, int[]> DrawnLetters => Island(island => island.drawnLetters) ?? [];

    /// <summary>The bought event whose window waits for an answer, or "". It is paid back if it can't be shown again.</summary>
    public static string ShownBoughtEvent
    {
        get => Island(island => island.shownBoughtEvent) ?? "";
        set => Instance?.islandGenericSave.shownBoughtEvent = value;
    }

    /// <summary>Bought events that are still to be chosen. They are paid back if the game ends before.</summary>
    public static int OwedEvents
    {
        get => Island(island => island.owedEvents);
        set => Instance?.islandGenericSave.owedEvents = value;
    }

    public static int DatingAttempts
    {
        get => Island(island => island.datingAttempts);
        set => Instance?.islandGenericSave.datingAttempts = value;
    }

    public static bool AdoptionPending
    {
        get => Island(island => island.adoptionPending);
        set => Instance?.islandGenericSave.adoptionPending = value;
    }

    /// <summary>The kinds of groceries bought today.</summary>
    public static bool[] PyramidAchievement
    {
        get => Island(island => island.pyramidAchievement) ?? new bool[4];
        set => Instance?.islandGenericSave.pyramidAchievement = value;
    }

    /// <summary>The food groups eaten from organic groceries.</summary>
    public static bool[] NutritionSnobAchievement
    {
        get => Island(island => island.nutritionSnobAchievement) ?? new bool[4];
        set => Instance?.islandGenericSave.nutritionSnobAchievement = value;
    }

    public static bool FirstEmailToPlayerWritten
    {
        get => Island(island => island.firstEmailToPlayerWritten);
        set => Instance?.islandGenericSave.firstEmailToPlayerWritten = value;
    }

    public static int GhostGirlCount
    {
        get => Island(island => island.ggAppearanceCount);
        set => Instance?.islandGenericSave.ggAppearanceCount = value;
    }

    /// <summary>How often the lights have flickered since the ghost girl's last haunting.</summary>
    public static int GGFlickeringLightsCount
    {
        get => Island(island => island.ggFlickeringLightsCount);
        set => Instance?.islandGenericSave.ggFlickeringLightsCount = value;
    }

    public static int KitchenGarbageCount
    {
        get => Island(island => island.kitchenGarbageCount);
        set => Instance?.islandGenericSave.kitchenGarbageCount = value;
    }

    public static int ResortGarbageCount
    {
        get => Island(island => island.resortGarbageCount);
        set => Instance?.islandGenericSave.resortGarbageCount = value;
    }

    public static int SockPileCount
    {
        get => Island(island => island.sockPileCount);
        set => Instance?.islandGenericSave.sockPileCount = value;
    }

    public static string LaundryBasketID
    {
        get => Island(island => island.laundryBasketID) ?? "";
        set => Instance?.islandGenericSave.laundryBasketID = value;
    }

    public static int AdsWatchedToday
    {
        get => Island(island => island.adsWatchedToday);
        set => Instance?.islandGenericSave.adsWatchedToday = value;
    }

    public static float IslandRainFor
    {
        get => Island(island => island.islandRainFor);
        set => Instance?.islandGenericSave.islandRainFor = value;
    }

    public static float IslandRainIntensity
    {
        get => Island(island => island.islandRainIntensity);
        set => Instance?.islandGenericSave.islandRainIntensity = value;
    }

    public static float IslandCloudIntensity
    {
        get => Island(island => island.islandCloudAmount);
        set => Instance?.islandGenericSave.islandCloudAmount = value;
    }

    public static string NextResortStoryEvent
    {
        get => Resort(resort => resort.nextStoryEvent) ?? "";
        set => Instance?.house2Save.nextStoryEvent = value;
    }

    public static int ResortPopularity
    {
        get => Resort(resort => resort.popularity);
        set => Instance?.house2Save.popularity = value;
    }

    public static bool ResortVisited
    {
        get => Resort(resort => resort.visited);
        set => Instance?.house2Save.visited = value;
    }

    public static bool ResortUnlocked => Resort(resort => resort.unlocked);

    /// <summary>Where persons stand to use the laundry basket.</summary>
    public static Vector3 LaundryBasketLoc
    {
        get => LaundryBasket.ChosenBasket is { } basket ? basket.GetStepPosition() : Island(island => island.laundryBasketLoc);
        set => Instance?.islandGenericSave.laundryBasketLoc = value;
    }

    /// <returns>The whole minutes in a play time counter.</returns>
    public static string GetMinutesStringFromDateTimeCounter(DateTime counter) =>
        ((int)(counter - default(DateTime)).TotalMinutes).ToString(CultureInfo.InvariantCulture);

    private static T? Island<T>(Func<IslandGenericSave, T> read) => Instance is { } save ? read(save.islandGenericSave) : default;

    private static T? Resort<T>(Func<House2Save, T> read) => Instance is { } save ? read(save.house2Save) : default;
}
