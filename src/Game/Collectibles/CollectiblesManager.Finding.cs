using Navigation;

// Queries for collectibles and rubbish.
public partial class CollectiblesManager
{
    /// <summary>The names of a collection's collectibles.</summary>
    public static List<string> GetCollectionCollectibles(string collection) => [];

    /// <returns>The nearest collectible of a kind, or null.</returns>
    public static InteractiveObject? FindNearestCollectible(System.Numerics.Vector3 from, string kind, string collection, string id) =>
        null;

    /// <returns>The nearest piece of rubbish that the maid may take, or null.</returns>
    public static InteractiveObject? FindNearestTrashMaid(System.Numerics.Vector3 from) => null;

    /// <summary>How many pieces of rubbish the maid can take.</summary>
    public static int TrashCountMaid() => 0;

    public static void SpawnCollectibleAt(string id, HvNode? node)
    {
    }

    public static void SpawnTrash(string kind, bool isIndoors)
    {
    }

    public static void UnlockCollectable(string collection, int number)
    {
    }
}
