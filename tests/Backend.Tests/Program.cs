using Backend.Tests.Storage;
using Xunit.MicrosoftTestingPlatform;

namespace Backend.Tests;

/// <summary>Runs the tests, or the part of one that needs a process of its own, with a disk that it can fill.</summary>
internal static class Program
{
    private static async Task<int> Main(string[] args)
    {
        if (args is not [nameof(SmallDisk), string mount])
            return await TestPlatformTestFramework.RunAsync(args, SelfRegisteredExtensions.AddSelfRegisteredExtensions);

        using var disk = new SmallDisk(mount);
        disk.PlayThroughTrouble();
        return 0;
    }
}
