extern alias Game;

using System.Numerics;
using ContentBuilder.Building;
using ContentBuilder.Pictures;
using ContentBuilder.Scenes.Painting;
using ContentBuilder.Tables;
using PlacedDesign = Game::PlacedDesign;
using SceneDesign = Game::SceneDesign;
using WallDesign = Game::WallDesign;

namespace ContentBuilder.Scenes;

/// <summary>The houses and trips: their land, floors, rooms, fixtures and waypoints.</summary>
internal sealed class SceneStep : IBuildStep
{
    private const string Folder = "scenes", Scenery = "art/scenery";

    public BundleInfo Bundle { get; } = new("scenes");

    public IReadOnlyList<string> Inputs => [Folder, FixtureCatalog.Files, FixtureCatalog.Drawings, RoomStyles.Folder, Scenery];

    public void Build(BuildContext context)
    {
        var maps = new MapWriter(new CellLetters(context.Content));
        var styles = new RoomStyles(context.Content);
        var fixtures = new FixtureCatalog(context);
        SceneSource[] sources = context.Content.Files($"{Folder}/*.json")
            .Where(file => file.EndsWith("/scene.json", StringComparison.Ordinal))
            .Select(file => new SceneSource(context.Content, Path.GetDirectoryName(file)!.Replace('\\', '/'))).ToArray();
        ContentException[] faults =
            [.. sources.SelectMany(source => new GroundChecks(source, new HousePlan(source, styles), fixtures).Run())];
        if (faults.Length > 0)
            throw new AggregateException(faults);
        SceneDesign[] scenes = [.. sources.Select(source => Make(context, source, maps, fixtures, styles))];
        fixtures.Bake();
        Parallel.ForEach(context.Content.Files($"{Scenery}/*.svg"), file => AddGrowing(context, styles, file));

        // A single table holds the rooms of all houses.
        var relations = sources.SelectMany(source => source.Rooms).Select(RoomMaker.RelationsOf).ToDictionary(room => room.roomID);
        context.AddJson("H1RoomData", relations.Values);
        for (int i = 0; i < scenes.Length; i++)
        {
            context.AddJson("scene_" + sources[i].Name, scenes[i]);
            var pictures = new RoomPictures(context, scenes[i], relations);
            if (sources[i].File.Postcard is [var left, var bottom, var right, var top])
            {
                pictures.AddView("postcard_" + sources[i].Name, new Engine.Rect(left, bottom, right - left, top - bottom));
                continue;
            }

            pictures.Add();
            pictures.AddPlan("plan_" + sources[i].Name);
        }
    }

    private static SceneDesign Make(BuildContext context, SceneSource source, MapWriter maps, FixtureCatalog fixtures, RoomStyles styles)
    {
        SceneFile file = source.File;
        context.AddData("scene_" + source.Name, maps.Floor(source.FloorFile, source.Floor, file.Spawns, DoorsAtStart(source)));
        context.AddText(
            WaypointsOf(source.Name),
            string.Join('\n', source.Waypoints.Select(row => $"{row.Text("id")} {row.Int("x")} {row.Int("y")}")));
        foreach (OutsideWall wall in file.OutsideWalls)
            context.AddData("map_" + wall.Id, maps.Footprint(source.SceneFileName, wall.Cells, []));

        var rooms = new RoomMaker(context, maps, fixtures);
        return new SceneDesign
        {
            ViewMin = new Vector2(file.View[0], file.View[1]),
            ViewMax = new Vector2(file.View[2], file.View[3]),
            ViewStart = HousePlan.Point(file.Start),
            Background = file.Background,
            IsSnowy = file.Snowy,
            Appearing = [.. file.Appearing.Select(look => fixtures.UseAlone(look, source.SceneFileName))],
            Car = file.Car is null ? null : HousePlan.Point(file.Car),
            Land = source.Landscape.Shore.Length > 0
                ? new LandMaker(context, source.Landscape, new HousePlan(source, styles), styles).Make()
                : null,
            Pictures = new ScenePainter(context, source, styles, fixtures).Paint(),
            OutsideWalls = [.. file.OutsideWalls.Select(wall =>
                new WallDesign(
                    wall.Id,
                    [HousePlan.Point(wall.From), HousePlan.Point(wall.To)],
                    MapWriter.PlaceOf(wall.Cells),
                    "map_" + wall.Id,
                    [.. wall.Windows.Select(HousePlan.Point)]))],
            Rooms = [.. source.Rooms.Select(room => rooms.Make(room, styles.Find(room)?.Accent))],
            StartFurniture = [.. source.StartFurniture.Select(row => Place(context, row))],
        };
    }

    private static IEnumerable<Door> DoorsAtStart(SceneSource source) =>
        source.Rooms.Where(room => room.File.Starts).SelectMany(room => room.File.Doors);

    private static string WaypointsOf(string scene) => scene switch { "house" => "wpts", "resort" => "house2wpts", _ => scene + "wpts" };

    private static PlacedDesign Place(BuildContext context, SheetRow row)
    {
        context.Need("item", row.Text("item"), row.Sheet.File, row.Place);
        return new PlacedDesign(row["item"], row.Text("facing"), new Vector2(row.Int("x"), row.Int("y")));
    }

    /// <summary>Tiles of lawns and flower beds, which change while the game runs: "lawn_GreenShort", "bed_24_dry".</summary>
    private static void AddGrowing(BuildContext context, RoomStyles styles, string file)
    {
        string name = Path.GetFileNameWithoutExtension(file);
        bool isBed = name.StartsWith("bed-", StringComparison.Ordinal);
        if (!isBed && !name.StartsWith("lawn-", StringComparison.Ordinal))
            return;
        using var painter = new SvgPainter(pixelsPerUnit: 2);
        SvgElement drawing = styles.Read(file).Root;
        if (isBed)
            painter.Shell(drawing, SvgPainter.ThingInk);
        context.AddSprite(name.Replace('-', '_'), painter.Art(drawing).Finish());
    }
}
