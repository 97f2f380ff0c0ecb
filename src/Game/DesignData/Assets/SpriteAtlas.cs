using Engine.Drawing;

/// <summary>The sprites that a bundle holds under one name: "leaf", "leaf/1", "leaf/2".</summary>
public sealed record SpriteAtlas(IReadOnlyList<Sprite> Sprites);
