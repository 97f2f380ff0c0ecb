using Engine.Drawing;

/// <summary>The furniture of one item, named "item_" plus the item's id.</summary>
public sealed class FurnitureDataObject(string id, string objectType, ObjectTemplate prefab, Sprite? storeSprite) : IGenericDataObject
{
    public string ID { get; } = id;

    /// <summary>What plans look for.</summary>
    public string ObjectType { get; } = objectType;

    /// <summary>The template for its pieces.</summary>
    public ObjectTemplate Prefab { get; } = prefab;

    public Sprite? StoreSprite { get; } = storeSprite;
}
