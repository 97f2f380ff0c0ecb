using System.Numerics;
using Engine.Drawing;

namespace Engine.Interface;

/// <summary>The edge that a partly filled image fills from.</summary>
public enum FillFrom { Left, Right, Bottom, Top }

/// <summary>A sprite stretched to its rectangle; nine-sliced if the sprite has borders.</summary>
public sealed class Image : Graphic, ILayoutContent
{
    private Sprite? _sprite;

    public Sprite? Sprite
    {
        get => _sprite;
        set
        {
            if (ReferenceEquals(_sprite, value))
                return;
            _sprite = value;
            if (HasOwner)
                Rect.ParentRect?.MarkLayout();
        }
    }

    /// <summary>Whether the sprite keeps its aspect ratio instead of filling the rectangle.</summary>
    public bool KeepsAspect { get; set; }

    /// <summary>The visible fraction, from 0 to 1.</summary>
    public float FillAmount { get; set; } = 1;

    public FillFrom FillFrom { get; set; }

    /// <summary>The part of the sprite that is shown, as fractions from its lower left corner.</summary>
    public Rect Part { get; set; } = new(0, 0, 1, 1);

    public LayoutSize Measure()
    {
        Vector2 size = _sprite is null ? Vector2.Zero : _sprite.Full.Size * Part.Size;
        return new LayoutSize(HasBorder ? new Vector2(Border.X + Border.Z, Border.Y + Border.W) : Vector2.Zero, size);
    }

    private Vector4 Border => _sprite?.Info.Border ?? default;

    private bool HasBorder => Border != Vector4.Zero;

    protected internal override void Paint(CanvasPainter painter)
    {
        if (_sprite is null || FillAmount <= 0)
            return;
        PageRegion region = TexturePages.Find(_sprite);
        if (region.IsEmpty)
            return;
        Rect room = Rect.Rect;
        if (KeepsAspect)
            room = Fit(room);
        Rect seen = Seen(room);
        if (HasBorder)
            PaintSlices(painter, region, room, seen);
        else
            PaintWhole(painter, region, room, seen);
    }

    private Rect Fit(Rect room)
    {
        Vector2 size = _sprite!.Full.Size * Part.Size;
        if (size.X <= 0 || size.Y <= 0)
            return room;
        size *= MathF.Min(room.Width / size.X, room.Height / size.Y);
        return new Rect(room.Centre.X - size.X / 2, room.Centre.Y - size.Y / 2, size.X, size.Y);
    }

    private Rect Seen(Rect room)
    {
        float share = MathF.Min(FillAmount, 1), width = room.Width * share, height = room.Height * share;
        return FillFrom switch
        {
            FillFrom.Left => new Rect(room.X, room.Y, width, room.Height),
            FillFrom.Right => new Rect(room.MaxX - width, room.Y, width, room.Height),
            FillFrom.Bottom => new Rect(room.X, room.Y, room.Width, height),
            _ => new Rect(room.X, room.MaxY - height, room.Width, height),
        };
    }

    // Transparent edges were trimmed from the stored pixels, so they cover only part of the rectangle.
    private void PaintWhole(CanvasPainter painter, in PageRegion region, Rect room, Rect seen)
    {
        Rect full = _sprite!.Full, drawn = _sprite.Drawn;
        Vector2 unit = room.Size / (full.Size * Part.Size);
        Vector2 origin = room.Min - full.Size * Part.Min * unit;
        var place = new Rect(
            origin.X + (drawn.X - full.X) * unit.X,
            origin.Y + (drawn.Y - full.Y) * unit.Y,
            drawn.Width * unit.X,
            drawn.Height * unit.Y);
        PaintPart(painter, region, place, place.Intersect(seen));
    }

    private void PaintPart(CanvasPainter painter, in PageRegion region, Rect place, Rect seen)
    {
        if (seen.Width <= 0 || seen.Height <= 0)
            return;
        painter.Rect(region.Part((seen.X - place.X) / place.Width, (place.MaxY - seen.MaxY) / place.Height,
            (seen.MaxX - place.X) / place.Width, (place.MaxY - seen.Y) / place.Height), seen, Colour);
    }

    private void PaintSlices(CanvasPainter painter, in PageRegion region, Rect room, Rect seen)
    {
        Vector2 size = _sprite!.Full.Size;
        Vector4 border = Border;
        float shrink = MathF.Min(
            1,
            MathF.Min(room.Width / MathF.Max(border.X + border.Z, 0.01f), room.Height / MathF.Max(border.Y + border.W, 0.01f)));
        ReadOnlySpan<float> x = [room.X, room.X + border.X * shrink, room.MaxX - border.Z * shrink, room.MaxX];
        ReadOnlySpan<float> y = [room.MaxY, room.MaxY - border.W * shrink, room.Y + border.Y * shrink, room.Y];
        ReadOnlySpan<float> u = [0, border.X / size.X, 1 - border.Z / size.X, 1];
        ReadOnlySpan<float> v = [0, border.W / size.Y, 1 - border.Y / size.Y, 1];
        for (int row = 0; row < 3; row++)
            for (int column = 0; column < 3; column++)
            {
                var place = new Rect(x[column], y[row + 1], x[column + 1] - x[column], y[row] - y[row + 1]);
                PaintPart(painter, region.Part(u[column], v[row], u[column + 1], v[row + 1]), place, place.Intersect(seen));
            }
    }
}
