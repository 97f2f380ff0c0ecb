using Harness;

namespace Measures;

/// <summary>
/// How long the player waits before the menu. A step of the game takes its thirtieth of a second, or longer if the work does.
/// </summary>
internal static class ShellMeasures
{
    private const double Step = 1 / 30.0;
    private const int Restarts = 50;

    public static IEnumerable<(string Name, double Ratio, double Limit)> Run()
    {
        using HeadlessGame game = MeasuredGame.Create();
        game.Launch();
        // The program itself takes the rest of two and a half seconds until its window stands.
        yield return ("seconds from the first scene to the menu", PlayToMenu(game), 2);

        double[] seconds = new double[Restarts];
        double[] memory = new double[Restarts];
        for (int i = 0; i < Restarts; i++)
        {
            Play(game, 0.5);
            GameControlAccess.ResetGame();
            seconds[i] = Play(game, 0.2) + PlayToMenu(game);
            // The menu reads the house ahead on another thread.
            Thread.Sleep(300);
            // After every restart: pools give their spare buffers back only over several collections.
            memory[i] = GC.GetTotalMemory(forceFullCollection: true);
        }

        Array.Sort(seconds);
        yield return ("seconds of a restart in place", seconds[Restarts / 2], 1.5);
        yield return ("memory after 50 restarts / after 5", memory[^1] / memory[4], 1.03);
    }

    private static double PlayToMenu(HeadlessGame game)
    {
        double seconds = 0;
        while (!HeadlessGame.IsInMenu)
        {
            seconds += Tick(game);
            if (seconds > 60)
                throw new InvalidOperationException("The game never reached its menu; start it and look at the log.");
        }

        return seconds;
    }

    private static double Play(HeadlessGame game, double seconds)
    {
        double taken = 0;
        for (int steps = (int)Math.Ceiling(seconds / Step); steps > 0; steps--)
            taken += Tick(game);
        return taken;
    }

    private static double Tick(HeadlessGame game) => Math.Max(Step, Yardstick.Seconds(game.Tick));
}
