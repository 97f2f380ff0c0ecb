extern alias Game;

using System.Numerics;
using ContentBuilder.Building;
using Game::Metadata;
using FixtureDesign = Game::FixtureDesign;
using FootprintDesign = Game::FootprintDesign;
using LawnDesign = Game::LawnDesign;
using RoomConstructionInfo = Game::RoomConstructionInfo;
using RoomDesign = Game::RoomDesign;
using RoomPropDesign = Game::RoomPropDesign;

namespace ContentBuilder.Scenes;

/// <summary>Builds the data of rooms: their fixtures and their cells on the walk grid.</summary>
internal sealed class RoomMaker(BuildContext context, MapWriter maps, FixtureCatalog fixtures)
{
    /// <param name="accent">Colour of fixtures that take the room's accent colour.</param>
    public RoomDesign Make(SceneRoom room, string? accent)
    {
        RoomFile file = room.File;
        context.Define("room", room.Id);
        if (file.Old.Length > 0)
            context.Define("old room id", file.Old);
        AddMaps(room);
        return new RoomDesign
        {
            Id = room.Id,
            OldId = file.Old,
            Set = file.Place,
            Type = Enum.TryParse<RoomType>(file.Type, out Game::Metadata.RoomType type)
                ? type
                : throw new ContentException(room.FileName, "\"type\"", $"there is no type \"{file.Type}\""),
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
            Props = [.. file.Props.Select(prop => Make(room, prop, accent))],
            Fixtures = [.. file.Fixtures.Select(fixture => Make(room, fixture, accent))],
            Lights = [.. RoomLamps.For(room)],
            Windows = [.. file.Walls.SelectMany(static wall => wall.Windows).Select(Point)],
            Beds = [.. file.Beds.Select(IReadOnlyList<Vector2> (bed) => [.. bed.Select(Point)])],
            Lawn = file.Lawn is { } lawn
                ? new LawnDesign(lawn.Rows, lawn.Columns, Point(lawn.First), Point(lawn.Column), Point(lawn.Row))
                : null,
        };
    }

    public static RoomConstructionInfo RelationsOf(SceneRoom room) => new()
    {
        roomID = room.Id,
        wallsOn = [.. room.File.WallsShown],
        wallOff = [.. room.File.WallsHidden],
        constructRoom = room.File.Construction,
        roomsOff = [.. room.File.Replaces],
        roomsOn = [.. room.File.Needs],
        roomsRemove = [.. room.File.RemovesToo],
        canRemove = room.File.Removable,
    };

    private RoomPropDesign Make(SceneRoom room, RoomProp prop, string? accent) =>
        new(prop.Id, prop.Type ?? "", fixtures.Use(prop.Look, accent), Point(prop.At) + fixtures.CornerOf(prop.Look, "SE", room.FileName));

    private FixtureDesign Make(SceneRoom room, FixtureFile file, string? accent)
    {
        string look = file.Look ?? file.Id;
        Vector2 at = Point(file.At) + (look.Length > 0 ? fixtures.CornerOf(look, file.Facing, room.FileName) : default);
        foreach (string plan in file.Node?.Behaviours ?? [])
            context.Need("plan", plan, room.FileName, $"\"{file.Id}\"");
        return new FixtureDesign
        {
            Identifier = file.Id,
            Kind = file.Kind,
            ObjectType = file.Type ?? file.Id,
            Look = look.Length > 0 ? fixtures.Use(look, file.Accent ?? accent) : "",
            At = at,
            Facing = file.Facing,
            PlanFacing = file.PlanFacing,
            StandPoints = [.. file.Stand.Select(point => Point(point) - at)],
            SitPoints = [.. file.Sit.Select(point => Point(point) - at)],
            Slots = file.Slots,
            RequiredItem = file.Item,
            Node = file.Node,
        };
    }

    private void AddMaps(SceneRoom room)
    {
        if (room.File.Cells is not { } cells)
            return;
        string name = "map_" + room.Id;
        context.AddData(name, maps.Footprint(room.FileName, cells, room.File.Doors));
        if (room.File.Entrances.Length == 0)
            return;

        CellRows north = Entrance("north"), south = Entrance("south");
        context.AddData(name + "_north", maps.Footprint(room.FileName, cells, room.File.Doors, north));
        context.AddData(name + "_south", maps.Footprint(room.FileName, cells, room.File.Doors, south));
        context.AddData(name + "_both", maps.Footprint(room.FileName, cells, room.File.Doors, north, south));

        CellRows Entrance(string side) => room.File.Entrances.FirstOrDefault(entrance => entrance.Name == side)?.Cells
            ?? throw new ContentException(room.FileName, "\"entrances\"", $"there must be one named \"{side}\"");
    }

    private static Vector2 Point(float[] at) => new(at[0], at[1]);
}
