using System.Collections;
using Engine;

namespace Window.Tests.Screens;

/// <summary>What "./test" built from the content folder.</summary>
internal static class GameContent
{
    public static void Load()
    {
        Texts.AddTable("en", File.ReadAllText(Path.Combine(AssetBundleManager.LocalFolder, "texts", "en.tsv")));
        Finish(AssetBundleManager._DownloadPathAssetBundle());
        foreach (BundleGroup group in AssetBundleManager.AssetPath!.BundleGroups!)
            foreach (BundleDL bundle in group.Bundles!)
                Finish(AssetBundleManager._DownloadAssetBundle(bundle.Name));
    }

    /// <summary>Starts the save with the game's tuning in it.</summary>
    public static void StartSave()
    {
        new SceneObject("DataStorage").Add<DataStorage>();
        new SceneObject("SaveController").Add<SaveController>();
        new SceneObject("GameSave").Add<GameSave>();
        string folder = Path.Combine(AssetBundleManager.LocalFolder, "tables", "title-data");
        EventManager.Cloud.OnCustomTitleData(
            Directory.EnumerateFiles(folder, "*.json").ToDictionary(file => Path.GetFileNameWithoutExtension(file), File.ReadAllText));
    }

    private static void Finish(IEnumerator steps)
    {
        while (steps.MoveNext())
        {
        }
    }
}
