extern alias Game;

using System.Numerics;
using Game::TileMap;

namespace ContentBuilder.Scenes;

/// <summary>Turns rows of letters into the maps that the walk grid reads.</summary>
internal sealed class MapWriter(CellLetters letters)
{
    public const int CellSize = 8;

    /// <summary>The floor of a scene.</summary>
    /// <param name="rows">All of the same length.</param>
    public byte[] Floor(string file, string[] rows, IEnumerable<SpawnArea> spawns, IEnumerable<Door> doors)
    {
        var cells = new FMapContent?[rows[0].Length, rows.Length];
        for (int y = 0; y < rows.Length; y++)
            for (int x = 0; x < rows[0].Length; x++)
                cells[x, y] = letters.Read(rows[rows.Length - 1 - y][x], file);

        foreach (SpawnArea area in spawns)
            MarkSpawns(cells, area);
        DoorPosts.Mark(cells, (0, 0), doors);
        return Write(new ContentBlock(0, 0, rows[0].Length, rows.Length, cells));
    }

    /// <summary>The cells that a room or a wall overlays on the floor; later rows override earlier ones.</summary>
    public byte[] Footprint(string file, CellRows area, IEnumerable<Door> doors, params ReadOnlySpan<CellRows> over)
    {
        var cells = new FMapContent?[area.Width, area.Rows.Length];
        Lay(area);
        foreach (CellRows more in over)
            Lay(more);
        DoorPosts.Mark(cells, (area.Column, area.Row), doors);
        return Write(new ContentBlock(0, 0, area.Width, area.Rows.Length, cells));

        void Lay(CellRows layer)
        {
            foreach ((int x, int y, char letter) in layer.Cells())
                if (x >= area.Column && x < area.Column + area.Width && y >= area.Row && y < area.Row + area.Rows.Length)
                    cells[x - area.Column, y - area.Row] = letters.Read(letter, file);
        }
    }

    /// <summary>The position of an object with this footprint: the cell above its upper left one.</summary>
    public static Vector2 PlaceOf(CellRows area) => new Vector2(area.Column + .5f, area.Row + area.Rows.Length + .5f) * CellSize;

    private static void MarkSpawns(FMapContent?[,] cells, SpawnArea area)
    {
        Game::TileMap.FMapSpawn spawn = Enum.Parse<FMapSpawn>(area.What);
        Vector2[] outline = [.. area.Area.Select(corner => new Vector2(corner[0], corner[1]))];
        for (int x = 0; x < cells.GetLength(0); x++)
            for (int y = 0; y < cells.GetLength(1); y++)
                if (cells[x, y]!.Blocking == FMapBlock.Walkable
                    && Engine.Polygons.Contains(outline, new Vector2(x + .5f, y + .5f) * CellSize))
                    cells[x, y] = cells[x, y]! with { Spawn = spawn };
    }

    private static byte[] Write(ContentBlock block)
    {
        using var stream = new MemoryStream();
        FMapFileType.Write(stream, [block]);
        return stream.ToArray();
    }
}
