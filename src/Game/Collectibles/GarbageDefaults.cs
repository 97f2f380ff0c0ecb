/// <summary>How fast a house gets dirty.</summary>
public class GarbageDefaults
{
    /// <summary>Minutes of game time between two pieces, by the number of persons.</summary>
    public List<int> SpawnTimes = [];
    public List<ItemWeight> GarbageSpawnWeights = [];
    public int OfflineGarbageSpawnCap;

    /// <summary>While so many pieces lie on the floors, nothing more falls by itself.</summary>
    public int GarbageLimit = 12;

    /// <summary>While so many weeds stand in the garden, no more come up.</summary>
    public int WeedLimit = 6;
    public int StartWeed;
    public int StartWrapper;
    public int StartSocks;
    public int StartSmudge;
    public int GarbageCanMax = 20;
}
