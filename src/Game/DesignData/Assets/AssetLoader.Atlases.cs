using Engine.Drawing;

/// <content>Sprites that are found by their own names, and kept for as long as the loader lives.</content>
public sealed partial class AssetLoader
{
    private const int UnlistedSheets = 5;

    /// <summary>Sheets whose sprites are registered when the loader wakes.</summary>
    public List<string> atlasPaths { get; init; } = [];

    /// <summary>Atlases that are registered when the loader wakes.</summary>
    public SpriteAtlas[] _spriteAtlases { get; init; } = [];

    /// <summary>The names of the sprites of all sheets but the first five.</summary>
    public static List<string> GetAtlasSprites() =>
    [
        .. (Instance?.atlasPaths ?? []).Skip(UnlistedSheets)
            .SelectMany(static path => GetAllAsset<Sprite>(path, null) ?? [])
            .Select(static sprite => sprite.Name),
    ];

    public void AddSpriteAtlas(SpriteAtlas atlas)
    {
        foreach (Sprite sprite in atlas.Sprites)
            Find(sprite.Name, typeof(Sprite)).Hold(sprite, this);
    }

    /// <param name="bind">Not called if there is no such atlas.</param>
    public void RebindSpriteToAtlas(string atlasTag, Action<SpriteAtlas> bind)
    {
        if (GetAsset<SpriteAtlas>(atlasTag, this) is { } atlas)
            bind(atlas);
    }

    private void Init()
    {
        foreach (string path in atlasPaths)
            AddSpriteAtlas(new SpriteAtlas(GetAllAsset<Sprite>(path, this) ?? []));
        foreach (SpriteAtlas atlas in _spriteAtlases)
            AddSpriteAtlas(atlas);
    }
}
