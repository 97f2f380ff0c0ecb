namespace Backend;

/// <summary>Identifies this installation. It is stored beside the player data.</summary>
public static class InstallationId
{
    private const string Format = "N";

    public static string ReadOrCreate(string dataFolder)
    {
        string file = Path.Combine(dataFolder, "installation-id");
        try
        {
            if (File.Exists(file) && Guid.TryParseExact(File.ReadAllText(file).Trim(), Format, out Guid known))
                return known.ToString(Format);

            string id = Guid.NewGuid().ToString(Format);
            Directory.CreateDirectory(dataFolder);
            File.WriteAllText(file, id);
            return id;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The account moves to whichever id logs in.
            return Guid.NewGuid().ToString(Format);
        }
    }
}
