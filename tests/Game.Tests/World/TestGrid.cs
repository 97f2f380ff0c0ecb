using Engine;
using Navigation;
using TileMap;

namespace Game.Tests;

internal static class TestGrid
{
    /// <param name="rows">Top row first: "." free, "#" blocked floor, "f" furniture, "5" floor that costs 5 more.</param>
    public static HvGrid Build(params string[] rows)
    {
        var content = new FMapContent?[rows[0].Length, rows.Length];
        for (int x = 0; x < rows[0].Length; x++)
            for (int y = 0; y < rows.Length; y++)
            {
                char cell = rows[rows.Length - 1 - y][x];
                content[x, y] = new FMapContent
                {
                    Blocking = cell == '#' ? FMapBlock.Blocked : FMapBlock.Walkable,
                    Material = FMapMaterial.Grass,
                    MoveCost = (byte)(char.IsDigit(cell) ? cell - '0' : 0),
                };
            }

        var file = new MemoryStream();
        FMapFileType.Write(file, [new ContentBlock(0, 0, rows[0].Length, rows.Length, content)]);
        HvGrid grid = World.Compose(() =>
        {
            var thing = new SceneObject("grid");
            var made = thing.Add<HvGrid>();
            made._mapData = file.ToArray();
            thing.Add<Pathfinding>();
            return made;
        });
        World.Tick(0.03f);

        var furniture = new FMapContent { Blocking = FMapBlock.Blocked, Material = FMapMaterial.Furniture };
        for (int x = 0; x < rows[0].Length; x++)
            for (int y = 0; y < rows.Length; y++)
                if (rows[rows.Length - 1 - y][x] == 'f')
                    grid.SetNode(x, y, furniture, HvNode.TileType.Furniture);
        return grid;
    }
}
