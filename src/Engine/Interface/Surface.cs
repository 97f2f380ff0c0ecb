using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Assets;
using Engine.Drawing;

namespace Engine.Interface;

/// <summary>A box with round corners.</summary>
/// <param name="Inset">Distance of its edges from the surface's; negative values extend outside.</param>
/// <param name="Radii">Of the corners: upper left, upper right, lower right, lower left.</param>
public readonly record struct SurfaceLayer(Colour Colour, Padding Inset, Vector4 Radii)
{
    public SurfaceLayer(Colour colour, float radius, Padding inset = default) : this(colour, inset, new Vector4(radius))
    {
    }

    /// <summary>Its height as a fraction of the surface's, from the top; 0 extends to the bottom.</summary>
    public float HeightShare { get; init; }

    /// <summary>Its height in units, from the top; 0 extends to the bottom.</summary>
    public float Height { get; init; }

    /// <summary>Clips it this far inside the edges of the layer below; negative values disable clipping.</summary>
    public float Keep { get; init; } = -1;
}

/// <summary>
/// The background of panels, buttons and bars: rounded boxes stacked from the bottom up. They are rasterised into one small nine-slice
/// sprite per scale, so edges stay sharp at every size and each pixel is drawn once.
/// </summary>
public sealed class Surface(params SurfaceLayer[] layers)
{
    /// <param name="Left">The left nine-slice border in pixels, measured from the sprite's edge.</param>
    internal sealed record Slices(Sprite Sprite, int Margin, int Left, int Top, int Right, int Bottom);

    private readonly Dictionary<(int Scale, int Height), Slices> _pictures = [];
    private readonly bool _dependsOnHeight = layers.Any(l => l.HeightShare > 0);

    public IReadOnlyList<SurfaceLayer> Layers => layers;

    /// <param name="scale">Pixels per unit.</param>
    /// <param name="height">Height of the surface in pixels.</param>
    internal Slices Draw(float scale, int height)
    {
        (int, int) key = ((int)MathF.Round(scale * 64), _dependsOnHeight ? height : 0);
        if (!_pictures.TryGetValue(key, out Slices? slices))
            _pictures[key] = slices = Rasterise(scale, height);
        return slices;
    }

    private Slices Rasterise(float scale, int height)
    {
        int margin = 1, left = 1, top = 1, right = 1, bottom = 1;
        foreach (SurfaceLayer layer in layers)
        {
            Padding inset = layer.Inset;
            Vector4 r = layer.Radii;
            margin = Math.Max(margin, Up(-MathF.Min(MathF.Min(inset.Left, inset.Right), MathF.Min(inset.Top, inset.Bottom))) + 1);
            left = Math.Max(left, Up(inset.Left + MathF.Max(r.X, r.W)));
            top = Math.Max(top, Up(inset.Top + MathF.Max(r.X, r.Y)));
            right = Math.Max(right, Up(inset.Right + MathF.Max(r.Y, r.Z)));
            if (layer.Height > 0)
                top = Math.Max(top, Up(inset.Top + layer.Height));
            else
                bottom = Math.Max(bottom, Up(inset.Bottom + MathF.Max(r.Z, r.W)));
        }

        if (_dependsOnHeight)
        {
            top = height / 2;
            bottom = height - height / 2 - 1;
        }
        int width = left + right + 1, rows = top + bottom + 1;
        var pixels = new Vector4[(width + 2 * margin) * (rows + 2 * margin)];
        Box below = default;
        foreach (SurfaceLayer layer in layers)
        {
            var box = Box.Of(layer, new Vector2(width, rows), scale);
            Lay(pixels, width + 2 * margin, margin, layer.Colour, box, layer.Keep >= 0 ? below.Shrink(layer.Keep * scale) : null);
            below = box;
        }

        var picture = Sprite.FromPixels("surface", width + 2 * margin, rows + 2 * margin, ToBytes(pixels), flags: SpriteFlags.NoMipmaps);
        return new Slices(picture, margin, left, top, right, bottom);

        int Up(float units) => (int)MathF.Ceiling(units * scale);
    }

    private static void Lay(Vector4[] pixels, int stride, int margin, Colour colour, Box box, Box? limit)
    {
        Vector4 light = new Vector4(colour.R, colour.G, colour.B, 1) * colour.A;
        for (int i = 0; i < pixels.Length; i++)
        {
            Vector2 at = new(i % stride - margin + 0.5f, i / stride - margin + 0.5f);
            float cover = MathF.Min(box.Cover(at), limit?.Cover(at) ?? 1);
            if (cover > 0)
                pixels[i] = light * cover + pixels[i] * (1 - light.W * cover);
        }
    }

    /// <summary>A layer in pixels, relative to the surface's upper left corner.</summary>
    private readonly record struct Box(Vector2 Min, Vector2 Size, Vector4 Radii)
    {
        public static Box Of(SurfaceLayer layer, Vector2 room, float scale)
        {
            Vector2 min = new Vector2(layer.Inset.Left, layer.Inset.Top) * scale;
            Vector2 max = room - new Vector2(layer.Inset.Right, layer.Inset.Bottom) * scale;
            if (layer.HeightShare > 0)
                max.Y = min.Y + room.Y * layer.HeightShare;
            else if (layer.Height > 0)
                max.Y = min.Y + layer.Height * scale;
            // Corners that would overlap along an edge become smaller together.
            Vector2 size = max - min;
            Vector4 r = layer.Radii * scale;
            float across = MathF.Max(r.X + r.Y, r.W + r.Z), along = MathF.Max(r.X + r.W, r.Y + r.Z);
            return new Box(
                min,
                size,
                r * MathF.Min(1, MathF.Min(across > size.X ? size.X / across : 1, along > size.Y ? size.Y / along : 1)));
        }

        public Box Shrink(float by) =>
            new(Min + new Vector2(by), Size - new Vector2(2 * by), Vector4.Max(Radii - new Vector4(by), Vector4.Zero));

        /// <summary>How much of a pixel it covers.</summary>
        public float Cover(Vector2 pixel) => Math.Clamp(0.5f - Outside(pixel - Min), 0, 1);

        // Signed distance from the box; negative inside.
        private float Outside(Vector2 at)
        {
            Vector2 far = Size - at;
            if (at.X < Radii.X && at.Y < Radii.X)
                return Vector2.Distance(at, new Vector2(Radii.X)) - Radii.X;
            if (far.X < Radii.Y && at.Y < Radii.Y)
                return Vector2.Distance(new Vector2(far.X, at.Y), new Vector2(Radii.Y)) - Radii.Y;
            if (far.X < Radii.Z && far.Y < Radii.Z)
                return Vector2.Distance(far, new Vector2(Radii.Z)) - Radii.Z;
            if (at.X < Radii.W && far.Y < Radii.W)
                return Vector2.Distance(new Vector2(at.X, far.Y), new Vector2(Radii.W)) - Radii.W;
            return -MathF.Min(MathF.Min(at.X, far.X), MathF.Min(at.Y, far.Y));
        }
    }

    internal static byte[] ToBytes(Vector4[] pixels)
    {
        byte[] bytes = new byte[pixels.Length * 4];
        Span<uint> whole = MemoryMarshal.Cast<byte, uint>(bytes.AsSpan());
        for (int i = 0; i < pixels.Length; i++)
            whole[i] = ((Colour)pixels[i]).Packed;
        return bytes;
    }
}
