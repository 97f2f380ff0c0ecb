using System.Globalization;
using Game.Tests.Save.Kills;
using Xunit.MicrosoftTestingPlatform;

namespace Game.Tests;

/// <summary>Runs the tests, or the part of one that needs a process of its own, because it is going to be killed.</summary>
internal static class Program
{
    private static async Task<int> Main(string[] args)
    {
        switch (args)
        {
            case [nameof(PairPlay), string folder, string pair]:
                PairPlay.Run(folder, Pairs.Named(pair));
                return 0;
            case [nameof(BusyPlay), string folder, string seed]:
                BusyPlay.Run(folder, int.Parse(seed, CultureInfo.InvariantCulture));
                return 0;
            default:
                return await TestPlatformTestFramework.RunAsync(args, SelfRegisteredExtensions.AddSelfRegisteredExtensions);
        }
    }
}
