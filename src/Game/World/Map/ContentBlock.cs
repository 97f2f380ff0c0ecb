namespace TileMap;

/// <summary>A rectangle of cells.</summary>
/// <param name="ImageX">Position in the source image; stored but unused, like <paramref name="ImageY"/>.</param>
/// <param name="Content">By column and row; row 0 is the lowest. Null where a footprint leaves the floor unchanged.</param>
public readonly record struct ContentBlock(int ImageX, int ImageY, int Width, int Height, FMapContent?[,] Content)
{
    /// <summary>The block mirrored left to right. Materials stay as they are.</summary>
    public ContentBlock FlipX()
    {
        var flipped = new FMapContent?[Width, Height];
        for (int x = 0; x < Width; x++)
            for (int y = 0; y < Height; y++)
                flipped[Width - 1 - x, y] = Content[x, y];
        return this with { Content = flipped };
    }
}
