using System.Diagnostics;
using Engine;
using Engine.Drawing;
using Engine.Window;
using Harness;
using Navigation;

namespace Measures;

/// <summary>The real house with everything built. The yardstick takes about 1.1 ms on a quiet machine.</summary>
internal static class HouseMeasures
{
    private const float Step = 1 / 30f;
    private const int People = 20;

    /// <summary>Four bytes a pixel, and a third more for the smaller copies.</summary>
    private const double MegabytesAPage = TexturePages.PageSize * TexturePages.PageSize * 4 * 1.33 / 1e6;

    public static IEnumerable<(string Name, double Ratio, double Limit)> Run()
    {
        using HeadlessGame game = MeasuredGame.Create();
        using GameWindow window = GameWindow.Open(new GameOptions { Width = 1280, Height = 720 }, out string problem)
            ?? throw new InvalidOperationException(problem);
        StartGame(game, window);
        double sort = Enumerable.Range(0, 99).Select(_ => Yardstick.Time(Yardstick.SortNumbers)).Order().ElementAt(49);
        yield return ("until the house is open / sorting 20,000 numbers", EnterHouse(game) * Stopwatch.Frequency / sort, 745);

        RoomManager.BuildAllRoomsCheat();
        VillagerManager household = VillagerManager.Instance;
        while (household.villagers.Count < People)
            household.AddVillager(household.CreateVillager("", VillagerGender.none, 20 + household.villagers.Count));
        for (int i = 0; i < 60; i++)
            game.Tick();
        yield return ("laying all rooms on the walk grid anew / sorting 20,000 numbers",
            Yardstick.Ratio(() => RoomManager.instance!.StampRooms(HvGrid.Instance), Yardstick.SortNumbers), 3.3);
        yield return ($"a step of the full house with {People} persons / sorting 20,000 numbers",
            Yardstick.Ratio(game.Tick, Yardstick.SortNumbers),
            4.5);
        // Eight processors that share this work then need less than a thirtieth of a second for it.
        yield return ($"processor time for a picture of the full house with {People} persons / sorting 20,000 numbers",
            Yardstick.Ratio(() => ProcessorTime(window), Yardstick.SortNumbers, pairs: 11), 200);
        yield return ($"MB on the graphics card for the pictures of the full house and {People} persons",
            TexturePages.PagesInUse * MegabytesAPage,
            175);
        yield return ("MB that the process took at most, drawing them itself", Process.GetCurrentProcess().PeakWorkingSet64 / 1e6, 600);
    }

    /// <summary>
    /// Drawing without a graphics card is spread over all processors, so time on the wall tells little while others work.
    /// </summary>
    private static double ProcessorTime(GameWindow window)
    {
        const int Pictures = 8;
        TimeSpan start = Environment.CpuUsage.TotalTime;
        for (int i = 0; i < Pictures; i++)
            window.Draw(1);
        return (Environment.CpuUsage.TotalTime - start).TotalSeconds * Stopwatch.Frequency / Pictures;
    }

    private static void StartGame(HeadlessGame game, GameWindow window)
    {
        game.Launch();
        // The second picture makes room for those of the house.
        window.Draw(1);
        window.Draw(1);
        PlayUntil(game, static () => HeadlessGame.IsInMenu && !TransitionScreen.IsActive());
        // Steps go by much faster here than on a screen, and nobody finds the button in no time.
        Thread.Sleep(3000);
    }

    private static double EnterHouse(HeadlessGame game)
    {
        GameSystem.SetGameControl(World.FindAll<GameController>(includeInactive: true)[0]);
        return PlayUntil(game, static () => GameController.Ready && !SceneLoadControl.IsActive());
    }

    /// <returns>Seconds. A step takes its thirtieth of a second, or longer if the work does.</returns>
    private static double PlayUntil(HeadlessGame game, Func<bool> isReached)
    {
        double seconds = 0;
        while (!isReached())
        {
            seconds += Math.Max(Step, Yardstick.Seconds(game.Tick));
            if (seconds > 60)
                throw new InvalidOperationException("The house never opened; start the game and look at its log.");
        }

        return seconds;
    }
}
