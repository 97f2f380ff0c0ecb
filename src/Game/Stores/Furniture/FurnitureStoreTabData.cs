namespace UI.Store.Furniture;

/// <summary>The look of one tab of the furniture store.</summary>
/// <param name="NameLoc">A text key.</param>
public sealed record FurnitureStoreTabData(string ID, string NameLoc, string IconSprite);
