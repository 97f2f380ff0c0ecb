using Backend;

public partial class ServerInventoryItem
{
    public ServerInventoryItem()
    {
    }

    public ServerInventoryItem(ItemInstance item)
    {
        ItemId = item.ItemId;
        ItemInstanceId = item.ItemInstanceId;
        ItemClass = item.ItemClass ?? "";
        _remainingUses = item.RemainingUses;
        DisplayName = item.DisplayName ?? "";
        UnitCurrency = item.UnitCurrency ?? "";
        UnitPrice = item.UnitPrice;
        CustomData = item.CustomData;
    }
}
