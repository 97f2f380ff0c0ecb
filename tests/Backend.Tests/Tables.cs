namespace Backend.Tests;

/// <summary>A small shop with one of each kind.</summary>
internal static class Tables
{
    private static readonly (string File, string Text)[] s_tables =
    [
        ("catalogue.json", """
            {"version": "10200", "items": [
              {"itemId": "Chair", "itemClass": "furnitureItem", "displayName": "Chair", "prices": {"CN": 30, "GM": 1}},
              {"itemId": "Soup", "itemClass": "storeItem", "displayName": "Soup", "prices": {"CN": 4}, "usageCount": 3},
              {"itemId": "Kitten", "itemClass": "petItem", "description": "PetTabby", "prices": {"CN": 90}},
              {"itemId": "Basket", "itemClass": "storeItem", "prices": {"CN": 50}, "consumable": {"usagePeriod": 5},
               "bundle": {"currencies": {"FD": 20}, "items": ["Chair", "Soup"]}},
              {"itemId": "Groceries1", "itemClass": "storeItem", "prices": {"CN": 60}},
              {"itemId": "TimeWarp", "itemClass": "storeItem", "prices": {"CN": 10}},
              {"itemId": "SpringSale", "itemClass": "Sales", "customData": "{\"sku\":\"Chair\",\"bundleId\":\"Soup\"}"}]}
            """),
        ("stores.json", """
            {"stores": [{"id": "Shop", "displayName": "Shop", "entries": [
              {"itemId": "Chair", "prices": {"CN": 25}}, {"itemId": "PetTabby", "prices": {"CN": 80}}]}]}
            """),
        ("new-game.json", """{"currencies": {"FD": 200}, "items": ["Chair", "Soup"]}"""),
        ("title-data/FurnitureSaleDefaults.json", """{"CostMultiplier": 0.5}"""),
        ("title-data/FoodClubDiscount.json", "\"a third\""),
        ("title-data/LottoPoolData.json", """
            {"LottoPools": [{"PoolId": "Tickets", "LottoItems": [
              {"RewardItemId": "CN", "AmountToGive": 7, "AmountInPool": 1, "Weight": 1},
              {"RewardItemId": "Soup", "AmountToGive": 2, "AmountInPool": 2, "Weight": 5}]}]}
            """),
        ("title-data/ResortPool.json", """
            {"LottoPools": [{"PoolId": "0", "LottoItems": [
              {"RewardItemId": "CN", "AmountToGive": 7, "AmountInPool": 1, "Weight": 1},
              {"RewardItemId": "Chair", "AmountToGive": 1, "AmountInPool": 9, "Weight": 999, "OnlyNew": true}]}]}
            """),
        ("title-data/PlanA:RafflePool.json", """
            [{"PoolId": "Summer", "LottoItems": [{"RewardItemId": "Chair", "AmountToGive": 1, "AmountInPool": 1, "Weight": 1}]}]
            """),
    ];

    public static void Write(string folder)
    {
        Directory.CreateDirectory(Path.Combine(folder, "title-data"));
        foreach ((string file, string text) in s_tables)
            File.WriteAllText(Path.Combine(folder, file), text);
    }
}
