/// <summary>Food for the kitchen table; nothing that one hands to a person.</summary>
public partial class Groceries : ClickableItem;
