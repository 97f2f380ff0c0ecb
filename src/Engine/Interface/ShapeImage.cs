using System.Numerics;
using Engine.Drawing;

namespace Engine.Interface;

/// <summary>Shows a <see cref="Shape"/> at its own size. Its origin is the upper left corner of the rectangle.</summary>
public sealed class ShapeImage : Graphic
{
    public ShapeImage() => TakesPointer = false;

    public Shape? Shape { get; set; }

    /// <summary>Draws a shape with its origin at a point relative to the object's pivot, or several in a row.</summary>
    /// <param name="step">The offset between copies, in units.</param>
    public static void Paint(CanvasPainter painter, Shape shape, Vector2 origin, Colour colour, int count = 1, float step = 0)
    {
        Sprite picture = shape.Draw(painter.Scale);
        PageRegion region = TexturePages.Find(picture);
        Rect place = picture.Drawn;
        Vector2 right = Vector2.TransformNormal(Vector2.UnitX, painter.ToPixels) / painter.Scale;
        Vector2 up = Vector2.TransformNormal(Vector2.UnitY, painter.ToPixels) / painter.Scale;
        for (int i = 0; i < count; i++)
        {
            Vector2 at = painter.Pixel(origin + new Vector2(i * step, 0));
            if (painter.IsSharp)
                at = new Vector2(MathF.Round(at.X), MathF.Round(at.Y));
            painter.Quad(region, at + right * place.X + up * place.MaxY, at + right * place.MaxX + up * place.MaxY,
                at + right * place.MaxX + up * place.Y, at + right * place.X + up * place.Y, colour);
        }
    }

    protected internal override void Paint(CanvasPainter painter)
    {
        if (Shape is not null)
            Paint(painter, Shape, new Vector2(Rect.Rect.X, Rect.Rect.MaxY), Colour);
    }
}
