using System.Collections.Concurrent;
using System.Runtime.InteropServices;

namespace Engine.Drawing;

/// <summary>
/// A sprite's pixels prepared for upload: with mipmaps, and a transparent margin so that neighbours don't bleed in. Built on worker
/// threads.
/// </summary>
/// <remarks>
/// The pixels lie in strips of equal size, which the next image takes over after <see cref="Dispose"/>. New arrays for each image would
/// leave 100 MB of garbage behind a new scene.
/// </remarks>
internal sealed class PageImage : IDisposable
{
    /// <summary>The largest cell that fits a page.</summary>
    public const int MaxSize = TexturePages.PageSize;

    /// <summary>Bytes that even the smallest image takes until it is disposed.</summary>
    public const int LeastMemory = StripLength * sizeof(uint);

    // Pixels in a strip: eight rows of the widest image, and a third more for their mipmaps.
    private const int StripLength = MaxSize * 8 * 4 / 3 + 1;

    private const int MaxSpareStrips = 128;

    private static readonly ConcurrentQueue<uint[]> s_spareStrips = [];

    private readonly int _levels, _stripHeight;
    private readonly uint[][] _strips;

    private PageImage(int pictureWidth, int pictureHeight, int levels)
    {
        int grain = 1 << levels;
        PictureWidth = pictureWidth;
        PictureHeight = pictureHeight;
        Margin = MarginFor(levels);
        Width = RoundUp(pictureWidth + 2 * Margin, grain);
        Height = RoundUp(pictureHeight + 2 * Margin, grain);
        _levels = levels;
        // All mipmaps together take less than a third of the full size.
        _stripHeight = StripLength * 3 / 4 / Width / grain * grain;
        _strips = new uint[(Height + _stripHeight - 1) / _stripHeight][];
    }

    public int Width { get; }

    public int Height { get; }

    public int Margin { get; }

    public int PictureWidth { get; }

    public int PictureHeight { get; }

    public int Size => Width * Height * 4;

    /// <param name="pixels">Premultiplied, top row first.</param>
    /// <param name="levels">The number of mip levels below full size.</param>
    public static PageImage Make(int width, int height, Stream pixels, int levels)
    {
        int largest = MaxSize - 2 * MarginFor(levels);
        if (width > largest || height > largest)
            pixels = Shrink(ref width, ref height, pixels, largest);
        var made = new PageImage(width, height, levels);
        for (int i = 0; i < made._strips.Length; i++)
            made._strips[i] = made.MakeStrip(i * made._stripHeight, pixels);
        return made;
    }

    public void Upload(GraphicsDevice device, PageCell cell)
    {
        for (int i = 0; i < _strips.Length; i++)
        {
            int top = i * _stripHeight, start = 0;
            for (int level = 0; level <= _levels; level++)
            {
                int width = Width >> level, height = HeightOfStrip(top) >> level;
                Span<uint> pixels = _strips[i].AsSpan(start, width * height);
                device.Upload(cell.Page, level, cell.X >> level, cell.Y + top >> level, width, height, MemoryMarshal.AsBytes(pixels));
                start += pixels.Length;
            }
        }
    }

    public void Dispose()
    {
        foreach (uint[] strip in _strips)
            if (s_spareStrips.Count < MaxSpareStrips)
                s_spareStrips.Enqueue(strip);
    }

    private uint[] MakeStrip(int top, Stream pixels)
    {
        uint[] strip = s_spareStrips.TryDequeue(out uint[]? spare) ? spare : new uint[StripLength];
        int bottom = top + HeightOfStrip(top);
        Span<uint> rows = strip.AsSpan(0, (bottom - top) * Width);
        rows.Clear();
        for (int y = Math.Max(top, Margin); y < Math.Min(bottom, Margin + PictureHeight); y++)
            pixels.ReadExactly(MemoryMarshal.AsBytes(rows.Slice((y - top) * Width + Margin, PictureWidth)));

        for (int level = 1, start = 0; level <= _levels; level++)
        {
            start += rows.Length;
            Span<uint> smaller = strip.AsSpan(start, rows.Length / 4);
            Halve(rows, Width >> level - 1, smaller);
            rows = smaller;
        }

        return strip;
    }

    private int HeightOfStrip(int top) => Math.Min(_stripHeight, Height - top);

    private static int MarginFor(int levels) => Math.Max(2, 1 << levels >> 1);

    private static int RoundUp(int size, int grain) => (size + grain - 1) / grain * grain;

    private static MemoryStream Shrink(ref int width, ref int height, Stream pixels, int largest)
    {
        int evenWidth = width + 1 & ~1, evenHeight = height + 1 & ~1;
        uint[] source = new uint[evenWidth * evenHeight];
        for (int y = 0; y < height; y++)
            pixels.ReadExactly(MemoryMarshal.AsBytes(source.AsSpan(y * evenWidth, width)));
        width = evenWidth / 2;
        height = evenHeight / 2;
        byte[] half = new byte[width * height * 4];
        Halve(source, evenWidth, MemoryMarshal.Cast<byte, uint>(half.AsSpan()));
        var shrunk = new MemoryStream(half);
        return width > largest || height > largest ? Shrink(ref width, ref height, shrunk, largest) : shrunk;
    }

    // Each pixel becomes the mean of four; red with blue and green with alpha are summed in one operation each.
    private static void Halve(ReadOnlySpan<uint> source, int width, Span<uint> target)
    {
        const uint Mask = 0x00FF00FF;
        int w = width / 2;
        for (int y = 0; y < target.Length / w; y++)
        {
            ReadOnlySpan<uint> upper = source.Slice(y * 2 * width, width), lower = source.Slice((y * 2 + 1) * width, width);
            Span<uint> row = target.Slice(y * w, w);
            for (int x = 0; x < row.Length; x++)
            {
                uint a = upper[2 * x], b = upper[2 * x + 1], c = lower[2 * x], d = lower[2 * x + 1];
                uint even = (a & Mask) + (b & Mask) + (c & Mask) + (d & Mask) + 0x00020002;
                uint odd = (a >> 8 & Mask) + (b >> 8 & Mask) + (c >> 8 & Mask) + (d >> 8 & Mask) + 0x00020002;
                row[x] = even >> 2 & Mask | (odd >> 2 & Mask) << 8;
            }
        }
    }
}
