using ContentBuilder.Sounds.Recipes;

namespace ContentBuilder.Sounds.Synthesis;

/// <summary>How a layer differs each time it is triggered.</summary>
/// <param name="Pitch">Multiplies its pitch.</param>
/// <param name="Bright">Multiplies the frequency of its filters.</param>
/// <param name="Tone">The tone of a voice, from 0 to 12.</param>
internal readonly record struct Stroke(double Pitch = 1, double Bright = 1, double Tone = 6);

internal static class LayerRenderer
{
    /// <summary>The length of the cross-fade between a loop's end and its start.</summary>
    private const int Overlap = Sound.Rate / 2;

    /// <param name="note">The pitch in hertz, if the layer has none of its own.</param>
    /// <param name="hold">Seconds until a held sound is released, unless the layer specifies it.</param>
    public static double[] Render(SpeechCatalog speech, Layer layer, SeededRandom chance, Stroke stroke, double note = 440, double hold = 0)
    {
        if (layer.Say is not null)
        {
            double[] spoken = Speech.Speak(speech, layer, stroke.Tone + 12 * Math.Log2(stroke.Pitch) / 0.6, chance);
            return Shape(spoken, layer, stroke.Bright, 0);
        }

        hold = layer.Len ?? hold;
        int length = (int)((layer.Env.Length == 2 ? layer.Env[0] + layer.Env[1] : hold + layer.Env[3]) * Sound.Rate);
        double[] all = Shape(Source(layer, chance, stroke.Pitch, note, length, 0), layer, stroke.Bright, 0);
        Shaping.Envelope(all, layer.Env, hold);
        return all;
    }

    /// <summary>Renders a continuous layer as a seamless loop.</summary>
    public static double[] RenderLoop(Layer layer, SeededRandom chance, Stroke stroke, int period)
    {
        double[] all = Shape(Source(layer, chance, stroke.Pitch, 440, period + Overlap, period), layer, stroke.Bright, period);
        // Steady tones are in phase and need a linear cross-fade; noise needs an equal-power one.
        bool isSteady = !Sources.IsNoise(layer.Osc) && layer.F is not { IsSteady: false };
        for (int i = 0; i < Overlap; i++)
        {
            double a = i / (double)Overlap;
            all[i] = isSteady ? all[i] * a + all[period + i] * (1 - a) : all[i] * Math.Sqrt(a) + all[period + i] * Math.Sqrt(1 - a);
        }

        return all[..period];
    }

    private static double[] Source(Layer layer, SeededRandom chance, double pitch, double note, int length, int period)
    {
        if (Sources.IsNoise(layer.Osc))
            return Sources.Noise(layer.Osc, length, chance);

        pitch *= layer.X;
        Curve hertz = layer.F ?? note;
        if (layer.Modes is not null)
            return Sources.Struck(layer.Modes, hertz.Start * pitch, length);
        if (layer.Osc == "pluck")
            return Sources.Pluck(hertz.Start * pitch, layer.Fall, layer.Soft, length, chance);

        double[] drawn;
        if (hertz.IsSteady)
        {
            drawn = new double[length];
            drawn.AsSpan().Fill(Whole(hertz.Start * pitch, period));
        }
        else
        {
            drawn = hertz.Draw(length, period, isGeometric: true);
            for (int i = 0; i < length; i++)
                drawn[i] *= pitch;
        }

        if (layer.Vibrato is [var times, var depth])
        {
            double turn = Math.Tau * Whole(times, period) / Sound.Rate;
            for (int i = 0; i < length; i++)
                drawn[i] *= Math.Pow(2, depth * Math.Sin(turn * i) / 12);
        }

        return Sources.Wave(layer.Osc, drawn, layer.Fm);
    }

    private static double[] Shape(double[] all, Layer layer, double bright, int period)
    {
        if (layer.Drive is { } drive)
            for (int i = 0; i < all.Length; i++)
                all[i] = Math.Tanh(all[i] * drive);

        foreach (Filter filter in layer.Filter)
        {
            double[] hertz = filter.Hertz.Draw(all.Length, period, isGeometric: true);
            for (int i = 0; i < hertz.Length; i++)
                hertz[i] *= bright;
            Shaping.Filter(all, filter.Kind, hertz, filter.Sharpness);
        }

        if (layer.Tremolo is [var times, var depth])
        {
            double turn = Math.Tau * Whole(times, period) / Sound.Rate;
            for (int i = 0; i < all.Length; i++)
                all[i] *= 1 - depth * (0.5 + 0.5 * Math.Cos(turn * i));
        }

        double[]? amp = layer.Amp?.Draw(all.Length, period);
        for (int i = 0; i < all.Length; i++)
            all[i] *= layer.Gain * (amp?[i] ?? 1);
        return all;
    }

    /// <summary>In a loop, rounds the frequency so that a whole number of cycles fits.</summary>
    private static double Whole(double hertz, int period) =>
        period == 0 ? hertz : Math.Max(1, Math.Round(hertz * period / Sound.Rate)) * Sound.Rate / period;
}
