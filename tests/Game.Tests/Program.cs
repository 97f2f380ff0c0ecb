using System.Globalization;
using Game.Tests.Save.Kills;

namespace Game.Tests;

/// <summary>The part of a test that needs a process of its own, because it is going to be killed.</summary>
internal static class Program
{
    private static void Main(string[] args)
    {
        if (args[0] == nameof(PairPlay))
            PairPlay.Run(folder: args[1], Pairs.Named(args[2]));
        else
            BusyPlay.Run(folder: args[1], seed: int.Parse(args[2], CultureInfo.InvariantCulture));
    }
}
