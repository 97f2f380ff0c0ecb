using Engine;
using Engine.Drawing;

/// <summary>Caches sprites by name, so that each is packed into the atlas only once.</summary>
internal static class SpriteCache
{
    // Kept across in-game restarts: the content and the atlas don't change.
    private static readonly Dictionary<string, Sprite> s_sprites = [];

    /// <summary>Null for an empty name; an unknown one is logged.</summary>
    public static Sprite? Find(string name)
    {
        if (name.Length == 0)
            return null;
        Sprite? found = FindIfLoaded(name);
        if (found is null)
            Log.Error($"There is no sprite \"{name}\", so something in the house can't be seen");
        return found;
    }

    /// <returns>Null if no loaded bundle has it.</returns>
    public static Sprite? FindIfLoaded(string name)
    {
        if (s_sprites.TryGetValue(name, out Sprite? known))
            return known;
        return AssetBundleManager.GetAsset(name, typeof(Sprite)) is Sprite found ? s_sprites[name] = found : null;
    }
}
