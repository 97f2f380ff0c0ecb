/*
 * Runs the importer on a small made-up project in a temporary folder and compares the JSON it
 * returns; xUnit creates the class anew for each test, so Dispose removes that test's folder.
 */
using ContentBuilder.Importing;
using Newtonsoft.Json.Linq;

namespace Content.Tests;

public sealed class ImporterTests : IDisposable
{
    private readonly DirectoryInfo _project = Directory.CreateTempSubdirectory("hearthvale-import-");

    public void Dispose() => _project.Delete(recursive: true);

    [Fact]
    public void A_project_gives_its_sounds_its_late_carried_things_and_its_unfinished_furniture()
    {
        // The 89 old names fill positions 0 to 88 and must not show up; Ball, at position 89,
        // must, without its prefix and the spaces around it.
        Write("Importer/carryEnum.txt", string.Concat(Enumerable.Repeat("eCarrying_Old\n", 89)) + " eCarrying_Ball \n");
        Write("Resources/Carrying/collectables_small2_01.png");
        Write("AssetBundle/ResourcesDisable/Audio/Effects/ding.ogg");
        Write("AssetBundle/ResourcesDisable/Audio/Effects/ding.wav");
        Write("Resources/Hearthvale/Furniture/Default/Sofa.object");
        Write("Resources/Hearthvale/Furniture/Default/Bed.object");
        Write("Resources/Hearthvale/Furniture/Bed.object");
        Write("Resources/Hearthvale/Furniture/Default/notes.txt");
        Write("Importer/objectEnum.txt", "none\na\nb\nSeat\n");
        // The 3 is the zero-based position of Seat in objectEnum.txt and gives the only way point.
        // The zeros, the x, the blank and the 9, which is beyond the list, give none.
        Write("Importer/Furniture Maps/Sofa.png.fmapobj.txt", "0,3,0\nx,,9\n");

        var result = JObject.Parse(Importer.Describe(_project.FullName, TextWriter.Null));

        Assert.Equal(["Audio/Effects/ding", "Audio/Effects/ding"], result["sounds"]!.Select(sound => (string?)sound["FilePath"]));
        Assert.Equal(JToken.Parse("[{Id: 'Ball', Sprite: 'collectables_small2_01', IsPickup: false}]").ToString(), $"{result["carried"]}");
        // Bed is missing because it also has a file outside Default, and notes.txt because it is
        // no .object file.
        Assert.Equal(JToken.Parse("[{Name: 'Sofa', WayPoints: [{iD: 'Seat', xPos: 16, yPos: -8}]}]").ToString(), $"{result["furniture"]}");
    }

    private void Write(string path, string text = "")
    {
        var file = new FileInfo(Path.Combine(_project.FullName, "Assets", path));
        file.Directory!.Create();
        File.WriteAllText(file.FullName, text);
    }
}
