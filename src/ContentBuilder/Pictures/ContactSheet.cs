using System.Text.RegularExpressions;
using Engine.Assets;
using SkiaSharp;

namespace ContentBuilder.Pictures;

/// <summary>Shows built sprites side by side with their names, as the game will get them.</summary>
internal static class ContactSheet
{
    private const int Gap = 16, Caption = 14, Width = 1800;

    /// <param name="pattern">Names to show, with "*" for anything.</param>
    /// <returns>How many sprites the sheet holds.</returns>
    public static int Save(string bundleFolder, string pattern, string path)
    {
        using var bundle = Bundle.Open(Path.GetFileName(bundleFolder), bundleFolder);
        var wanted = new Regex("^" + Regex.Escape(pattern).Replace("\\*", ".*") + "$");
        string[] names = bundle.Names(AssetTypes.Sprite).Where(name => wanted.IsMatch(name)).Order(StringComparer.Ordinal).ToArray();
        SKPointI[] places = Arrange(bundle, names, out int height);

        using var surface = SKSurface.Create(Picture.PixelFormat(Width, height));
        surface.Canvas.Clear(SKColor.Parse("#DDCFB6"));
        using var font = new SKFont(SKTypeface.FromFamilyName("Quicksand"), 11);
        using var ink = new SKPaint { Color = Tones.Ink, IsAntialias = true };
        for (int i = 0; i < names.Length; i++)
        {
            bundle.TryGetSprite(names[i], out SpriteInfo info);
            bundle.TryRead(AssetTypes.Sprite, names[i], out byte[]? pixels);
            if (info.Width > 0)
            {
                using var image = SKImage.FromPixelCopy(Picture.PixelFormat(info.Width, info.Height), pixels, info.Width * 4);
                surface.Canvas.DrawImage(image, places[i].X, places[i].Y, SKSamplingOptions.Default);
            }

            surface.Canvas.DrawText(names[i], places[i].X, places[i].Y + info.Height + Caption - 2, SKTextAlign.Left, font, ink);
        }

        using SKImage snapshot = surface.Snapshot();
        using SKData png = snapshot.Encode(SKEncodedImageFormat.Png, 90);
        using FileStream file = File.Create(path);
        png.SaveTo(file);
        return names.Length;
    }

    private static SKPointI[] Arrange(Bundle bundle, string[] names, out int height)
    {
        var places = new SKPointI[names.Length];
        int x = Gap, y = Gap, row = 0;
        for (int i = 0; i < names.Length; i++)
        {
            bundle.TryGetSprite(names[i], out SpriteInfo info);
            int width = Math.Max(info.Width, names[i].Length * 6);
            if (x + width + Gap > Width && x > Gap)
            {
                x = Gap;
                y = y + row + Caption + Gap;
                row = 0;
            }
            places[i] = new SKPointI(x, y);
            x += width + Gap;
            row = Math.Max(row, info.Height);
        }

        height = y + row + Caption + Gap;
        return places;
    }
}
