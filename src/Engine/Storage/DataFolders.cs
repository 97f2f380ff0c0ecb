namespace Engine;

/// <summary>Where the game keeps its files, following the XDG base directory standard.</summary>
public static class DataFolders
{
    private static string s_program = "game";
    private static string? s_root;

    /// <summary>Persistent data: households, portraits.</summary>
    public static string Data => Folder("XDG_DATA_HOME", ".local/share", "data");

    /// <summary>Settings and preferences.</summary>
    public static string Config => Folder("XDG_CONFIG_HOME", ".config", "config");

    /// <summary>Data that can be regenerated.</summary>
    public static string Cache => Folder("XDG_CACHE_HOME", ".cache", "cache");

    /// <summary>Logs.</summary>
    public static string State => Folder("XDG_STATE_HOME", ".local/state", "state");

    /// <param name="program">Name of the program's own folder in each base directory.</param>
    /// <param name="root">Puts all of them under one folder instead, for tests and for trying things out.</param>
    public static void Use(string program, string? root = null)
    {
        s_program = program;
        s_root = root;
    }

    private static string Folder(string variable, string underHome, string underRoot)
    {
        string folder;
        if (s_root is not null)
        {
            folder = Path.Combine(s_root, underRoot);
        }
        else
        {
            // The standard says that a relative path is to be ignored.
            string? given = Environment.GetEnvironmentVariable(variable);
            string place = Path.IsPathRooted(given)
                ? given
                : Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), underHome);
            folder = Path.Combine(place, s_program);
        }

        try
        {
            Directory.CreateDirectory(folder);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Whoever writes there meets the same error and deals with it; whoever reads finds nothing.
        }

        return folder;
    }
}
