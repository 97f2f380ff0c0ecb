namespace TileMap;

/// <summary>A rectangle of cells.</summary>
/// <param name="ImageX">Place in the picture that the block was drawn in; only carried along, like <paramref name="ImageY"/>.</param>
/// <param name="Content">By column and row; row 0 is the lowest. None where a footprint leaves the floor alone.</param>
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
