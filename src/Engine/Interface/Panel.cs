using System.Numerics;
using Engine.Drawing;

namespace Engine.Interface;

/// <summary>Shows a <see cref="Surface"/>, stretched to the rectangle.</summary>
public sealed class Panel : Graphic
{
    public Surface? Surface { get; set; }

    /// <summary>How far below the rectangle the pointer still hits it, for a surface that is drawn beyond its lower edge.</summary>
    public float Lip { get; set; }

    protected internal override bool Covers(Vector2 local)
    {
        Rect face = Rect.Rect;
        return new Rect(face.X, face.Y - Lip, face.Width, face.Height + Lip).Contains(local);
    }

    protected internal override void Paint(CanvasPainter painter)
    {
        if (Surface is null)
            return;
        Rect room = Rect.Rect;
        float scale = painter.Scale;
        Vector2 size = new(MathF.Round(room.Width * scale), MathF.Round(room.Height * scale));
        if (size.X < 1 || size.Y < 1)
            return;
        Surface.Slices slices = Surface.Draw(scale, (int)size.Y);
        PageRegion region = TexturePages.Find(slices.Sprite);
        if (region.IsEmpty)
            return;

        // Pixels counted from the upper left corner, y downwards.
        Vector2 corner = painter.Pixel(new Vector2(room.X, room.MaxY)), right = Vector2.UnitX, down = -Vector2.UnitY;
        if (painter.IsSharp)
        {
            Vector2 far = painter.Pixel(new Vector2(room.MaxX, room.Y));
            corner = new Vector2(MathF.Round(corner.X), MathF.Round(corner.Y));
            size = new Vector2(MathF.Max(1, MathF.Round(far.X) - corner.X), MathF.Max(1, corner.Y - MathF.Round(far.Y)));
        }
        else
        {
            right = (painter.Pixel(new Vector2(room.MaxX, room.MaxY)) - corner) / size.X;
            down = (painter.Pixel(new Vector2(room.X, room.Y)) - corner) / size.Y;
        }

        Draw(painter, slices, region, corner, right, down, size);
    }

    private void Draw(
        CanvasPainter painter,
        Surface.Slices s,
        in PageRegion region,
        Vector2 corner,
        Vector2 right,
        Vector2 down,
        Vector2 size)
    {
        float across = MathF.Min(1, size.X / (s.Left + s.Right)), along = MathF.Min(1, size.Y / (s.Top + s.Bottom));
        float width = s.Left + s.Right + 1 + 2 * s.Margin, height = s.Top + s.Bottom + 1 + 2 * s.Margin;
        ReadOnlySpan<float> x = [-s.Margin, s.Left * across, size.X - s.Right * across, size.X + s.Margin];
        ReadOnlySpan<float> y = [-s.Margin, s.Top * along, size.Y - s.Bottom * along, size.Y + s.Margin];
        // Sample the stretched pixel at its centre, or its neighbours would bleed in.
        ReadOnlySpan<float> u = [0, s.Margin + s.Left, s.Margin + s.Left + 1, width];
        ReadOnlySpan<float> v = [0, s.Margin + s.Top, s.Margin + s.Top + 1, height];
        for (int row = 0; row < 3; row++)
            for (int column = 0; column < 3; column++)
            {
                if (x[column + 1] <= x[column] || y[row + 1] <= y[row])
                    continue;
                float u0 = u[column], u1 = u[column + 1], v0 = v[row], v1 = v[row + 1];
                if (column == 1)
                    u0 = u1 = (u0 + u1) / 2;
                if (row == 1)
                    v0 = v1 = (v0 + v1) / 2;
                // An empty region would not be drawn.
                PageRegion part = region.Part(u0 / width, v0 / height, (u1 + (u0 == u1 ? 0.01f : 0)) / width, v1 / height);
                painter.Quad(part, corner + right * x[column] + down * y[row], corner + right * x[column + 1] + down * y[row],
                    corner + right * x[column + 1] + down * y[row + 1], corner + right * x[column] + down * y[row + 1], Colour);
            }
    }
}
