/// <summary>A tab of the inventory bar. Items name it by its id; its title is the text "InventoryTab" plus the id.</summary>
/// <param name="IsDecorateModeTab">Whether furniture can be moved while it is open.</param>
/// <param name="HideWhenEmpty">Whether the tab is shown only while it has items.</param>
public sealed record InventoryTabData(string ID, string IconSprite, bool IsDecorateModeTab = true, bool HideWhenEmpty = true)
{
    public const string Clothing = "Clothing", FoodAndMedicine = "FoodAndMedicine";

    public static IReadOnlyList<InventoryTabData> MainHouse { get; } =
    [
        new("Living", "tab-FurnLiving"),
        new("Household", "tab-FurnHousehold"),
        new("Leisure", "tab-FurnGames"),
        new("Kids", "tab-FurnKids"),
        new("Outdoor", "tab-FurnOutdoor"),
        new("Decor", "tab-FurnDecor"),
        new("Feast", "tab-FurnWinterFeast"),
        new(Clothing, "tab-Clothing", IsDecorateModeTab: false),
        new(FoodAndMedicine, "tab-FoodAndMedicine", IsDecorateModeTab: false, HideWhenEmpty: false),
    ];

    public static IReadOnlyList<InventoryTabData> Resort { get; } = [new("Resort", "tab-FurnGeneric")];
}
