using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Assets;
using Engine.Drawing;

namespace Engine.Interface;

/// <summary>A box with round corners.</summary>
/// <param name="Inset">How far its edges lie inside the surface; below 0 they stand out.</param>
/// <param name="Radii">Of the corners: upper left, upper right, lower right, lower left.</param>
public readonly record struct SurfaceLayer(Colour Colour, Padding Inset, Vector4 Radii)
{
    public SurfaceLayer(Colour colour, float radius, Padding inset = default) : this(colour, inset, new Vector4(radius))
    {
    }

    /// <summary>Covers only this share of the surface's height, from its upper edge on; 0 reaches the lower edge.</summary>
    public float HeightShare { get; init; }

    /// <summary>Covers only so many units from its upper edge on; 0 reaches the lower edge.</summary>
    public float Height { get; init; }
}

/// <summary>
/// What panels, buttons and bars are made of: boxes laid over each other, from the lowest up. They become one small
/// picture a scale, whose middle is stretched, so edges stay sharp at every size and each pixel is drawn once.
/// </summary>
public sealed class Surface(params SurfaceLayer[] layers)
{
    /// <param name="Left">Pixels that keep their width at the left, counted from the picture's edge.</param>
    internal sealed record Slices(Sprite Sprite, int Margin, int Left, int Top, int Right, int Bottom);

    private readonly Dictionary<(int Scale, int Height), Slices> _pictures = [];
    private readonly bool _dependsOnHeight = layers.Any(l => l.HeightShare > 0);

    public IReadOnlyList<SurfaceLayer> Layers => layers;

    /// <param name="scale">Pixels a unit.</param>
    /// <param name="height">Height of the surface in pixels.</param>
    internal Slices Draw(float scale, int height)
    {
        var key = ((int)MathF.Round(scale * 64), _dependsOnHeight ? height : 0);
        if (!_pictures.TryGetValue(key, out Slices? slices))
            _pictures[key] = slices = Rasterise(scale, height);
        return slices;
    }

    private Slices Rasterise(float scale, int height)
    {
        int margin = 1, left = 1, top = 1, right = 1, bottom = 1;
        foreach (SurfaceLayer layer in layers)
        {
            (Padding inset, Vector4 r) = (layer.Inset, layer.Radii);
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
            (top, bottom) = (height / 2, height - height / 2 - 1);
        int width = left + right + 1, rows = top + bottom + 1;
        var pixels = new Vector4[(width + 2 * margin) * (rows + 2 * margin)];
        foreach (SurfaceLayer layer in layers)
            Lay(pixels, width, rows, margin, layer, scale);

        Sprite picture = Sprite.FromPixels("surface", width + 2 * margin, rows + 2 * margin, ToBytes(pixels), flags: SpriteFlags.NoMipmaps);
        return new Slices(picture, margin, left, top, right, bottom);

        int Up(float units) => (int)MathF.Ceiling(units * scale);
    }

    private static void Lay(Vector4[] pixels, int width, int height, int margin, SurfaceLayer layer, float scale)
    {
        Padding inset = layer.Inset;
        Vector2 min = new Vector2(inset.Left, inset.Top) * scale, max = new Vector2(width, height) - new Vector2(inset.Right, inset.Bottom) * scale;
        if (layer.HeightShare > 0)
            max.Y = min.Y + height * layer.HeightShare;
        else if (layer.Height > 0)
            max.Y = min.Y + layer.Height * scale;
        Vector2 size = max - min;
        Vector4 radii = Fit(layer.Radii * scale, size), light = new Vector4(layer.Colour.R, layer.Colour.G, layer.Colour.B, 1) * layer.Colour.A;
        int stride = width + 2 * margin;
        for (int i = 0; i < pixels.Length; i++)
        {
            Vector2 at = new Vector2(i % stride - margin + 0.5f, i / stride - margin + 0.5f) - min;
            float cover = Math.Clamp(0.5f - Outside(at, size, radii), 0, 1);
            if (cover > 0)
                pixels[i] = light * cover + pixels[i] * (1 - light.W * cover);
        }
    }

    // Corners that would overlap along an edge become smaller together.
    private static Vector4 Fit(Vector4 r, Vector2 size)
    {
        float across = MathF.Max(r.X + r.Y, r.W + r.Z), along = MathF.Max(r.X + r.W, r.Y + r.Z);
        return r * MathF.Min(1, MathF.Min(across > size.X ? size.X / across : 1, along > size.Y ? size.Y / along : 1));
    }

    /// <summary>How far a point is from the box, seen from its upper left corner; below 0 inside.</summary>
    private static float Outside(Vector2 at, Vector2 size, Vector4 radii)
    {
        Vector2 far = size - at;
        if (at.X < radii.X && at.Y < radii.X)
            return Vector2.Distance(at, new Vector2(radii.X)) - radii.X;
        if (far.X < radii.Y && at.Y < radii.Y)
            return Vector2.Distance(new Vector2(far.X, at.Y), new Vector2(radii.Y)) - radii.Y;
        if (far.X < radii.Z && far.Y < radii.Z)
            return Vector2.Distance(far, new Vector2(radii.Z)) - radii.Z;
        if (at.X < radii.W && far.Y < radii.W)
            return Vector2.Distance(new Vector2(at.X, far.Y), new Vector2(radii.W)) - radii.W;
        return -MathF.Min(MathF.Min(at.X, far.X), MathF.Min(at.Y, far.Y));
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
