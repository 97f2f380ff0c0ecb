using Engine;
using Engine.Drawing;
using Engine.Interface;

/// <content>Sprites by name. Each is cached, so that it is packed into the atlas only once.</content>
public static partial class Kit
{
    // Kept across in-game restarts: the content and the atlas don't change.
    private static readonly Dictionary<string, Sprite> s_pictures = [];

    // The interface bundle loads after the icon bundle.
    private static bool IsLoaded => AssetBundleManager.AssetPath is not null && AssetBundleManager.GetAssetBundle("interface") is not null;

    /// <summary>Sets the sprite by name. If its bundle isn't loaded yet, it appears once it is.</summary>
    public static Image Show(this Image image, string name)
    {
        image.Sprite = FindPicture(name);
        if (image.Sprite is null && name.Length > 0 && !IsLoaded)
            image.Owner.GetOrAdd<DeferredImage>().PictureName = name;
        return image;
    }

    /// <summary>Null until the bundles are loaded; an unknown name is logged.</summary>
    public static Sprite? FindPicture([ContentId("sprite")] string name)
    {
        if (name.Length == 0)
            return null;
        if (s_pictures.TryGetValue(name, out Sprite? known))
            return known;
        if (AssetBundleManager.GetAsset(name, typeof(Sprite)) is Sprite picture)
            return s_pictures[name] = picture;
        if (IsLoaded)
            Log.Error($"There is no picture \"{name}\"; its place stays empty");
        return null;
    }
}
