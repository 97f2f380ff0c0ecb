extern alias Game;
using System.Security.Cryptography;
using System.Text;
using Newtonsoft.Json;

namespace ContentBuilder.Building;

/// <param name="Problems">One line each, naming file, location and name; empty when all went well.</param>
public sealed record BuildResult(int Bundles, int Rebuilt, IReadOnlyList<string> Problems);

/// <summary>
/// Builds all bundles and the index that lists them. Bundles that are whole and unchanged are kept; on any error the output is left
/// untouched.
/// </summary>
public sealed class Builder(ContentFolder content, string output, IReadOnlyList<IBuildStep> steps)
{
    /// <summary>Changes with the code of the builder and the engine, which invalidates all results.</summary>
    private static readonly string s_tool = VersionOf(typeof(Builder)) + VersionOf(typeof(Engine.World));

    private static readonly string s_game = VersionOf(typeof(Game::Villager));

    /// <summary>EWOULDBLOCK: somebody else holds the lock.</summary>
    private const int IsLocked = 11;

    private sealed record Made(string Hash, NameRegister Names);

    private string Cache => Path.Combine(output, ".cache");

    public BuildResult Build()
    {
        BuildResult? result = null;
        var problems = new List<string>();
        Watch(problems, () => result = BuildInTurn());
        return result ?? new BuildResult(steps.Count, 0, problems);
    }

    private BuildResult BuildInTurn()
    {
        using FileStream turn = AwaitTurn();
        string[] hashes = new string[steps.Count];
        var made = new Made?[steps.Count];
        var problems = new List<string>();

        Parallel.For(0, steps.Count, i => Watch(problems, () => hashes[i] = HashOf(steps[i])));
        if (problems.Count > 0)
            return new BuildResult(steps.Count, 0, problems);

        int[] changed = Enumerable.Range(0, steps.Count).AsParallel().Where(i => !IsFresh(steps[i], hashes[i])).Order().ToArray();
        Parallel.ForEach(changed, i => Watch(problems, () => made[i] = Make(steps[i], hashes[i])));
        if (problems.Count == 0 && changed.Length > 0)
            problems.AddRange(NameRegister.Missing([.. steps.Select((step, i) => (made[i] ?? Recall(step)).Names)]));
        if (problems.Count > 0)
            return new BuildResult(steps.Count, 0, [.. problems.Order(StringComparer.Ordinal)]);

        foreach (int i in changed)
            Publish(steps[i], made[i]!);
        BundleIndex.Write(IndexPath, steps, hashes);
        return new BuildResult(steps.Count, changed.Length, []);
    }

    /// <summary>Two builds into one folder would delete each other's files, as when the game starts during the tests.</summary>
    private FileStream AwaitTurn()
    {
        Directory.CreateDirectory(Cache);
        string file = Path.Combine(Cache, "lock");
        while (true)
        {
            try
            {
                return new FileStream(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException error) when (error.HResult == IsLocked)
            {
                Thread.Sleep(50);
            }
        }
    }

    private string IndexPath => Path.Combine(output, "bundles.json");

    private string HashOf(IBuildStep step)
    {
        string all = $"{s_tool} {(step.DependsOnGameCode ? s_game : "")} {step.Bundle} {content.HashOf(step.Inputs)}";
        return Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(all)))[..32];
    }

    private bool IsFresh(IBuildStep step, string hash) => Seal.Fits(HashPath(step), hash, output, Results(step));

    private Made Make(IBuildStep step, string hash)
    {
        var context = new BuildContext(content, step.Bundle.Name);
        step.Build(context);
        return new Made(hash, context.Save(Draft(step)));
    }

    private Made Recall(IBuildStep step) =>
        new("", JsonConvert.DeserializeObject<NameRegister>(File.ReadAllText(NamesPath(step)))!);

    private void Publish(IBuildStep step, Made result)
    {
        string folder = Path.Combine(output, step.Bundle.Name);
        File.Delete(HashPath(step));
        if (Directory.Exists(folder))
            Directory.Delete(folder, recursive: true);
        Directory.Move(Draft(step), folder);
        File.WriteAllText(NamesPath(step), JsonConvert.SerializeObject(result.Names));
        Seal.Write(HashPath(step), result.Hash, output, Results(step));
    }

    private string[] Results(IBuildStep step) => [step.Bundle.Name, Path.GetRelativePath(output, NamesPath(step))];

    private string Draft(IBuildStep step) => Path.Combine(Cache, step.Bundle.Name);

    private string NamesPath(IBuildStep step) => Path.Combine(Cache, step.Bundle.Name + ".names");

    private string HashPath(IBuildStep step) => Path.Combine(Cache, step.Bundle.Name + ".hash");

    /// <summary>Collects errors of the content and the disk, so that authors see them all at once. Any other exception is a bug.</summary>
    private void Watch(List<string> problems, Action work)
    {
        try
        {
            work();
        }
        catch (Exception error) when (IsProblem(error))
        {
            Note(error);
        }
        catch (AggregateException error) when (error.Flatten().InnerExceptions.All(IsProblem))
        {
            foreach (Exception fault in error.Flatten().InnerExceptions)
                Note(fault);
        }

        void Note(Exception fault)
        {
            string problem = fault is ContentException ? fault.Message : $"{Path.GetFullPath(output)} can't be built: {fault.Message}";
            lock (problems)
                if (!problems.Contains(problem))
                    problems.Add(problem);
        }
    }

    private static string VersionOf(Type type) => type.Module.ModuleVersionId.ToString("N");

    private static bool IsProblem(Exception error) => error is ContentException or IOException or UnauthorizedAccessException;
}
