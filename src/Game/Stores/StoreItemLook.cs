namespace UI.Store;

/// <summary>The texts and stars of an item, the same on panels and in popups.</summary>
public static class StoreItemLook
{
    /// <summary>The tuned years or minutes that a description tells.</summary>
    private static readonly Dictionary<string, Func<int>> s_lengths = new()
    {
        ["BoardingSchool"] = static () => BoardingSchoolAge.Read().ShortStay,
        ["BoardingSchoolLongTerm"] = static () => BoardingSchoolAge.Read().LongStay,
        ["PetDayCare"] = static () => PetUpgrades.ShortStay,
        ["PetDayCareLongTerm"] = static () => PetUpgrades.LongStay,
        ["Adoption"] = static () => (int)GameSave.TitleFlagAdoptionInfo().Timer,
        ["TimeWarp"] = static () => GameController.YearsOfTimeWarp,
    };

    /// <summary>Whether "[value]" in its description stands for years or minutes.</summary>
    public static bool TellsLength(string itemId) => s_lengths.ContainsKey(itemId);

    public static string Name(IStoreItem item) => Utils.Localize(TextKey(item) + "ShortDesc").ReplaceLineEndings(" ");

    public static string Description(IStoreItem item) => item.Id switch
    {
        "MaidService" => WithSalary(GetBundleDescription(item), "Maid"),
        "GardeningService" => WithSalary(GetBundleDescription(item), "Gardener"),
        "BoardingSchool" or "BoardingSchoolLongTerm" => WithAgeForCollege(GetBundleDescription(item), s_lengths[item.Id]()),
        _ => $"{GetBundleDescription(item)} {UseAsFood(item.Id)}".TrimEnd(),
    };

    /// <summary>The long description, with the coins that the item grants or the time that it takes filled in.</summary>
    public static string GetBundleDescription(IStoreItem item)
    {
        string text = Utils.Localize(TextKey(item) + "LongDesc");
        int? value = s_lengths.TryGetValue(item.Id, out Func<int>? length) ? length()
            : Granting(item.GetStoreItem())?.rewards.TryGetValue(Currency.Coins, out int coins) == true ? coins
            : null;
        return value is { } amount ? text.Replace("[value]", Utils.NumberFormat(amount), StringComparison.Ordinal) : text;
    }

    /// <summary>Comfort in half stars; negative for anything but furniture.</summary>
    public static int HalfStars(IStoreItem item) =>
        item.GetStoreItem().itemClass == FurnitureItemDefinition.ItemClassName ? item.Benefit : -1;

    /// <summary>Such as "-50 %"; empty unless the item is in a timed sale.</summary>
    public static string SaleLabel(IStoreItem item) => item is DiscountedStoreItemDefinition && item.GetStoreItem().Cost is > 0 and var full
        ? $"-{5 * (int)MathF.Round(20f * (full - item.Cost) / full)} %"
        : "";

    /// <summary>Fills in from which age on a pupil grows up before the stay is over.</summary>
    private static string WithAgeForCollege(string text, int stay) =>
        text.Replace("[value2]", $"{VillagerInfo.GetAgeData().ageUntilLeaveHome - stay}", StringComparison.Ordinal);

    /// <summary>How much food it brings and for whom, or an empty string.</summary>
    private static string UseAsFood(string itemId)
    {
        SimLoopInfo.FoodData food = SimLoopInfo.GetFoodData();
        if (!food.foodAmounts.TryGetValue(itemId, out int amount))
            return "";
        bool isForPets = food.foodNutrients.GetValueOrDefault(itemId) is [(int)FoodGroups.petFood];
        string key = isForPets ? "uiStoreFeedsPets" : Groceries.IsOrganic(itemId) ? "uiStoreFeedsWell" : "uiStoreFeeds";
        return Utils.Localize(key).Replace("[value]", Utils.NumberFormat(amount), StringComparison.Ordinal);
    }

    private static string TextKey(IStoreItem item) => item.GetStoreItem().itemClass == "clothingItem" ? item.Description : item.Id;

    private static string WithSalary(string text, string worker) => text
        .Replace("{salary}", Utils.NumberFormat(WorkerContracts.Salary(worker)), StringComparison.Ordinal)
        .Replace("{hours}", Utils.NumberFormat(WorkerContracts.Hours(worker)), StringComparison.Ordinal);

    // An award's coins may lie in a bundle within it.
    private static StoreItemDefinition? Granting(StoreItemDefinition item)
    {
        if (item.CustomData.awardItem.Length == 0)
            return item;
        StoreItemDefinition? award = DataStorage.GetStoreItem(item.CustomData.awardItem)?.GetStoreItem();
        return award?.rewards.Keys
            .Where(key => key != Currency.Coins)
            .Select(key => DataStorage.GetStoreItem(key)?.GetStoreItem())
            .FirstOrDefault(inner => inner?.rewards.Count > 0) ?? award;
    }
}
