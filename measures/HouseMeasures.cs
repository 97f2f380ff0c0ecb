using System.Diagnostics;
using Backend;
using Engine;
using Engine.Drawing;
using Engine.Window;
using Navigation;

namespace Measures;

/// <summary>The real house with everything built. The yardstick takes about 1.1 ms on a quiet machine.</summary>
internal static class HouseMeasures
{
    private const float Step = 1 / 30f;
    private const int People = 20;

    /// <summary>Four bytes a pixel, and a third more for the smaller copies.</summary>
    private const double MegabytesAPage = TexturePages.PageSize * TexturePages.PageSize * 4 * 1.33 / 1e6;

    private static readonly ManualClock s_clock = new();

    public static IEnumerable<(string Name, double Ratio, double Limit)> Run()
    {
        string folder = Directory.CreateTempSubdirectory("hearthvale-bench-").FullName;
        using GameWindow window = GameWindow.Open(new GameOptions { Width = 1280, Height = 720 }, out string problem) ?? throw new InvalidOperationException(problem);
        StartGame(folder);
        // A second on a quiet machine.
        double sort = Enumerable.Range(0, 99).Select(_ => Yardstick.Time(Yardstick.SortNumbers)).Order().ElementAt(49);
        yield return ("until the house is open / sorting 20,000 numbers", EnterHouse() * Stopwatch.Frequency / sort, 910);

        RoomManager.BuildAllRoomsCheat();
        VillagerManager household = VillagerManager.Instance;
        while (household.villagers.Count < People)
            household.AddVillager(household.CreateVillager("", VillagerGender.none, 20 + household.villagers.Count));
        for (int i = 0; i < 60; i++)
            Tick();
        yield return ("laying all rooms on the walk grid anew / sorting 20,000 numbers",
            Yardstick.Ratio(() => RoomManager.instance!.StampRooms(HvGrid.Instance), Yardstick.SortNumbers), 4.5);
        yield return ($"a step of the full house with {People} persons / sorting 20,000 numbers", Yardstick.Ratio(Tick, Yardstick.SortNumbers), 5);
        // Eight processors that share this work then need less than a thirtieth of a second for it.
        yield return ($"processor time for a picture of the full house with {People} persons / sorting 20,000 numbers",
            Yardstick.Ratio(() => ProcessorTime(window), Yardstick.SortNumbers, pairs: 11), 150);
        yield return ($"MB on the graphics card for the pictures of the full house and {People} persons", TexturePages.PagesInUse * MegabytesAPage, 400);

        World.Clear();
        Statics.Reset();
        Clock.Source = new DeviceClock();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Drawing without a graphics card is spread over all processors, so time on the wall tells little while others work.</summary>
    private static double ProcessorTime(GameWindow window)
    {
        const int Pictures = 8;
        TimeSpan start = Environment.CpuUsage.TotalTime;
        for (int i = 0; i < Pictures; i++)
            window.Draw(1);
        return (Environment.CpuUsage.TotalTime - start).TotalSeconds * Stopwatch.Frequency / Pictures;
    }

    private static void StartGame(string folder)
    {
        DataFolders.Use("hearthvale", folder);
        Preferences.Reload();
        Preferences.Set("acceptedTerms", 1);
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
        PlayUntil(static () => GameSystem.ActiveGameControl is { GameScene: GameScenes.MENU } && !TransitionScreen.IsActive());
        // Steps go by much faster here than on a screen, and nobody finds the button in no time.
        Thread.Sleep(1500);
    }

    private static double EnterHouse()
    {
        GameSystem.SetGameControl(World.FindAll<GameController>(includeInactive: true)[0]);
        return PlayUntil(static () => GameController.Ready && !SceneLoadControl.IsActive());
    }

    /// <returns>Seconds. A step takes its thirtieth of a second, or longer if the work does.</returns>
    private static double PlayUntil(Func<bool> isReached)
    {
        double seconds = 0;
        while (!isReached())
        {
            seconds += Math.Max(Step, Yardstick.Seconds(Tick));
            if (seconds > 60)
                throw new InvalidOperationException("The house never opened; start the game and look at its log.");
        }

        return seconds;
    }

    private static void Tick()
    {
        s_clock.Advance(Step);
        World.Tick(Step);
    }
}
