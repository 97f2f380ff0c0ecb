/// <summary>An item at another price; everything else is the item's own.</summary>
public abstract class DiscountedItem(StoreItemDefinition storeItem) : IStoreItem
{
    private readonly StoreItemDefinition _storeItem = storeItem;

    public abstract int Cost { get; }

    public string Id => _storeItem.Id;
    public string Currency => _storeItem.Currency;
    public string Description => _storeItem.Description;
    public int GenerationLock => _storeItem.GenerationLock;
    public int Fame => _storeItem.Fame;
    public int Popularity => _storeItem.Popularity;
    public int Approval => _storeItem.Approval;
    public string HouseMap => _storeItem.HouseMap;
    public string CollectionLock => _storeItem.CollectionLock;
    public int AvailableCount => _storeItem.AvailableCount;
    public int UseCount => _storeItem.UseCount;
    public bool HideInInventory => _storeItem.HideInInventory;
    public string? InventoryTab => _storeItem.InventoryTab;
    public List<string>? Tabs => _storeItem.Tabs;
    public List<int>? Sort => _storeItem.Sort;
    public int Benefit => _storeItem.Benefit;

    public bool Override
    {
        get => _storeItem.Override;
        set => _storeItem.Override = value;
    }

    public int MinVersion => _storeItem.MinVersion;
    public string RequiredFurn => _storeItem.RequiredFurn;
    public string RequiredEvent => _storeItem.RequiredEvent;
    public string RequiredHouse => _storeItem.RequiredHouse;
    public string NameText => _storeItem.NameText;
    public string DescriptionText => _storeItem.DescriptionText;

    public StoreItemDefinition GetStoreItem() => _storeItem;

    public void DeserializeCustomData(string json) => _storeItem.DeserializeCustomData(json);

    public override string ToString() => Id;
}
