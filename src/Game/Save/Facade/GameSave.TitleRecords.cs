public sealed partial class GameSave
{
    /// <summary>
    /// Sets only the length of the fallback array. A table that was read keeps whatever length it
    /// has.
    /// </summary>
    private const int CollectionSlots = 6;

    /// <summary>
    /// The array may be the shared one from titleTables: copy it before sorting or changing it.
    /// </summary>
    public static FurnStore[] TitleFlagFurnStore() => Table<FurnStore[]>("UsedStores", []);

    public static FurnStore[] TitleFlagPetStore() => Table<FurnStore[]>("UsedPetStores", []);

    public static FurnStore[] TitleFlagResortStore() => Table<FurnStore[]>("h2UsedResortStores", []);

    public static UsedStore[] TitleFlagUsedStores() => Table<UsedStore[]>("UsedPlayfabStores", []);

    public static AchievementCategory[] TitleFlagAchievementCategories() => Table<AchievementCategory[]>("AchievementCategories", []);

    public static Achievement[] TitleFlagAchievements() => Table<Achievement[]>("Achievements", []);

    public static List<TodoList> TitleFlagTodoList() => Table<List<TodoList>>("TodoList", []);

    public static List<Roulette> TitleFlagRoulette() => Table<List<Roulette>>("Roulette", []);

    /// <summary>
    /// The typed default tells the compiler what T is; a bare default would leave Table nothing to
    /// infer it from.
    /// </summary>
    public static FurnitureBenefitDefaults TitleFlagFurnitureBenefitDefaults() =>
        Table("FurnitureBenefitDefaults", default(FurnitureBenefitDefaults));

    /// <summary>
    /// The caller names the table, so several pools can be read through this method, each cached
    /// under its own id.
    /// </summary>
    public static LottoPoolContainer TitleFlagLottoPools(string id) => Table(id, new LottoPoolContainer());

    public static LuckyRockInfo TitleFlagLuckyRockInfo() => Table("LuckyRockDefaults", new LuckyRockInfo());

    public static PetData TitleFlagPetData() => Table("PetData", new PetData());

    public static CollectibleSpawnInfo TitleFlagCollectibleSpawnInfo() => Table("Collectibles-SpawnInfo", new CollectibleSpawnInfo());

    public static AdoptionInfo TitleFlagAdoptionInfo() => Table("Adoption", new AdoptionInfo());

    /// <summary>
    /// The key says skins where the method says heads. It has to match the title data, so don't
    /// rename it to fit the method.
    /// </summary>
    public static Dictionary<string, List<int>> TitleFlagAvailableHeadIds() =>
        Table<Dictionary<string, List<int>>>("AvailableSkinIds", []);

    public static Dictionary<string, List<int>> TitleFlagOverrideHeadIds() =>
        Table<Dictionary<string, List<int>>>("OverrideHeadIds", []);

    public static Dictionary<string, List<string>> TitleFlagAvailableOutfitIds() =>
        Table<Dictionary<string, List<string>>>("AvailableOutfitIds", []);

    public static Dictionary<string, List<int>> TitleFlagGuestSkinIds() => Table<Dictionary<string, List<int>>>("h2GuestSkinIds", []);

    public static GarbageDefaults TitleFlagGarbageDefaults(string id) => Table(id, new GarbageDefaults());

    public static ItemWeight[] TitleFlagItemWeights(string id) => Table<ItemWeight[]>(id, []);

    /// <summary>Without title data, the slots exist but are empty.</summary>
    public static CollectionProperties[] TitleFlagCollectionProperties(string id) =>
        Table(id, new CollectionProperties[CollectionSlots]);

    /// <summary>
    /// Goes through TitleFlagObject, not TitleFlagInt, so the number is read as JSON and cached
    /// like a table. It is 0 if missing or unreadable.
    /// </summary>
    public static int TitleFlagMaidTimer(string id) => Table(id, 0);

    /// <summary>
    /// HasTitleFlag comes first, so a missing key is logged and ends here. The fallback also serves
    /// when there is no save or the text can't be read. It isn't put into titleTables, so a missing
    /// key is looked up and logged again at the next call.
    /// </summary>
    private static T Table<T>(string id, T fallback) =>
        HasTitleFlag(id) ? TitleFlagObject(id, fallback) : fallback;
}
