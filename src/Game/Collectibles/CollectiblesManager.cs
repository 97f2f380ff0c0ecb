using Engine;

public partial class CollectiblesManager : Component
{
    /// <summary>Those of the houses, the live events and the trips.</summary>
    public static IEnumerable<CollectionProperties> CombinedCollections => [];

    /// <summary>What lies about in the house and in the garden.</summary>
    public static int DebrisCount => 0;

    public static void SellOrUnlockCollectible(string collection, int number)
    {
    }

    public static void LoadCollectibles()
    {
    }
}
