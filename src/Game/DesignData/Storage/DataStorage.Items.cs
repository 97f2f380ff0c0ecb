using Engine;

/// <content>What the stores can sell.</content>
public sealed partial class DataStorage
{
    private readonly List<IStoreItem> iaps = [];
    private readonly List<VillagerItemDefinition> villagerItems = [];
    private readonly List<ClothingStoreItemDefinition> clothingItems = [];
    private readonly List<PetStoreItemDefinition> petItems = [];
    private readonly Dictionary<string, List<IStoreItem>> _storesMapping = [];
    private Dictionary<string, StoreItemDefinition> storeDict = [];
    private Dictionary<string, string>? awardMap;
    private Dictionary<string, string>? oldAwardsMapping;

    /// <summary>The general list: furniture, rooms, services, food.</summary>
    public static List<IStoreItem> StoreItems => instance?.iaps ?? [];

    public static List<VillagerItemDefinition> VillagerItems => instance?.villagerItems ?? [];

    public static List<ClothingStoreItemDefinition> ClothingItems => instance?.clothingItems ?? [];

    public static List<PetStoreItemDefinition> PetItems => instance?.petItems ?? [];

    /// <summary>Items of the general list by store tab.</summary>
    public static Dictionary<string, List<IStoreItem>> StoresMapping => instance?._storesMapping ?? [];

    public static Dictionary<string, StoreItemDefinition> StoreItemsDictionary
    {
        get => instance?.storeDict ?? [];
        set
        {
            if (instance is { } storage)
                storage.storeDict = value;
            else
                Log.Error("NULL DATASTORAGE");
        }
    }

    /// <summary>The item granted in place of each item; null before the first award.</summary>
    public static Dictionary<string, string>? StoreAwardMap => instance?.awardMap;

    /// <summary>The award map before the last change.</summary>
    public static Dictionary<string, string>? OldAwardMap => instance?.oldAwardsMapping;

    public static IStoreItem? GetStoreItem([ContentId("item")] string id)
    {
        foreach (IStoreItem item in StoreItems)
            if (item.Id == id)
                return item;
        return GetVillagerItem(id)?.storeItem ?? GetPetItem(id)?.storeItem ?? GetClothingItem(id)?.storeItem;
    }

    public static VillagerItemDefinition? GetVillagerItem([ContentId("item")] string id)
    {
        foreach (VillagerItemDefinition item in VillagerItems)
            if (item.itemId == id)
                return item;
        return null;
    }

    public static PetStoreItemDefinition? GetPetItem(string id)
    {
        foreach (PetStoreItemDefinition item in PetItems)
            if (item.itemId == id)
                return item;
        return null;
    }

    public static ClothingStoreItemDefinition? GetClothingItem(string id)
    {
        foreach (ClothingStoreItemDefinition item in ClothingItems)
            if (item.itemId == id)
                return item;
        return null;
    }

    public static ClothingStoreItemDefinition? GetClothingItemBySkinId(int id, VillagerGender gender)
    {
        foreach (ClothingStoreItemDefinition item in ClothingItems)
            if (item.customData.BodySkinId == id && item.customData.Gender == gender)
                return item;
        return null;
    }

    public static bool IsItemVillagerItem(string id)
    {
        foreach (VillagerItemDefinition item in VillagerItems)
            if (item.storeItem.Id == id)
                return true;
        return false;
    }

    public static void RemoveStoreItem(string sku)
    {
        List<IStoreItem> items = StoreItems;
        if (items.FindIndex(item => item.Id == sku) is var place && place >= 0)
            items.RemoveAt(place);
    }

    /// <summary>Records what an item grants; an empty award removes the entry.</summary>
    public static void UpdateStoreMap(string sku, string award)
    {
        if (instance is not { } storage)
            return;

        Dictionary<string, string> awards = storage.awardMap ??= [];
        Dictionary<string, string> oldAwards = storage.oldAwardsMapping ??= [];
        if (award.Length == 0)
        {
            awards.Remove(sku);
            return;
        }

        if (awards.TryGetValue(sku, out string? old))
            oldAwards[sku] = old;
        awards[sku] = award;
    }
}
