using Engine.Drawing;

/// <summary>The design data attached to an item id.</summary>
public interface IGenericDataObject
{
    string ID { get; }

    /// <summary>The item's sprite in stores and rewards.</summary>
    Sprite? StoreSprite { get; }
}
