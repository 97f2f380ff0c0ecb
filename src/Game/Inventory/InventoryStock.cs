using Engine;

/// <summary>What the household owns and doesn't use, counted by item and listed by tab in the order of arrival.</summary>
public sealed class InventoryStock
{
    private readonly Dictionary<string, int> _counts = [];
    private readonly Dictionary<string, List<string>> _itemsByTab = [];

    /// <summary>An item's count changed.</summary>
    public event Action? Changed;

    public int CountOf(string itemId) => _counts.GetValueOrDefault(itemId);

    public IReadOnlyList<string> ItemsOf(string tabId) => _itemsByTab.GetValueOrDefault(tabId) ?? [];

    /// <summary>At 0 or below, the item leaves its tab. Items that belong into no tab of this house are ignored.</summary>
    public void SetCount(string itemId, int count)
    {
        count = Math.Max(0, count);
        if (count == CountOf(itemId) || TabOf(itemId) is not { } tab)
            return;
        if (!_itemsByTab.TryGetValue(tab, out List<string>? items))
            _itemsByTab[tab] = items = [];
        if (count == 0)
            items.Remove(itemId);
        else if (CountOf(itemId) == 0)
            items.Add(itemId);
        _counts[itemId] = count;
        Changed?.Invoke();
    }

    /// <summary>The items that plans are going to use up. Whatever ends a plan also frees its item.</summary>
    public static IEnumerable<string> Reserved() =>
        VillagerManager.Instance.GetAllVillagers().Concat<AbstractVillager>(VillagerManager.Instance.Pets)
            .SelectMany(static one => one.Plans).Select(static plan => plan.item).Where(static item => item.Length > 0);

    /// <summary>Counts the inventory, minus what is reserved, being used up, placed, carried or worn.</summary>
    public void Recount()
    {
        Dictionary<string, int> counts = Owned();
        foreach (string piece in GameSave.GetFurnitureIdsOnMap() ?? [])
            TakeOne(counts, piece, "furniture");
        foreach (PlaceableInteractiveObject piece in World.FindAll<PlaceableInteractiveObject>().Where(static piece => piece.dragging))
            TakeOne(counts, piece.identifier, "furniture");
        foreach (Villager person in VillagerManager.Instance.villagers.Where(static one => one.IsHere() || one.IsAtBoardingSchool()))
            if (DataStorage.GetClothingItemBySkinId(person.status!.bodySkinId, person.status.gender) is { } outfit)
                TakeOne(counts, outfit.itemId, "clothing");

        foreach (string itemId in Reserved())
            TakeOne(counts, itemId, "items");

        foreach (string itemId in counts.Keys.Union(_counts.Keys).ToArray())
            SetCount(itemId, IsStoreTabActive(itemId) ? counts.GetValueOrDefault(itemId) : 0);
    }

    public void Clear()
    {
        _counts.Clear();
        _itemsByTab.Clear();
        Changed?.Invoke();
    }

    private static Dictionary<string, int> Owned()
    {
        Dictionary<string, int> counts = [], consuming = GameSave.BeingConsumed();
        foreach (ServerInventoryItem item in GameSave.ServerInventory)
        {
            int uses = Math.Max(item.RemainingUses, 1) - consuming.GetValueOrDefault(item.ItemInstanceId);
            counts[item.ItemId] = counts.GetValueOrDefault(item.ItemId) + uses;
        }

        return counts;
    }

    // Only a warning: the grant of a newcomer's outfit may still be on its way.
    private static void TakeOne(Dictionary<string, int> counts, string itemId, string kind)
    {
        counts[itemId] = counts.GetValueOrDefault(itemId) - 1;
        if (counts[itemId] < 0)
            Log.Warning($"Player has cheated {kind}: {itemId}");
    }

    private static string? TabOf(string itemId) =>
        DataStorage.GetStoreItem(itemId) is { } item
            && (GameController.IsSecondHouse() ? item.HouseMap.Length > 0 : item.HouseMap != "House2")
            ? item.InventoryTab
            : null;

    /// <summary>Resort furniture waits until the rooms of its store tabs are built.</summary>
    private static bool IsStoreTabActive(string itemId) =>
        !GameController.IsSecondHouse() || DataStorage.GetStoreItem(itemId) is not FurnitureItemDefinition piece
        || !Array.Exists(GameSave.ResortStores ?? [], store => piece.FurnitureStoreTabs.Contains(store.id)
            && !ResortManager.HasRoomFor(store));
}
