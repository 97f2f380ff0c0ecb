/// <summary>One collection.</summary>
public class CollectionProperties
{
    public string name = "";
    public string title = "";

    /// <summary>Weathers in which its items appear; <see cref="EWeather.None"/> for all.</summary>
    public List<EWeather> weatherReq = [];
    public bool isEventCollection;
    public bool canSpawnMoreThanOnce;
    public List<Collectible> allCollectibles = [];
    public int minVersion;
    public string rewardDesc = "";
    public string reward = "";
    public string icon = "";
    public string familyTrip = "";

    /// <summary>Whether it belongs to a live event or a trip.</summary>
    public bool IsTimeLimited => isEventCollection || !string.IsNullOrEmpty(familyTrip);
}
