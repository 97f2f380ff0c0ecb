using Engine;
using Engine.Drawing;

/// <content>Pictures of the content by name. Each is kept, so that it has one place in the texture pages.</content>
public static partial class Kit
{
    // A restart of the game keeps them: the content is the same, and so is their place in the texture pages.
    private static readonly Dictionary<string, Sprite> s_pictures = [];

    /// <summary>None while the bundles aren't loaded; a name that no bundle knows is logged.</summary>
    public static Sprite? FindPicture(string name)
    {
        if (name.Length == 0)
            return null;
        if (s_pictures.TryGetValue(name, out Sprite? known))
            return known;
        if (AssetBundleManager.GetAsset(name, typeof(Sprite)) is Sprite picture)
            return s_pictures[name] = picture;
        if (AssetBundleManager.AssetPath is not null)
            Log.Warning($"There is no picture \"{name}\"; its place stays empty");
        return null;
    }
}
