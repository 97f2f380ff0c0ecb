/// <summary>When collectibles appear, and for how long.</summary>
public class CollectibleSpawnInfo
{
    /// <summary>Minutes of game time in a house, seconds on a trip.</summary>
    public double timeBetween;
    public double maxTimeBetween;

    /// <summary>Percent.</summary>
    public double chanceToSpawn;

    /// <summary>Minutes of game time.</summary>
    public double timeOnMap;

    /// <summary>Sprite name by location.</summary>
    public Dictionary<string, string> icons = [];
}
