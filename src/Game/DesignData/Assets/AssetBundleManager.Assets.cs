using Engine;
using Engine.Assets;
using Newtonsoft.Json;

/// <content>Asset lookup in the loaded bundles. A missing asset returns null.</content>
public static partial class AssetBundleManager
{
    public static Bundle? GetAssetBundle(string bundleName, string version) => Find(bundleName, version)?.AssetBundle;

    public static Bundle? GetAssetBundle(string bundleName) =>
        GetBundleInfoFromName(bundleName) is { } info ? GetAssetBundle(bundleName, info.Hash) : null;

    public static Bundle? GetAssetBundleFromObjectName(string objectName) => FindHolder(objectName)?.AssetBundle;

    public static BundleDL? GetBundleInfoFromObjectName(string objectName)
    {
        if (FindHolder(objectName)?.AssetBundle.Name is { } holder)
            foreach (BundleGroup group in AssetPath?.BundleGroups ?? [])
                foreach (BundleDL bundle in group.Bundles ?? [])
                    if (bundle.Name == holder)
                        return bundle;

        Log.Info("didn't find matching bundle " + objectName);
        return null;
    }

    public static object? GetAsset(string name, Type objectType)
    {
        foreach (AssetBundleRef bundle in dictAssetBundleRefs.Values)
            if (BundleAssets.Read(bundle.AssetBundle, name, objectType) is { } asset)
                return asset;
        return null;
    }

    /// <summary>Reads an asset that is stored as JSON; null if there is none.</summary>
    public static T? ReadJson<T>(string name) where T : class =>
        GetAsset(name, typeof(string)) is string json ? JsonConvert.DeserializeObject<T>(json) : null;

    /// <summary>Starts to load an asset on another thread.</summary>
    public static Task<object?>? GetAssetAsync(string name, Type objectType) =>
        FindHolder(name) is { } holder ? Task.Run(() => BundleAssets.Read(holder.AssetBundle, name, objectType)) : null;

    /// <summary>The asset and its sub-assets: "leaf", then "leaf/1", "leaf/2".</summary>
    public static object[]? GetAllAsset(string name, Type objectType) =>
        FindHolder(name) is { } holder ? BundleAssets.ReadAll(holder.AssetBundle, name, objectType) : null;

    /// <summary>Loads a bundle and then a scene's description from it. A routine can wait for the result.</summary>
    public static LoadNumerator LoadLevelAsync(Component caller, string assetBundleName, string levelName) =>
        new LoadNumerator.SceneLoad(caller, assetBundleName, levelName);

    /// <returns>The scene's description, if its bundle is loaded and holds it.</returns>
    public static string? LoadSceneAsset(string bundleName, string sceneName) =>
        GetAssetBundle(bundleName) is { } bundle ? BundleAssets.Read(bundle, sceneName, typeof(string)) as string : null;

    private static AssetBundleRef? FindHolder(string name) =>
        dictAssetBundleRefs.Values.FirstOrDefault(bundle => BundleAssets.Has(bundle.AssetBundle, name));
}
