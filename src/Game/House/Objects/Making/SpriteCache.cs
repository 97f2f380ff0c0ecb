/*
 * Looks sprites up by name through AssetBundleManager and keeps the results in one shared
 * dictionary until Statics resets it.
 */
using Engine;
using Engine.Drawing;

/// <summary>Caches sprites by name, so that identical objects share one texture.</summary>
internal static class SpriteCache
{
    private static readonly Dictionary<string, Sprite?> s_sprites = [];

    static SpriteCache() => Statics.OnReset(s_sprites.Clear);

    public static Sprite? Find(string name)
    {
        if (name.Length == 0)
            return null;
        if (s_sprites.TryGetValue(name, out Sprite? known))
            return known;
        var found = AssetBundleManager.GetAsset(name, typeof(Sprite)) as Sprite;
        if (found is null)
            Log.Error($"There is no sprite \"{name}\", so something in the house can't be seen");
        // A miss is stored as null too, so a missing sprite is searched for and logged once, not
        // at each call.
        return s_sprites[name] = found;
    }
}
