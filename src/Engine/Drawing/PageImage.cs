using System.Runtime.InteropServices;

namespace Engine.Drawing;

/// <summary>
/// A sprite's pixels prepared for upload: with mipmaps, and a transparent margin so that neighbours don't bleed in. Built on worker
/// threads.
/// </summary>
internal sealed class PageImage
{
    /// <summary>The largest cell that fits a page.</summary>
    public const int MaxSize = TexturePages.PageSize;

    private PageImage(int width, int height, int margin, uint[][] levels, int pictureWidth, int pictureHeight)
    {
        Width = width;
        Height = height;
        Margin = margin;
        Levels = levels;
        PictureWidth = pictureWidth;
        PictureHeight = pictureHeight;
    }

    public int Width { get; }

    public int Height { get; }

    public int Margin { get; }

    public int PictureWidth { get; }

    public int PictureHeight { get; }

    public uint[][] Levels { get; }

    public int Size => Width * Height * 4;

    /// <param name="levels">The number of mip levels below full size.</param>
    public static PageImage Make(int width, int height, byte[] pixels, int levels)
    {
        ReadOnlySpan<uint> source = MemoryMarshal.Cast<byte, uint>(pixels);
        int margin = Math.Max(2, 1 << levels >> 1), grain = 1 << levels;
        while (width + 2 * margin > MaxSize || height + 2 * margin > MaxSize)
        {
            int evenWidth = width + 1 & ~1, evenHeight = height + 1 & ~1;
            source = Halve(Pad(source, width, height, 0, evenWidth, evenHeight), evenWidth, evenHeight);
            width = evenWidth / 2;
            height = evenHeight / 2;
        }

        int cellWidth = RoundUp(width + 2 * margin, grain), cellHeight = RoundUp(height + 2 * margin, grain);
        var made = new uint[levels + 1][];
        made[0] = Pad(source, width, height, margin, cellWidth, cellHeight);
        for (int i = 1; i <= levels; i++)
            made[i] = Halve(made[i - 1], cellWidth >> i - 1, cellHeight >> i - 1);
        return new PageImage(cellWidth, cellHeight, margin, made, width, height);
    }

    private static int RoundUp(int size, int grain) => (size + grain - 1) / grain * grain;

    private static uint[] Pad(ReadOnlySpan<uint> source, int width, int height, int margin, int newWidth, int newHeight)
    {
        if (width == newWidth && height == newHeight)
            return source.ToArray();
        var target = new uint[newWidth * newHeight];
        for (int y = 0; y < height; y++)
            source.Slice(y * width, width).CopyTo(target.AsSpan((y + margin) * newWidth + margin));
        return target;
    }

    // Each pixel becomes the mean of four; red with blue and green with alpha are summed in one operation each.
    private static uint[] Halve(uint[] source, int width, int height)
    {
        const uint Mask = 0x00FF00FF;
        int w = width / 2, h = height / 2;
        var target = new uint[w * h];
        for (int y = 0; y < h; y++)
        {
            ReadOnlySpan<uint> upper = source.AsSpan(y * 2 * width, width), lower = source.AsSpan((y * 2 + 1) * width, width);
            Span<uint> row = target.AsSpan(y * w, w);
            for (int x = 0; x < row.Length; x++)
            {
                uint a = upper[2 * x], b = upper[2 * x + 1], c = lower[2 * x], d = lower[2 * x + 1];
                uint even = (a & Mask) + (b & Mask) + (c & Mask) + (d & Mask) + 0x00020002;
                uint odd = (a >> 8 & Mask) + (b >> 8 & Mask) + (c >> 8 & Mask) + (d >> 8 & Mask) + 0x00020002;
                row[x] = even >> 2 & Mask | (odd >> 2 & Mask) << 8;
            }
        }

        return target;
    }
}
