using System.Numerics;
using ContentBuilder.Building;
using ContentBuilder.Scenes.Painting;
using ContentBuilder.Tables;

namespace ContentBuilder.Scenes;

internal sealed record SceneRoom(string Id, string FileName, RoomFile File);

/// <summary>The authored files of one scene.</summary>
internal sealed class SceneSource
{
    public SceneSource(ContentFolder content, string folder)
    {
        Name = Path.GetFileName(folder);
        SceneFileName = $"{folder}/scene.json";
        FloorFile = $"{folder}/floor.txt";
        GroundFile = $"{folder}/ground.svg";
        LandscapeFileName = $"{folder}/landscape.json";
        File = content.ReadJson<SceneFile>(SceneFileName);
        Floor = [.. content.ReadText(FloorFile).Split('\n').Select(row => row.TrimEnd('\r')).Where(row => row.Length > 0)];
        if (Array.FindIndex(Floor, row => row.Length != Floor[0].Length) is > 0 and var odd)
            throw new ContentException(
                FloorFile,
                $"line {odd + 1}",
                $"the row has {Floor[odd].Length} letters instead of {Floor[0].Length}");

        Rooms = [.. content.Files($"{folder}/rooms/*.json")
            .Select(file => new SceneRoom(Path.GetFileNameWithoutExtension(file), file, content.ReadJson<RoomFile>(file)))];
        Waypoints = Sheet.Read(content, $"{folder}/waypoints.tsv", ["id", "x", "y", "with"]).Rows;
        StartFurniture = content.Has($"{folder}/start-furniture.tsv")
            ? Sheet.Read(content, $"{folder}/start-furniture.tsv", ["item", "facing", "x", "y"]).Rows
            : [];
        Scenery = content.Has($"{folder}/scenery.tsv")
            ? Sheet.Read(content, $"{folder}/scenery.tsv", ["what", "x", "y", "size", "mirrored"]).Rows
            : [];
        Landscape = content.Has(LandscapeFileName) ? content.ReadJson<LandscapeFile>(LandscapeFileName) : new LandscapeFile();
        foreach (float[][] pond in Landscape.Ponds)
            Flood(Curves.Smooth(Curves.Points(pond), isClosed: true));
        CheckNames();
    }

    public string Name { get; }

    public string SceneFileName { get; }

    public string FloorFile { get; }

    /// <summary>A drawing of the whole ground, for a scene without a landscape.</summary>
    public string GroundFile { get; }

    public string LandscapeFileName { get; }

    public SceneFile File { get; }

    /// <summary>One letter per cell, the top row first.</summary>
    public string[] Floor { get; }

    public IReadOnlyList<SceneRoom> Rooms { get; }

    public IReadOnlyList<SheetRow> Waypoints { get; }

    public IReadOnlyList<SheetRow> StartFurniture { get; }

    public IReadOnlyList<SheetRow> Scenery { get; }

    public LandscapeFile Landscape { get; }

    /// <summary>Puts the cells of a pond into the floor.</summary>
    private void Flood(Vector2[] pond)
    {
        const char DeepWater = '~';
        for (int row = 0; row < Floor.Length; row++)
            Floor[row] = string.Concat(Floor[row].Select((letter, column) => Engine.Polygons.Contains(
                pond, new Vector2(column + .5f, Floor.Length - row - .5f) * MapWriter.CellSize) ? DeepWater : letter));
    }

    private void CheckNames()
    {
        var rooms = Rooms.Select(room => room.Id).ToHashSet();
        var walls = File.OutsideWalls.Select(wall => wall.Id).ToHashSet();
        foreach (SceneRoom room in Rooms)
        {
            RoomFile file = room.File;
            string[] constructions = file.Construction.Length > 0 ? [file.Construction] : [];
            foreach (string other in (string[])
            [
                .. file.Needs,
                .. file.Replaces,
                .. file.RemovesToo,
                .. constructions,
                .. file.Entrances.SelectMany(entrance => entrance.OpenWith),
            ])
                if (!rooms.Contains(other))
                    throw new ContentException(room.FileName, "", $"there is no room \"{other}\"");
            foreach (string wall in (string[])[.. file.WallsShown, .. file.WallsHidden])
                if (!walls.Contains(wall))
                    throw new ContentException(room.FileName, "", $"there is no outside wall \"{wall}\" in {SceneFileName}");
        }

        foreach (SheetRow row in Waypoints)
            if (row.List("with").FirstOrDefault(room => !rooms.Contains(room)) is { } missing)
                throw row.Fault($"there is no room \"{missing}\"");
    }
}
