using Engine.Drawing;

/// <summary>An upgrade by its item's id.</summary>
public sealed record GenericUpgradeData(string ID, Sprite? StoreSprite) : IGenericDataObject;
