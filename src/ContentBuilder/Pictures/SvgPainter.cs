using SkiaSharp;

namespace ContentBuilder.Pictures;

/// <summary>
/// Renders groups of drawings, as art or as outline silhouettes (shells), into one image. All images of one scale share the pixel grid
/// around the origin, so they line up exactly.
/// </summary>
public sealed class SvgPainter : IDisposable
{
    /// <summary>The outline width for each kind of drawing, in drawing units.</summary>
    public const float FigureInk = 3.2f, ThingInk = 2.8f, IconInk = 2.6f;

    private readonly SKPictureRecorder _recorder = new();
    private readonly SKCanvas _canvas;
    private readonly float _pixelsPerUnit;
    private readonly float _scale;
    private SKRect _bounds = SKRect.Empty;

    /// <param name="pixelsPerUnit">Pixels per world or interface unit.</param>
    /// <param name="drawingUnits">Drawing units per such unit: 4 for the world, 1 for the interface.</param>
    public SvgPainter(float pixelsPerUnit, float drawingUnits = 4)
    {
        _pixelsPerUnit = pixelsPerUnit;
        _scale = pixelsPerUnit / drawingUnits;
        _canvas = _recorder.BeginRecording(new SKRect(-1e6f, -1e6f, 1e6f, 1e6f));
        _canvas.Scale(_scale);
    }

    /// <summary>Moves everything painted from now on, in drawing units.</summary>
    public SvgPainter Place(SKMatrix placement)
    {
        _canvas.SetMatrix(placement.PostConcat(SKMatrix.CreateScale(_scale, _scale)));
        return this;
    }

    /// <summary>Everything painted from now on is cut off at the edges of this box, given in drawing units.</summary>
    public SvgPainter Crop(SKRect box)
    {
        _canvas.ClipRect(box, SKClipOperation.Intersect, antialias: true);
        return this;
    }

    /// <summary>Clips everything that the callback paints to the path.</summary>
    /// <remarks>Clipping once at the end is many times faster than clipping each of hundreds of shapes.</remarks>
    public SvgPainter Clip(SKPath path, Action paint)
    {
        _canvas.Save();
        _canvas.ClipRect(path.Bounds);
        _canvas.SaveLayer();
        _canvas.Save();
        paint();
        _canvas.Restore();

        using var outside = new SKPathBuilder(path) { FillType = SKPathFillType.InverseWinding };
        using SKPath rest = outside.Detach();
        using var eraser = new SKPaint { BlendMode = SKBlendMode.Clear, IsAntialias = true };
        _canvas.DrawPath(rest, eraser);
        _canvas.Restore();
        _canvas.Restore();
        return this;
    }

    public SvgPainter Art(SvgElement shape, PaintOptions? look = null, float opacity = 1)
    {
        using Layer layer = Fade(opacity);
        PaintArt(shape, look ?? PaintOptions.AsDrawn, isAsked: true);
        return this;
    }

    /// <summary>Paints the silhouette in the outline colour, grown by the line width. It belongs below the art.</summary>
    /// <param name="width">Width of the line in drawing units.</param>
    /// <param name="opacity">Below 1 for the soft line where two parts of a figure touch.</param>
    public SvgPainter Shell(SvgElement shape, float width, PaintOptions? look = null, float opacity = 1)
    {
        using Layer layer = Fade(opacity);
        PaintShell(shape, look ?? PaintOptions.AsDrawn, width, 1, isAsked: true);
        return this;
    }

    /// <summary>Paints into a separate layer, so that an <see cref="Erase"/> inside it doesn't affect the rest.</summary>
    public SvgPainter Apart(Action paint)
    {
        _canvas.SaveLayer();
        paint();
        _canvas.Restore();
        return this;
    }

    /// <summary>Removes what was painted so far wherever these groups have art.</summary>
    public SvgPainter Erase(IEnumerable<SvgElement> shapes, PaintOptions? look = null)
    {
        using var paint = new SKPaint { BlendMode = SKBlendMode.DstOut };
        _canvas.SaveLayer(paint);
        foreach (SvgElement shape in shapes)
            PaintArt(shape, look ?? PaintOptions.AsDrawn, isAsked: true);
        _canvas.Restore();
        return this;
    }

    /// <summary>Draws a finished image on the same pixel grid.</summary>
    public SvgPainter Add(Picture picture)
    {
        if (picture.IsEmpty)
            return this;
        using SKImage image = picture.ToImage();
        _canvas.Save();
        _canvas.SetMatrix(SKMatrix.Identity);
        _canvas.DrawImage(image, picture.Left, picture.Top, SKSamplingOptions.Default);
        _canvas.Restore();
        Include(SKRect.Create(picture.Left, picture.Top, picture.Width, picture.Height));
        return this;
    }

    /// <summary>Paints directly on the canvas, which is in drawing units.</summary>
    /// <param name="extent">The bounds of what is painted, in drawing units.</param>
    public SvgPainter Paint(SKRect extent, Action<SKCanvas> paint)
    {
        _canvas.Save();
        paint(_canvas);
        _canvas.Restore();
        Include(_canvas.TotalMatrix.MapRect(extent));
        return this;
    }

    public Picture Finish()
    {
        using SKPicture recording = _recorder.EndRecording();
        int left = (int)MathF.Floor(_bounds.Left) - 1, top = (int)MathF.Floor(_bounds.Top) - 1;
        int right = (int)MathF.Ceiling(_bounds.Right) + 1, bottom = (int)MathF.Ceiling(_bounds.Bottom) + 1;

        using var surface = SKSurface.Create(Picture.PixelFormat(right - left, bottom - top));
        surface.Canvas.Translate(-left, -top);
        surface.Canvas.DrawPicture(recording);
        surface.Flush();
        return Picture.Trim(surface, left, top, _pixelsPerUnit);
    }

    public void Dispose() => _recorder.Dispose();

    private void PaintArt(SvgElement shape, PaintOptions look, bool isAsked)
    {
        if (!Enter(shape, look, isAsked))
            return;

        // A single flat colour can be translucent without a separate layer.
        SKColor? fill = look.FillOf(shape);
        SKColor? stroke = shape.StrokeWidth > 0 ? look.StrokeOf(shape) : null;
        bool isPlain = shape.Children.Count == 0 && (fill is null || stroke is null);
        using Layer layer = Fade(isPlain ? 1 : shape.Opacity);
        if (shape.OwnInk is { } ink)
        {
            foreach (SvgElement child in shape.Children)
                PaintShell(child, look, ink, 1, isAsked: false);
        }

        if (shape.Outline is { } outline)
        {
            float opacity = isPlain ? shape.Opacity : 1;
            if (fill is not null)
                Draw(outline, Thin(fill.Value, opacity), null, 0);
            if (stroke is not null)
                Draw(outline, Thin(stroke.Value, opacity), shape, shape.StrokeWidth);
        }

        foreach (SvgElement child in shape.Children)
            PaintArt(child, look, isAsked: false);
        _canvas.Restore();
    }

    private void PaintShell(SvgElement shape, PaintOptions look, float width, float scale, bool isAsked)
    {
        if (!shape.HasShell || !Enter(shape, look, isAsked))
            return;

        scale *= ScaleOf(shape.Transform);
        if (shape.Outline is { } outline)
        {
            float drawn = shape.Stroke is null ? 0 : shape.StrokeWidth;
            Draw(outline, Tones.Ink, shape, drawn + 2 * width / scale, isShell: true);
            if (shape.Fill is not null)
                Draw(outline, Tones.Ink, null, 0);
        }

        foreach (SvgElement child in shape.Children)
            PaintShell(child, look, width, scale, isAsked: false);
        _canvas.Restore();
    }

    /// <summary>Returns false if the element is skipped. After true, the caller must Restore the canvas.</summary>
    private bool Enter(SvgElement shape, PaintOptions look, bool isAsked)
    {
        if (shape.Tag is "defs" or "clipPath" or "symbol" || (!isAsked && !look.Includes(shape)))
            return false;

        _canvas.Save();
        _canvas.Concat(shape.Transform);
        if (shape.Clip is { } clip)
        {
            using SKPath path = ClipOf(clip);
            _canvas.ClipPath(path, SKClipOperation.Intersect, antialias: true);
        }

        return true;
    }

    private void Draw(SKPath outline, SKColor colour, SvgElement? line, float width, bool isShell = false)
    {
        using var paint = new SKPaint { Color = colour, IsAntialias = true };
        if (line is not null)
        {
            paint.Style = SKPaintStyle.Stroke;
            paint.StrokeWidth = width;
            paint.StrokeCap = isShell ? SKStrokeCap.Round : line.Cap;
            paint.StrokeJoin = isShell ? SKStrokeJoin.Round : line.Join;
            if (line.Dashes is { } dashes)
                paint.PathEffect = SKPathEffect.CreateDash(dashes, 0);
        }

        _canvas.DrawPath(outline, paint);
        // Mitre joins extend up to four half widths.
        float reach = width * (paint.StrokeJoin == SKStrokeJoin.Miter ? 2 : 1);
        SKRect box = outline.Bounds;
        box.Inflate(reach, reach);
        Include(_canvas.TotalMatrix.MapRect(box));
    }

    private void Include(SKRect box)
    {
        box.Intersect(_canvas.DeviceClipBounds);
        if (!box.IsEmpty)
            _bounds = _bounds.IsEmpty ? box : SKRect.Union(_bounds, box);
    }

    private Layer Fade(float opacity)
    {
        if (opacity >= 1)
            return default;
        using var paint = new SKPaint { Color = SKColors.White.WithAlpha((byte)MathF.Round(opacity * 255)) };
        _canvas.SaveLayer(paint);
        return new Layer(_canvas);
    }

    private static SKColor Thin(SKColor colour, float opacity) =>
        opacity >= 1 ? colour : colour.WithAlpha((byte)MathF.Round(colour.Alpha * opacity));

    private static SKPath ClipOf(SvgElement clip)
    {
        using var all = new SKPathBuilder();
        foreach (SvgElement shape in clip.Children.Where(child => child.Outline is not null))
            all.AddPath(shape.Outline, shape.Transform);
        return all.Detach();
    }

    private static float ScaleOf(SKMatrix m) => MathF.Sqrt(MathF.Abs(m.ScaleX * m.ScaleY - m.SkewX * m.SkewY));

    private readonly record struct Layer(SKCanvas? Canvas) : IDisposable
    {
        public void Dispose() => Canvas?.Restore();
    }
}
