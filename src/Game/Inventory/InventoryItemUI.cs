using Engine;

/// <summary>A tile of the inventory bar: something that the household owns, with its count.</summary>
public partial class InventoryItemUI : Component;
