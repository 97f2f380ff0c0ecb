using Engine.Window;
using Harness;

namespace Measures;

/// <summary>What the game takes from the machine while it is left running.</summary>
internal static class ProcessMeasures
{
    private const int Persons = 4;

    /// <summary>Seconds.</summary>
    private const int Hour = 3600, BetweenPictures = 10;

    public static IEnumerable<(string Name, double Ratio, double Limit)> Run()
    {
        using HeadlessGame game = MeasuredGame.Create();
        Enter(game);
        using (GameWindow window = GameWindow.Open(new GameOptions(), out string problem) ?? throw new InvalidOperationException(problem))
        {
            Play(game, window, Hour);
            double early = Memory();
            Play(game, window, 2 * Hour);
            yield return ("memory of the process after three hours of play / after the first", Memory() / early, 1.02);
        }

        yield return ("percent of a processor that the minimised game uses", ShareWhileMinimised(), 1);
    }

    private static void Enter(HeadlessGame game)
    {
        game.StartToMenu();
        for (int i = 0; i < Persons; i++)
            Residents.Add($"Person{i} Measured", i % 2 == 0 ? VillagerGender.female : VillagerGender.male, 20 + i);
        GameSave.Pets.SetObject(new PetSave(PetType.Cat, "Tabby"));
        Residents.SkipOpening();
        game.EnterHouse();
    }

    private static void Play(HeadlessGame game, GameWindow window, int seconds)
    {
        for (int played = 0; played < seconds; played += BetweenPictures)
        {
            GameSave.SetCurrency("FD", 5000);
            GameSave.SetCurrency("PF", 5000);
            game.Play(BetweenPictures);
            window.Draw(1);
        }
    }

    /// <summary>What is really in use: the runtime keeps some garbage for a while.</summary>
    private static double Memory()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        return Environment.WorkingSet;
    }

    private static double ShareWhileMinimised()
    {
        double share = 0;
        var desktop = new Thread(() => share = Minimise());
        GameHost.Run(new GameOptions(), desktop.Start);
        desktop.Join();
        return share;
    }

    /// <returns>The share of the calmest interval, because the runtime goes on compiling for a while.</returns>
    private static double Minimise()
    {
        using var desktop = new Desktop();
        Thread.Sleep(2000);
        desktop.Minimise();
        Thread.Sleep(2000);
        double share = Enumerable.Range(0, 5).Min(_ => ShareOfProcessor(seconds: 2));
        Engine.World.Quit();
        return share;
    }

    private static double ShareOfProcessor(int seconds)
    {
        TimeSpan start = Environment.CpuUsage.TotalTime;
        Thread.Sleep(seconds * 1000);
        return (Environment.CpuUsage.TotalTime - start).TotalSeconds / seconds * 100;
    }
}
