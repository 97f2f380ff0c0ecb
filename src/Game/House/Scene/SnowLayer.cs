using Engine;
using Engine.Drawing;

/// <summary>Paints the snow that lies on a picture, from the picture's own outline.</summary>
internal sealed class SnowLayer
{
    /// <summary>For whatever stands: snow on its upper edges, thicker on what is taller.</summary>
    public static readonly SnowLayer Caps = new(slab: null);

    /// <summary>The same for what has a roof, under which no snow falls.</summary>
    public static readonly SnowLayer Roof = new(slab: null) { IsOnlyOnTop = true };

    // In world units: the ink line stays free, and the lower edge is wavy.
    private const float Ink = 0.8f, ThinnestCap = 4, ThickestCap = 13, WaveLength = 9;

    /// <summary>What lies below a blanket of snow shows through a little.</summary>
    private const float BlanketOpacity = 0.95f;

    private const byte Solid = 128;

    private static readonly Dictionary<float, SnowLayer> s_flat = [];
    private static readonly Colour s_snow = Colour.Parse("#F6F8FC"), s_blanket = Colour.Parse("#E8EDF5");

    private readonly Dictionary<Sprite, Sprite> _made = [];
    private readonly float? _slab;

    private SnowLayer(float? slab)
    {
        _slab = slab;
        Statics.OnReset(_made.Clear);
    }

    private bool IsOnlyOnTop { get; init; }

    /// <summary>For floors and ways: a blanket.</summary>
    /// <param name="slab">The height of the sides that face the viewer, which stay free.</param>
    public static SnowLayer Flat(float slab) =>
        s_flat.TryGetValue(slab, out SnowLayer? known) ? known : s_flat[slab] = new SnowLayer(slab);

    public Sprite On(Sprite sprite)
    {
        if (!_made.TryGetValue(sprite, out Sprite? snow))
            _made[sprite] = snow = sprite.Repaint(
                sprite.Name + " in snow", pixels => Paint(pixels, sprite.Info.Width, sprite.Info.PixelsPerUnit));
        return snow;
    }

    /// <summary>Replaces a picture by its snow, which lies on top of each unbroken run of pixels in a column.</summary>
    internal void Paint(byte[] pixels, int width, float scale)
    {
        int height = pixels.Length / 4 / width, ink = (int)MathF.Round(Ink * scale);
        byte[] shape = new byte[width * height];
        for (int i = 0; i < shape.Length; i++)
            shape[i] = pixels[i * 4 + 3];
        Array.Clear(pixels);
        Colour colour = _slab is null ? s_snow : s_blanket.WithAlpha(BlanketOpacity);
        if (_slab == 0)
        {
            // What lies level with the lawn has no ink line, and its edge would shine through as a thin one.
            for (int i = 0; i < shape.Length; i++)
                Put(pixels, i * 4, colour, MathF.Min(1, (float)shape[i] / Solid));
            return;
        }

        float cap = Math.Clamp(height / scale * 0.12f, ThinnestCap, ThickestCap);
        for (int x = 0; x < width; x++)
            for (int y = 0; y < height; y++)
            {
                int start = y;
                while (y < height && IsSolid(x, y))
                    y++;
                if (y == start)
                    continue;
                float from = start + ink, to = from + DepthOn((y - start) / scale, x / scale, cap) * scale;
                for (int at = start + ink; at < Math.Min(to, y); at++)
                    if (IsSolid(x - ink, at) && IsSolid(x + ink, at))
                        Put(pixels, (at * width + x) * 4, colour, MathF.Min(1, to - at));
                if (IsOnlyOnTop)
                    break;
            }

        bool IsSolid(int x, int y) => x >= 0 && x < width && shape[y * width + x] >= Solid;
    }

    private float DepthOn(float height, float x, float cap) => _slab is { } slab
        ? MathF.Max(height - slab, height / 2) - Ink
        : MathF.Min(height * 0.4f, cap * (0.7f + 0.3f * MathF.Abs(MathF.Sin(x * MathF.PI / WaveLength))));

    private static void Put(byte[] pixels, int at, Colour colour, float share)
    {
        float alpha = colour.A * share * 255;
        pixels[at] = (byte)(colour.R * alpha);
        pixels[at + 1] = (byte)(colour.G * alpha);
        pixels[at + 2] = (byte)(colour.B * alpha);
        pixels[at + 3] = (byte)alpha;
    }
}
