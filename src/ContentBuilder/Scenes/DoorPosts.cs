extern alias Game;

using System.Numerics;
using ContentBuilder.Scenes.Painting;
using Game::TileMap;

namespace ContentBuilder.Scenes;

/// <summary>Keeps walkers clear of the posts beside doorways. Such a cell stays walkable, but every detour is better.</summary>
internal static class DoorPosts
{
    /// <summary>Half the width and height of the ground around a post on which a walker would be drawn through it.</summary>
    private static readonly Vector2 s_reach = new(11, 7);

    /// <param name="corner">The column and row of the first cell.</param>
    public static void Mark(FMapContent?[,] cells, (int Column, int Row) corner, IEnumerable<Door> doors)
    {
        foreach (Vector2 post in doors.SelectMany(PostsOf))
            for (int x = 0; x < cells.GetLength(0); x++)
                for (int y = 0; y < cells.GetLength(1); y++)
                    if (cells[x, y] is { Blocking: FMapBlock.Walkable } cell && IsAt(post, corner.Column + x, corner.Row + y))
                        cells[x, y] = cell with { MoveCost = byte.MaxValue };
    }

    private static bool IsAt(Vector2 post, int column, int row) =>
        ((new Vector2(column + .5f, row + .5f) * MapWriter.CellSize - post) / s_reach).LengthSquared() < 1;

    /// <summary>Both ends of the doorway, on the line of its wall.</summary>
    private static Vector2[] PostsOf(Door door)
    {
        var centre = new Vector2(door.Centre[0], door.Centre[1]);
        float half = door.Width / 2, side = door.Facing == "SE" ? -1 : 1;
        Vector2 wall = centre + new Vector2(side, .5f) * StandingWall.Threshold;
        Vector2 along = new Vector2(side, -.5f) * half;
        return [wall + along, wall - along];
    }
}
