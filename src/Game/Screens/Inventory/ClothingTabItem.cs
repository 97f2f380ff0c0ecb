namespace UI;

/// <summary>An outfit on the inventory bar.</summary>
public partial class ClothingTabItem : ClickableItem;
