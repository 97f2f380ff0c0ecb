using System.Numerics;

/// <summary>The edges of sand, foam and water along a shore.</summary>
public static class CoastLine
{
    /// <summary>Vertical distances are foreshortened by the viewing angle.</summary>
    private const float Flatness = .8f;

    /// <param name="time">In wave periods: 1 looks the same as 0.</param>
    public static Vector2[] At(IReadOnlyList<Vector2> shore, CoastDesign band, float time)
    {
        var line = new Vector2[shore.Count];
        Fill(line, shore, band, time);
        return line;
    }

    public static void Fill(Span<Vector2> line, IReadOnlyList<Vector2> shore, CoastDesign band, float time)
    {
        // Edges on land don't move.
        float phase = band.Distance > 0 ? time * MathF.Tau : 0;
        for (int i = 0; i < line.Length; i++)
        {
            Vector2 along = shore[(i + 1) % shore.Count] - shore[(i + shore.Count - 1) % shore.Count];
            Vector2 outward = Vector2.Normalize(new Vector2(along.Y, -along.X)) * new Vector2(1, Flatness);
            float way = MathF.Tau * i / shore.Count;
            float swing = MathF.Sin(way * 9 + phase) + 0.6f * MathF.Sin(way * 5 + 1.3f - phase);
            line[i] = shore[i] + outward * (band.Distance + band.Wave * swing);
        }
    }
}
