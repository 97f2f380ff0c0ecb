using System.Numerics;
using System.Runtime.Serialization;

/// <summary>The household's timers and counters. A zero date means unset.</summary>
public partial class IslandGenericSave
{
    internal const string Key = "islandGenericSave";

    public DateTime islandEventTimer;
    public DateTime writeEmailToPlayerTimer;
    public DateTime islandEventLast;
    public DateTime islandCropTimer;
    public DateTime islandRainStartTimer;
    public DateTime fleaMarketStartTimer;
    public DateTime clothingStoreStartTimer;
    public DateTime garbageTimer;
    public DateTime garbageTodoTimer;
    public DateTime reviewTimer;
    public DateTime ratingViewedTimer;
    public DateTime maidTimer;
    public DateTime maidPaidTimer;
    public DateTime adoptionTimer;
    public DateTime pyramidAchievementTimer;
    public DateTime gardenerTimer;
    public DateTime gardenerPaidTimer;
    public DateTime datingTimer;
    public DateTime weatherTimer;
    public DateTime interestTimer;
    public DateTime malfunctionTimer;
    public DateTime collegeKidEmailTimer;

    /// <summary>Time played in every scene, counted from the zero date; the next three are its parts.</summary>
    public DateTime actualTimePlayed;
    public DateTime houseTimePlayed;
    public DateTime resortTimePlayed;
    public DateTime tripTimePlayed;
    public DateTime babyTimer;
    public DateTime foodClubTimer;
    public Vector3 laundryBasketLoc;
    public bool[] pyramidAchievement = new bool[4];
    public bool[] nutritionSnobAchievement = new bool[4];
    public string laundryBasketID = "";
    public bool firstEmailToPlayerWritten;
    public int datingAttempts;
    public int sockPileCount;
    public int kitchenGarbageCount;
    public int resortGarbageCount;
    public float islandRainFor;
    public float islandRainIntensity;
    public string islandEventToTrigger = "";
    public int[]? shownInEvent;
    public float islandCloudAmount;

    /// <summary>The next id for a person or pet.</summary>
    public int nextValidUniqueId;
    public List<string> islandEventPending = [];

    /// <summary>Those of the pending events that the player has bought.</summary>
    public List<string> boughtEvents = [];
    public Dictionary<string, int[]> drawnLetters = [];
    public string shownBoughtEvent = "";
    public int owedEvents;
    public List<string> uncelebratedRooms = [];
    public int chapter = 1;
    public int adsWatchedToday;
    public DateTime lastDayAdsWatched;
    public bool showReview;
    public bool reviewTapped;
    public string?[]? fleaMarketItems;
    public string?[]? clothingStoreItems;
    public bool adoptionPending;
    public bool reviewPrompted;
    public bool reviewCompleted;
    public bool alternateRating;
    public int reviewCompletedVersion;
    public int numRatingViewedLifetime;
    public VillagerCareerData? villagerCareerData = new();

    /// <summary>Measured in play time.</summary>
    public DateTime ggFlickeringLightsTimer;
    public DateTime ggPlayingTimerInDays;
    public int ggFlickeringLightsCount;

    /// <summary>The jobs of the repair workers who are paid and not yet done.</summary>
    public string[]? calledRepairs;
    public int pupil = -1;
    public int ggAppearanceCount;
    public Dictionary<WorldState, int> worldStates = [];

    public void Load(Dictionary<string, SaveValue> data) => SaveSection.Load(data, Key, this);

    [OnDeserialized]
    private void FillUp(StreamingContext context)
    {
        Array.Resize(ref pyramidAchievement, 4);
        Array.Resize(ref nutritionSnobAchievement, 4);
    }

    public void SendToSave()
    {
        SaveSection.Send(Key, this);
        SaveController.SaveGame();
    }

    /// <summary>Returns an id never used before in this save.</summary>
    public int GetFreeVillagerUniqueID()
    {
        int free = nextValidUniqueId++;
        SendToSave();
        if (GameSave.FamilyTree.CurrentGeneration >= 1)
            SaveController.ForceSave();
        return free;
    }

    /// <summary>Makes sure that this id isn't handed out again.</summary>
    public void UpdateUniqueID(int id)
    {
        if (id < nextValidUniqueId)
            return;

        nextValidUniqueId = id + 1;
        SendToSave();
        SaveController.ForceSave();
    }
}
