using System.Text.RegularExpressions;
using Engine;

/// <summary>The goals that purchases advance.</summary>
internal static partial class PurchaseGoals
{
    /// <summary>All kinds of groceries within one day.</summary>
    private const string GroceryDayGoal = "NotPyramid";
    private const int GroceryKinds = 4;

    private static readonly (string Prefix, string Goal)[] s_workRooms =
        [("Office", "OfficeFuture"), ("Workshop", "WorkshopWonders"), ("Kitchen", "DreamKitchen")];

    private static readonly Dictionary<string, string> s_byOutfitRarity = new()
    {
        ["Common"] = "Frugalista",
        ["Uncommon"] = "RookieStylist",
        ["Rare"] = "WardrobeWarrior",
    };

    public static void Count(List<ServerInventoryItem> items)
    {
        foreach (ServerInventoryItem bought in items)
        {
            if (DataStorage.GetStoreItem(bought.ItemId)?.GetStoreItem() is not { } item)
                Log.Error($"couldn't find store item def from server item {bought.ItemId}");
            else if (item.id.Contains("Groceries", StringComparison.Ordinal))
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
        GameSave.PyramidAchievementTimer = now.AddHours(24);
        GameSave.PyramidAchievement = new bool[GroceryKinds];
        AchievementManager.ResetAchievement(GroceryDayGoal);
    }

    private static void CountGroceries(StoreItemDefinition item)
    {
        AchievementManager.UpdateAchievements(item.cost, "Abundance", "Sustainance", "Glutiny");
        int kind = item.id[^1] - '1';
        bool[] bought = [.. GameSave.PyramidAchievement];
        if (kind < 0 || kind >= bought.Length || bought[kind])
            return;
        bought[kind] = true;
        GameSave.PyramidAchievement = bought;
        AchievementManager.UpdateAchievement(GroceryDayGoal, 1);
    }

    private static string[] GoalsFor(StoreItemDefinition item)
    {
        if (item.itemClass == "clothingItem")
            return s_byOutfitRarity.TryGetValue(DataStorage.GetClothingItem(item.id)?.customData.Rarity ?? "", out string? goal)
                ? [goal]
                : [];
        if (GardenId().IsMatch(item.id))
            return ["Fernholt"];
        foreach ((string prefix, string goal) in s_workRooms)
        {
            if (item.itemClass == "storeItem" && item.id.StartsWith(prefix, StringComparison.Ordinal))
                return [goal, "BuildingFuture"];
        }

        if (item.itemClass != FurnitureItemDefinition.ItemClassName)
            return [];
        return (AssetLoader.GetItemDataObject(item.id, null) as FurnitureDataObject)?.ObjectType switch
        {
            "Pool" => ["CoolPool"],
            "PaintingFurn" => ["DreamingWendmoor"],
            "AquariumFurn" => ["Gillwick"],
            "BBQFurn" => ["TimeToQ"],
            "SlotMachine" => ["FunHouse"],
            "RadioFurn" when item.id is "IpodSpeakersStd" or "AntiqueRadioStd" => ["LetsDance"],
            _ => [],
        };
    }

    [GeneratedRegex(@"Garden\d+_\w+_(Cactus|Flower)")]
    private static partial Regex GardenId();
}
