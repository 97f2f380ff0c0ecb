/// <content>Whole folders at once.</content>
public static partial class Utils
{
    /// <returns>Whether the folder was there.</returns>
    public static bool DestroyDirectory(string path)
    {
        if (!Directory.Exists(path))
            return false;
        Directory.Delete(path, recursive: true);
        return true;
    }

    /// <summary>Makes the destination a copy of the source. What was there before is gone.</summary>
    /// <returns>Whether the source was there.</returns>
    public static bool CopyDirectoryContents(string source, string destination)
    {
        if (!Directory.Exists(source))
            return false;
        if (IsInside(source, destination) || IsInside(destination, source))
            throw new ArgumentException(
                $"\"{destination}\" and \"{source}\" lie in each other; choose another destination.",
                nameof(destination));

        DestroyDirectory(destination);
        Directory.CreateDirectory(destination);
        foreach (string folder in Directory.GetDirectories(source))
            CopyDirectoryContents(folder, Path.Combine(destination, Path.GetFileName(folder)));
        foreach (string file in Directory.GetFiles(source))
            File.Copy(file, Path.Combine(destination, Path.GetFileName(file)));
        return true;
    }

    /// <param name="from">An extension without its dot.</param>
    /// <param name="to">The new one.</param>
    public static void BatchChangeFileType(string path, string from, string to)
    {
        if (!Directory.Exists(path))
            return;
        foreach (string file in Directory.GetFiles(path, $"*.{from}", SearchOption.AllDirectories))
            File.Move(file, file[..^from.Length] + to);
    }

    public static void EnsureDirectory(string path) => Directory.CreateDirectory(path);

    private static bool IsInside(string outer, string inner) =>
        !Path.GetRelativePath(Path.GetFullPath(outer), Path.GetFullPath(inner)).StartsWith("..", StringComparison.Ordinal);
}
