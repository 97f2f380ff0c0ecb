using Backend;
using Engine;

namespace Measures;

/// <summary>How long the player waits before the menu. A step of the game takes its thirtieth of a second, or longer if the work does.</summary>
internal static class ShellMeasures
{
    private const double Step = 1 / 30.0;
    private const int Restarts = 50;

    private static readonly ManualClock s_clock = new();

    public static IEnumerable<(string Name, double Ratio, double Limit)> Run()
    {
        string folder = Directory.CreateTempSubdirectory("hearthvale-bench-").FullName;
        DataFolders.Use("hearthvale", folder);
        Preferences.Reload();
        Preferences.Set("acceptedTerms", 1);
        // Inside the steps, so that their time counts too.
        BackendConnection.Open = static () => new EmbeddedBackend(new BackendSettings
        {
            DataFolder = BackendConnection.PlayerFolder,
            EconomyFolder = BackendConnection.EconomyFolder,
            UtcNow = static () => Clock.UtcNow,
            UseWorkerThread = false,
        });
        Clock.Source = s_clock;
        MainThread.Install();

        GameStart.Run();
        // The program itself takes the rest of two and a half seconds until its window stands.
        yield return ("seconds from the first scene to the menu", PlayToMenu(), 2);

        var seconds = new double[Restarts];
        long early = 0;
        for (int i = 0; i < Restarts; i++)
        {
            if (i == 5)
                early = GC.GetTotalMemory(forceFullCollection: true);
            Play(0.5);
            GameControlAccess.ResetGame();
            seconds[i] = Play(0.2) + PlayToMenu();
        }

        Array.Sort(seconds);
        yield return ("seconds of a restart in place", seconds[Restarts / 2], 1.5);
        yield return ("memory after 50 restarts / after 5", GC.GetTotalMemory(forceFullCollection: true) / (double)early, 1.03);
        World.Clear();
        Clock.Source = new DeviceClock();
        Directory.Delete(folder, recursive: true);
    }

    private static double PlayToMenu()
    {
        double seconds = 0;
        while (GameSystem.ActiveGameControl is not { GameScene: GameScenes.MENU })
        {
            seconds += Tick();
            if (seconds > 60)
                throw new InvalidOperationException("The game never reached its menu; start it and look at the log.");
        }

        return seconds;
    }

    private static double Play(double seconds)
    {
        double taken = 0;
        for (int steps = (int)Math.Ceiling(seconds / Step); steps > 0; steps--)
            taken += Tick();
        return taken;
    }

    private static double Tick() => Math.Max(Step, Yardstick.Seconds(static () =>
    {
        s_clock.Advance(Step);
        World.Tick((float)Step);
    }));
}
