using Newtonsoft.Json;

namespace ContentBuilder.Tables;

/// <summary>A family trip as its author writes it; the rest of its record is derived from that.</summary>
[JsonObject(MissingMemberHandling = MissingMemberHandling.Error)]
internal sealed record Trip(
    [property: JsonRequired] string Id, [property: JsonRequired] string Scene, [property: JsonRequired] string Picture,
    [property: JsonRequired] string Points, [property: JsonRequired] string PointIcon, string? Music,
    int Minutes, int Funds, int MaxFunds, int SkipPerHour,
    [property: JsonRequired] Dictionary<int, string> Rewards)
{
    private const int SecondsBetweenTrips = 4 * 3600;

    public object Record(IEnumerable<string> finds) => new
    {
        id = Id,
        sceneId = Scene,
        mapIcon = Picture,
        peepPickUpEnabled = true,
        scoldAndPraiseEnabled = true,
        kidsPresent = true,
        travelFundsEnabled = true,
        suggestedTravelFunds = Funds,
        maxTravelFunds = MaxFunds,
        cooldown = SecondsBetweenTrips,
        skipCooldownCostType = "CN",
        skipCooldownHourlyCost = SkipPerHour,
        tripTimer = Minutes,
        tripTimerWarning = 3,
        tripCollectionIDs = Id,
        spawnLocationTable = Enumerable.Range(1, 12).Select(spot => $"Spawn{spot}"),
        tripPointName = Id + "Points",
        tripPointIcon = PointIcon,
        specialMusic = Music ?? "",
        pointRewardsList = Rewards.Select(pair => new { points = pair.Key, reward = pair.Value }),
        collectionSpawnData = new
        {
            timeBetween = 60,
            maxTimeBetween = 120,
            chanceToSpawn = 100,
            timeOnMap = 20,
            icons = new Dictionary<string, string> { ["Trip"] = Picture },
        },
        spawnableCollectibles = finds,
        commonWeight = 60,
        uncommonWeight = 25,
        rareWeight = 8,
        rewardList = Rewards.Values,
        coinReward = true,
    };
}
