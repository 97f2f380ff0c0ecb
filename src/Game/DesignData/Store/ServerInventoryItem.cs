/// <summary>One thing the backend holds for the player.</summary>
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

    /// <summary>False in the answer of a grant that failed.</summary>
    public bool Result = true;

    /// <summary>-1 for things that last.</summary>
    public int RemainingUses
    {
        get => _remainingUses ?? -1;
        set => _remainingUses = value;
    }
}
