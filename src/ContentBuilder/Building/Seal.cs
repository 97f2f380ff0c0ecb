namespace ContentBuilder.Building;

/// <summary>
/// A small file that tells of which inputs a result was made, and what it then held. Results suffer from power cuts and from players who
/// tidy up.
/// </summary>
internal static class Seal
{
    /// <param name="results">Files and folders in <paramref name="folder"/>.</param>
    public static void Write(string path, string inputs, string folder, IEnumerable<string> results) =>
        File.WriteAllText(path, Text(inputs, folder, results));

    public static bool Fits(string path, string inputs, string folder, IEnumerable<string> results)
    {
        try
        {
            return File.Exists(path)
                && File.ReadAllText(path) is var text
                && text.StartsWith(inputs, StringComparison.Ordinal)
                && text == Text(inputs, folder, results);
        }
        catch (ContentException)
        {
            // A result is missing.
            return false;
        }
    }

    private static string Text(string inputs, string folder, IEnumerable<string> results) =>
        $"{inputs} {new ContentFolder(folder).HashOf(results)}";
}
