using System.Numerics;

/// <summary>A collectible lying in a house.</summary>
public class CondensedCollectibleOnMap
{
    public Vector3 place;
    public string collectionName = "";
    public int collectionNum;

    /// <summary>Game time.</summary>
    public DateTime timeSpawned;
}
