/// <summary>How fast a house gets dirty.</summary>
public class GarbageDefaults
{
    /// <summary>Minutes of game time between two pieces, by the number of persons.</summary>
    public List<int> SpawnTimes = [];
    public List<ItemWeight> GarbageSpawnWeights = [];
    public int OfflineGarbageSpawnCap;

    /// <summary>In a house that holds so many pieces, nothing new falls.</summary>
    public int GarbageLimit = 12;
    public int StartWeed;
    public int StartWrapper;
    public int StartSocks;
    public int StartSmudge;
    public int GarbageCanMax = 20;
}
