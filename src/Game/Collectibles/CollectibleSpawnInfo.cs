/// <summary>When collectibles appear, and for how long.</summary>
public class CollectibleSpawnInfo
{
    /// <summary>Minutes of game time in a house, seconds on a trip.</summary>
    public double timeBetween;
    public double maxTimeBetween;

    /// <summary>Percent.</summary>
    public double chanceToSpawn;

    /// <summary>How many percent of the finds at home are what the running season's collection lacks.</summary>
    public int chanceOfSeason;

    /// <summary>How many percent of the finds at home are what the to-do list asks for, as long as it asks for any.</summary>
    public int chanceOfWanted;

    /// <summary>Minutes of game time.</summary>
    public double timeOnMap;

    /// <summary>Sprite name by location.</summary>
    public Dictionary<string, string> icons = [];
}
