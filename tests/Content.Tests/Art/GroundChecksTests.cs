using ContentBuilder.Building;
using ContentBuilder.Scenes;
using ContentBuilder.Scenes.Painting;

namespace Content.Tests.Art;

public sealed class GroundChecksTests : IDisposable
{
    private const string Square = "[[200, 200], [300, 150], [200, 100], [100, 150]]";

    private readonly string _folder = Directory.CreateTempSubdirectory("content").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Theory]
    [InlineData(400, 180, 90, 60, null)]
    [InlineData(420, 190, 90, 60, "scenes/yard/rooms/Yard.json, \"Tap\": it stands in \"Bench\" of Yard")]
    [InlineData(404, 156, 90, 60, "scenes/yard/rooms/Yard.json, \"Tap\": it covers the feet of those who use \"Bench\" of Yard")]
    [InlineData(200, 180, 90, 60, "scenes/yard/rooms/Yard.json, \"Tap\": it stands where Garden can be built")]
    [InlineData(400, 180, 200, 150, "scenes/yard/scenery.tsv, line 2: it stands where Garden can be built")]
    [InlineData(400, 180, 410, 140, "scenes/yard/scenery.tsv, line 2: it covers the feet of those who use \"Tap\" of Yard")]
    public void Nothing_stands_in_another_thing_on_a_plot_or_at_the_feet_of_users(int tapX, int tapY, int bushX, int bushY, string? fault)
    {
        Assert.Equal(fault is null ? [] : [fault], Check(tapX, tapY, bushX, bushY));
    }

    [Fact]
    public void No_flowers_grow_at_the_feet_of_users()
    {
        Write("scenes/yard/landscape.json", """{"meadows": [{"at": [390, 140], "size": [50, 22], "clumps": 9, "flower": 0}]}""");
        Assert.Equal(
            ["scenes/yard/landscape.json, the meadow at 390, 140: it covers the feet of those who use \"Tap\" of Yard"],
            Check(tapX: 400, tapY: 180, bushX: 90, bushY: 60));
    }

    private IEnumerable<string> Check(int tapX, int tapY, int bushX, int bushY)
    {
        Write("art/rooms/looks.json", "{}");
        Write("art/rooms/patterns.tsv", "name\tkind\twidth\tdepth\n");
        Write("objects/fixtures/Tap.json", """{"footprint": [16, 16]}""");
        Write("objects/fixtures/Bench.json", """{"footprint": [16, 40]}""");
        Write("scenes/yard/scene.json", """{"ground": [0, 0], "view": [0, 0, 800, 400], "start": [400, 200]}""");
        Write("scenes/yard/floor.txt", "g\n");
        Write("scenes/yard/waypoints.tsv", "id\tx\ty\twith\n");
        Write("scenes/yard/scenery.tsv", $"what\tx\ty\tsize\tmirrored\nbush\t{bushX}\t{bushY}\n");
        Write("scenes/yard/rooms/Garden.json", $$"""{"place": "Garden", "area": {{Square}}}""");
        Write("scenes/yard/rooms/Yard.json", $$"""
            {"place": "Yard", "starts": true, "area": [[0, 0], [8, 4], [16, 0]], "fixtures": [
                {"id": "Tap", "at": [{{tapX}}, {{tapY}}], "stand": [[400, 150]]},
                {"id": "Bench", "at": [440, 200], "stand": [[404, 150]]}
            ]}
            """);
        var content = new ContentFolder(_folder);
        var scene = new SceneSource(content, "scenes/yard");

        var fixtures = new FixtureCatalog(new BuildContext(content, "scenes"));

        var checks = new GroundChecks(scene, new HousePlan(scene, new RoomStyles(content)), fixtures);

        return checks.Run().Select(static one => one.Message);
    }

    private void Write(string name, string text)
    {
        string path = Path.Combine(_folder, name);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }
}
