using System.Numerics;
using Newtonsoft.Json;

/// <summary>A placed piece of furniture. Copies of one store item share their <see cref="ObjId"/>.</summary>
public class NewCondensedItem : ISaveObjectListObject, IComparable<NewCondensedItem>, IComparable<string>
{
    public NewCondensedItem()
    {
    }

    /// <param name="id">The store item.</param>
    /// <param name="typ">The kind of object.</param>
    /// <param name="dir">Its facing.</param>
    /// <param name="trans">Its position.</param>
    public NewCondensedItem(string id, string typ, string dir, Vector3 trans)
    {
        ObjId = id;
        Type = typ;
        Direction = dir;
        Location = trans;
    }

    public int listIndex { get; set; } = -1;

    public string? Type { get; set; }

    public string? Direction { get; set; }

    public Vector3 Location { get; set; }

    public string ObjId { get; set; } = "";

    [JsonIgnore]
    public int index => listIndex;

    public static NewCondensedItem? CreateFromJson(string json) => JsonConvert.DeserializeObject<NewCondensedItem>(json);

    public void SetIndex(int index) => listIndex = index;

    public int CompareTo(NewCondensedItem? other) => other is null ? 1 : listIndex.CompareTo(other.listIndex);

    public int CompareTo(string? other) => string.CompareOrdinal(ObjId, other);

    public string ToJson() => JsonConvert.SerializeObject(this);
}
