/*
 * A graphics device whose drawing calls do nothing, so that game code which draws can run
 * unchanged without a window.
 */
using Engine;
using Engine.Drawing;

namespace Harness.Careless;

/// <summary>Takes all that is drawn and shows nothing, so that drawing runs without a window.</summary>
internal sealed class BlindDevice : GraphicsDevice
{
    public override void Upload(int page, int level, int x, int y, int width, int height, ReadOnlySpan<byte> pixels)
    {
    }

    public override void WritePalette(int row, ReadOnlySpan<uint> colours)
    {
    }

    public override void Clear(in View view, Colour colour)
    {
    }

    public override void Draw(DrawList list, in View view)
    {
    }

    public override void Draw(Atmosphere atmosphere, in View view)
    {
    }

    /// <summary>
    /// A new object each time, so that two targets are never mistaken for one another.
    /// </summary>
    public override object CreateTarget(int width, int height) => new();

    public override void DeleteTarget(object target)
    {
    }

    /// <summary>
    /// Four bytes for each pixel, all zero, so the caller gets an array of the length it expects.
    /// </summary>
    public override byte[] Read(object? target, int width, int height) => new byte[width * height * 4];

    public override void Copy(object target, int width, int height, int page, int x, int y)
    {
    }
}
