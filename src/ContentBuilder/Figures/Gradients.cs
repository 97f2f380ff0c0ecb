using ContentBuilder.Building;
using Engine.Assets;
using SkiaSharp;

namespace ContentBuilder.Figures;

/// <summary>The colour ramps of skin and fur: five colours for the five greys that they are drawn in.</summary>
internal static class Gradients
{
    private const int Width = 256, RowHeight = 16;

    private static readonly byte[] s_greys = [0x33, 0x73, 0xA3, 0xC7, 0xF0];

    /// <summary>Stores a strip with one row for each set of colours, darkest colour first.</summary>
    public static void Store(BuildContext context, string name, IReadOnlyList<string[]> rows)
    {
        byte[] pixels = new byte[Width * RowHeight * rows.Count * 4];
        for (int y = 0; y < rows.Count * RowHeight; y++)
        {
            for (int x = 0; x < Width; x++)
            {
                SKColor colour = At(rows[y / RowHeight], (byte)x);
                new[] { colour.Red, colour.Green, colour.Blue, (byte)255 }.CopyTo(pixels, (y * Width + x) * 4);
            }
        }

        var picture = new Pictures.Picture(Width, RowHeight * rows.Count, pixels, 0, -RowHeight * rows.Count, 1);
        context.AddSprite(name, picture, flags: SpriteFlags.NoMipmaps);
    }

    public static SKColor At(string[] colours, byte grey)
    {
        int i = 0;
        while (i < s_greys.Length - 2 && grey > s_greys[i + 1])
            i++;
        float share = Math.Clamp((grey - s_greys[i]) / (float)(s_greys[i + 1] - s_greys[i]), 0, 1);
        return Pictures.Tones.Mix(SKColor.Parse(colours[i]), SKColor.Parse(colours[i + 1]), share);
    }

    /// <summary>Turns neutral greys into colours and leaves all others.</summary>
    public static Func<SKColor, SKColor> Recolour(string[] colours) =>
        colour => colour.Red == colour.Green && colour.Green == colour.Blue ? At(colours, colour.Red) : colour;
}
