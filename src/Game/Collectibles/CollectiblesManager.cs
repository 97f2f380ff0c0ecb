using Engine;

public partial class CollectiblesManager : Component
{
    /// <summary>The collections of the houses, live events and trips.</summary>
    public static IEnumerable<CollectionProperties> CombinedCollections => [];

    /// <summary>The amount of debris in the house and garden.</summary>
    public static int DebrisCount => 0;

    /// <summary>Weeds on the map.</summary>
    public static int weedCount { get; private set; }

    public static void SellOrUnlockCollectible(string collection, int number)
    {
    }

    /// <summary>The total number of collectibles in the game.</summary>
    public static int GetTotalCollectiblesCount() => 0;

    public static int GetNumAcquiredInCollection(string collection) => 0;

    /// <summary>Whether the saved collectibles and weeds have been placed.</summary>
    public static bool HasLoaded { get; private set; }

    /// <summary>Removes rubbish under a new room.</summary>
    public static void UpdateTrashWithRoomChanges(bool roomAdded, bool roomRemoved)
    {
    }

    public static void LoadCollectibles()
    {
    }

    /// <summary>Spawns collectibles and rubbish; called once per frame.</summary>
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
