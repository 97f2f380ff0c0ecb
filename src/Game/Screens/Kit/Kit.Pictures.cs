using Engine;
using Engine.Drawing;
using Engine.Interface;

/// <content>Sprites by name.</content>
public static partial class Kit
{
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
        Sprite? picture = SpriteCache.FindIfLoaded(name);
        if (picture is null && IsLoaded)
            Log.Error($"There is no picture \"{name}\"; its place stays empty");
        return picture;
    }
}
