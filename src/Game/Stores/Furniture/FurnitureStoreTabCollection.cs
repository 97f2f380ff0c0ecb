namespace UI.Store.Furniture;

/// <summary>Tabs of the furniture store in order, each switched on or off.</summary>
public sealed class FurnitureStoreTabCollection(params (FurnitureStoreTabData TabData, bool IsActive)[] tabs)
{
    public List<FurnitureStoreTabData> AllTabs => [.. tabs.Select(static tab => tab.TabData)];

    public List<FurnitureStoreTabData> ActiveTabs => [.. tabs.Where(static tab => tab.IsActive).Select(static tab => tab.TabData)];
}
