using Engine;

/// <summary>A fixture that is shown only while the household owns its item.</summary>
public sealed class InventoryInteractiveObject : StationaryInteractiveObject
{
    public string requiredInventoryItem = "";

    /// <summary>Whether it is shown even without the item.</summary>
    public bool isAlsoRoomObject;

    /// <summary>What it replaces.</summary>
    public List<SceneObject> itemsToDeactivate = [];

    public override void Setup()
    {
        base.Setup();
        StopListening();
        if (GameSave.IsServerInventoryItemAcquired(requiredInventoryItem))
        {
            Replace(isThere: true);
            EventManager.Cloud.ItemsConsumed += HandleItemConsumed;
        }
        else
        {
            EventManager.Cloud.ItemsPurchased += HandleItemPurchased;
            if (!isAlsoRoomObject)
                Owner.SetActive(false);
        }
    }

    internal override bool IsSmall => true;

    /// <summary>The touch ends here.</summary>
    public override void TouchStart(GameInputControl handler)
    {
    }

    /// <summary>Only the office's paper basket takes anything.</summary>
    public override void Touched(GameInputControl handler)
    {
        if (ObjectType == "OfficeCircularFile")
            SelectedThing?.ThrowAway();
    }

    public void HandleItemPurchased(List<ServerInventoryItem> items)
    {
        if (!items.Exists(item => item.ItemId == requiredInventoryItem))
            return;
        // The new one works.
        if (StandsFor is { } old)
            Breakdowns.All.OfType<HouseBreakdown>().FirstOrDefault(fault => fault.IsShownBy(old))?.End();
        Appear(isThere: true);
        EventManager.Cloud.ItemsPurchased -= HandleItemPurchased;
        EventManager.Cloud.ItemsConsumed += HandleItemConsumed;
    }

    public void HandleItemConsumed(List<ServerInventoryItem> items)
    {
        if (!items.Exists(item => item.ItemId == requiredInventoryItem))
            return;
        Appear(isThere: false);
        EventManager.Cloud.ItemsConsumed -= HandleItemConsumed;
        EventManager.Cloud.ItemsPurchased += HandleItemPurchased;
    }

    protected override void OnRemoved()
    {
        base.OnRemoved();
        StopListening();
    }

    private void StopListening()
    {
        EventManager.Cloud.ItemsPurchased -= HandleItemPurchased;
        EventManager.Cloud.ItemsConsumed -= HandleItemConsumed;
    }

    private void Appear(bool isThere)
    {
        if (isAlsoRoomObject)
            return;
        Owner.SetActive(isThere);
        Replace(isThere);
        FurnitureOnMapManager.Present?.ClearGround();
    }

    private void Replace(bool isThere)
    {
        foreach (SceneObject old in itemsToDeactivate)
            old.SetActive(!isThere);
    }
}
