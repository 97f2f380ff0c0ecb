namespace Engine.Text;

/// <summary>The UI's font weights, and the fallback fonts for missing characters.</summary>
public static class Fonts
{
    private static readonly string[] s_folders =
    [
        Path.Combine(AppContext.BaseDirectory, "fonts"),
        "/usr/share/fonts",
        "/usr/local/share/fonts",
        Environment.GetFolderPath(Environment.SpecialFolder.Fonts),
    ];

    // Folders that the player may not read are left out. Links may lead back to where they stand, so there is an end to the depth.
    private static readonly EnumerationOptions s_search = new() { RecurseSubdirectories = true, MaxRecursionDepth = 4 };

    private static readonly string[] s_others =
        ["DejaVuSans", "NotoSans-Regular", "DroidSansFallbackFull", "NanumGothic", "NotoSansCJK-Regular"];

    // Opened when they are needed, since the last one has 20 MB.
    private static readonly Lazy<FontFace?>[] s_fallbacks =
        [.. s_others.Select(static name => new Lazy<FontFace?>(() => Locate(name) is { } path ? FontFace.Open(path) : null))];

    private static FontFace? s_medium, s_bold;
    private static Dictionary<string, string>? s_files;

    /// <summary>For sentences.</summary>
    public static FontFace Medium
    {
        get => s_medium ??= Load("Quicksand-Medium", "Quicksand-Regular", "OpenSans-Regular");
        set => s_medium = value;
    }

    /// <summary>For names, titles and buttons.</summary>
    public static FontFace Bold
    {
        get => s_bold ??= Load("Quicksand-Bold", "OpenSans-Bold", "DejaVuSans-Bold");
        set => s_bold = value;
    }

    /// <summary>The requested face if it has the character, otherwise the first fallback that does.</summary>
    internal static (FontFace Face, int Glyph) Find(FontFace wanted, int character)
    {
        int glyph = wanted.Find(character);
        if (glyph != 0 || character < ' ')
            return (wanted, glyph);
        foreach (Lazy<FontFace?> fallback in s_fallbacks)
            if (fallback.Value is { } other && other.Find(character) is var found and not 0)
                return (other, found);
        return (wanted, 0);
    }

    private static FontFace Load(params ReadOnlySpan<string> names)
    {
        foreach (string name in names)
            if (Locate(name) is { } path && FontFace.Open(path) is { } face)
                return face;
        foreach (string name in s_others)
            if (Locate(name) is { } path && FontFace.Open(path) is { } face)
            {
                Log.Warning($"The font \"{names[0]}\" is missing, texts use \"{face.Name}\". Install the package fonts-quicksand.");
                return face;
            }

        throw new FileNotFoundException(
            $"No font was found. Install the package fonts-quicksand, or put {names[0]}.ttf into {s_folders[0]}.");
    }

    private static string? Locate(string name)
    {
        s_files ??= s_folders.Where(Directory.Exists)
            .SelectMany(folder => Directory.EnumerateFiles(folder, "*.tt?", s_search))
            .DistinctBy(Path.GetFileNameWithoutExtension)
            .ToDictionary(path => Path.GetFileNameWithoutExtension(path));
        return s_files.GetValueOrDefault(name);
    }
}
