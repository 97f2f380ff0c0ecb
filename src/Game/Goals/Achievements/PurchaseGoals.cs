/*
 * Translates purchases into progress for goals. Count receives the bought items and looks up each
 * one's store definition; groceries go to CountGroceries, and the rest advance the goals that
 * GoalsFor finds by kind, or by rarity for clothing. The grocery day is kept in the save as a
 * timer and one flag per kind, and AchievementManager calls RestartGroceryDayIfOver every frame to
 * begin a new one.
 */
using Engine;

/// <summary>The goals that purchases advance.</summary>
internal static class PurchaseGoals
{
    /// <summary>All kinds of groceries within one day.</summary>
    private const string GroceryDayGoal = "NotPyramid";
    private const int GroceryKinds = 4;

    /// <summary>
    /// A kind may feed several goals: the three kinds of equipment each have their own and share
    /// "BuildingFuture".
    /// </summary>
    private static readonly Dictionary<GoodsKind, string[]> s_byKind = new()
    {
        [GoodsKind.GardenPlant] = ["Fernholt"],
        [GoodsKind.OfficeEquipment] = ["OfficeFuture", "BuildingFuture"],
        [GoodsKind.WorkshopEquipment] = ["WorkshopWonders", "BuildingFuture"],
        [GoodsKind.KitchenEquipment] = ["DreamKitchen", "BuildingFuture"],
        [GoodsKind.Pool] = ["CoolPool"],
        [GoodsKind.Painting] = ["DreamingWendmoor"],
        [GoodsKind.Aquarium] = ["Gillwick"],
        [GoodsKind.Grill] = ["TimeToQ"],
        [GoodsKind.SlotMachine] = ["FunHouse"],
        [GoodsKind.DanceRadio] = ["LetsDance"],
    };

    private static readonly Dictionary<string, string[]> s_byOutfitRarity = new()
    {
        ["Common"] = ["Frugalista"],
        ["Uncommon"] = ["RookieStylist"],
        ["Rare"] = ["WardrobeWarrior"],
    };

    public static void Count(List<ServerInventoryItem> items)
    {
        foreach (ServerInventoryItem bought in items)
        {
            if (DataStorage.GetStoreItem(bought.ItemId)?.GetStoreItem() is not { } item)
                Log.Error($"couldn't find store item def from server item {bought.ItemId}");
            else if (Goods.KindOf(item) == GoodsKind.Groceries)
                CountGroceries(item);
            else
                AchievementManager.UpdateAchievements(1, GoalsFor(item));
        }
    }

    public static void RestartGroceryDayIfOver()
    {
        DateTime now = GameSystem.GetGameDateTime();
        if (GameSave.PyramidAchievementTimer > now)
            return;
        // The new day runs 24 hours from this moment, not from midnight. Flags and counter are
        // cleared together, since the counter stands for the number of flags set; a completed goal
        // keeps its counter.
        GameSave.PyramidAchievementTimer = now.AddHours(24);
        GameSave.PyramidAchievement = new bool[GroceryKinds];
        AchievementManager.ResetAchievement(GroceryDayGoal);
    }

    private static void CountGroceries(StoreItemDefinition item)
    {
        // These goals count money spent, not items: groceries that cost 50 add 50 to each.
        AchievementManager.UpdateAchievements(item.cost, "Abundance", "Sustainance", "Glutiny");
        // The last character of the id gives the kind: "1" to "4" become 0 to 3. Any other ending
        // falls outside the range and is ignored below. The id must not be empty.
        int kind = item.id[^1] - '1';
        bool[] bought = [.. GameSave.PyramidAchievement];
        // A kind already bought today doesn't count again, so the goal needs different kinds.
        if (kind < 0 || kind >= bought.Length || bought[kind])
            return;
        bought[kind] = true;
        GameSave.PyramidAchievement = bought;
        AchievementManager.UpdateAchievement(GroceryDayGoal, 1);
    }

    private static string[] GoalsFor(StoreItemDefinition item)
    {
        GoodsKind kind = Goods.KindOf(item);
        // An unknown rarity or a kind without an entry gives an empty list, and no goal advances.
        return kind == GoodsKind.Clothing
            ? s_byOutfitRarity.GetValueOrDefault(DataStorage.GetClothingItem(item.id)?.customData.Rarity ?? "", [])
            : s_byKind.GetValueOrDefault(kind, []);
    }
}
