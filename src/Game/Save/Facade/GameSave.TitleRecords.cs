public sealed partial class GameSave
{
    private const int CollectionSlots = 6;

    public static FurnStore[] TitleFlagFurnStore() => TitleRecord<FurnStore[]>("UsedStores", []);

    public static FurnStore[] TitleFlagPetStore() => TitleRecord<FurnStore[]>("UsedPetStores", []);

    public static FurnStore[] TitleFlagResortStore() => TitleRecord<FurnStore[]>("h2UsedResortStores", []);

    public static UsedStore[] TitleFlagUsedStores() => TitleRecord<UsedStore[]>("UsedPlayfabStores", []);

    public static AchievementCategory[] TitleFlagAchievementCategories() => TitleRecord<AchievementCategory[]>("AchievementCategories", []);

    public static Achievement[] TitleFlagAchievements() => TitleRecord<Achievement[]>("Achievements", []);

    public static List<TodoList> TitleFlagTodoList() => TitleRecord<List<TodoList>>("TodoList", []);

    public static List<Roulette> TitleFlagRoulette() => TitleRecord<List<Roulette>>("Roulette", []);

    public static FurnitureBenefitDefaults TitleFlagFurnitureBenefitDefaults() =>
        TitleRecord("FurnitureBenefitDefaults", default(FurnitureBenefitDefaults));

    public static LottoPoolContainer TitleFlagLottoPools(string id) => TitleRecord(id, new LottoPoolContainer());

    public static LuckyRockInfo TitleFlagLuckyRockInfo() => TitleRecord("LuckyRockDefaults", new LuckyRockInfo());

    public static PetData TitleFlagPetData() => TitleRecord("PetData", new PetData());

    public static CollectibleSpawnInfo TitleFlagCollectibleSpawnInfo() => TitleRecord("Collectibles-SpawnInfo", new CollectibleSpawnInfo());

    public static AdoptionInfo TitleFlagAdoptionInfo() => TitleRecord("Adoption", new AdoptionInfo());

    public static Dictionary<string, List<int>> TitleFlagAvailableHeadIds() =>
        TitleRecord<Dictionary<string, List<int>>>("AvailableSkinIds", []);

    public static Dictionary<string, List<int>> TitleFlagOverrideHeadIds() =>
        TitleRecord<Dictionary<string, List<int>>>("OverrideHeadIds", []);

    public static Dictionary<string, List<string>> TitleFlagAvailableOutfitIds() =>
        TitleRecord<Dictionary<string, List<string>>>("AvailableOutfitIds", []);

    public static Dictionary<string, List<int>> TitleFlagGuestSkinIds() => TitleRecord<Dictionary<string, List<int>>>("h2GuestSkinIds", []);

    public static GarbageDefaults TitleFlagGarbageDefaults(string id) => TitleRecord(id, new GarbageDefaults());

    public static ItemWeight[] TitleFlagItemWeights(string id) => TitleRecord<ItemWeight[]>(id, []);

    /// <summary>Without title data, the slots exist but are empty.</summary>
    public static CollectionProperties[] TitleFlagCollectionProperties(string id) =>
        TitleRecord(id, new CollectionProperties[CollectionSlots]);

    public static int TitleFlagMaidTimer(string id) => TitleRecord(id, 0);

    private static T TitleRecord<T>(string id, T fallback) =>
        HasTitleFlag(id) ? ReadTitleData(id, TitleFlag(id, ""), fallback) : fallback;
}
