namespace Backend;

/// <summary>
/// Lets some items cost something else than their list price. <see cref="PriceOf"/> gives every price that the game shows or the scripts
/// charge.
/// </summary>
/// <param name="AppliesTo">Told by an item's id.</param>
/// <param name="Discount">The title data with the share of the list price that is paid; empty if it can't be tuned.</param>
/// <param name="DefaultShare">That share without title data.</param>
/// <param name="HasLevels">Whether each level costs the list price once more than the one before.</param>
public sealed record PriceRule(Func<string, bool> AppliesTo, string Discount = "", float DefaultShare = 1, bool HasLevels = false)
{
    /// <summary>The first that applies to an item counts.</summary>
    internal static IReadOnlyList<PriceRule> All { get; set; } =
    [
        new(static id => id.StartsWith("Meds", StringComparison.Ordinal), "HealthPlanDiscount", 0.75f),
        new(static id => id is "Psychotherapy" or "VetVisit", "HealthPlanDiscount", 0.75f),
        new(static id => id.Contains("Groceries", StringComparison.Ordinal), "FoodClubDiscount", 0.5f),
        new(static id => id == "AdvancedCareerTraining", HasLevels: true),
    ];

    /// <summary>Null if the item costs its list price.</summary>
    public static PriceRule? Find(string itemId) => All.FirstOrDefault(rule => rule.AppliesTo(itemId));

    /// <summary>Halves are rounded to the even number.</summary>
    public static int Scale(int price, float share) => (int)MathF.Round(price * share);

    /// <param name="titleNumber">Reads a number of the title data, or returns the default that it is given.</param>
    /// <param name="level">The level that is sold, from 1; only counts for items with levels.</param>
    public static int PriceOf(string itemId, int listPrice, Func<string, float, float> titleNumber, int level = 1) => Find(itemId) switch
    {
        null => listPrice,
        { HasLevels: true } => listPrice * level,
        { Discount: "" } rule => Scale(listPrice, rule.DefaultShare),
        { } rule => Scale(listPrice, titleNumber(rule.Discount, rule.DefaultShare)),
    };
}
