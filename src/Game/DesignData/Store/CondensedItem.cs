using System.Numerics;
using Newtonsoft.Json;

/// <summary>A placed piece of furniture as saves before version 13 keep it.</summary>
public class CondensedItem : SaveObjectDictionaryValue<string>
{
    public CondensedItem()
    {
    }

    public CondensedItem(string key, string id, string typ, string dir, Vector3 trans)
    {
        this.id = key;
        ObjId = id;
        Type = typ;
        Direction = dir;
        Location = trans;
    }

    public string? Type { get; set; }

    public string? Direction { get; set; }

    public Vector3 Location { get; set; }

    /// <summary>The id of the placed store item.</summary>
    public string? ObjId { get; set; }

    public static CondensedItem? CreateFromJson(string json) => JsonConvert.DeserializeObject<CondensedItem>(json);

    public override string ToJson() => JsonConvert.SerializeObject(this);
}
