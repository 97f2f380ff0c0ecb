namespace UI.Store;

/// <summary>The reasons why an item can't be bought yet.</summary>
public static class StoreLocks
{
    public static bool NeedsGeneration(IStoreItem item) => NeedsGeneration(item.GenerationLock);

    public static bool NeedsGeneration(int generation) => generation > 0 && GameSave.FamilyTree.CurrentGeneration < generation;

    public static bool NeedsApproval(IStoreItem item) => NeedsApproval(item.Approval);

    public static bool NeedsApproval(int approval) => approval > 0 && (int)GameSave.ResortApproval < approval;

    /// <returns>What the household has yet to reach, in words, or null.</returns>
    public static string? Missing(IStoreItem item) =>
        NeedsApproval(item) ? Utils.Localize("uiStoreNeedApproval", [Utils.NumberFormat(item.Approval)])
        : NeedsGeneration(item) ? Utils.Localize("uiStoreNeedGeneration", [$"{item.GenerationLock}"])
        : null;

    public static bool NeedsOtherHouse(IStoreItem item) => item.RequiredHouse switch
    {
        "" => false,
        "House1" => !GameController.IsMainHouse(),
        "House2" => !GameController.IsSecondHouse(),
        _ => true,
    };

    public static bool IsOwned(IStoreItem item) =>
        item.AvailableCount >= 0 && GameSave.GetServerInventoryItemCount(item.Id) >= item.AvailableCount;

    /// <param name="name">A collection or a single collectible.</param>
    /// <returns>The text key of what must still be found; null if nothing is missing.</returns>
    public static string? MissingFind(string name)
    {
        if (CollectiblesManager.GetCollection(name) is { } collection)
            return CollectiblesManager.IsCollectionComplete(name) ? null : collection.title;
        return CollectiblesManager.CollectibleExists(name) && !CollectiblesManager.IsCollectibleUnlocked(name) ? name : null;
    }

    /// <summary>Whether the furniture, or any that it requires in turn, waits for a collection.</summary>
    public static bool IsReqItemLocked(string id)
    {
        HashSet<string> seen = [];
        for (; id.Length > 0 && seen.Add(id) && DataStorage.GetStoreItem(id) is { } item; id = item.RequiredFurn)
        {
            if (MissingFind(item.CollectionLock) is not null)
                return true;
        }

        return false;
    }
}
