using ContentBuilder.Sounds.Recipes;

namespace ContentBuilder.Sounds.Synthesis;

/// <summary>What the mouth does at each sample.</summary>
internal sealed class Articulation(List<Segment> segments, int length)
{
    public double[] Formant1 { get; } = Glide(segments, static segment => segment.Formant1).Draw(length);

    public double[] Formant2 { get; } = Glide(segments, static segment => segment.Formant2).Draw(length);

    public double[] Formant3 { get; } = Glide(segments, static segment => segment.Formant3).Draw(length);

    public double[] HissPitch { get; } = Glide(segments, static segment => segment.HissPitch).Draw(length);

    public double[] Voice { get; } = Glide(segments, static segment => segment.Voice, fadesOut: true).Draw(length);

    public double[] Breath { get; } = Glide(segments, static segment => segment.Breath, fadesOut: true).Draw(length);

    public double[] Hiss { get; } = Glide(segments, static segment => segment.Hiss, fadesOut: true).Draw(length);

    /// <summary>A value is steady within a segment and glides to the next.</summary>
    private static Curve Glide(List<Segment> segments, Func<Segment, double> value, bool fadesOut = false)
    {
        List<(double, double)> points = [(0, fadesOut ? 0 : value(segments[0]))];
        double at = 0;
        foreach (Segment segment in segments)
        {
            double edge = Math.Min(0.022, segment.Seconds * 0.4);
            points.Add((at + edge, value(segment)));
            points.Add((at + segment.Seconds - edge, value(segment)));
            at += segment.Seconds;
        }

        if (fadesOut)
        {
            points.Add((at + 0.025, value(segments[^1]) * 0.3));
            points.Add((at + 0.1, 0));
        }

        return new Curve([.. points]);
    }
}
