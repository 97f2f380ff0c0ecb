using ContentBuilder.Art;
using ContentBuilder.Building;

namespace Content.Tests.Art;

public sealed class FurnitureStepTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("content").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Theory]
    [InlineData("states", """{"id": "Light", "burns": "atNight"}""",
        "state \"Light\": nothing burns \"atNight\"; it can be never, always, afterDark, whenLit")]
    [InlineData("states", """{"id": "Light", "burn": "always"}""",
        "line 1: Could not find member 'burn' on object of type 'State'. Path 'states[0].burn', line 1, position 58.")]
    [InlineData("stand", """{"at": [16, -16], "facing": "N"}""", "\"facing\": \"N\" is no facing; it can be SE, SW, NW, NE")]
    [InlineData("lights", """{"at": [0, 0], "with": "Light"}""", "\"Light\": \"states\" doesn't have it")]
    public void Unknown_words_are_reported_with_what_would_do(string field, string entry, string problem)
    {
        Directory.CreateDirectory(Path.Combine(_folder, "art", "furniture"));
        string pieces = Directory.CreateDirectory(Path.Combine(_folder, "objects", "furniture")).FullName;
        File.WriteAllText(Path.Combine(pieces, "Lantern.json"), $$"""{"footprint": [16, 16], "{{field}}": [{{entry}}]}""");

        BuildResult result = new Builder(new ContentFolder(_folder), Path.Combine(_folder, "built"), [new FurnitureStep()]).Build();

        Assert.Equal(["objects/furniture/Lantern.json, " + problem], result.Problems.Select(static one => one.ToString()));
    }
}
