using System.Numerics;
using Engine;

// The registry of the objects that appearance groups show.
public sealed partial class CollectiblesManager
{
    private readonly Dictionary<string, CollectibleObject> m_collectibles = [];

    private static CollectiblesManager? LiveOrWarn
    {
        get
        {
            if (!Exists())
                Log.Warning("Missing instance of CollectiblesManager");
            return Instance;
        }
    }

    public static void RegisterCollectible(CollectibleObject collectible) =>
        LiveOrWarn?.m_collectibles[collectible.Identifier] = collectible;

    public static void ActivateCollectible(CollectibleItemDefinition itemDef, Vector2 position)
    {
        if (LiveOrWarn is not { } manager)
            return;
        if (manager.m_collectibles.TryGetValue(itemDef.id, out CollectibleObject? collectible))
            collectible.Activate(position);
        else
            Log.Warning($"Could not find collectible: {itemDef.id}");
    }

    public static void DeactivateCollectible(CollectibleItemDefinition itemDef) =>
        LiveOrWarn?.m_collectibles.GetValueOrDefault(itemDef.id)?.Deactivate();

    /// <summary>Grants every item that waits for the object that was taken.</summary>
    public static void ItemAcquired(string itemId)
    {
        if (LiveOrWarn is not null)
            HandleItemAcquired(itemId);
    }

    private static List<CollectibleItemDefinition> GetItemsAffectedByAcquiringItem(string itemId) =>
        DataStorage.CollectibleItems.FindAll(item => item.requiredItem == itemId && GameSave.GetInventoryItem(item.id) is null);

    private static void HandleItemAcquired(string itemId)
    {
        List<CollectibleItemDefinition> affected = GetItemsAffectedByAcquiringItem(itemId);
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
