/*
 * Starts a household once for each seed with damaged data, prints what was damaged and counts the
 * starts that report a fault. Play runs a range of seeds on one shared DamagedHouseholds, while
 * PlayAll splits the starts among child processes of this same program.
 */
using System.Diagnostics;
using Harness.Damage;

/// <summary>Damages the stored fields of a grown household, one at each start.</summary>
internal static class DamageRun
{
    private const int Processes = 3, Starts = 300;

    /// <returns>The exit code.</returns>
    public static int Play(int seed, int starts)
    {
        int faults = 0;
        using var households = new DamagedHouseholds();
        foreach (int one in Enumerable.Range(seed, starts))
        {
            (string damage, string? fault) = households.Play(one);
            Console.WriteLine($"Seed {one}: {damage}");
            if (fault is null)
                continue;
            faults++;
            Console.WriteLine($"FAULT with seed {one}: {fault}");
        }

        Console.WriteLine($"{faults} faults in {starts} starts from seed {seed} on");
        return faults == 0 ? 0 : 1;
    }

    /// <returns>The exit code.</returns>
    public static int PlayAll()
    {
        // With 300 starts and 3 processes the share is 100, so the seeds are 1 to 100, 101 to 200
        // and 201 to 300, without overlap.
        const int Share = Starts / Processes;
        Process[] runs =
            [.. Enumerable.Range(0, Processes).Select(run =>
                Process.Start(Environment.ProcessPath!, ["damage", $"{run * Share + 1}", $"{Share}"]))];
        foreach (Process run in runs)
            run.WaitForExit();
        return runs.Max(run => run.ExitCode);
    }
}
