using ContentBuilder.Sounds.Recipes;

namespace ContentBuilder.Sounds.Synthesis;

/// <summary>Gibberish voices by formant synthesis: a buzz and breath noise, filtered by resonators.</summary>
internal static class Speech
{
    /// <summary>Samples between two changes of pitch and formants.</summary>
    private const int Block = 64;

    /// <param name="tone">From 0, deep, to 12, high.</param>
    public static double[] Speak(SpeechCatalog catalog, Layer layer, double tone, SeededRandom chance)
    {
        Mood manner = MannerOf(catalog, layer);
        double[] voice = catalog.Voices[layer.Voice!];
        double pitch = voice[0] * Math.Pow(2, (tone - 6) * 0.6 / 12), size = voice[1] * (1 + (tone - 6) * 0.008);
        (List<Segment> segments, List<double> stresses) = Spell(catalog, layer.Say!, manner.Speed ?? 1);
        double seconds = segments.Sum(segment => segment.Seconds);
        int length = (int)((seconds + 0.11) * Sound.Rate);
        double[] white = Sources.Noise("white", length, chance);
        double[] melody = new Curve([.. manner.Melody!.Select(p => (p[0] * seconds, p[1]))]).Draw(length);
        double[] steps = Intone(pitch, melody, stresses, manner.Shake ?? 0, chance);
        return Synthesize(new Articulation(segments, length), steps, white, manner, size);
    }

    /// <summary>The layer's own settings, then those of its mood, then those of "calm".</summary>
    private static Mood MannerOf(SpeechCatalog catalog, Layer layer)
    {
        Mood mood = catalog.Moods[layer.Mood ?? "calm"], calm = catalog.Moods["calm"];
        return new Mood
        {
            Speed = layer.Speed ?? mood.Speed ?? calm.Speed,
            Bright = layer.Bright ?? mood.Bright ?? calm.Bright,
            Breath = layer.Breath ?? mood.Breath ?? calm.Breath,
            Shake = layer.Shake ?? mood.Shake ?? calm.Shake,
            Melody = layer.Melody ?? mood.Melody ?? calm.Melody,
        };
    }

    /// <returns>For each block, by how much of a wave a sample is after the last one. Stressed syllables are higher.</returns>
    private static double[] Intone(double pitch, double[] melody, List<double> stresses, double shake, SeededRandom chance)
    {
        double[] steps = new double[(melody.Length + Block - 1) / Block];
        double drift = 0;
        for (int block = 0; block < steps.Length; block++)
        {
            double now = block * Block / (double)Sound.Rate;
            drift = 0.9 * drift + chance.Spread(0.08);
            double semitones = melody[block * Block] + drift + shake * Math.Sin(Math.Tau * 6.5 * now)
                + stresses.Sum(s => 2.2 * Math.Exp(-Math.Pow((now - s - 0.07) / 0.07, 2)));
            steps[block] = pitch * Math.Pow(2, semitones / 12) / Sound.Rate;
        }

        return steps;
    }

    /// <param name="size">Multiplies the formants: a smaller head has higher ones.</param>
    private static double[] Synthesize(Articulation mouth, double[] steps, double[] white, Mood manner, double size)
    {
        double air = manner.Breath ?? 0, soft = 1 - Math.Exp(-Math.Tau * (manner.Bright ?? 6500) / Sound.Rate);
        double[] all = new double[white.Length];
        var throat = new Resonator[5];
        var teeth = new Resonator();
        double place = 0, low = 0, hissBefore = 0;
        for (int i = 0; i < all.Length; i++)
        {
            double step = steps[i / Block];
            if (i % Block == 0)
            {
                throat[0].Tune(Math.Max(mouth.Formant1[i] * size, step * Sound.Rate * 0.9), 90);
                throat[1].Tune(mouth.Formant2[i] * size, 110);
                throat[2].Tune(mouth.Formant3[i] * size, 170);
                throat[3].Tune(3400 * size, 260);
                throat[4].Tune(4300 * size, 350);
                teeth.Tune(mouth.HissPitch[i] == 0 ? 4000 : mouth.HissPitch[i], 1400);
            }

            double voiced = mouth.Voice[i];
            double buzz = 2 * place - 1 - Sources.Smooth(place, step);
            double source = buzz * voiced + white[i] * (mouth.Breath[i] + air * voiced * (1 - place));
            place = (place + step) % 1;
            low += soft * (source - low);
            double v = low;
            for (int j = 0; j < throat.Length; j++)
                v = throat[j].Next(v);
            double hissing = teeth.Next(white[i] * mouth.Hiss[i]);
            all[i] = v + 0.5 * (hissing - hissBefore);
            hissBefore = hissing;
        }

        return all;
    }

    /// <summary>Turns the characters into segments, and finds the seconds at which stressed syllables begin.</summary>
    private static (List<Segment> Segments, List<double> Stresses) Spell(SpeechCatalog catalog, string text, double speed)
    {
        var segments = new List<Segment>();
        var stresses = new List<double>();
        foreach (char sign in text)
            if (sign == ':') // lengthens the previous sound
                segments[^1] = segments[^1] with { Seconds = segments[^1].Seconds * 1.9 };
            else if (sign == '\'')
                stresses.Add(segments.Sum(segment => segment.Seconds));
            else if (!catalog.Sounds.TryGetValue(sign, out double[][]? parts))
                throw new FormatException($"speech.json has no sound for '{sign}' in \"{text}\"");
            else
            {
                segments.AddRange(parts.Select(Segment.Read));
                segments[^1] = segments[^1] with { Seconds = segments[^1].Seconds / speed };
            }

        for (int i = segments.Count - 2; i >= 0; i--)
            segments[i] = segments[i].Before(segments[i + 1]);
        return (segments, stresses);
    }

    /// <summary>One formant filter.</summary>
    private struct Resonator
    {
        private double _a, _b, _c, _y, _z;

        public void Tune(double hertz, double width)
        {
            _c = -Math.Exp(-Math.Tau * width / Sound.Rate);
            _b = 2 * Math.Exp(-Math.PI * width / Sound.Rate) * Math.Cos(Math.Tau * hertz / Sound.Rate);
            _a = 1 - _b - _c;
        }

        public double Next(double v)
        {
            v = _a * v + _b * _y + _c * _z;
            _z = _y;
            return _y = v;
        }
    }
}
