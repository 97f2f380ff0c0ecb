namespace ContentBuilder.Sounds.Synthesis;

/// <summary>Signal processing: filters, envelopes, reverb.</summary>
internal static class Shaping
{
    /// <param name="hertz">The cutoff or centre frequency at each sample; read every 32 samples.</param>
    /// <param name="sharpness">The Q factor: 0.7 is flat, higher values resonate.</param>
    public static void Filter(Span<double> all, string kind, double[] hertz, double sharpness)
    {
        if (kind is not ("low" or "band" or "high"))
            throw new FormatException($"there is no filter named \"{kind}\"");
        double s1 = 0, s2 = 0, k = 1 / sharpness, a1 = 0, a2 = 0, g = 0;
        for (int i = 0; i < all.Length; i++)
        {
            if (i % 32 == 0)
            {
                g = Math.Tan(Math.PI * Math.Min(hertz[i], 18000) / Sound.Rate);
                a1 = 1 / (1 + g * (g + k));
                a2 = g * a1;
            }

            double v = all[i];
            double d = v - s2;
            double band = a1 * s1 + a2 * d;
            double low = s2 + a2 * s1 + g * a2 * d;
            s1 = 2 * band - s1;
            s2 = 2 * low - s2;
            all[i] = kind == "low" ? low : kind == "band" ? k * band : v - k * band - low;
        }
    }

    /// <param name="shape">[attack, decay] for struck sounds; [attack, decay, sustain, release] for held ones.</param>
    /// <param name="hold">Seconds until a held sound is released.</param>
    public static void Envelope(Span<double> all, double[] shape, double hold)
    {
        bool isHeld = shape.Length == 4;
        (double level, double release) = isHeld ? (shape[2], shape[3]) : (0, 0);
        int attack = Math.Max(1, (int)(shape[0] * Sound.Rate)), end = isHeld ? (int)(hold * Sound.Rate) : all.Length;
        double fall = Sound.Fall(Math.Max(shape[1], 0.001)), letGo = Sound.Fall(Math.Max(release, 0.001)), d = 1, r = 1;
        for (int i = 0; i < all.Length; i++)
        {
            if (i > attack)
                d *= fall;
            if (i > end)
                r *= letGo;
            all[i] *= Math.Min(1, i / (double)attack) * (level + (1 - level) * d) * r;
        }
    }

    /// <summary>Reverb: six parallel comb filters, then two all-pass filters, on a low-passed copy.</summary>
    public static double[] Reverb(ReadOnlySpan<double> from, double seconds)
    {
        double[] dark = new double[from.Length];
        double low = 0;
        for (int i = 0; i < from.Length; i++)
            dark[i] = low += 0.35 * (from[i] - low);

        double[] all = new double[from.Length];
        double[] comb = new double[from.Length];
        foreach (int delay in (ReadOnlySpan<int>)[1277, 1356, 1422, 1491, 1557, 1617])
        {
            dark.CopyTo(comb, 0);
            Repeat(comb, delay, Math.Pow(0.001, delay / (double)Sound.Rate / seconds));
            for (int i = 0; i < all.Length; i++)
                all[i] += comb[i] / 6;
        }

        foreach (int delay in (ReadOnlySpan<int>)[556, 225])
        {
            all.CopyTo(comb, 0);
            Repeat(comb, delay, 0.5);
            for (int i = 0; i < all.Length; i++)
                all[i] = (i < delay ? 0 : comb[i - delay]) - 0.5 * comb[i];
        }

        return all;
    }

    private static void Repeat(double[] all, int delay, double gain)
    {
        for (int i = delay; i < all.Length; i++)
            all[i] += gain * all[i - delay];
    }
}
