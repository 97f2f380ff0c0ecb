using Engine;
using Engine.Window;
using Tessel.MobileNotifications;

namespace Hearthvale;

internal static class Program
{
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

        DataFolders.Use("hearthvale", options.DataFolder);
        using var log = new LogFile(Path.Combine(DataFolders.State, "game.log"));
        using var events = new LineFile(Path.Combine(DataFolders.State, "events.jsonl"));
        Telemetry.File = events;
        NotificationScheduler.Area = new DesktopNotifier();
        if (options.IsDeveloper)
            MachineSettings.Current = MachineSettings.Current with { IsDeveloper = true };
        DebugTool.Enabled = MachineSettings.Current.IsDeveloper;
        try
        {
            return GameHost.Run(new GameOptions { Title = "Hearthvale" }, GameStart.Run);
        }
        catch (Exception error)
        {
            CrashReporter.Report(error);
            throw;
        }
    }
}
