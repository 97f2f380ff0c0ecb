/// <summary>A tab of the inventory bar. Items name it by its id; its title is the text "InventoryTab" plus the id.</summary>
/// <param name="IsDecorateModeTab">Whether furniture can be moved while it is open.</param>
/// <param name="HideWhenEmpty">Whether the tab is shown only while it has items.</param>
public sealed record InventoryTabData(string ID, string IconSprite, bool IsDecorateModeTab = true, bool HideWhenEmpty = true)
{
    public const string Clothing = "Clothing", FoodAndMedicine = "FoodAndMedicine";

    public string Name => Utils.Localize("InventoryTab" + ID);
}
