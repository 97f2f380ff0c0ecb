using Engine;

/// <summary>One item on the shelf of a store.</summary>
public partial class StorePanel : Component;
