using Backend;
using Newtonsoft.Json;

/// <summary>One item of the catalogue. A purchase sends the whole record, fields only.</summary>
[JsonObject(MemberSerialization.Fields)]
public partial class StoreItemDefinition : IStoreItem
{
    public bool overRide;
    public List<string>? tabs;

    /// <summary>Used up by time, as soon as it is bought.</summary>
    public bool autoConsume;
    public string id = "";
    public string currency = "";

    /// <summary>The list price. What the item costs is its <see cref="Cost"/>.</summary>
    public int cost;

    /// <summary>What a purchase grants besides the item: currencies and items.</summary>
    public Dictionary<string, int> rewards = [];
    public List<string> itemRewards = [];
    public string name = "";
    public string description = "";
    public bool saleActive;
    public List<int>? sort;
    public string itemClass = "";
    public StoreItemCustomData CustomData = new();

    /// <summary>The last listing that named the item.</summary>
    public string StoreId = "";
    public SalesInfoDefinition? saleInfo;

    public StoreItemDefinition()
    {
    }

    public StoreItemDefinition(CatalogItem item)
    {
        id = item.ItemId;
        description = item.Description;
        itemClass = item.ItemClass;
        if (item.CustomData is { } text && TolerantJson.Read<StoreItemCustomData>(id, text) is { } data)
        {
            CustomData = data;
            tabs = [];
            sort = [data.sort];
        }

        autoConsume = item.Consumable?.UsagePeriod > 0;
        name = item.DisplayName;
        SetPrice(item.Prices);
        if (item.Bundle is not { } bundle)
            return;

        rewards = new Dictionary<string, int>(bundle.Currencies);
        itemRewards = [.. bundle.Items];
    }

    /// <summary>A copy for a sale; it shares the original's tab lists.</summary>
    public StoreItemDefinition(StoreItemDefinition other)
    {
        overRide = other.overRide;
        autoConsume = other.autoConsume;
        id = other.id;
        currency = other.currency;
        cost = other.cost;
        name = other.name;
        description = other.description;
        saleActive = other.saleActive;
        itemClass = other.itemClass;
        StoreId = other.StoreId;
        saleInfo = other.saleInfo;
        tabs = other.tabs;
        sort = other.sort;
        rewards = other.rewards;
        CustomData = new StoreItemCustomData(other.CustomData);
    }

    public string Id => id;
    public int Cost => PriceAt(level: 1);
    public string Currency => currency;
    public string Description => description;
    public List<string>? Tabs => tabs;
    public List<int>? Sort => sort;

    public bool Override
    {
        get => overRide;
        set => overRide = value;
    }

    public int GenerationLock => CustomData.GenerationLock;
    public int Fame => CustomData.Fame;
    public int Popularity => CustomData.Popularity;
    public int Approval => CustomData.Approval;
    public string HouseMap => CustomData.HouseMap;
    public string CollectionLock => CustomData.CollectionLock;
    public int AvailableCount => CustomData.AvailableCount;
    public int UseCount => CustomData.UseCount;
    public bool HideInInventory => CustomData.HideInInventory;
    public string? InventoryTab => CustomData.InventoryTab;
    public int Benefit => CustomData.Benefit;
    public int MinVersion => CustomData.minVersion;
    public string RequiredFurn => CustomData.reqFurn;
    public string RequiredEvent => CustomData.reqEvent;
    public string RequiredHouse => CustomData.reqHouse;
    public List<string> StoreTabs => CustomData.StoreTabs;
    public Dictionary<string, int> TabOrder => CustomData.TabOrder;
    public string NameText => Utils.Localize(id + "ShortDesc");
    public string DescriptionText => Utils.Localize(id + "LongDesc");

    public StoreItemDefinition GetStoreItem() => this;

    public void DeserializeCustomData(string json) => TolerantJson.Apply(id, json, CustomData);

    /// <param name="level">The level that is sold, if the item has levels.</param>
    public int PriceAt(int level) => PriceRule.PriceOf(id, cost, GameSave.TitleFlagFloat, level);

    public override string ToString() => id;

    /// <summary>Takes the first currency of a price list; an empty list changes nothing.</summary>
    internal void SetPrice(IEnumerable<KeyValuePair<string, int>> prices)
    {
        foreach ((string code, int price) in prices)
        {
            currency = code;
            cost = price;
            return;
        }
    }
}
