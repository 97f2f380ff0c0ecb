extern alias Game;

using System.Numerics;
using ContentBuilder.Building;
using ContentBuilder.Pictures;
using ContentBuilder.Scenes.Painting;
using ContentBuilder.Tables;
using Game::Metadata;
using FixtureDesign = Game::FixtureDesign;
using FootprintDesign = Game::FootprintDesign;
using LawnDesign = Game::LawnDesign;
using LightDesign = Game::LightDesign;
using PlacedDesign = Game::PlacedDesign;
using RoomConstructionInfo = Game::RoomConstructionInfo;
using RoomDesign = Game::RoomDesign;
using RoomPropDesign = Game::RoomPropDesign;
using SceneDesign = Game::SceneDesign;
using WallDesign = Game::WallDesign;

namespace ContentBuilder.Scenes;

/// <summary>The houses and trips: their floors, rooms, fixtures and waypoints.</summary>
internal sealed class SceneStep : IBuildStep
{
    private const string Folder = "scenes";

    public BundleInfo Bundle { get; } = new("scenes");

    public IReadOnlyList<string> Inputs => [Folder, FixtureBook.Files, FixtureBook.Drawings, RoomStyles.Folder, "art/scenery"];

    public void Build(BuildContext context)
    {
        var letters = new MapWriter(new CellLetters(context.Content));
        var scenes = context.Content.Files($"{Folder}/*.json").Where(file => file.EndsWith("/scene.json", StringComparison.Ordinal))
            .Select(file => new SceneSource(context.Content, Path.GetDirectoryName(file)!.Replace('\\', '/'))).ToArray();
        var fixtures = new FixtureBook(context);
        var styles = new RoomStyles(context.Content);
        foreach (var scene in scenes)
            AddScene(context, scene, letters, fixtures, styles);
        fixtures.Bake();
        Parallel.ForEach(context.Content.Files("art/scenery/*.svg"), file => AddGrowing(context, styles, file));

        // One table knows the rooms of all houses.
        context.AddJson("H1RoomData", scenes.SelectMany(scene => scene.Rooms, (_, room) => RelationsOf(room.Id, room.File)));
    }

    private static void AddScene(BuildContext context, SceneSource scene, MapWriter maps, FixtureBook fixtures, RoomStyles styles)
    {
        var file = scene.File;
        context.AddData("scene_" + scene.Name, maps.Floor(scene.FloorFile, scene.Floor, file.Spawns));
        foreach (var wall in file.OutsideWalls)
            context.AddData("map_" + wall.Id, maps.Footprint(scene.SceneFileName, wall.Cells));
        foreach (var room in scene.Rooms)
            AddRoomMaps(context, room, maps);

        context.AddText(WaypointsOf(scene.Name), string.Join('\n', scene.Waypoints.Select(row => $"{row.Text("id")} {row.Int("x")} {row.Int("y")}")));
        context.AddJson("scene_" + scene.Name, new SceneDesign
        {
            ViewMin = new Vector2(file.View[0], file.View[1]),
            ViewMax = new Vector2(file.View[2], file.View[3]),
            ViewStart = Point(file.Start),
            Land = scene.Landscape.Shore.Length > 0 ? new LandMaker(context, scene.Landscape, styles).Make() : null,
            Pictures = new ScenePainter(context, scene, styles, fixtures).Paint(),
            OutsideWalls = [.. file.OutsideWalls.Select(wall => new WallDesign(wall.Id, [Point(wall.From), Point(wall.To)], MapWriter.PlaceOf(wall.Cells), "map_" + wall.Id))],
            Rooms = [.. scene.Rooms.Select(room => Design(room, styles.Find(room)?.Accent, fixtures))],
            StartFurniture = [.. scene.StartFurniture.Select(row => Place(context, row))],
        });
    }

    private static string WaypointsOf(string scene) => scene switch { "house" => "wpts", "resort" => "house2wpts", _ => scene + "wpts" };

    private static PlacedDesign Place(BuildContext context, SheetRow row)
    {
        context.Need("item", row.Text("item"), row.Sheet.File, row.Place);
        return new PlacedDesign(row["item"], row.Text("facing"), new Vector2(row.Int("x"), row.Int("y")));
    }

    /// <summary>Tiles of lawns and flower beds, which change while the game runs: "lawn_GreenShort", "bed_24_dry".</summary>
    private static void AddGrowing(BuildContext context, RoomStyles styles, string file)
    {
        var name = Path.GetFileNameWithoutExtension(file);
        if (!name.StartsWith("lawn-", StringComparison.Ordinal) && !name.StartsWith("bed-", StringComparison.Ordinal))
            return;
        using var painter = new Painter(pixelsPerUnit: 2);
        var drawing = styles.Read(file).Root;
        if (name[0] == 'b')
            painter.Shell(drawing, Painter.ThingInk);
        context.AddSprite(name.Replace('-', '_'), painter.Art(drawing).Finish());
    }

    private static void AddRoomMaps(BuildContext context, SceneRoom room, MapWriter maps)
    {
        if (room.File.Cells is not { } cells)
            return;
        context.AddData("map_" + room.Id, maps.Footprint(room.FileName, cells));
        if (room.File.Entrances.Length == 0)
            return;

        CellRows north = Entrance("north"), south = Entrance("south");
        context.AddData($"map_{room.Id}_north", maps.Footprint(room.FileName, cells, north));
        context.AddData($"map_{room.Id}_south", maps.Footprint(room.FileName, cells, south));
        context.AddData($"map_{room.Id}_both", maps.Footprint(room.FileName, cells, north, south));

        CellRows Entrance(string name) => room.File.Entrances.FirstOrDefault(entrance => entrance.Name == name)?.Cells
            ?? throw new ContentException(room.FileName, "\"entrances\"", $"there must be one named \"{name}\"");
    }

    private static RoomDesign Design(SceneRoom room, string? accent, FixtureBook fixtures)
    {
        var file = room.File;
        return new RoomDesign
        {
            Id = room.Id,
            OldId = file.Old,
            Set = file.Place,
            Type = Enum.TryParse<RoomType>(file.Type, out var type) ? type : throw new ContentException(room.FileName, "\"type\"", $"there is no type \"{file.Type}\""),
            StartsOn = file.Starts,
            IsSaved = file.Stage != "construction",
            ComesLast = file.WallsHidden.Length > 0,
            IsFree = file.Starts || file.Stage == "construction",
            BuildPlan = file.Builders,
            At = file.Cells is { } cells ? MapWriter.PlaceOf(cells) : default,
            Area = [.. file.Area.Select(Point)],
            Footprints = file.Cells is null ? [] : [new FootprintDesign("map_" + room.Id, [])],
            HasEntrances = file.Entrances.Length > 0,
            Depth = -file.Order,
            Props = [.. file.Props.Select(prop => new RoomPropDesign(prop.Id, prop.Type ?? "", fixtures.Use(prop.Look, accent), Point(prop.At) + fixtures.CornerOf(prop.Look, "SE", room.FileName)))],
            Fixtures = [.. file.Fixtures.Select(fixture => Design(room, fixture, accent, fixtures))],
            Lights = file.Light is { } light ? [new LightDesign(Point(light.At), 0, light.Radius, "#FFE3A8", light.Switch)] : [],
            Beds = [.. file.Beds.Select(IReadOnlyList<Vector2> (bed) => [.. bed.Select(Point)])],
            Lawn = file.Lawn is { } lawn ? new LawnDesign(lawn.Rows, lawn.Columns, Point(lawn.First), Point(lawn.Column), Point(lawn.Row)) : null,
        };
    }

    private static FixtureDesign Design(SceneRoom room, FixtureFile file, string? accent, FixtureBook fixtures)
    {
        var look = file.Look ?? file.Id;
        var at = Point(file.At) + (look.Length > 0 ? fixtures.CornerOf(look, file.Facing, room.FileName) : default);
        return new FixtureDesign
        {
            Identifier = file.Id,
            Kind = file.Kind,
            ObjectType = file.Type ?? file.Id,
            Look = look.Length > 0 ? fixtures.Use(look, accent) : "",
            At = at,
            Facing = file.Facing,
            PlanFacing = file.PlanFacing,
            StandPoints = [.. file.Stand.Select(point => Point(point) - at)],
            SitPoints = [.. file.Sit.Select(point => Point(point) - at)],
            Slots = file.Slots,
            RequiredItem = file.Item,
        };
    }

    private static RoomConstructionInfo RelationsOf(string id, RoomFile room) => new()
    {
        roomID = id,
        wallsOn = [.. room.WallsShown],
        wallOff = [.. room.WallsHidden],
        constructRoom = room.Construction,
        roomsOff = [.. room.Replaces],
        roomsOn = [.. room.Needs],
        roomsRemove = [.. room.RemovesToo],
        canRemove = room.Removable,
    };

    private static Vector2 Point(float[] at) => new(at[0], at[1]);
}
