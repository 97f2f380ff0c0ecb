namespace ContentBuilder.Sounds.Synthesis;

/// <summary>Mastering: trims the ends and normalises to the loudness of the sound's class.</summary>
internal static class Finishing
{
    /// <summary>The peak sample value; leaves headroom for compression artefacts.</summary>
    private const double Ceiling = 0.84;

    /// <param name="isWhole">Measures the whole sound, as for tunes, not its loudest moment.</param>
    /// <param name="keepEnds">Disables trimming, because loops and tunes must keep their exact start and length.</param>
    public static double[] Finish(ReadOnlySpan<double> all, double loudness, bool isWhole, bool keepEnds)
    {
        double[] done = keepEnds ? all.ToArray() : Trim(all);
        for (int round = 0; round < 2; round++)
        {
            double gain = Math.Pow(10, (loudness - Loudness.Of(done, isWhole)) / 20);
            double peak = 0;
            for (int i = 0; i < done.Length; i++)
                peak = Math.Max(peak, Math.Abs(done[i] *= gain));
            if (peak > Ceiling)
                for (int i = 0; i < done.Length; i++)
                    done[i] = Ceiling * Math.Tanh(done[i] / Ceiling);
        }

        return done;
    }

    /// <summary>Cuts the silence at the end and fades both ends, so that neither clicks.</summary>
    private static double[] Trim(ReadOnlySpan<double> all)
    {
        double peak = 0;
        foreach (double v in all)
            peak = Math.Max(peak, Math.Abs(v));
        int end = all.Length;
        while (end > 1 && Math.Abs(all[end - 1]) < peak * 0.0008)
            end--;

        double[] done = all[..end].ToArray();
        int fade = Math.Min(end / 4, Sound.Rate / 50), rise = Math.Min(44, end);
        for (int i = 0; i < fade; i++)
            done[end - fade + i] *= Math.Pow(1 - i / (double)fade, 2);
        for (int i = 0; i < rise; i++)
            done[i] *= i / 44.0;
        return done;
    }
}
