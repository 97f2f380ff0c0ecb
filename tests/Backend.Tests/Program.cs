using Backend.Tests.Storage;

namespace Backend.Tests;

/// <summary>The part of a test that needs a process of its own, with a disk that the test can fill.</summary>
internal static class Program
{
    private static int Main(string[] args)
    {
        using var disk = new SmallDisk(args[0]);
        disk.PlayThroughTrouble();
        return 0;
    }
}
