using Navigation;

// What persons look for, and what they leave behind.
public partial class CollectiblesManager
{
    /// <summary>The finds of a collection, by their names.</summary>
    public static List<string> GetCollectionCollectibles(string collection) => [];

    /// <returns>The nearest find of a kind, or null.</returns>
    public static InteractiveObject? FindNearestCollectible(System.Numerics.Vector3 from, string kind, string collection, string id) => null;

    /// <returns>The nearest piece of rubbish that the maid may take, or null.</returns>
    public static InteractiveObject? FindNearestTrashMaid(System.Numerics.Vector3 from) => null;

    /// <summary>How much rubbish lies about for the maid.</summary>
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
