using Engine;

public partial class CollectiblesManager : Component
{
    /// <summary>Those of the houses, the live events and the trips.</summary>
    public static IEnumerable<CollectionProperties> CombinedCollections => [];

    public static void LoadCollectibles()
    {
    }
}
