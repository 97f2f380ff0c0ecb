using Engine.Drawing;

/// <summary>What the designers tie to an item's id.</summary>
public interface IGenericDataObject
{
    string ID { get; }

    /// <summary>The item's picture in stores and rewards.</summary>
    Sprite? StoreSprite { get; }
}
