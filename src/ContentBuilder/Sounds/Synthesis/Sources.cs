namespace ContentBuilder.Sounds.Synthesis;

/// <summary>What sounds by itself: noise, waves, strings and struck things.</summary>
internal static class Sources
{
    public static bool IsNoise(string kind) => kind is "white" or "pink" or "brown";

    public static double[] Noise(string kind, int length, SeededRandom chance)
    {
        var all = new double[length];
        double a = 0, b = 0, c = 0;
        for (var i = 0; i < length; i++)
        {
            var white = chance.Noise();
            switch (kind)
            {
                case "pink": // three smoothers side by side fall by nearly 3 dB an octave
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
    /// <param name="modulation">For sines: ratio, strength and fall of a second sine that bends the first.</param>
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
        /// <param name="place">From 0 to 1 within the wave.</param>
        /// <param name="step">How far the place moves with each sample.</param>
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
        var all = new double[hertz.Length];
        double place = 0;
        for (var i = 0; i < all.Length; i++)
        {
            var step = hertz[i] / Sound.Rate;
            all[i] = form.At(place, step);
            place += step;
            if (place >= 1)
                place -= 1;
        }

        return all;
    }

    private static double[] BentSine(double[] hertz, double ratio, double strength, double fall)
    {
        var all = new double[hertz.Length];
        double place = 0;
        for (var i = 0; i < all.Length; i++, strength *= fall)
        {
            all[i] = Math.Sin(Math.Tau * place + strength * Math.Sin(Math.Tau * place * ratio));
            place += hertz[i] / Sound.Rate;
        }

        return all;
    }

    /// <summary>Rounds the step of a saw or square over the sample on each side of it, else it would hiss.</summary>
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

    /// <summary>A plucked string: a burst of noise that runs round in a loop as long as one wave and wears off.</summary>
    /// <param name="soft">0 to 1: takes the edge off the finger.</param>
    public static double[] Pluck(double hertz, double fall, double soft, int length, SeededRandom chance)
    {
        var delay = Sound.Rate / hertz - 0.5;
        var size = (int)(delay - 0.1);
        var tuning = (1 - (delay - size)) / (1 + (delay - size));
        var line = Noise("white", size, chance);
        double low = 0, mean = 0, power = 0;
        for (var i = 0; i < size; i++)
        {
            low += (1 - soft) * (line[i] - low);
            line[i] = low;
            mean += low / size;
        }

        foreach (var v in line)
            power += (v - mean) * (v - mean) / size;
        for (var i = 0; i < size; i++)
            line[i] = (line[i] - mean) * 0.3 / Math.Sqrt(power);

        var all = new double[length];
        double keep = Math.Pow(0.001, 1 / (hertz * fall)), last = 0, before = 0, tuned = 0;
        for (int n = 0, i = 0; n < length; n++, i = i + 1 < size ? i + 1 : 0)
        {
            var v = all[n] = line[i];
            var damped = keep * 0.5 * (v + last);
            tuned = tuning * (damped - tuned) + before; // delays by the part of a sample that the line lacks
            last = v;
            before = damped;
            line[i] = tuned;
        }

        return all;
    }

    /// <summary>A struck bar, bell or string.</summary>
    /// <param name="modes">Each tone's ratio to the pitch, loudness and seconds to fall by 60 dB.</param>
    public static double[] Struck(double[][] modes, double hertz, int length)
    {
        var all = new double[length];
        foreach (var mode in modes)
        {
            var turn = Math.Tau * hertz * mode[0] / Sound.Rate;
            if (turn > 2.8)
                continue;
            var keep = Sound.Fall(mode[2]);
            double a = 2 * keep * Math.Cos(turn), b = keep * keep, y = mode[1] * keep * Math.Sin(turn), z = 0;
            var end = Math.Min(length, (int)(mode[2] * 1.2 * Sound.Rate));
            for (var i = 0; i < end; i++)
            {
                all[i] += y;
                (y, z) = (a * y - b * z, y);
            }
        }

        return all;
    }
}
