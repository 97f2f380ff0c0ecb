namespace Backend;

/// <summary>
/// Lets some items cost something else than their list price. The stores show what these rules say, and the scripts charge it.
/// </summary>
/// <param name="AppliesTo">Told by an item's id.</param>
/// <param name="Discount">The title data with the share of the list price that is paid.</param>
/// <param name="DefaultShare">That share if the title data is missing.</param>
/// <param name="HasLevels">Whether each level costs the list price once more than the one before.</param>
public sealed record PriceRule(Func<string, bool> AppliesTo, string Discount = "", float DefaultShare = 1, bool HasLevels = false)
{
    private static readonly PriceRule[] s_rules =
    [
        new(static id => id.StartsWith("Meds", StringComparison.Ordinal), "HealthPlanDiscount", 0.75f),
        new(static id => id is "Psychotherapy" or "VetVisit", "HealthPlanDiscount", 0.75f),
        new(static id => id.Contains("Groceries", StringComparison.Ordinal), "FoodClubDiscount", 0.5f),
        new(static id => id == "AdvancedCareerTraining", HasLevels: true),
    ];

    /// <summary>The first rule that applies to the item; null if it costs its list price.</summary>
    public static PriceRule? Find(string itemId) => Array.Find(s_rules, rule => rule.AppliesTo(itemId));

    /// <summary>Halves are rounded to the even number.</summary>
    public static int Scale(int price, float share) => (int)MathF.Round(price * share);

    /// <param name="level">The level that is sold, from 1; only counts for items with levels.</param>
    /// <param name="titleNumber">Reads a number of the title data, or returns the default that it is given.</param>
    public int PriceOf(int listPrice, int level, Func<string, float, float> titleNumber) =>
        HasLevels ? listPrice * level : Scale(listPrice, titleNumber(Discount, DefaultShare));
}
