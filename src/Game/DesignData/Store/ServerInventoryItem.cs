/// <summary>One item in the player's backend inventory.</summary>
public partial class ServerInventoryItem
{
    private int? _remainingUses;

    public string ItemId = "";
    public string ItemInstanceId = "";
    public string ItemClass = "";
    public string DisplayName = "";
    public string UnitCurrency = "";
    public uint UnitPrice;
    public Dictionary<string, string>? CustomData;

    /// <summary>False in the response to a failed grant.</summary>
    public bool Result = true;

    /// <summary>-1 for items that aren't consumable.</summary>
    public int RemainingUses
    {
        get => _remainingUses ?? -1;
        set => _remainingUses = value;
    }
}
