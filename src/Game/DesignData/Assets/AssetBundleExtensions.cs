using Engine;
using Engine.Assets;

namespace Tessel.Extensions;

/// <summary>For those who hold a bundle itself; all others ask the <see cref="AssetLoader"/>.</summary>
public static class AssetBundleExtensions
{
    public static object? SimulateOrLoadAsset(this Bundle bundle, string assetName, Type type) => BundleAssets.Read(bundle, assetName, type);

    public static T? SimulateOrLoadAsset<T>(this Bundle bundle, string assetName) where T : class => bundle.SimulateOrLoadAsset(assetName, typeof(T)) as T;

    /// <summary>Replaces all scenes. Scenes are recipes of the program, so the bundle isn't asked.</summary>
    public static SceneLoad LoadSceneMode(this Bundle bundle, string sceneName) => Scenes.Load(sceneName);
}
