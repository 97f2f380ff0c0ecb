using System.Collections;
using CheatsMenu.Attributes;
using Engine;
using Engine.Assets;
using Newtonsoft.Json;

/// <summary>
/// Manages the content bundles: their index, the loaded bundles and their assets. Lookups search the bundles in load order.
/// </summary>
public static partial class AssetBundleManager
{
    private const string IndexName = "bundles.json";

    /// <summary>The loaded bundles by name and hash, in load order.</summary>
    private static readonly OrderedDictionary<string, AssetBundleRef> dictAssetBundleRefs = [];
    private static readonly Queue<(string Name, string? Bundle)> s_unreported = [];

    /// <summary>A loaded bundle. Its file stays open while any of its assets is in use.</summary>
    private sealed record AssetBundleRef(Bundle AssetBundle, string Hash, string Url);

    /// <summary>The index; null before the first one was read.</summary>
    public static URLAssetPath? AssetPath { get; private set; }

    /// <summary>Reads the index. If that fails the old one stays.</summary>
    public static IEnumerator _DownloadPathAssetBundle()
    {
        string path = GetPathAssetURL();
        yield return null;
        try
        {
            AssetPath = JsonConvert.DeserializeObject<URLAssetPath>(File.ReadAllText(path)) ?? throw new JsonException("the file is empty");
        }
        catch (JsonException error)
        {
            Log.Error($"{path} can't be read: {error.Message}");
            yield break;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error(error.Message);
            EventManager.Cloud.OnGameServerError("Asset Bundle Issue", error.Message, "");
            yield break;
        }

        Report("LOADING.PATH_DOWNLOAD_COMPLETE");
    }

    /// <summary>Loads a bundle, unless it is loaded.</summary>
    public static IEnumerator _DownloadAssetBundle(string assetName)
    {
        if (GetBundleInfoFromName(assetName) is not { } info || Find(info.Name, info.Hash) is not null)
            yield break;

        // Local bundles load immediately.
        if (!info.IsLocal)
            yield return null;
        if (!IsPlainName(info.Name) || (info.VersionPath.Length > 0 && !IsPlainName(info.VersionPath)))
        {
            Log.Error($"Bundle \"{info.Name}\" would leave the content folder and was left out");
            yield break;
        }

        string folder = FolderOf(info);
        try
        {
            // Another caller may have loaded it in the meantime.
            if (Find(info.Name, info.Hash) is null)
                dictAssetBundleRefs.Add(info.Name + info.Hash, new AssetBundleRef(Bundle.Open(info.Name, folder), info.Hash, folder));
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Error($"Failed to load AssetBundle! {error.Message}");
            if (!info.IsLocal)
                EventManager.Cloud.OnGameServerError("Asset Bundle Issue", error.Message, "");
            Report(info.IsLocal ? "LOADING.BUNDLE_LOCAL_FAIL" : "LOADING.BUNDLE_DOWNLOAD_FAIL", assetName);
            yield break;
        }

        Report(info.IsLocal ? "LOADING.BUNDLE_LOCAL_COMPLETE" : "LOADING.BUNDLE_DOWNLOAD_COMPLETE", assetName);
        RegisterAtlases(info);
    }

    /// <summary>The entry of a bundle, or the one that replaces it in this version of the program.</summary>
    public static BundleDL? GetBundleInfoFromName(string bundleName)
    {
        foreach (BundleGroup group in AssetPath?.BundleGroups ?? [])
            foreach (BundleDL bundle in group.Bundles ?? [])
                if (bundle.Name == bundleName)
                    return CheckBundleOverride(bundle);

        Log.Info("didn't find matching bundle " + bundleName);
        return null;
    }

    /// <summary>Whether the index lists a bundle that isn't loaded yet.</summary>
    public static bool IsMissing(string bundleName) =>
        AssetPath?.BundleGroups is { } groups
        && groups.Exists(group => group.Bundles?.Exists(bundle => bundle.Name == bundleName) == true)
        && GetAssetBundle(bundleName) is null;

    public static BundleDL CheckBundleOverride(BundleDL bun)
    {
        foreach (BundleGroup group in AssetPath?.BundleOverrides ?? [])
            if (group.LoadingMessage == DataStorage.VersionString)
                foreach (BundleDL other in group.Bundles ?? [])
                    if (other.Name == bun.Name && other.VersionPath.Length > 0)
                        return other;
        return bun;
    }

    public static void Unload(string assetName, string version) => dictAssetBundleRefs.Remove(assetName + version);

    /// <summary>Unloads the bundle that has this name and holds an asset of the same name.</summary>
    public static void Unload(string assetName)
    {
        if (GetBundleInfoFromObjectName(assetName) is { } info)
            Unload(assetName, info.Hash);
    }

    /// <summary>Unloads everything; the index stays.</summary>
    public static void CleanUp()
    {
        dictAssetBundleRefs.Clear();
        s_unreported.Clear();
    }

    [Cheat("Bundle Info", "AssetBundle")]
    public static void CloudScriptRevisionCheat()
    {
        string? lines = AssetPath?.BundleGroups is { } groups
            ? string.Concat(groups.SelectMany(static group => group.Bundles ?? [])
                .Select(static bundle => $"ID:{bundle.Name} Hash: {bundle.Hash} Local: {bundle.IsLocal}\n"))
            : null;
        CheatReport.Show("abdisplay", "Bundle Info", lines ?? "Bundles Not Loaded", lines is null ? 600 : 1000);
    }

    /// <summary>The next start reads the index anew, as it must when the content folder has changed.</summary>
    internal static void ForgetIndex() => AssetPath = null;

    private static AssetBundleRef? Find(string name, string hash) => dictAssetBundleRefs.GetValueOrDefault(name + hash);

    private static void RegisterAtlases(BundleDL info)
    {
        foreach (string name in info.AtlasesToReference)
            if (GetAsset(name, typeof(SpriteAtlas)) is SpriteAtlas atlas)
                AssetLoader.Instance?.AddSpriteAtlas(atlas);
            else
                Log.Error($"atlas not found in bundle {name} {info.Name}");
    }

    // The first bundles load before there is anybody to report to, so their events go out with the next one.
    private static void Report(string name, string? bundle = null)
    {
        s_unreported.Enqueue((name, bundle));
        while (AnalyticSystem.Exists() && s_unreported.TryDequeue(out (string Name, string? Bundle) next))
            AnalyticSystem.ReportEvent(next.Name, next.Bundle is null ? [] : new() { ["bundleID"] = next.Bundle });
    }
}
