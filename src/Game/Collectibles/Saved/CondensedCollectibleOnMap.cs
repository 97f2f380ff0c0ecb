using System.Numerics;

/// <summary>A collectible lying in a house.</summary>
public class CondensedCollectibleOnMap
{
    public Vector3 place;
    public string collectionName = "";
    public int collectionNum;

    /// <summary>Game time.</summary>
    public DateTime timeSpawned;

    /// <summary>Somebody has begun to carry it home. From then on it doesn't expire.</summary>
    public bool isPickedUp;
}
