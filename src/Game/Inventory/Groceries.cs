/// <summary>Food for the kitchen table; it can't be given to a person.</summary>
public sealed class Groceries : ClickableItem
{
    public FoodGroups type;
    public bool organic;

    protected override string Hint => status;

    /// <returns>Null if the item is no food for the larder.</returns>
    public static ClickableItem? For(string itemId) => SimLoopInfo.GetFoodData().foodNutrients.TryGetValue(itemId, out int[]? groups)
        ? new Groceries
        {
            type = groups is [var only] ? (FoodGroups)only : FoodGroups.maxFoodGroups,
            organic = IsOrganic(itemId),
        }
        : null;

    /// <summary>Organic food also cheers up whoever eats it.</summary>
    public static bool IsOrganic(string itemId) => itemId.StartsWith("GoodGroceries", StringComparison.Ordinal);

    protected override void OnWake() => status = "GroceriesOnlyInKitchen";
}
