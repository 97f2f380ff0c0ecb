using Harness.Interruptions;

/// <summary>Everything that opens by itself, in the middle of everything that the player does.</summary>
internal static class InterruptedRun
{
    /// <param name="part">Of the names of the situations to play.</param>
    /// <returns>The exit code.</returns>
    public static int Play(string part)
    {
        int pairs = 0, faults = 0;
        foreach ((string pair, string? fault) in InterruptedPlay.PlayAll(part))
        {
            pairs++;
            faults += fault is null ? 0 : 1;
            Console.WriteLine(fault is null ? pair : $"FAULT {pair}: {fault}");
        }

        Console.WriteLine($"{faults} faults in {pairs} pairs");
        return faults == 0 ? 0 : 1;
    }
}
