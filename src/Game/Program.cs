/*
 * Starts the game and turns the outcome into an exit code: 2 for bad arguments, 1 for a problem
 * found before the start, and otherwise 0 for the help text or whatever GameHost returns. The data
 * folders are set up before the log and event files are opened in them, and the start checks run
 * before the host.
 */
using Engine;
using Engine.Window;
using Tessel.MobileNotifications;

namespace Hearthvale;

internal static class Program
{
    private const string Title = "Hearthvale";

    private static int Main(string[] args)
    {
        var options = StartOptions.Parse(args, out string? problem);
        if (problem is not null)
        {
            Console.Error.WriteLine(problem);
            return 2;
        }

        if (options.WantsHelp)
        {
            Console.WriteLine(StartOptions.Help);
            return 0;
        }

        Terminal.Begin();
        PrivateFiles.Begin();
        DataFolders.Use("hearthvale", options.DataFolder);
        if (DataFolders.FindProblem() is { } homeless)
        {
            FatalProblem.Report(Title, homeless);
            return 1;
        }

        DataFolders.Protect();
        string logPath = Path.Combine(DataFolders.State, "game.log");
        using var log = new LogFile(logPath);
        using var events = new LineFile(Path.Combine(DataFolders.State, "events.jsonl"));
        Telemetry.File = events;
        NotificationScheduler.Area = new DesktopNotifier();
        // The option can switch developer mode on but not off, and must be applied before
        // DebugTool reads the setting.
        if (options.IsDeveloper)
            MachineSettings.Current = MachineSettings.Current with { IsDeveloper = true };
        DebugTool.Enabled = MachineSettings.Current.IsDeveloper;
        if (StartProblem.Find() is { } missing)
        {
            FatalProblem.Report(Title, missing);
            return 1;
        }

        try
        {
            // ReadIcon runs inside the try as well, so a failure to load the icon is reported like
            // a crash of the game.
            return GameHost.Run(new GameOptions { Title = Title, Icon = ReadIcon() }, GameStart.Run);
        }
        catch (Exception error)
        {
            CrashReporter.Report(error);
            FatalProblem.Report(Title, $"The game had to stop because of an error. What is known about it stands in {logPath}.");
            // Rethrown with its stack trace, so the process doesn't end as if it had succeeded.
            throw;
        }
    }

    private static byte[] ReadIcon()
    {
        using Stream icon = typeof(Program).Assembly.GetManifestResourceStream("icon.png")!;
        byte[] png = new byte[icon.Length];
        icon.ReadExactly(png);
        return png;
    }
}
