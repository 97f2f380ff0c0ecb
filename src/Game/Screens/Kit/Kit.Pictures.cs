using Engine;
using Engine.Drawing;
using Engine.Interface;

/// <content>Pictures of the content by name. Each is kept, so that it has one place in the texture pages.</content>
public static partial class Kit
{
    // A restart of the game keeps them: the content is the same, and so is their place in the texture pages.
    private static readonly Dictionary<string, Sprite> s_pictures = [];

    // The bundle of the interface comes after that of the icons.
    private static bool IsLoaded => AssetBundleManager.AssetPath is not null && AssetBundleManager.GetAssetBundle("interface") is not null;

    /// <summary>Shows another picture by name. One whose bundle isn't there yet appears as soon as it is.</summary>
    public static Image Show(this Image image, string name)
    {
        image.Sprite = FindPicture(name);
        if (image.Sprite is null && name.Length > 0 && !IsLoaded)
            image.Owner.GetOrAdd<LatePicture>().PictureName = name;
        return image;
    }

    /// <summary>None while the bundles aren't loaded; a name that no bundle knows is logged.</summary>
    public static Sprite? FindPicture(string name)
    {
        if (name.Length == 0)
            return null;
        if (s_pictures.TryGetValue(name, out Sprite? known))
            return known;
        if (AssetBundleManager.GetAsset(name, typeof(Sprite)) is Sprite picture)
            return s_pictures[name] = picture;
        if (IsLoaded)
            Log.Warning($"There is no picture \"{name}\"; its place stays empty");
        return null;
    }
}
