namespace Harness;

public sealed partial class Player
{
    /// <summary>Opens the inventory bar at an item's tab and turns its pages until the item's tile is in view.</summary>
    /// <returns>The tile, to click or drag.</returns>
    public Target FindInBar(string itemId)
    {
        InventoryBar bar = InventoryBar.Instance;
        string tab = DataStorage.GetStoreItem(itemId)?.InventoryTab ?? throw Game.Failure($"{itemId} has no tab in the inventory bar.");
        if (!bar.IsVisible)
            Click("uiHudDecorate");
        if (bar.SelectedTabId != tab)
            Click(Target.Near("InventoryTab" + tab, "Tabs"));
        for (int pages = bar.Stock.ItemsOf(tab).Count; pages > 0 && !CanClick(itemId) && CanClick("uiBarForward"); pages--)
            Click("uiBarForward");
        return itemId;
    }

    /// <summary>Clicks an item in the inventory bar, then the person or thing that gets it.</summary>
    public void Use(string itemId, Target on)
    {
        Click(FindInBar(itemId));
        LookAt(on);
        if (InventoryBar.SelectedClickable == null)
            throw Game.Failure($"{itemId} doesn't stay selected.");
        Click(on);
    }

    /// <summary>Gets presents, which lie in the inventory bar afterwards.</summary>
    public void Receive(params string[] itemIds)
    {
        foreach (string itemId in itemIds)
            EventManager.Cloud.OnCloudScriptRequest("Deeplinking", $"gift^{itemId}");
        Wait(1 + itemIds.Length * 0.1);
    }
}
