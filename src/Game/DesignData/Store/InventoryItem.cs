using Newtonsoft.Json;

/// <summary>One kind of thing in the inventory that the save itself keeps.</summary>
public class InventoryItem : ISaveObjectListObject, IComparable<InventoryItem>, IComparable<string>
{
    public int listIndex = -1;
    public string id = "";
    public int count;
    public string type = "";

    public InventoryItem()
    {
    }

    public InventoryItem(string id, string type, int count)
    {
        this.id = id;
        this.type = type;
        this.count = count;
    }

    [JsonIgnore]
    public int index => listIndex;

    public void SetIndex(int index) => listIndex = index;

    public int CompareTo(InventoryItem? other) => string.CompareOrdinal(id, other?.id);

    public int CompareTo(string? other) => string.CompareOrdinal(id, other);
}
