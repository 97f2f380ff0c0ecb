using Engine;
using Newtonsoft.Json;

namespace ContentBuilder.Building;

/// <summary>
/// A machine-wide cache of build results, keyed by the hash of their inputs and shared by all checkouts, so that nothing is built twice.
/// </summary>
public sealed class BuildCache(string folder)
{
    private static readonly TimeSpan s_kept = TimeSpan.FromDays(7);

    private const string Name = "content-cache";

    // What an entry holds.
    private const string ResultName = "result", NamesName = "names.json", SealName = "seal";
    private static readonly string[] s_sealed = [ResultName, NamesName];

    /// <returns>Null without a home folder: if the cache brought that into being, the game would take it for the player's.</returns>
    public static BuildCache? OfThisMachine()
    {
        if (DataFolders.FindProblem() is not null)
            return null;

        // Earlier versions kept it among the households.
        string old = Path.Combine(DataFolders.Data, Name);
        try
        {
            if (Directory.Exists(old))
                Directory.Delete(old, recursive: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Console.WriteLine($"{old} is no longer needed, but can't be deleted: {error.Message}");
        }

        return new BuildCache(Path.Combine(DataFolders.Cache, Name));
    }

    /// <returns>The names that the result defines and needs; null on a cache miss.</returns>
    internal NameRegister? Fetch(string hash, string target)
    {
        string kept = Path.Combine(folder, hash);
        if (!Directory.Exists(kept))
            return null;
        try
        {
            if (!Seal.Fits(Path.Combine(kept, SealName), hash, kept, s_sealed))
            {
                Directory.Delete(kept, recursive: true);
                return null;
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or AggregateException)
        {
            // It may be another user's, as after a build as root.
            return null;
        }

        if (Directory.Exists(target))
            Directory.Delete(target, recursive: true);
        Copy(Path.Combine(kept, ResultName), target);
        return JsonConvert.DeserializeObject<NameRegister>(File.ReadAllText(Path.Combine(kept, NamesName)));
    }

    internal void Keep(string hash, string result, NameRegister names)
    {
        string kept = Path.Combine(folder, hash), draft = $"{kept}.{Environment.ProcessId}";
        if (Directory.Exists(kept))
            return;
        try
        {
            Copy(result, Path.Combine(draft, ResultName));
            File.WriteAllText(Path.Combine(draft, NamesName), JsonConvert.SerializeObject(names));
            Seal.Write(Path.Combine(draft, SealName), hash, draft, s_sealed);
            Directory.Move(draft, kept);
            DropOld();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Another build was faster, or the disk is full. Builds can do without the cache.
            if (Directory.Exists(draft))
                Directory.Delete(draft, recursive: true);
        }
    }

    private void DropOld()
    {
        foreach (string entry in Directory.GetDirectories(folder))
        {
            try
            {
                if (Directory.GetLastWriteTimeUtc(entry) < Clock.UtcNow - s_kept)
                    Directory.Delete(entry, recursive: true);
            }
            catch (DirectoryNotFoundException)
            {
                // Another build renamed its temporary folder meanwhile; a missing folder counts as very old.
            }
        }
    }

    private static void Copy(string from, string to)
    {
        Directory.CreateDirectory(to);
        foreach (string file in Directory.EnumerateFiles(from, "*", SearchOption.AllDirectories))
        {
            string copy = Path.Combine(to, Path.GetRelativePath(from, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
    }
}
