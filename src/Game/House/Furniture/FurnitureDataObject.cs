using Engine.Drawing;

/// <summary>The furniture of one item, known as "item_" and the item's id.</summary>
public sealed class FurnitureDataObject(string id, string objectType, ObjectTemplate prefab, Sprite? storeSprite) : IGenericDataObject
{
    public string ID { get; } = id;

    /// <summary>What plans look for.</summary>
    public string ObjectType { get; } = objectType;

    /// <summary>Makes a piece.</summary>
    public ObjectTemplate Prefab { get; } = prefab;

    public Sprite? StoreSprite { get; } = storeSprite;
}
