using Backend;
using Engine.Text;

/// <summary>What keeps the game from starting, and what the player can do about it.</summary>
internal static class StartProblem
{
    /// <returns>Null if all that a start needs is there.</returns>
    public static string? Find() => DamagedContent() ?? MissingFont();

    private static string? DamagedContent()
    {
        string tables = Path.Combine(AssetBundleManager.LocalFolder, "tables");
        string? damaged = AssetBundleManager.FindDamaged()
            ?? Economy.Files.Select(file => Path.Combine(tables, file)).FirstOrDefault(static path => !Path.Exists(path));
        return damaged is null
            ? null
            : $"A part of the game is missing or damaged: {damaged}. Start ./play, which builds it, or copy the whole game here once more.";
    }

    private static string? MissingFont()
    {
        try
        {
            _ = (Fonts.Medium, Fonts.Bold);
            return null;
        }
        catch (FileNotFoundException error)
        {
            return error.Message;
        }
    }
}
