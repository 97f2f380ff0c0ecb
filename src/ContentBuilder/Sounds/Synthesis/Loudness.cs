namespace ContentBuilder.Sounds.Synthesis;

/// <summary>Perceived loudness in LUFS (ITU-R BS.1770).</summary>
internal static class Loudness
{
    /// <param name="isWhole">Measures the whole sound, as for tunes, instead of its loudest tenth of a second.</param>
    public static double Of(ReadOnlySpan<double> all, bool isWhole)
    {
        double k = Math.Tan(Math.PI * 1681.974 / Sound.Rate), q = 0.70718, high = Math.Pow(10, 4 / 20.0);
        double mid = Math.Pow(high, 0.49967), a0 = 1 + k / q + k * k;
        var shelf = new Biquad((high + mid * k / q + k * k) / a0, 2 * (k * k - high) / a0, (high - mid * k / q + k * k) / a0,
            2 * (k * k - 1) / a0, (1 - k / q + k * k) / a0);
        k = Math.Tan(Math.PI * 38.1355 / Sound.Rate);
        q = 0.50033;
        a0 = 1 + k / q + k * k;
        var rumble = new Biquad(1, -2, 1, 2 * (k * k - 1) / a0, (1 - k / q + k * k) / a0);

        const int Hop = Sound.Rate / 20;
        double[] parts = new double[(all.Length + Hop - 1) / Hop];
        for (int i = 0; i < all.Length; i++)
        {
            double v = rumble.Next(shelf.Next(all[i]));
            parts[i / Hop] += v * v;
        }

        double power = isWhole
            ? parts.Sum() / all.Length
            : parts.Select((part, i) => part + parts.ElementAtOrDefault(i + 1)).Max() / (2 * Hop);
        return 10 * Math.Log10(power + 1e-12) - 0.691;
    }

    private struct Biquad(double b0, double b1, double b2, double a1, double a2)
    {
        private double _s1, _s2;

        public double Next(double v)
        {
            double y = b0 * v + _s1;
            _s1 = b1 * v - a1 * y + _s2;
            _s2 = b2 * v - a2 * y;
            return y;
        }
    }
}
