using System.Numerics;
using Engine.Drawing;
using Engine.Text;

namespace Engine.Interface;

/// <summary>Draws laid-out text. Glyphs are rasterised at their on-screen size and stretched only during animations.</summary>
internal static class TextPainter
{
    /// <param name="origin">Where the pen starts on the first baseline, relative to the object's pivot.</param>
    /// <param name="outline">How far the letters are thickened, in units.</param>
    public static void Draw(CanvasPainter painter, TextLayout layout, Vector2 origin, Colour colour, float outline, bool isOutline)
    {
        float scale = painter.Scale, size = MathF.Round(layout.Size * scale * 4) / 4;
        int thickness = (int)MathF.Round(outline * scale * 4);
        Vector2 right = Vector2.TransformNormal(Vector2.UnitX, painter.ToPixels) / scale;
        Vector2 up = Vector2.TransformNormal(Vector2.UnitY, painter.ToPixels) / scale;
        foreach (PlacedGlyph glyph in layout.Glyphs)
        {
            Vector2 pen = painter.Pixel(origin + new Vector2(glyph.X, -glyph.Line * layout.LineStep));
            int shift = 0;
            if (painter.IsSharp)
            {
                float whole = MathF.Floor(pen.X);
                shift = Math.Min(3, (int)((pen.X - whole) * 4));
                pen = new Vector2(whole, MathF.Round(pen.Y));
            }

            if (glyph.Face.Draw(glyph.Glyph, size, shift, thickness) is not { } sprite)
                continue;
            PageRegion region = TexturePages.Find(sprite);
            Rect place = sprite.Drawn;
            Colour light = isOutline || glyph.Colour is not { } own ? colour : own.WithAlpha(own.A * colour.A);
            painter.Quad(region, pen + right * place.X + up * place.MaxY, pen + right * place.MaxX + up * place.MaxY,
                pen + right * place.MaxX + up * place.Y, pen + right * place.X + up * place.Y, light);
        }
    }
}
