extern alias Game;

using Engine;
using Game::TileMap;

namespace ContentBuilder.Art;

/// <summary>
/// The cells that a piece blocks on the walk grid. A cell either tests whether the ground is free or marks it as taken for walkers,
/// never both, so the two kinds are mixed in a pattern that differs for each piece. Pieces are kept apart by the ground of their looks.
/// </summary>
internal static class FootprintMap
{
    private const int CellSize = 8;

    /// <summary>Lets a piece overlap the blocked strip along a wall.</summary>
    private const float Rim = 8;

    private static readonly FMapContent s_asks = new()
    {
        Material = FMapMaterial.Furniture,
        Redirector = FMapRedirector.eMatching_Blocking,
        MoveCost = byte.MaxValue,
    };
    private static readonly FMapContent s_takes = new() { Material = FMapMaterial.Furniture, Blocking = FMapBlock.Blocked };
    private static readonly FMapContent s_asksForWall = new()
    {
        Material = FMapMaterial.WallSE,
        Redirector = FMapRedirector.eMatching_Material,
    };
    private static readonly FMapContent s_takesWall = new() { Material = FMapMaterial.Furniture };

    public static byte[] Make(string id, PieceFile piece)
    {
        float a = piece.Footprint[0];
        float b = piece.Footprint[1];
        using var stream = new MemoryStream();
        FMapFileType.Write(stream, [Block(id, piece, a, b), Block(id, piece, b, a)]);
        return stream.ToArray();
    }

    private static ContentBlock Block(string id, PieceFile piece, float a, float b)
    {
        int width = (int)MathF.Ceiling((a + b) / CellSize), height = (int)MathF.Ceiling((a + b) / 2 / CellSize);
        var cells = new FMapContent?[width, height];
        for (int x = 0; x < width; x++)
        {
            for (int y = 0; y < height; y++)
            {
                // From the north corner to the middle of the cell, right and down, then along the two sides.
                float right = (x + .5f) * CellSize - b, down = (height - y - .5f) * CellSize;
                float u = down + right / 2, v = down - right / 2;
                if (u >= 0 && u < a && v >= 0 && v < b)
                    cells[x, y] = Choose(id, piece, x, y, isAtRim: u < Rim || v < Rim);
            }
        }

        LetOneAsk(cells, piece.OnWall ? s_asksForWall : s_asks);
        return new ContentBlock(0, 0, width, height, cells);
    }

    /// <summary>A small piece may have no cell that tests the ground, and would fit into walls or hang in the air.</summary>
    private static void LetOneAsk(FMapContent?[,] cells, FMapContent question)
    {
        if (cells.Cast<FMapContent?>().Any(cell => ReferenceEquals(cell, question)))
            return;
        for (int x = 0; x < cells.GetLength(0); x++)
            for (int y = 0; y < cells.GetLength(1); y++)
                if (cells[x, y] is not null)
                {
                    cells[x, y] = question;
                    return;
                }
    }

    private static FMapContent Choose(string id, PieceFile piece, int x, int y, bool isAtRim)
    {
        uint hash = StableHash.Of($"{id} {x} {y}");
        bool asks = ((hash ^ hash >> 15) & 1) == 0;
        return piece.OnWall ? asks ? s_asksForWall : s_takesWall : asks && !isAtRim ? s_asks : s_takes;
    }
}
