using System.Numerics;

namespace Engine;

/// <summary>Questions about closed outlines.</summary>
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

    /// <summary>Cuts the area inside an outline, which must not cross itself, into triangles.</summary>
    /// <returns>Numbers of corners, three a triangle.</returns>
    public static int[] Triangles(Vector2[] outline)
    {
        List<int> left = [.. Enumerable.Range(0, outline.Length)];
        float turn = 0;
        for (int i = 0, j = outline.Length - 1; i < outline.Length; j = i++)
            turn += outline[j].X * outline[i].Y - outline[i].X * outline[j].Y;
        if (turn < 0)
            left.Reverse();

        var triangles = new List<int>();
        while (left.Count > 2)
        {
            // Only rounding can leave no ear; then any corner will do.
            int ear = Math.Max(0, left.FindIndex(corner => IsEar(outline, left, left.IndexOf(corner))));
            triangles.AddRange([left[(ear + left.Count - 1) % left.Count], left[ear], left[(ear + 1) % left.Count]]);
            left.RemoveAt(ear);
        }

        return [.. triangles];
    }

    private static bool IsEar(Vector2[] outline, List<int> left, int at)
    {
        int before = left[(at + left.Count - 1) % left.Count], own = left[at], after = left[(at + 1) % left.Count];
        Vector2 a = outline[before], b = outline[own], c = outline[after];
        return Side(a, b, c) > 0 && !left.Exists(other => other != before && other != own && other != after
            && Side(a, b, outline[other]) >= 0 && Side(b, c, outline[other]) >= 0 && Side(c, a, outline[other]) >= 0);
    }

    private static float Side(Vector2 a, Vector2 b, Vector2 c) => (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);
}
