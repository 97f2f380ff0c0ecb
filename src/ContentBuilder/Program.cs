using System.Diagnostics;
using ContentBuilder.Art;
using ContentBuilder.Building;
using ContentBuilder.Figures;
using ContentBuilder.Importing;
using ContentBuilder.Plans;
using ContentBuilder.Sounds;
using ContentBuilder.Tables;

namespace ContentBuilder;

internal static class Program
{
    private static readonly IReadOnlyList<IBuildStep> s_steps =
        [.. TableSteps.All, .. PlansStep.All, .. ArtSteps.All, .. FigureSteps.All, .. SoundSteps.All];

    private static int Main(string[] args)
    {
        if (args is ["--import", var project])
            return Import(project);

        if (args is not [var content, var output])
        {
            Console.Error.WriteLine("Usage: ContentBuilder <content folder> <output folder>");
            Console.Error.WriteLine("       ContentBuilder --import <authoring project folder>");
            return 2;
        }

        if (!Directory.Exists(content))
        {
            Console.Error.WriteLine($"There is no content folder at {Path.GetFullPath(content)}.");
            return 2;
        }

        var clock = Stopwatch.StartNew();
        BuildResult result = new Builder(new ContentFolder(content), output, s_steps).Build();
        if (result.Problems.Count > 0)
        {
            foreach (string problem in result.Problems)
                Console.Error.WriteLine(problem);
            Console.Error.WriteLine($"Content not built: mend {Count(result.Problems.Count, "problem")} first.");
            return 1;
        }

        Console.WriteLine(result.Rebuilt == 0
            ? $"Content is up to date: {Count(result.Bundles, "bundle")}."
            : $"Content built in {clock.Elapsed.TotalSeconds:0.0} s: {result.Rebuilt} of {Count(result.Bundles, "bundle")} renewed.");
        return 0;
    }

    private static int Import(string project)
    {
        if (!Directory.Exists(project))
        {
            Console.Error.WriteLine($"There is no folder at {Path.GetFullPath(project)}.");
            return 2;
        }

        Console.WriteLine(Importer.Describe(project, Console.Error));
        return 0;
    }

    private static string Count(int number, string thing) => number == 1 ? $"1 {thing}" : $"{number} {thing}s";
}
