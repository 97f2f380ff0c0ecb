/*
 * Tells the rotating store where the clothing store's period and selection are saved and how a
 * selection is drawn. When the base class wants a new one, LevelList gets a list for each gender
 * from GenderedList and interleaves them, and the base class saves the ids through Selection.
 * ListItems turns the saved ids back into outfits.
 */
using CheatsMenu.Attributes;

namespace UI.Store;

/// <summary>Offers one outfit of each rarity for each gender.</summary>
public sealed partial class ClothingStoreMenu : RotatingStoreMenu
{
    /// <summary>The outfits are spread over two listings.</summary>
    private const string SecondTab = "Clothing2";

    public override string Id => "Clothing";

    protected override string DefaultsKey => GameSave.ClothingStoreDefaultsKey;

    protected override DateTime PeriodStart
    {
        get => GameSave.ClothingStoreStartTimer;
        set => GameSave.ClothingStoreStartTimer = value;
    }

    protected override string?[]? Selection
    {
        get => GameSave.ClothingStoreItems;
        set => GameSave.ClothingStoreItems = value;
    }

    private IEnumerable<ClothingStoreItemDefinition> allClothingStoreItems =>
        DataStorage.ClothingItems.Where(outfit => outfit.storeItem.Tabs?.Exists(tab => tab == Id || tab == SecondTab) == true);

    [Cheat("Clothing Items Refresh", "Store")]
    public static void ClothingItemsRefresh() => OpenRestocked<ClothingStoreMenu>();

    /// <summary>
    /// Going through the saved ids keeps their order; an id without a listed outfit drops out.
    /// Selection must have been drawn before.
    /// </summary>
    protected override IEnumerable<IStoreItem> ListItems() =>
        Selection!.SelectMany(id => allClothingStoreItems.Where(outfit => outfit.Id == id));

    /// <summary>Men's and women's outfits alternate.</summary>
    protected override string?[] LevelList(int amount, string?[] oldListPlusNew)
    {
        string[] men = GenderedList(VillagerGender.male, amount, oldListPlusNew);
        string[] women = GenderedList(VillagerGender.female, amount, oldListPlusNew);
        // Men a, b with women x give a, x, b; man a with women x, y gives a, x, so women's outfits
        // beyond the number of men's are left out.
        return [.. men.SelectMany((outfit, place) => women.Skip(place).Take(1).Prepend(outfit))];
    }

    /// <summary>
    /// Shuffling first lets DistinctBy keep a random outfit of each rarity, and Take random
    /// rarities. Sorting by cost comes last so that it doesn't affect the draw. With fewer rarities
    /// than the amount, the list is shorter.
    /// </summary>
    private string[] GenderedList(VillagerGender gender, int amount, string?[] oldListPlusNew) =>
    [
        .. allClothingStoreItems
            .Where(outfit => outfit.customData.Gender == gender && !oldListPlusNew.Contains(outfit.Id))
            .OrderBy(static _ => RandomController.GetInt(int.MaxValue, 0))
            .DistinctBy(static outfit => outfit.customData.Rarity)
            .Take(amount)
            .OrderBy(static outfit => outfit.Cost)
            .ThenBy(static outfit => outfit.Id, StringComparer.Ordinal)
            .Select(static outfit => outfit.Id),
    ];
}
