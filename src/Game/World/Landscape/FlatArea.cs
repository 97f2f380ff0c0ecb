/*
 * Turns polygons into trapezoids once, in the constructor, so that drawing only has to walk a
 * list. A sweep from the highest corner to the lowest keeps the edges that cross the current strip
 * and pairs them from left to right. It relies on outlines that don't cross between two corner
 * heights. Visit hands out the stored strips.
 */
using System.Numerics;

/// <summary>An area cut into horizontal strips, so that any shape can be drawn with non-overlapping quads.</summary>
public sealed class FlatArea
{
    private readonly record struct Strip(float Top, float Bottom, float UpperLeft, float UpperRight, float LowerLeft, float LowerRight);

    private readonly List<Strip> _strips = [];

    /// <param name="outlines">Closed polygons. An area inside two of them is a hole.</param>
    public FlatArea(params ReadOnlySpan<Vector2[]> outlines)
    {
        List<(Vector2 Upper, Vector2 Lower)> edges = [];
        foreach (Vector2[] outline in outlines)
            for (int i = 0; i < outline.Length; i++)
                if (Edge(outline[i], outline[(i + 1) % outline.Length]) is { } edge)
                    edges.Add(edge);

        // No edge begins or ends between two neighbouring levels, so each strip has straight
        // sides.
        float[] levels = [.. edges.SelectMany(edge => new[] { edge.Upper.Y, edge.Lower.Y }).Distinct().OrderDescending()];
        ILookup<float, (Vector2 Upper, Vector2 Lower)> beginning = edges.ToLookup(edge => edge.Upper.Y);
        List<(Vector2 Upper, Vector2 Lower)> crossed = [];
        for (int i = 0; i + 1 < levels.Length; i++)
        {
            // Finished edges leave before new ones join, or a corner would count twice. Exact
            // comparison works, since the levels are copies of these same values.
            crossed.RemoveAll(edge => edge.Lower.Y == levels[i]);
            crossed.AddRange(beginning[levels[i]]);
            AddStrips(crossed, levels[i], levels[i + 1]);
        }
    }

    /// <summary>Calls back for each strip between these heights: upper left, upper right, lower right, lower left corner.</summary>
    public void Visit(float bottom, float top, Action<Vector2, Vector2, Vector2, Vector2> draw)
    {
        // Only whole strips are skipped; one that is partly in range isn't trimmed.
        foreach (Strip strip in _strips)
            if (strip.Bottom < top && strip.Top > bottom)
                draw(new Vector2(strip.UpperLeft, strip.Top), new Vector2(strip.UpperRight, strip.Top),
                    new Vector2(strip.LowerRight, strip.Bottom), new Vector2(strip.LowerLeft, strip.Bottom));
    }

    private void AddStrips(List<(Vector2 Upper, Vector2 Lower)> crossed, float top, float bottom)
    {
        float middle = (top + bottom) / 2;
        // Edges may meet at the top or bottom of a strip, so only the middle gives a definite
        // order.
        crossed.Sort((a, b) => At(a, middle).CompareTo(At(b, middle)));
        // Every second gap is inside. Crossings at 0, 3, 6 and 10 give strips from 0 to 3 and from
        // 6 to 10, which leaves a hole between.
        for (int i = 0; i + 1 < crossed.Count; i += 2)
            _strips.Add(
                new Strip(top, bottom, At(crossed[i], top), At(crossed[i + 1], top), At(crossed[i], bottom), At(crossed[i + 1], bottom)));
    }

    /// <summary>
    /// Level edges bound no strip and would make At divide by zero.
    /// </summary>
    private static (Vector2 Upper, Vector2 Lower)? Edge(Vector2 a, Vector2 b) => a.Y == b.Y ? null : a.Y > b.Y ? (a, b) : (b, a);

    /// <summary>
    /// From (10, 20) to (20, 0), a height of 15 gives 10 + 10 * 5 / 20 = 12.5.
    /// </summary>
    private static float At((Vector2 Upper, Vector2 Lower) edge, float y) =>
        edge.Upper.X + (edge.Lower.X - edge.Upper.X) * (edge.Upper.Y - y) / (edge.Upper.Y - edge.Lower.Y);
}
