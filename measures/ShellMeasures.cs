using Harness;

namespace Measures;

/// <summary>How long the player waits before the menu: steps of a thirtieth of a second each, and the work in them.</summary>
internal static class ShellMeasures
{
    private const int Restarts = 50;

    public static IEnumerable<(string Name, double Ratio, double Limit)> Run()
    {
        using HeadlessGame game = MeasuredGame.Create();
        game.Launch();
        (int steps, double work) = PlayToMenu(game);
        yield return ("steps from the first scene to the menu", steps, 45);
        yield return ("the work until the menu / sorting 20,000 numbers", work / Yardstick.SecondsToSort(), 1450);

        double[] works = new double[Restarts];
        double[] memory = new double[Restarts];
        for (int i = 0; i < Restarts; i++)
        {
            game.Play(0.5);
            GameControlAccess.ResetGame();
            (steps, works[i]) = PlayToMenu(game, atLeast: 6);
            // The menu reads the house ahead on another thread.
            Thread.Sleep(300);
            // After every restart: pools give their spare buffers back only over several collections.
            memory[i] = GC.GetTotalMemory(forceFullCollection: true);
        }

        Array.Sort(works);
        yield return ("steps of a restart in place", steps, 46);
        yield return ("the work of a restart / sorting 20,000 numbers", works[Restarts / 2] / Yardstick.SecondsToSort(), 120);
        yield return ("memory after 50 restarts / after 5", memory[^1] / memory[4], 1.08);
    }

    /// <param name="atLeast">So many steps: the menu that is left stands until the restart begins.</param>
    private static (int Steps, double Work) PlayToMenu(HeadlessGame game, int atLeast = 0)
    {
        int steps = 0;
        double work = 0;
        for (; steps < atLeast || !HeadlessGame.IsInMenu; steps++)
        {
            work += Yardstick.Seconds(game.Tick);
            if (steps > 1800)
                throw new InvalidOperationException("The game never reached its menu; start it and look at the log.");
        }

        return (steps, work);
    }
}
