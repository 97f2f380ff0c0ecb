using Engine;

public partial class CollectiblesManager : Component
{
    /// <summary>Those of the houses, the live events and the trips.</summary>
    public static IEnumerable<CollectionProperties> CombinedCollections => [];

    /// <summary>What lies about in the house and in the garden.</summary>
    public static int DebrisCount => 0;

    /// <summary>Weeds on the map.</summary>
    public static int weedCount { get; private set; }

    public static void SellOrUnlockCollectible(string collection, int number)
    {
    }

    /// <summary>All that can be found.</summary>
    public static int GetTotalCollectiblesCount() => 0;

    public static int GetNumAcquiredInCollection(string collection) => 0;

    /// <summary>Whether finds and weeds lie where they belong.</summary>
    public static bool HasLoaded { get; private set; }

    /// <summary>Clears away what lies under a new room.</summary>
    public static void UpdateTrashWithRoomChanges(bool roomAdded, bool roomRemoved)
    {
    }

    public static void LoadCollectibles()
    {
    }

    /// <summary>Lets things appear; once a frame.</summary>
    public static void TimedUpdate()
    {
    }

    public static void RemoveAllTrash(bool includeWeeds)
    {
    }

    public static void RemoveAllWeeds()
    {
    }
}
