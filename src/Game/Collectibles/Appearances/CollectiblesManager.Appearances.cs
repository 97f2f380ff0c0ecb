using System.Numerics;
using Engine;

// The registry of the objects that appearance groups show.
public sealed partial class CollectiblesManager
{
    private readonly Dictionary<string, CollectibleObject> m_collectibles = [];

    private static Dictionary<string, CollectibleObject> Registry
    {
        get
        {
            if (!Exists())
                Log.Warning("Missing instance of CollectiblesManager");
            return Live?.m_collectibles ?? [];
        }
    }

    public static void RegisterCollectible(CollectibleObject collectible) => Registry[collectible.Identifier] = collectible;

    public static void ActivateCollectible(CollectibleItemDefinition itemDef, Vector2 position)
    {
        if (Registry.TryGetValue(itemDef.id, out CollectibleObject? collectible))
            collectible.Activate(position);
        else
            Log.Warning($"Could not find collectible: {itemDef.id}");
    }

    public static void DeactivateCollectible(CollectibleItemDefinition itemDef) => Registry.GetValueOrDefault(itemDef.id)?.Deactivate();

    /// <summary>Grants every item that waits for the object that was taken.</summary>
    public static void ItemAcquired(string itemId)
    {
        List<CollectibleItemDefinition> affected =
            DataStorage.CollectibleItems.FindAll(item => item.requiredItem == itemId && GameSave.GetInventoryItem(item.id) is null);
        foreach (CollectibleItemDefinition item in affected)
        {
            GameSave.GainItem(item.id, "collectible", 1);
            GameSave.AddUnviewedCollectible(item.id);
            AnalyticSystem.ReportEvent("COLLECTIBLES.COLLECTIBLE_FOUND", new Dictionary<string, object>
            {
                ["itemID"] = item.id,
                ["collectionID"] = item.collection,
                ["collected"] = GetNumAcquiredInCollection(item.collection),
            });
        }

        if (affected.Count > 0)
            EventManager.Game.OnCollectiblesUpdated();
    }
}
