using System.Diagnostics;
using Engine;
using Engine.Window;

namespace Measures;

/// <summary>What a player and a designer wait for. The yardstick takes about 1.1 ms on a quiet machine.</summary>
internal static class StartMeasures
{
    public static IEnumerable<(string Name, double Ratio, double Limit)> Run()
    {
        string root = Path.GetFullPath(Path.Combine(AssetBundleManager.LocalFolder, "..", ".."));
        string builder = Path.Combine(root, "src", "ContentBuilder", "bin", "Release", "net10.0", "ContentBuilder.dll");
        yield return ("a content build without changes / sorting 20,000 numbers",
            Yardstick.Ratio(
                () => Start("dotnet", builder, Path.Combine(root, "content"), AssetBundleManager.LocalFolder), Yardstick.SortNumbers, 7),
            300);
        // Nearly all of it is the answer that nothing must be built.
        yield return ("a start without changes that only shows the help / sorting 20,000 numbers",
            Yardstick.Ratio(() => Start(Path.Combine(root, "play"), "--help"), Yardstick.SortNumbers, 7),
            450);
        yield return ("a window with its first picture / sorting 20,000 numbers",
            Yardstick.Ratio(ShowWindow, Yardstick.SortNumbers, 7),
            520);
    }

    private static void ShowWindow()
    {
        using GameWindow window = GameWindow.Open(new GameOptions(), out string problem) ?? throw new InvalidOperationException(problem);
        ShellScenes.Register();
        Scenes.Load("Loading");
        World.Tick(1 / 30f);
        window.Draw(1);
        World.Clear();
        Statics.Reset();
    }

    private static void Start(string program, params string[] words)
    {
        using Process process = Process.Start(new ProcessStartInfo(program, words) { RedirectStandardOutput = true })!;
        process.WaitForExit();
        if (process.ExitCode != 0)
            throw new InvalidOperationException($"{program} failed: " + process.StandardOutput.ReadToEnd());
    }
}
