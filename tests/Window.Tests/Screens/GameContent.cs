using System.Collections;
using Engine;

namespace Window.Tests.Screens;

/// <summary>What "./test" built from the content folder.</summary>
internal static class GameContent
{
    private static bool s_isLoaded;

    public static void Load()
    {
        if (s_isLoaded)
            return;
        s_isLoaded = true;
        Texts.AddTable("en", File.ReadAllText(Path.Combine(AssetBundleManager.LocalFolder, "texts", "en.tsv")));
        Finish(AssetBundleManager._DownloadPathAssetBundle());
        foreach (BundleGroup group in AssetBundleManager.AssetPath!.BundleGroups!)
            foreach (BundleDL bundle in group.Bundles!)
                Finish(AssetBundleManager._DownloadAssetBundle(bundle.Name));
    }

    private static void Finish(IEnumerator steps)
    {
        while (steps.MoveNext())
        {
        }
    }
}
