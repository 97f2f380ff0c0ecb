using System.Numerics;

namespace ContentBuilder.Pictures;

/// <summary>Finds the outlines of a picture's opaque parts and of their holes.</summary>
internal static class OutlineTracer
{
    private const byte Opaque = 128;

    /// <summary>How many pixels an outline may differ from the picture.</summary>
    private const float Tolerance = 1.5f;

    /// <summary>Smaller specks and holes are left out, in square pixels.</summary>
    private const float Smallest = 16;

    /// <returns>Closed outlines. Their corners are counted in pixels from the lower left one.</returns>
    public static IReadOnlyList<Vector2[]> Trace(Picture picture)
    {
        int columns = picture.Width + 1;
        int[] edges = FindEdges(picture);
        var outlines = new List<Vector2[]>();
        for (int start = 0; start < edges.Length / 2; start++)
            while (edges[start * 2] > 0)
            {
                Vector2[] outline = Follow(edges, start, columns);
                if (Area(outline) >= Smallest)
                    outlines.Add([.. Simplify(outline).Select(corner => corner with { Y = picture.Height - corner.Y })]);
            }

        return outlines;
    }

    /// <returns>One outline around all opaque parts, without a dent. Its corners are counted like those of <see cref="Trace"/>.</returns>
    public static IReadOnlyList<Vector2[]> Surround(Picture picture)
    {
        Vector2[] corners =
            [.. Trace(picture).SelectMany(static outline => outline).OrderBy(static one => one.X).ThenBy(static one => one.Y)];
        return corners.Length == 0 ? [] : [[.. Below(corners), .. Below(corners.Reverse())]];

        // Going round to the left, without the last corner.
        static List<Vector2> Below(IEnumerable<Vector2> corners)
        {
            var kept = new List<Vector2>();
            foreach (Vector2 corner in corners)
            {
                while (kept.Count > 1 && !TurnsLeft(kept[^2], kept[^1], corner))
                    kept.RemoveAt(kept.Count - 1);
                kept.Add(corner);
            }

            kept.RemoveAt(kept.Count - 1);
            return kept;
        }

        static bool TurnsLeft(Vector2 a, Vector2 b, Vector2 c) => (b.X - a.X) * (c.Y - b.Y) > (b.Y - a.Y) * (c.X - b.X);
    }

    /// <summary>
    /// The edges between opaque and clear pixels, numbered by the corner where they begin, with the corner where they end. Where two
    /// pixels touch diagonally, two edges begin.
    /// </summary>
    private static int[] FindEdges(Picture picture)
    {
        int columns = picture.Width + 1;
        int[] edges = new int[columns * (picture.Height + 1) * 2];
        for (int y = 0; y < picture.Height; y++)
            for (int x = 0; x < picture.Width; x++)
            {
                if (!IsOpaque(x, y))
                    continue;
                int corner = y * columns + x;
                if (!IsOpaque(x, y - 1))
                    Add(corner, corner + 1);
                if (!IsOpaque(x + 1, y))
                    Add(corner + 1, corner + 1 + columns);
                if (!IsOpaque(x, y + 1))
                    Add(corner + 1 + columns, corner + columns);
                if (!IsOpaque(x - 1, y))
                    Add(corner + columns, corner);
            }

        return edges;

        bool IsOpaque(int x, int y) => x >= 0 && y >= 0 && x < picture.Width && y < picture.Height
            && picture.Pixels[(y * picture.Width + x) * 4 + 3] >= Opaque;

        // The corner's number is stored one higher, so that 0 means that there is no edge.
        void Add(int from, int to) => edges[edges[from * 2] == 0 ? from * 2 : from * 2 + 1] = to + 1;
    }

    /// <summary>Goes round one outline, and takes its edges away.</summary>
    private static Vector2[] Follow(int[] edges, int start, int columns)
    {
        var corners = new List<Vector2>();
        int at = start;
        do
        {
            corners.Add(new Vector2(at % columns, at / columns));
            int next = edges[at * 2] - 1;
            edges[at * 2] = edges[at * 2 + 1];
            edges[at * 2 + 1] = 0;
            at = next;
        }
        while (at != start);
        return [.. corners];
    }

    private static float Area(Vector2[] outline)
    {
        float twice = 0;
        for (int i = 0, j = outline.Length - 1; i < outline.Length; j = i++)
            twice += outline[j].X * outline[i].Y - outline[i].X * outline[j].Y;
        return MathF.Abs(twice) / 2;
    }

    /// <summary>Leaves out the corners that make hardly a difference.</summary>
    private static List<Vector2> Simplify(Vector2[] outline)
    {
        int opposite = Farthest(outline, 0, 0, outline.Length).Place;
        var kept = new List<Vector2>();
        Keep(0, opposite);
        Keep(opposite, outline.Length);
        return kept;

        void Keep(int from, int to)
        {
            if (Farthest(outline, from, to % outline.Length, to) is var (place, distance) && distance > Tolerance)
            {
                Keep(from, place);
                Keep(place, to);
            }
            else
            {
                kept.Add(outline[from]);
            }
        }
    }

    /// <summary>The corner between two others that is farthest from the line that joins them.</summary>
    private static (int Place, float Distance) Farthest(Vector2[] outline, int from, int to, int end)
    {
        (int Place, float Distance) farthest = (from, 0);
        Vector2[] line = [outline[from], outline[to]];
        for (int i = from + 1; i < end; i++)
            if (Engine.Polygons.Distance(line, outline[i]) is var distance && distance > farthest.Distance)
                farthest = (i, distance);
        return farthest;
    }
}
