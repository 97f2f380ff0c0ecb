using Engine;
using Engine.Assets;

namespace Tessel.Extensions;

/// <summary>For code that holds a bundle directly; everything else uses the <see cref="AssetLoader"/>.</summary>
public static class AssetBundleExtensions
{
    public static object? SimulateOrLoadAsset(this Bundle bundle, string assetName, Type type) =>
        BundleAssets.Read(bundle, assetName, type);

    public static T? SimulateOrLoadAsset<T>(this Bundle bundle, string assetName) where T : class =>
        bundle.SimulateOrLoadAsset(assetName, typeof(T)) as T;

    /// <summary>Always empty: scenes have no files.</summary>
    public static string GetScenePath(this Bundle _) => "";

    /// <summary>Replaces all scenes. Scenes are built in code, so the bundle is unused.</summary>
    public static SceneLoad LoadSceneMode(this Bundle _, string sceneName) => Scenes.Load(sceneName);
}
