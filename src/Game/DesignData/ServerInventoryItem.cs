/// <summary>An item that the backend holds for the player.</summary>
public partial class ServerInventoryItem;
