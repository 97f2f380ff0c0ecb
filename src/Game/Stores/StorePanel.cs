using Engine;

/// <summary>One item in a store's list.</summary>
public partial class StorePanel : Component;
