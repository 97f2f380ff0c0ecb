// Stands in for the store of design data until it is here; whoever brings it deletes this file.
#pragma warning disable
using System.Collections;
using Backend;
using Engine;
using Metadata;

public partial class DataStorage : Component
{
    /// <summary>
    /// The nested braces add the "CN" entry to the dictionary that the definition already has; they
    /// don't replace the dictionary.
    /// </summary>
    private static readonly MainControlDefinition s_control = new() { CurrenciesMaximum = { ["CN"] = GameSettings.moneyMaxBalance } };
    public static MainControlDefinition? MainControl => s_control;
    public static int VersionBundle => 10000;
    public static string VersionString => "1.0.0";
    public static int SaveVersion => 13;
    /// <summary>
    /// This list and those below have no setter, so their contents can change but the list objects
    /// stay the same for the whole program.
    /// </summary>
    public static List<IStoreItem> StoreItems { get; } = [];
    public static List<ClothingStoreItemDefinition> ClothingItems { get; } = [];
    public static List<PetStoreItemDefinition> PetItems { get; } = [];
    public static List<VillagerItemDefinition> VillagerItems { get; } = [];
    public static List<SalesInfoDefinition> SalesInfo { get; } = [];
    public static IEnumerator LoadAssetBundle(string bundleName) { yield break; }
    /// <summary>
    /// Takes the first match in list order, so a second item with the same id would never be found
    /// here. An unknown id, or an empty list, gives null.
    /// </summary>
    public static IStoreItem? GetStoreItem(string id) => StoreItems.Find(item => item.Id == id);
    /// <summary>
    /// Works like GetStoreItem, with null for an unknown sale.
    /// </summary>
    public static SalesInfoDefinition? GetSalesItem(string id) => SalesInfo.Find(sale => sale.id == id);
    public static void CompleteSaleBySaleID(string saleid) { }
    public static bool GetIdlePlanExists(string id) => false;
    public static bool EmailMessageQueued(EmailMessage type) => false;
    public static void UpdateStoreItems(string tabName, string storeId, List<StoreEntry> entries) { }
}

public struct FurnitureBenefitDefaults { public int WasherSpeedMin; }
