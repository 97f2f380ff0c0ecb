/*
 * Gives each store of each plan a record whose storeID names the listing to show; All creates the
 * records, Define registers their variables and the inherited Update fills them in.
 */
using Newtonsoft.Json;

/// <summary>Which listing a store shows.</summary>
public sealed class StoreToLoadResources(string resID) : RemoteRecord
{
    /// <summary>All stores by the plan that they belong to.</summary>
    private static readonly (string Plan, string[] Stores)[] s_stores =
    [
        ("PlanA",
            ["Broken", "Career", "Clothing", "Clothing2", "FleaMarket", "Food", "Furniture", "H2_Furniture", "H2_Hospitality", "H2_Reno",
                "H2_Upgrades", "HomeReno", "PeepUpgrades", "Pets", "Special"]),
        ("PlanB", ["Broken", "Career", "Clothing", "FleaMarket", "Food", "Furniture", "HomeReno", "PeepUpgrades", "Pets", "Special"]),
    ];

    public string storeID = "";

    [JsonIgnore]
    public string resID { get; } = resID;

    public static List<StoreToLoadResources> All() =>
        [.. s_stores.SelectMany(plan => plan.Stores, (plan, store) => new StoreToLoadResources($"store_{plan.Plan}_{store}"))];

    // "store_PlanA_H2_Reno" shows the listing "PlanA:H2_Reno" unless overridden.
    public override void Define(RemoteVariables variables)
    {
        // The limit of three keeps underscores in the store's name: "store_PlanA_H2_Reno" gives
        // "store", "PlanA" and "H2_Reno". A resID with fewer than two underscores would throw on
        // the next line.
        string[] parts = resID.Split('_', 3);
        Fill(variables.Define($"StoreToLoadResources_{resID}_storeID", $"{parts[1]}:{parts[2]}"), value => storeID = value);
    }
}
