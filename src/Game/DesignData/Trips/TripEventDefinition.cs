/// <summary>One place that a family can travel to.</summary>
public partial class TripEventDefinition
{
    public string id = "";
    public string sceneId = "";
    public string mapIcon = "";
    public string mapPromptImage = "";
    public List<string> nodeList = [];
    public List<string> hubList = [];
    public List<string> interactiveDecorationList = [];

    /// <summary>Without the leading "ft_"; empty for the common travel object.</summary>
    public string intObjName = "";
    public List<string> hotspotList = [];
    public bool peepPickUpEnabled;
    public bool scoldAndPraiseEnabled;
    public bool kidsPresent;
    public bool travelFundsEnabled;
    public int suggestedTravelFunds;
    public int maxTravelFunds;

    /// <summary>Seconds before the next trip.</summary>
    public int cooldown;
    public string skipCooldownCostType = "";
    public int skipCooldownHourlyCost;

    /// <summary>Minutes.</summary>
    public int tripTimer;

    /// <summary>How many minutes before the end of the stay it is announced.</summary>
    public int tripTimerWarning;
    public string tripCollectionIDs = "";
    public List<behavioursAndWeights> validBehavioursAndWeights = [];
    public string pushNotificationLocID = "";
    public List<string> spawnLocationTable = [];
    public string specialMusic = "";

    /// <summary>An empty name or icon hides the points; an absent one doesn't.</summary>
    public string? tripPointName;
    public string? tripPointIcon;
    public List<PointsAndRewards> pointRewardsList = [];
    public string[] spawnableCollectibles = [];
    public CollectibleSpawnInfo? collectionSpawnData;
    public int commonWeight;
    public int uncommonWeight;
    public int rareWeight;
    public string sceneBundle = "";
    public string dataBundle = "";
    public string sharedMapBundle = "";
    public List<string> rewardList = [];
    public bool coinReward;
}
