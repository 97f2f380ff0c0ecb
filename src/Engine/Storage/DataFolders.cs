namespace Engine;

/// <summary>Where the game keeps its files, following the XDG base directory standard.</summary>
public static class DataFolders
{
    private static readonly string[] s_variables = ["XDG_DATA_HOME", "XDG_CONFIG_HOME", "XDG_STATE_HOME"];

    private static string s_program = "game";
    private static string? s_root;

    /// <summary>Persistent data: households, portraits.</summary>
    public static string Data => Folder("XDG_DATA_HOME", ".local/share", "data");

    /// <summary>Settings and preferences.</summary>
    public static string Config => Folder("XDG_CONFIG_HOME", ".config", "config");

    /// <summary>Logs.</summary>
    public static string State => Folder("XDG_STATE_HOME", ".local/state", "state");

    // Unless told otherwise, .NET calls a folder that doesn't exist "", which would mean the current one.
    private static string Home =>
        Environment.GetFolderPath(Environment.SpecialFolder.UserProfile, Environment.SpecialFolderOption.DoNotVerify);

    /// <param name="program">Name of the program's own folder in each base directory.</param>
    /// <param name="root">Puts all of them under one folder instead, for tests and for trying things out.</param>
    public static void Use(string program, string? root = null)
    {
        s_program = program;
        s_root = root;
    }

    /// <returns>For the player: why there is no place for the folders; null if there is one.</returns>
    public static string? FindProblem()
    {
        string home = Home;
        return s_root is not null || Directory.Exists(home) || s_variables.All(variable => Path.IsPathRooted(Given(variable)))
            ? null
            : $"Your home folder \"{home}\" doesn't exist. Set HOME to the right one, or start the game with --data FOLDER.";
    }

    /// <summary>Closes the folders to other users of the machine: earlier versions left them open.</summary>
    public static void Protect()
    {
        foreach (string folder in (string[])[Data, Config, State])
        {
            try
            {
                PrivateFiles.Close(new DirectoryInfo(folder));
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                Log.Warning($"{folder} can't be closed to other users of the machine: {error.Message}");
            }
        }
    }

    private static string? Given(string variable) => Environment.GetEnvironmentVariable(variable);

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
            string? given = Given(variable);
            string place = Path.IsPathRooted(given) ? given : Path.Combine(Home, underHome);
            folder = Path.Combine(place, s_program);
        }

        try
        {
            if (OperatingSystem.IsWindows())
                Directory.CreateDirectory(folder);
            else
                Directory.CreateDirectory(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Whoever writes there meets the same error and deals with it; whoever reads finds nothing.
        }

        return folder;
    }
}
