/// <summary>The tabs of one house's inventory bar, in order.</summary>
public sealed class InventoryTabDataCollection(params InventoryTabDataCollection.TabDataItem[] tabs)
{
    public static InventoryTabDataCollection MainHouse { get; } = new(
        new(new("Bedroom", "tab-FurnBedroom")),
        new(new("Living", "tab-FurnLiving")),
        new(new("Study", "tab-FurnStudy")),
        new(new("Household", "tab-FurnHousehold")),
        new(new("Leisure", "tab-FurnGames")),
        new(new("Kids", "tab-FurnKids")),
        new(new("Outdoor", "tab-FurnOutdoor")),
        new(new("Decor", "tab-FurnDecor")),
        new(new("Feast", "tab-FurnWinterFeast")),
        new(new(InventoryTabData.Clothing, "tab-Clothing", IsDecorateModeTab: false)),
        new(new(InventoryTabData.FoodAndMedicine, "tab-FoodAndMedicine", IsDecorateModeTab: false, HideWhenEmpty: false)));

    public static InventoryTabDataCollection Resort { get; } = new(new TabDataItem(new("Resort", "tab-FurnGeneric")));

    public IReadOnlyList<InventoryTabData> AllTabs { get; } = [.. tabs.Select(static tab => tab.TabData)];

    public IReadOnlyList<InventoryTabData> ActiveTabs { get; } =
        [.. tabs.Where(static tab => tab.IsActive).Select(static tab => tab.TabData)];

    /// <param name="IsActive">Whether the bar offers the tab.</param>
    public sealed record TabDataItem(InventoryTabData TabData, bool IsActive = true);
}
