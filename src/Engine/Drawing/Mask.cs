using System.Runtime.InteropServices;
using Engine.Assets;

namespace Engine.Drawing;

/// <summary>Per-pixel coverage of a shape, from 0 to 1; the top row comes first.</summary>
internal sealed class Mask(int width, int height)
{
    public readonly int Width = width, Height = height;
    public readonly float[] Cover = new float[width * height];

    /// <summary>The shape dilated by a radius, in a mask that is larger by the margin on every side.</summary>
    public Mask Grow(float radius, int margin)
    {
        var grown = new Mask(Width + 2 * margin, Height + 2 * margin);
        int reach = (int)MathF.Ceiling(radius + 0.5f);
        for (int dy = -reach; dy <= reach; dy++)
            for (int dx = -reach; dx <= reach; dx++)
            {
                float share = Math.Clamp(radius + 0.5f - MathF.Sqrt(dx * dx + dy * dy), 0, 1);
                if (share > 0)
                    Stamp(grown, dx + margin, dy + margin, share);
            }

        return grown;
    }

    private void Stamp(Mask target, int left, int top, float share)
    {
        int firstRow = Math.Max(0, -top), lastRow = Math.Min(Height, target.Height - top);
        int first = Math.Max(0, -left), last = Math.Min(Width, target.Width - left);
        for (int y = firstRow; y < lastRow; y++)
        {
            ReadOnlySpan<float> from = Cover.AsSpan(y * Width + first, last - first);
            Span<float> to = target.Cover.AsSpan((y + top) * target.Width + first + left, last - first);
            for (int x = 0; x < from.Length; x++)
                to[x] = MathF.Max(to[x], from[x] * share);
        }
    }

    /// <summary>A white sprite of the shape, to be tinted when drawn. One unit is one pixel.</summary>
    /// <param name="left">The left edge, relative to the sprite's origin.</param>
    /// <param name="bottom">The bottom edge; y points up.</param>
    public Sprite ToSprite(string name, float left, float bottom)
    {
        var info = new SpriteInfo
        {
            Width = Width,
            Height = Height,
            PixelsPerUnit = 1,
            Min = new(left, bottom),
            FullMin = new(left, bottom),
            FullSize = new(Width, Height),
            Flags = SpriteFlags.NoMipmaps,
        };
        return new Sprite(name, info, () => new MemoryStream(ToPixels())) { IsInMemory = true };
    }

    private byte[] ToPixels()
    {
        byte[] pixels = new byte[Width * Height * 4];
        Span<uint> whole = MemoryMarshal.Cast<byte, uint>(pixels.AsSpan());
        for (int i = 0; i < Cover.Length; i++)
            whole[i] = (uint)(Math.Clamp(Cover[i], 0, 1) * 255 + 0.5f) * 0x01010101u;
        return pixels;
    }
}
