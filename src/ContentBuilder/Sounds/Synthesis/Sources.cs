namespace ContentBuilder.Sounds.Synthesis;

/// <summary>Sound generators: noise, waveforms, plucked strings and struck objects.</summary>
internal static class Sources
{
    public static bool IsNoise(string kind) => kind is "white" or "pink" or "brown";

    public static double[] Noise(string kind, int length, SeededRandom chance)
    {
        double[] all = new double[length];
        double a = 0, b = 0, c = 0;
        for (int i = 0; i < length; i++)
        {
            double white = chance.Noise();
            switch (kind)
            {
                case "pink": // three parallel low-pass filters give nearly -3 dB per octave
                    a = 0.99765 * a + white * 0.0990460;
                    b = 0.96300 * b + white * 0.2965164;
                    c = 0.57000 * c + white * 1.0526913;
                    all[i] = (a + b + c + white * 0.1848) * 0.3;
                    break;
                case "brown":
                    a = 0.995 * a + white * 0.1;
                    all[i] = a;
                    break;
                default:
                    all[i] = white;
                    break;
            }
        }

        return all;
    }

    /// <param name="hertz">The pitch at each sample.</param>
    /// <param name="modulation">For sines: the ratio, depth and decay of a frequency-modulating sine.</param>
    public static double[] Wave(string kind, double[] hertz, double[]? modulation) => kind switch
    {
        "sine" when modulation is [var ratio, var strength, var fall] => BentSine(hertz, ratio, strength, Sound.Fall(fall)),
        "sine" => Run(hertz, new Sine()),
        "saw" => Run(hertz, new Saw()),
        "square" => Run(hertz, new Square()),
        "triangle" => Run(hertz, new Triangle()),
        _ => throw new FormatException($"there is no \"osc\" named \"{kind}\""),
    };

    private interface IForm
    {
        /// <param name="place">The phase, from 0 to 1.</param>
        /// <param name="step">The phase increment per sample.</param>
        double At(double place, double step);
    }

    private readonly struct Sine : IForm
    {
        public double At(double place, double step) => Math.Sin(Math.Tau * place);
    }

    private readonly struct Saw : IForm
    {
        public double At(double place, double step) => 2 * place - 1 - Smooth(place, step);
    }

    private readonly struct Square : IForm
    {
        public double At(double place, double step) =>
            (place < 0.5 ? 1 : -1) + Smooth(place, step) - Smooth((place + 0.5) % 1, step);
    }

    private readonly struct Triangle : IForm
    {
        public double At(double place, double step) => 1 - 4 * Math.Abs((place + 0.25) % 1 - 0.5);
    }

    private static double[] Run<TForm>(double[] hertz, TForm form) where TForm : struct, IForm
    {
        double[] all = new double[hertz.Length];
        double place = 0;
        for (int i = 0; i < all.Length; i++)
        {
            double step = hertz[i] / Sound.Rate;
            all[i] = form.At(place, step);
            place += step;
            if (place >= 1)
                place -= 1;
        }

        return all;
    }

    private static double[] BentSine(double[] hertz, double ratio, double strength, double fall)
    {
        double[] all = new double[hertz.Length];
        double place = 0;
        for (int i = 0; i < all.Length; i++, strength *= fall)
        {
            all[i] = Math.Sin(Math.Tau * place + strength * Math.Sin(Math.Tau * place * ratio));
            place += hertz[i] / Sound.Rate;
        }

        return all;
    }

    /// <summary>Smooths the discontinuity of a saw or square wave over the adjacent samples, to reduce aliasing.</summary>
    public static double Smooth(double place, double step)
    {
        if (place < step)
        {
            place /= step;
            return place + place - place * place - 1;
        }

        if (place > 1 - step)
        {
            place = (place - 1) / step;
            return place * place + place + place + 1;
        }

        return 0;
    }

    /// <summary>A plucked string (Karplus-Strong): a noise burst decaying in a delay line one period long.</summary>
    /// <param name="soft">0 to 1: softens the attack.</param>
    public static double[] Pluck(double hertz, double fall, double soft, int length, SeededRandom chance)
    {
        double delay = Sound.Rate / hertz - 0.5;
        int size = (int)(delay - 0.1);
        double tuning = (1 - (delay - size)) / (1 + (delay - size));
        double[] line = Noise("white", size, chance);
        double low = 0, mean = 0, power = 0;
        for (int i = 0; i < size; i++)
        {
            low += (1 - soft) * (line[i] - low);
            line[i] = low;
            mean += low / size;
        }

        foreach (double v in line)
            power += (v - mean) * (v - mean) / size;
        for (int i = 0; i < size; i++)
            line[i] = (line[i] - mean) * 0.3 / Math.Sqrt(power);

        double[] all = new double[length];
        double keep = Math.Pow(0.001, 1 / (hertz * fall)), last = 0, before = 0, tuned = 0;
        for (int n = 0, i = 0; n < length; n++, i = i + 1 < size ? i + 1 : 0)
        {
            double v = all[n] = line[i];
            double damped = keep * 0.5 * (v + last);
            tuned = tuning * (damped - tuned) + before; // adds the fractional part of the delay
            last = v;
            before = damped;
            line[i] = tuned;
        }

        return all;
    }

    /// <summary>A struck bar, bell or string.</summary>
    /// <param name="modes">Each partial's frequency ratio, amplitude and seconds to decay by 60 dB.</param>
    public static double[] Struck(double[][] modes, double hertz, int length)
    {
        double[] all = new double[length];
        foreach (double[] mode in modes)
        {
            double turn = Math.Tau * hertz * mode[0] / Sound.Rate;
            if (turn > 2.8)
                continue;
            double keep = Sound.Fall(mode[2]);
            double a = 2 * keep * Math.Cos(turn), b = keep * keep, y = mode[1] * keep * Math.Sin(turn), z = 0;
            int end = Math.Min(length, (int)(mode[2] * 1.2 * Sound.Rate));
            for (int i = 0; i < end; i++)
            {
                all[i] += y;
                (y, z) = (a * y - b * z, y);
            }
        }

        return all;
    }
}
