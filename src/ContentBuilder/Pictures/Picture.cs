using System.Numerics;
using Engine.Assets;
using SkiaSharp;

namespace ContentBuilder.Pictures;

/// <summary>Finished pixels: premultiplied red, green, blue, alpha, transparent edges trimmed away.</summary>
/// <param name="Left">Pixels from the origin to the left edge; negative when the image begins left of it.</param>
/// <param name="Top">Pixels from the origin down to the upper edge.</param>
/// <param name="PixelsPerUnit">Pixels per world or UI unit.</param>
public sealed record Picture(int Width, int Height, byte[] Pixels, int Left, int Top, float PixelsPerUnit)
{
    public bool IsEmpty => Width == 0 || Height == 0;

    /// <summary>Lower left corner in units, measured from the origin, y up.</summary>
    public Vector2 Min => new Vector2(Left, -(Top + Height)) / PixelsPerUnit;

    public Vector2 Size => new Vector2(Width, Height) / PixelsPerUnit;

    /// <param name="whole">The bounds before trimming, in units, y up; defaults to the trimmed bounds.</param>
    public SpriteInfo Info(Engine.Rect? whole = null, SpriteFlags flags = SpriteFlags.None) => new()
    {
        Width = Width,
        Height = Height,
        PixelsPerUnit = PixelsPerUnit,
        Min = Min,
        FullMin = whole?.Min ?? Min,
        FullSize = whole?.Size ?? Size,
        Flags = flags,
    };

    /// <summary>Composites images with the same scale and origin, the first one at the bottom.</summary>
    public static Picture Stack(IReadOnlyList<Picture> layers)
    {
        Picture[] seen = layers.Where(layer => !layer.IsEmpty).ToArray();
        if (seen.Length == 0)
            return layers[0];
        int left = seen.Min(l => l.Left), top = seen.Min(l => l.Top);
        int right = seen.Max(l => l.Left + l.Width), bottom = seen.Max(l => l.Top + l.Height);

        using var surface = SKSurface.Create(PixelFormat(right - left, bottom - top));
        foreach (Picture layer in seen)
        {
            using SKImage image = layer.ToImage();
            surface.Canvas.DrawImage(image, layer.Left - left, layer.Top - top, SKSamplingOptions.Default);
        }

        return Trim(surface, left, top, seen[0].PixelsPerUnit);
    }

    public SKImage ToImage() => SKImage.FromPixelCopy(PixelFormat(Width, Height), Pixels, Width * 4);

    internal static SKImageInfo PixelFormat(int width, int height) =>
        new(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);

    /// <summary>Trims the transparent rows and columns at the edges.</summary>
    internal static Picture Trim(SKSurface surface, int left, int top, float pixelsPerUnit)
    {
        using SKPixmap pixmap = surface.PeekPixels();
        int width = pixmap.Width;
        int height = pixmap.Height;
        ReadOnlySpan<uint> source = pixmap.GetPixelSpan<uint>();

        int first = 0, last = height - 1;
        while (first <= last && IsClear(source.Slice(first * width, width)))
            first++;
        while (last > first && IsClear(source.Slice(last * width, width)))
            last--;
        if (first > last)
            return new Picture(0, 0, [], 0, 0, pixelsPerUnit);

        int from = width, to = 0;
        for (int y = first; y <= last; y++)
        {
            ReadOnlySpan<uint> row = source.Slice(y * width, width);
            from = Math.Min(from, row.IndexOfAnyExcept(0u) is var start and >= 0 ? start : width);
            to = Math.Max(to, row.LastIndexOfAnyExcept(0u) + 1);
        }

        byte[] pixels = new byte[(to - from) * (last - first + 1) * 4];
        for (int y = first; y <= last; y++)
        {
            System.Runtime.InteropServices.MemoryMarshal.AsBytes(source.Slice(y * width + from, to - from))
                .CopyTo(pixels.AsSpan((y - first) * (to - from) * 4));
        }

        return new Picture(to - from, last - first + 1, pixels, left + from, top + first, pixelsPerUnit);
    }

    private static bool IsClear(ReadOnlySpan<uint> pixels) => !pixels.ContainsAnyExcept(0u);
}
