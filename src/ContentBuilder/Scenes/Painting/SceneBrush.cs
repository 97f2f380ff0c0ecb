using System.Numerics;
using ContentBuilder.Pictures;
using SkiaSharp;

namespace ContentBuilder.Scenes.Painting;

/// <summary>Paints in scene coordinates, into an image whose origin is at a given scene position.</summary>
internal sealed class SceneBrush(SvgPainter painter, Vector2 origin)
{
    /// <summary>Drawing units per world unit. Line widths are in drawing units.</summary>
    public const float Scale = 4;

    public SvgPainter Painter { get; } = painter;

    public SKPoint At(Vector2 world) => new((world.X - origin.X) * Scale, (origin.Y - world.Y) * Scale);

    /// <param name="line">Width of a line in the same colour around it, which also closes seams between neighbours.</param>
    /// <param name="rounding">How far from a corner its rounding begins.</param>
    public SceneBrush Fill(IReadOnlyList<Vector2> outline, SKColor colour, float line = 0, float rounding = 0, float opacity = 1)
    {
        using SKPath path = Path(outline, rounding, isClosed: true);
        return Draw(path, colour, line, opacity, isFilled: true);
    }

    public SceneBrush Line(IReadOnlyList<Vector2> points, SKColor colour, float width, bool isClosed = false)
    {
        using SKPath path = Path(points, 0, isClosed);
        return Draw(path, colour, width, 1, isFilled: false);
    }

    public SceneBrush Ellipse(Vector2 centre, float halfWidth, float halfHeight, SKColor colour, float opacity = 1)
    {
        SKPoint middle = At(centre);
        using var path = new SKPathBuilder();
        path.AddOval(new SKRect(middle.X - halfWidth, middle.Y - halfHeight, middle.X + halfWidth, middle.Y + halfHeight));
        using SKPath oval = path.Detach();
        return Draw(oval, colour, 0, opacity, isFilled: true);
    }

    /// <summary>Clips everything that the callback paints to the outline.</summary>
    public SceneBrush Inside(IReadOnlyList<Vector2> outline, Action paint)
    {
        using SKPath path = Path(outline, 0, isClosed: true);
        Painter.Place(SKMatrix.Identity).Clip(path, paint);
        return this;
    }

    /// <summary>Paints a drawing with its origin at a scene position.</summary>
    public SceneBrush Stamp(Drawing drawing, Vector2 at, float size = 1, bool isMirrored = false, float ink = 0, PaintOptions? look = null)
    {
        SKPoint middle = At(at);
        Painter.Place(new SKMatrix(isMirrored ? -size : size, 0, middle.X, 0, size, middle.Y, 0, 0, 1));
        if (ink > 0)
            Painter.Shell(drawing.Root, ink, look);
        Painter.Art(drawing.Root, look).Place(SKMatrix.Identity);
        return this;
    }

    private SceneBrush Draw(SKPath path, SKColor colour, float line, float opacity, bool isFilled)
    {
        SKRect box = path.Bounds;
        box.Inflate(line, line);
        Painter.Place(SKMatrix.Identity).Paint(box, canvas =>
        {
            using var paint = new SKPaint
            {
                Color = colour.WithAlpha((byte)MathF.Round(opacity * 255)),
                IsAntialias = true,
                Style = line == 0 ? SKPaintStyle.Fill : isFilled ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Stroke,
                StrokeWidth = line,
                StrokeJoin = SKStrokeJoin.Round,
                StrokeCap = SKStrokeCap.Round,
            };
            canvas.DrawPath(path, paint);
        });
        return this;
    }

    private SKPath Path(IReadOnlyList<Vector2> outline, float rounding, bool isClosed)
    {
        using var path = new SKPathBuilder();
        SKPoint[] points = [.. outline.Select(At)];
        if (rounding == 0)
            path.AddPoly(points, isClosed);
        else
            AddRounded(path, points, rounding);
        return path.Detach();
    }

    private static void AddRounded(SKPathBuilder path, SKPoint[] points, float rounding)
    {
        for (int i = 0; i < points.Length; i++)
        {
            SKPoint before = Toward(points[i], points[(i + points.Length - 1) % points.Length], rounding);
            SKPoint after = Toward(points[i], points[(i + 1) % points.Length], rounding);
            if (i == 0)
                path.MoveTo(before);
            else
                path.LineTo(before);
            path.QuadTo(points[i], after);
        }

        path.Close();
    }

    private static SKPoint Toward(SKPoint from, SKPoint to, float distance)
    {
        float share = Math.Min(distance / Math.Max(SKPoint.Distance(from, to), 1), .5f);
        return new SKPoint(from.X + (to.X - from.X) * share, from.Y + (to.Y - from.Y) * share);
    }
}
