/*
 * Builds small navigation grids from rows of text, so that a test can draw its map. Build lays the
 * floor while the object is being composed, lets one tick pass, and only then sets furniture on
 * the grid. Both ways in end in the private Lay, which turns the text into map content.
 */
using Engine;
using Navigation;
using TileMap;

namespace Game.Tests.WorldMap;

internal static class TestGrid
{
    /// <param name="rows">Top row first: "." free, "#" blocked floor, "f" furniture, "5" floor that costs 5 more.</param>
    public static HvGrid Build(params string[] rows)
    {
        HvGrid grid = World.Compose(() =>
        {
            var thing = new SceneObject("grid");
            return Lay(thing, rows);
        });
        World.Tick(0.03f);

        var furniture = new FMapContent { Blocking = FMapBlock.Blocked, Material = FMapMaterial.Furniture };
        // Up to here an "f" is plain walkable floor, as Lay knows only "#" and digits. This pass
        // overwrites those nodes.
        for (int x = 0; x < rows[0].Length; x++)
            for (int y = 0; y < rows.Length; y++)
                if (rows[rows.Length - 1 - y][x] == 'f')
                    grid.SetNode(x, y, furniture, HvNode.TileType.Furniture);
        return grid;
    }

    /// <summary>Puts a grid of free floor on an object that hasn't woken yet.</summary>
    public static HvGrid Lay(SceneObject thing, int width, int height) =>
        Lay(thing, [.. Enumerable.Repeat(new string('.', width), height)]);

    private static HvGrid Lay(SceneObject thing, string[] rows)
    {
        // The first row sets the width, so there must be one, and no later row may be shorter.
        var content = new FMapContent?[rows[0].Length, rows.Length];
        for (int x = 0; x < rows[0].Length; x++)
            for (int y = 0; y < rows.Length; y++)
            {
                // Rows are read from the last one up, since y grows upwards: of "#." above "..",
                // the "#" lands at x 0, y 1.
                char cell = rows[rows.Length - 1 - y][x];
                content[x, y] = new FMapContent
                {
                    Blocking = cell == '#' ? FMapBlock.Blocked : FMapBlock.Walkable,
                    Material = FMapMaterial.Grass,
                    MoveCost = (byte)(char.IsDigit(cell) ? cell - '0' : 0),
                };
            }

        HvGrid grid = thing.Add<HvGrid>();
        grid._baseCMapData = new ContentBlock(0, 0, rows[0].Length, rows.Length, content);
        thing.Add<Pathfinding>();
        return grid;
    }
}
