using Backend;
using Newtonsoft.Json;

/// <content>Store listings give items their tabs, sort order and prices.</content>
public sealed partial class DataStorage
{
    public static void UpdateStoreItems(string tabName, string storeId, IReadOnlyList<StoreEntry> entries)
    {
        if (instance is not { } storage)
            return;

        foreach (IStoreItem item in storage.iaps)
            for (int place = 0; place < entries.Count; place++)
                if (entries[place].ItemId == item.Id)
                    storage.List(item, tabName, storeId, entries[place], place);

        foreach (VillagerItemDefinition item in storage.villagerItems)
            ListKind(item, item.storeItem.id, tabName, storeId, entries, withData: false);
        foreach (ClothingStoreItemDefinition item in storage.clothingItems)
            ListKind(item, item.storeItem.id, tabName, storeId, entries, withData: false);
        foreach (PetStoreItemDefinition item in storage.petItems) // looks that differ share one entry
            ListKind(item, item.storeItem.description, tabName, storeId, entries, withData: true);
    }

    private void List(IStoreItem item, string tabName, string storeId, StoreEntry entry, int place)
    {
        StoreItemDefinition definition = item.GetStoreItem();
        definition.StoreId = storeId;
        if (entry.Prices is null)
            return;

        AddPlace(definition, tabName, entry, place);
        if (entry.CustomData is not null)
            item.DeserializeCustomData(entry.CustomData.ToString(Formatting.None));
        if (!_storesMapping.TryGetValue(tabName, out List<IStoreItem>? tab))
            _storesMapping[tabName] = tab = [];
        tab.Add(item);
    }

    private static void ListKind(
        IStoreItem item,
        string name,
        string tabName,
        string storeId,
        IReadOnlyList<StoreEntry> entries,
        bool withData)
    {
        for (int place = 0; place < entries.Count; place++)
        {
            StoreEntry entry = entries[place];
            if (entry.ItemId != name || entry.Prices is null)
                continue;

            StoreItemDefinition definition = item.GetStoreItem();
            definition.StoreId = storeId;
            AddPlace(definition, tabName, entry, place);
            if (withData && entry.CustomData is not null)
                item.DeserializeCustomData(entry.CustomData.ToString(Formatting.None));
        }
    }

    private static void AddPlace(StoreItemDefinition definition, string tabName, StoreEntry entry, int place)
    {
        definition.SetPrice(entry.Prices!);
        definition.tabs ??= [];
        // The catalogue's own sort order applies only until the first listing.
        if (definition.tabs.Count == 0)
            definition.sort = [];
        definition.tabs.Add(tabName);
        definition.sort!.Add(place);
    }
}
