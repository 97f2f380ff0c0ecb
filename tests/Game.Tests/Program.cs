using System.Globalization;
using Game.Tests.Save.Kills;

namespace Game.Tests;

/// <summary>The part of a test that needs a process of its own, because it is going to be killed.</summary>
internal static class Program
{
    private static void Main(string[] args) => BusyPlay.Run(args[0], int.Parse(args[1], CultureInfo.InvariantCulture));
}
