using ContentBuilder.Art;
using ContentBuilder.Building;

namespace Content.Tests.Art;

public sealed class LookalikeStepTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("content").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void A_drawing_of_another_type_is_refused_for_that_reason()
    {
        Write("art/furniture/DogBone.svg", "");
        Write("objects/furniture/DogBone.json", """{"type": "DogBone", "footprint": [16, 16]}""");
        Write("tables/items/toys.tsv", "id\ttype\tdrawing\nFrisbee\tTennisball\tDogBone\n");

        BuildResult result = new Builder(new ContentFolder(_folder), Path.Combine(_folder, "built"), [new LookalikeStep()]).Build();

        Assert.Equal(
            ["tables/items/toys.tsv, line 2: \"DogBone\" is of the type DogBone, and lends its drawing only to that type"],
            result.Problems.Select(static one => one.ToString()));
    }

    private void Write(string name, string text)
    {
        string file = Path.Combine(_folder, name);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }
}
