extern alias Game;

using System.Globalization;
using WayPoint = Game::Metadata.WayPoint;

namespace ContentBuilder.Importing;

/// <param name="WayPoints">Relative to the piece.</param>
internal sealed record ImportedFurniture(string Name, List<WayPoint> WayPoints);

/// <summary>Reads the unfinished furniture of an authoring project, with the waypoints of its maps.</summary>
internal sealed class InteractiveObjectSetup(string project, TextWriter log)
{
    private const string Finished = "Assets/Resources/Hearthvale/Furniture";
    private const int CellSize = 8, TemplateExtensionLength = 7;

    public List<ImportedFurniture> Build() =>
    [
        .. TemplatesIn(Finished + "/Default")
            .Where(name => !CheckComplete(name))
            .Select(name => new ImportedFurniture(name, LoadObjects(name))),
    ];

    public bool CheckComplete(string filename)
    {
        bool isComplete = TemplatesIn(Finished).Contains(filename);
        if (isComplete)
            log.WriteLine($"file already parsed {filename}");
        return isComplete;
    }

    public List<WayPoint> LoadObjects(string id)
    {
        string[] names = Importer.LinesOf(Path.Combine(project, "Assets/Importer/objectEnum.txt"));
        return
        [
            .. from row in Importer.LinesOf(Path.Combine(project, "Assets/Importer/Furniture Maps", id + ".png.fmapobj.txt")).Index()
               from cell in row.Item.Split(',').Index()
               let value = int.TryParse(cell.Item, CultureInfo.InvariantCulture, out int number) ? number : 0
               where value > 0 && value < names.Length
               select new WayPoint(names[value], CellSize * (cell.Index + 1), -CellSize * (row.Index + 1)),
        ];
    }

    private List<string> TemplatesIn(string folder) =>
        Importer.NamesIn(Path.Combine(project, folder), "*", static file => Path.GetExtension(file).Length == TemplateExtensionLength);
}
