/*
 * Joins the two halves of a catalogue entry behind IStoreItem: the general listing in storeItem
 * and the kind's own properties in customData. The catalogue constructor builds both from one
 * CatalogItem, so they describe the same entry. The getters keep no copies but forward to one half
 * or the other, so a change to either shows in the next read. DeserializeCustomData can later
 * apply more JSON to the properties, and Override is written through to the listing.
 */
using Backend;

/// <summary>A catalogue item with type-specific properties, parsed from the same custom data.</summary>
public abstract class StoreItemKind<TData> : IStoreItem where TData : StoreItemDefinition.StoreItemCustomData, new()
{
    /// <summary>
    /// Set only by the catalogue constructor, which needs it to name the entry while its custom
    /// data is parsed. Id doesn't read this field but takes storeItem.Id, so assigning one leaves
    /// the other as it was.
    /// </summary>
    public string itemId = "";
    public StoreItemDefinition storeItem;
    public TData customData = new();

    /// <summary>
    /// Leaves itemId empty and customData at the defaults of TData, so the getters work on an item
    /// that has no catalogue entry.
    /// </summary>
    protected StoreItemKind() => storeItem = new StoreItemDefinition();

    protected StoreItemKind(CatalogItem item)
    {
        itemId = item.ItemId;
        storeItem = new StoreItemDefinition(item);
        // Both patterns test for null: when the entry has no custom data, or the reader returns
        // null, customData keeps the default object from its initialiser. The forwarding getters
        // therefore have an object to read after construction.
        if (item.CustomData is { } text && TolerantJson.Read<TData>(itemId, text) is { } data)
            customData = data;
    }

    public string Id => storeItem.Id;
    public int Cost => storeItem.Cost;
    public string Currency => storeItem.Currency;
    public string Description => storeItem.Description;
    public List<string>? Tabs => storeItem.Tabs;
    public List<int>? Sort => storeItem.Sort;

    public bool Override
    {
        get => storeItem.Override;
        set => storeItem.Override = value;
    }

    public int GenerationLock => customData.GenerationLock;
    public int Fame => customData.Fame;
    public int Popularity => customData.Popularity;
    public int Approval => customData.Approval;
    public string HouseMap => customData.HouseMap;
    public string CollectionLock => customData.CollectionLock;
    public int AvailableCount => customData.AvailableCount;
    public int UseCount => customData.UseCount;
    public bool HideInInventory => customData.HideInInventory;
    public string? InventoryTab => customData.InventoryTab;
    public int Benefit => customData.Benefit;
    public int MinVersion => customData.minVersion;
    public string RequiredFurn => customData.reqFurn;
    public string RequiredEvent => customData.reqEvent;
    public string RequiredHouse => customData.reqHouse;
    public List<string> StoreTabs => customData.StoreTabs;
    public Dictionary<string, int> TabOrder => customData.TabOrder;
    /// <summary>
    /// Virtual, so a kind of item can supply its own name in place of the listing's.
    /// </summary>
    public virtual string NameText => storeItem.NameText;
    public virtual string DescriptionText => storeItem.DescriptionText;

    public StoreItemDefinition GetStoreItem() => storeItem;

    /// <summary>
    /// Passes the existing customData object rather than assigning a new one, so code that already
    /// holds a reference to it still sees the item's current properties.
    /// </summary>
    public void DeserializeCustomData(string json) => TolerantJson.Apply(Id, json, customData);

    public override string ToString() => Id;
}
