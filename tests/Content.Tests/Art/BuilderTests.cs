using ContentBuilder.Building;
using Engine.Assets;

namespace Content.Tests.Art;

public sealed class BuilderTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("content").FullName;

    public BuilderTests() => Write("recipes/soup.txt", "carrot");

    private string Output => Path.Combine(_folder, "built");

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void Only_changed_bundles_are_built_again()
    {
        Write("meals/lunch.txt", "soup");
        Assert.Equal(2, Build().Rebuilt);
        Assert.Equal(0, Build().Rebuilt);

        Write("recipes/soup.txt", "leek");
        Assert.Equal(1, Build().Rebuilt);
        using var bundle = Bundle.Open("recipes", Path.Combine(Output, "recipes"));
        Assert.Equal("leek", bundle.ReadText("soup"));
    }

    [Theory]
    [InlineData("built/recipes/bundle.bin", 1)]
    [InlineData("built/.cache/recipes.names", 1)]
    [InlineData("built/bundles.json", 0)]
    public void Damaged_results_are_built_again(string name, int rebuilt)
    {
        Write("meals/lunch.txt", "soup");
        Build();
        string whole = File.ReadAllText(Path.Combine(_folder, name));
        Write(name, new string('\0', whole.Length));
        Assert.Equal(rebuilt, Build().Rebuilt);
        Assert.Equal(whole, File.ReadAllText(Path.Combine(_folder, name)));
    }

    [Fact]
    public void Undefined_name_fails_the_build_and_keeps_the_old_output()
    {
        Write("meals/lunch.txt", "soup");
        Build();
        Write("meals/lunch.txt", "soap");

        Assert.Equal(["meals/lunch.txt, line 1: there is no text \"soap\"; did you mean \"soup\"?"], Build().Problems);
        using var bundle = Bundle.Open("meals", Path.Combine(Output, "meals"));
        Assert.Equal("soup", bundle.ReadText("lunch"));

        Write("recipes/soap.txt", "lye");
        Assert.Empty(Build().Problems);
    }

    [Fact]
    public void Simultaneous_builds_take_turns()
    {
        int built = 0;
        Parallel.For(0, 4, _ => new Builder(
            new ContentFolder(_folder),
            Output,
            [
                new TextStep("recipes", namesOthers: false, () =>
                {
                    Interlocked.Increment(ref built);
                    Thread.Sleep(100);
                }),
            ]).Build());
        Assert.Equal(1, built);
    }

    private BuildResult Build() =>
        new Builder(
            new ContentFolder(_folder),
            Output,
            [new TextStep("recipes", namesOthers: false), new TextStep("meals", namesOthers: true)]).Build();

    private void Write(string name, string text)
    {
        string path = Path.Combine(_folder, name);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }

    /// <summary>A step that stores each file as a text; names that a file refers to must exist.</summary>
    private sealed class TextStep(string folder, bool namesOthers, Action? whenBuilt = null) : IBuildStep
    {
        public BundleInfo Bundle { get; } = new(folder);

        public IReadOnlyList<string> Inputs => [folder];

        public void Build(BuildContext context)
        {
            whenBuilt?.Invoke();
            foreach (string file in context.Content.Files(folder))
            {
                string text = context.Content.ReadText(file);
                context.AddText(Path.GetFileNameWithoutExtension(file), text);
                if (namesOthers)
                    context.Need("text", text, file, "line 1");
            }
        }
    }
}
