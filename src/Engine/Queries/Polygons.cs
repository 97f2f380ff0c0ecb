using System.Numerics;

namespace Engine;

/// <summary>Geometry tests on closed polygons.</summary>
public static class Polygons
{
    public static bool Contains(ReadOnlySpan<Vector2> outline, Vector2 point)
    {
        bool inside = false;
        for (int i = 0, j = outline.Length - 1; i < outline.Length; j = i++)
        {
            Vector2 a = outline[i], b = outline[j];
            if (a.Y > point.Y != b.Y > point.Y && point.X < (b.X - a.X) * (point.Y - a.Y) / (b.Y - a.Y) + a.X)
                inside = !inside;
        }

        return inside;
    }

    /// <summary>Combines outlines by the even-odd rule, which allows holes.</summary>
    public static bool Contains(ReadOnlySpan<Vector2[]> outlines, Vector2 point)
    {
        bool inside = false;
        foreach (Vector2[] outline in outlines)
            inside ^= Contains(outline, point);
        return inside;
    }

    public static bool Cross(Vector2 a, Vector2 b, Vector2 c, Vector2 d) =>
        Side(a, b, c) * Side(a, b, d) < 0 && Side(c, d, a) * Side(c, d, b) < 0;

    public static bool OutlinesCross(ReadOnlySpan<Vector2> first, ReadOnlySpan<Vector2> second)
    {
        for (int i = 0, j = first.Length - 1; i < first.Length; j = i++)
            for (int k = 0, l = second.Length - 1; k < second.Length; l = k++)
                if (Cross(first[i], first[j], second[k], second[l]))
                    return true;
        return false;
    }

    public static float Distance(ReadOnlySpan<Vector2> outline, Vector2 point)
    {
        float nearest = float.MaxValue;
        for (int i = 0, j = outline.Length - 1; i < outline.Length; j = i++)
        {
            Vector2 edge = outline[i] - outline[j];
            float along = edge == Vector2.Zero ? 0 : Math.Clamp(Vector2.Dot(point - outline[j], edge) / edge.LengthSquared(), 0, 1);
            nearest = MathF.Min(nearest, Vector2.Distance(point, outline[j] + edge * along));
        }

        return nearest;
    }

    private static float Side(Vector2 a, Vector2 b, Vector2 c) => (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);
}
