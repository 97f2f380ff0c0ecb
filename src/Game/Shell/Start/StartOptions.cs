/// <summary>The command line options.</summary>
internal sealed record StartOptions
{
    public const string Help = """
        Hearthvale: a family, an island, and what becomes of both.

          --data FOLDER   keeps households, settings and logs in this folder
          --developer     shows the tools for trying things out; the backquote key (`) opens
                          the console of cheats
          --help          tells this
        """;

    /// <summary>Null uses the operating system's application data folder.</summary>
    public string? DataFolder { get; init; }

    public bool IsDeveloper { get; init; }

    public bool WantsHelp { get; init; }

    /// <param name="problem">An error message for the user, or null on success.</param>
    public static StartOptions Parse(ReadOnlySpan<string> arguments, out string? problem)
    {
        // Without arguments the defaults come back and problem stays null. The first problem ends
        // the loop, yet the options read up to then are still returned.
        var options = new StartOptions();
        problem = null;
        while (arguments.Length > 0 && problem is null)
        {
            switch (arguments)
            {
                // A blank value or one that starts with a dash goes on to the next case, so
                // "--data --developer" is an error and not a folder of that name. A relative
                // folder is resolved against the current directory, and a later --data replaces an
                // earlier one.
                case ["--data", var folder, ..] when !string.IsNullOrWhiteSpace(folder) && !folder.StartsWith('-'):
                    options = options with { DataFolder = Path.GetFullPath(folder) };
                    // Drops the option itself; the slice below the switch then drops its folder:
                    // [--data, saves, --help] becomes [saves, --help], then [--help].
                    arguments = arguments[1..];
                    break;
                case ["--data", ..]:
                    problem = "--data needs a folder after it.";
                    break;
                case ["--developer", ..]:
                    options = options with { IsDeveloper = true };
                    break;
                // Parsing goes on, so a wrong argument after --help still sets a problem.
                case ["--help" or "-h", ..]:
                    options = options with { WantsHelp = true };
                    break;
                default:
                    problem = $"\"{arguments[0]}\" is no option of the game; --help lists them.";
                    break;
            }

            arguments = arguments[1..];
        }

        return options;
    }
}
