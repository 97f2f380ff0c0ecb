/// <remarks>The flea market and the clothing store offer a few items at a time and change them when a period is over.</remarks>
public sealed partial class GameSave
{
    private const string FurnitureSaleDataKey = "FurnitureSaleData", PetSaleDataKey = "PetSaleData";
    private const string FleaMarketPurchasesKey = "FleaMarketPurchases";

    public const string FleaMarketDefaultsKey = "FleaMarketDefaults";
    public const string ClothingStoreDefaultsKey = "ClothingStoreDefaults";

    private static List<string> fleaMarketPurchases = [];

    /// <summary>Null until the market has opened once.</summary>
    public static string?[]? FleaMarketItems
    {
        get => Exists() ? Island(island => island.fleaMarketItems) : [];
        set => Instance?.islandGenericSave.fleaMarketItems = value;
    }

    /// <summary>Null until the store has opened once.</summary>
    public static string?[]? ClothingStoreItems
    {
        get => Exists() ? Island(island => island.clothingStoreItems) : [];
        set => Instance?.islandGenericSave.clothingStoreItems = value;
    }

    /// <summary>What was bought of the present stock.</summary>
    public static List<string> FleaMarketPurchases
    {
        get => fleaMarketPurchases;
        set => fleaMarketPurchases = value;
    }
}
