/*
 * Plays careless households one after another until a given number of steps is reached, and counts
 * the faults. Play gives each household the next seed and a player of its own, and adds the steps
 * that it really made. PlayAll starts this same program in several processes, which come back to
 * Play through their arguments, and returns the highest of their exit codes.
 */
using System.Diagnostics;
using Harness;
using Harness.Careless;

/// <summary>Many careless steps in one household after another, each with a seed of its own.</summary>
internal static class CarelessRun
{
    /// <summary>
    /// The division rounds down, hence the + 1 below: each process plays 33,334 steps, about 23
    /// full households, far fewer than the 1000 seeds between their starts.
    /// </summary>
    private const int Processes = 3, StepsInAll = 100_000, SeedsAProcess = 1000, StepsAHousehold = 1500;

    /// <summary>Of so many households one is drawn.</summary>
    private const int DrawnEvery = 10;

    /// <returns>The exit code.</returns>
    public static int Play(int seed, int steps)
    {
        int faults = 0, first = seed;
        for (int done = 0; done < steps; seed++)
        {
            using var player = new CarelessPlayer(seed, isDrawn: seed % DrawnEvery == 0);
            try
            {
                player.Play(Math.Min(steps - done, StepsAHousehold));
            }
            catch (PlayException error)
            {
                // The exception ends only this household. Its steps still count below, and the
                // next seed goes on.
                faults++;
                Console.WriteLine($"FAULT {error.Message}");
            }

            faults += player.Faults.Count;
            foreach (string fault in player.Faults)
                Console.WriteLine($"FAULT {fault}");
            done += player.Steps;
            Console.WriteLine($"Seed {seed}: {player.Steps} steps, {done} in all, in {string.Join(", ", player.Places)}");
        }

        Console.WriteLine($"{faults} faults in {steps} steps from seed {first} on");
        return faults == 0 ? 0 : 1;
    }

    /// <returns>The exit code.</returns>
    public static int PlayAll()
    {
        Process[] runs =
        [
            .. Enumerable.Range(0, Processes).Select(run => Process.Start(
                Environment.ProcessPath!,
                ["careless", $"{run * SeedsAProcess + 1}", $"{StepsInAll / Processes + 1}"])),
        ];
        foreach (Process run in runs)
            run.WaitForExit();
        return runs.Max(run => run.ExitCode);
    }
}
