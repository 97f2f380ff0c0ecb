using System.Collections;
using Engine;

// Holds the places of the design data and the asset loader until they are there. Take a class out when it comes.

public partial class DataStorage : Component
{
    public static int VersionBundle => 10000;
    public static bool Exists() => World.Find<DataStorage>() != null;
    public static void Load() => EventManager.Load.OnDefinitionLoaded();
    public static void CleanUp()
    {
    }

    public static IEnumerator LoadAssetBundle(string name)
    {
        yield break;
    }
}

public static partial class AssetBundleManager
{
    public static void Unload(string assetName, bool allObjects)
    {
    }

    public static void CleanUp()
    {
    }
}

public partial class AssetLoader : Component
{
    public static SceneObject? GetGameObject(string path, Component reference) => null;
}
