using Newtonsoft.Json;

namespace ContentBuilder.Building;

/// <summary>
/// What any checkout on this machine has built, by the hash of all that went into it: a fresh clone, or a change that
/// came from somebody else, costs no second build.
/// </summary>
public sealed class BuildCache(string folder)
{
    private static readonly TimeSpan s_kept = TimeSpan.FromDays(7);

    public static BuildCache OfThisMachine { get; } = new(Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "hearthvale", "content-cache"));

    /// <returns>The names that the result defines and needs; none when nobody has built it.</returns>
    internal NameRegister? Fetch(string hash, string target)
    {
        string kept = Path.Combine(folder, hash);
        if (!File.Exists(NamesOf(kept)))
            return null;
        if (Directory.Exists(target))
            Directory.Delete(target, recursive: true);
        Copy(kept, target);
        return JsonConvert.DeserializeObject<NameRegister>(File.ReadAllText(NamesOf(kept)));
    }

    internal void Keep(string hash, string result, NameRegister names)
    {
        string kept = Path.Combine(folder, hash), draft = $"{kept}.{Environment.ProcessId}";
        if (Directory.Exists(kept))
            return;
        Copy(result, draft);
        File.WriteAllText(NamesOf(draft), JsonConvert.SerializeObject(names));
        try
        {
            Directory.Move(draft, kept);
        }
        catch (IOException) when (Directory.Exists(kept)) // another build was faster
        {
            Directory.Delete(draft, recursive: true);
        }

        DropOld();
    }

    private void DropOld()
    {
        foreach (string entry in Directory.GetDirectories(folder))
        {
            try
            {
                if (Directory.GetLastWriteTimeUtc(entry) < Engine.Clock.UtcNow - s_kept)
                    Directory.Delete(entry, recursive: true);
            }
            catch (DirectoryNotFoundException)
            {
                // A draft of another build has got its name meanwhile; what is gone counts as very old.
            }
        }
    }

    private static string NamesOf(string entry) => Path.Combine(entry, ".names");

    private static void Copy(string from, string to)
    {
        Directory.CreateDirectory(to);
        foreach (string file in Directory.EnumerateFiles(from, "*", SearchOption.AllDirectories).Where(file => Path.GetFileName(file) != ".names"))
        {
            string copy = Path.Combine(to, Path.GetRelativePath(from, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
    }
}
