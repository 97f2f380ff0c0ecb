using System.Runtime.InteropServices;

namespace Engine.Drawing;

/// <summary>Colour ramps that greys are mapped to, one per row, from dark on the left to light on the right: skin tones, coats.</summary>
public sealed class GradientStrip
{
    private readonly uint[] _pixels;
    private readonly int _width;

    /// <param name="rowHeight">Height of one row's band in pixels; its middle is used.</param>
    public GradientStrip(int width, int height, byte[] pixels, int rowHeight = 16)
    {
        if (pixels.Length != width * height * 4)
            throw new ArgumentException($"{width} x {height} pixels need {width * height * 4} bytes, not {pixels.Length}.", nameof(pixels));
        _width = width;
        _pixels = MemoryMarshal.Cast<byte, uint>(pixels).ToArray();
        Height = height;
        RowHeight = rowHeight;
    }

    /// <summary>Reads the strip from a sprite's pixels.</summary>
    public GradientStrip(Sprite sprite, int rowHeight = 16) : this(sprite.Info.Width, sprite.Info.Height, ReadPixels(sprite), rowHeight)
    {
    }

    public int Height { get; }

    public int RowHeight { get; }

    /// <summary>The colour of a grey in a row. Rows outside the strip are clamped.</summary>
    /// <param name="v">Vertical position in the strip from 0 to 1, the first row at 0.</param>
    public uint At(float v, byte grey)
    {
        int y = Math.Clamp((int)(v * Height), 0, Height - 1);
        return _pixels[y * _width + (grey * (_width - 1) + 127) / 255];
    }

    private static byte[] ReadPixels(Sprite sprite)
    {
        byte[] pixels = new byte[sprite.Info.Width * sprite.Info.Height * 4];
        using Stream stored = sprite.OpenPixels();
        stored.ReadExactly(pixels);
        return pixels;
    }
}
