/// <summary>An item that a store lists.</summary>
public partial class StoreItemDefinition;
