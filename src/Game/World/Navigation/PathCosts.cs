namespace Navigation;

/// <summary>An immutable snapshot of the grid for searches: one cost per cell, row by row.</summary>
internal sealed class PathCosts
{
    public const short Closed = -1;

    public PathCosts(NavGrid grid)
    {
        Width = grid.GridSize.x;
        Height = grid.GridSize.y;
        Cells = new short[Width * Height];
        Node[,] nodes = grid.Grid;
        for (int x = 0; x < Width; x++)
            for (int y = 0; y < Height; y++)
            {
                Node node = nodes[x, y];
                Cells[y * Width + x] = node.IsWalkable ? (short)node.MovementPenalty : Closed;
            }
    }

    public int Width { get; }

    public int Height { get; }

    public short[] Cells { get; }
}
