using Engine;
using Engine.Interface;

/// <summary>The lower edge of an awning or window header, with as many arcs as fit.</summary>
public sealed class ScallopEdge : Graphic
{
    private static readonly Dictionary<int, Shape> s_arcs = [];

    public ScallopEdge() => TakesPointer = false;

    /// <summary>About how wide an arc is.</summary>
    public float ArcWidth { get; set; } = 37;

    /// <summary>How far an arc hangs down.</summary>
    public float Depth { get; set; } = 6.5f;

    protected override void Paint(CanvasPainter painter)
    {
        Rect room = Rect.Rect;
        int count = Math.Max(1, (int)MathF.Round(room.Width / ArcWidth));
        float width = room.Width / count;
        ShapeImage.Paint(painter, Arc(width), new System.Numerics.Vector2(room.X, room.MaxY), Colour, count, width);
    }

    private Shape Arc(float width)
    {
        int key = (int)(width * 16) * 1000 + (int)(Depth * 8);
        if (!s_arcs.TryGetValue(key, out Shape? arc))
            s_arcs[key] = arc = new Shape(
                new ShapeLayer(Colour.White, FormattableString.Invariant($"M0,-1 h{width} v1 q{-width / 2},{Depth * 2} {-width},0 Z")));
        return arc;
    }
}
