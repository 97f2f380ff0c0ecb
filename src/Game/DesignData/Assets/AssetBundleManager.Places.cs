using System.Globalization;
using Engine;
using Engine.Assets;
using Newtonsoft.Json;

/// <content>Where the index and the bundles are located.</content>
public static partial class AssetBundleManager
{
    public const string PlatformStoreString = "GP/", PlatformString = "android";

    /// <summary>The folder of the built content.</summary>
    public static string LocalFolder { get; set; } = FindLocalFolder();

    /// <summary>
    /// The folder that holds the index and all non-local bundles, for several versions. Empty if all content ships with the program.
    /// </summary>
    public static string ContentRoot { get; set; } = "";

    /// <returns>"major.minor"; a version that doesn't have three parts comes back as it is.</returns>
    public static string ShortVersion(string ver)
    {
        string[] pieces = ver.Split('.', StringSplitOptions.RemoveEmptyEntries);
        if (pieces.Length < 3)
        {
            Log.Error("Couldn't split versions correctly " + ver);
            return ver;
        }

        return int.TryParse(pieces[0], CultureInfo.InvariantCulture, out int major)
            && int.TryParse(pieces[1], CultureInfo.InvariantCulture, out int minor)
            ? $"{major}.{minor}"
            : ver;
    }

    public static string GetLocalBundlePlatformFolder() => PlatformString;

    public static string GetBundlePlatformSuffix() => "";

    public static string GetBaseAssetURL() => Path.Join(ContentRoot, PlatformStoreString, ShortVersion(DataStorage.VersionString));

    public static string GetPathAssetURL() => Path.Join(ContentRoot.Length == 0 ? LocalFolder : GetBaseAssetURL(), IndexName);

    /// <summary>Looks at what ships with the program, before anything is loaded.</summary>
    /// <returns>The path of what is missing or damaged; null if all is there.</returns>
    public static string? FindDamaged()
    {
        string index = Path.Combine(LocalFolder, IndexName);
        try
        {
            return JsonConvert.DeserializeObject<URLAssetPath>(File.ReadAllText(index))?.BundleGroups is { } groups
                ? groups.SelectMany(static group => group.Bundles ?? [])
                    .Where(static bundle => bundle.IsLocal)
                    .Select(FolderOf)
                    .FirstOrDefault(static folder => !Bundle.IsWhole(folder))
                : index;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or JsonException)
        {
            return index;
        }
    }

    private static string FolderOf(BundleDL info) =>
        info.IsLocal || ContentRoot.Length == 0
            ? Path.Join(LocalFolder, info.Name)
            : Path.Join(GetBaseAssetURL(), info.VersionPath, info.Name);

    private static bool IsPlainName(string name) =>
        name.Length > 0 && name != ".." && name.IndexOfAny(['/', '\\', ':']) < 0;

    /// <summary>Beside the program, or in "built/content" of the folder that it was built in.</summary>
    private static string FindLocalFolder()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
            foreach (string name in (string[])["content", "built/content"])
                if (File.Exists(Path.Combine(folder.FullName, name, IndexName)))
                    return Path.Combine(folder.FullName, name);
        return Path.Combine(AppContext.BaseDirectory, "content");
    }
}
