using ContentBuilder.Sounds.Recipes;

namespace ContentBuilder.Sounds.Synthesis;

/// <summary>Gibberish voices by formant synthesis: a buzz and breath noise, filtered by resonators.</summary>
internal static class Speech
{
    /// <param name="tone">From 0, deep, to 12, high.</param>
    public static double[] Speak(SpeechCatalog catalog, Layer layer, double tone, SeededRandom chance)
    {
        Mood mood = catalog.Moods[layer.Mood ?? "calm"];
        Mood calm = catalog.Moods["calm"];
        double[] voice = catalog.Voices[layer.Voice!];
        double pitch = voice[0] * Math.Pow(2, (tone - 6) * 0.6 / 12);
        double size = voice[1] * (1 + (tone - 6) * 0.008);
        (List<Segment> segments, List<double> stresses) = Spell(catalog, layer.Say!, layer.Speed ?? mood.Speed ?? calm.Speed ?? 1);
        double end = segments.Sum(segment => segment.Seconds);

        int length = (int)((end + 0.11) * Sound.Rate);
        double[] formant1 = Glide(segment => segment.Formant1), formant2 = Glide(segment => segment.Formant2);
        double[] formant3 = Glide(segment => segment.Formant3), hissPitch = Glide(segment => segment.HissPitch);
        double[] voicing = Glide(segment => segment.Voice, fadesOut: true), breath = Glide(segment => segment.Breath, fadesOut: true);
        double[] hiss = Glide(segment => segment.Hiss, fadesOut: true);
        double[] melody = new Curve([.. (layer.Melody ?? mood.Melody ?? calm.Melody!).Select(p => (p[0] * end, p[1]))]).Draw(length);
        double shake = layer.Shake ?? mood.Shake ?? calm.Shake ?? 0, air = layer.Breath ?? mood.Breath ?? calm.Breath ?? 0;
        double soft = 1 - Math.Exp(-Math.Tau * (layer.Bright ?? mood.Bright ?? calm.Bright ?? 6500) / Sound.Rate);

        double[] white = Sources.Noise("white", length, chance);
        double[] all = new double[length];
        var mouth = new Resonator[6];
        double place = 0, drift = 0, low = 0, step = 0, hissBefore = 0;
        for (int i = 0; i < length; i++)
        {
            if (i % 64 == 0)
            {
                double now = i / (double)Sound.Rate;
                drift = 0.9 * drift + chance.Spread(0.08);
                double steps = melody[i] + drift + shake * Math.Sin(Math.Tau * 6.5 * now)
                    + stresses.Sum(s => 2.2 * Math.Exp(-Math.Pow((now - s - 0.07) / 0.07, 2)));
                step = pitch * Math.Pow(2, steps / 12) / Sound.Rate;
                mouth[0].Tune(Math.Max(formant1[i] * size, step * Sound.Rate * 0.9), 90);
                mouth[1].Tune(formant2[i] * size, 110);
                mouth[2].Tune(formant3[i] * size, 170);
                mouth[3].Tune(3400 * size, 260);
                mouth[4].Tune(4300 * size, 350);
                mouth[5].Tune(hissPitch[i] == 0 ? 4000 : hissPitch[i], 1400);
            }

            double voiced = voicing[i];
            double source = (2 * place - 1 - Sources.Smooth(place, step)) * voiced + white[i] * (breath[i] + air * voiced * (1 - place));
            place = (place + step) % 1;
            low += soft * (source - low);
            double v = low;
            for (int j = 0; j < 5; j++)
                v = mouth[j].Next(v);
            double hissing = mouth[5].Next(white[i] * hiss[i]);
            all[i] = v + 0.5 * (hissing - hissBefore);
            hissBefore = hissing;
        }

        return all;

        double[] Glide(Func<Segment, double> value, bool fadesOut = false) => Interpolate(segments, value, fadesOut).Draw(length);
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

    /// <summary>The curve of one value, which is steady within a segment and glides to the next.</summary>
    private static Curve Interpolate(List<Segment> segments, Func<Segment, double> value, bool fadesOut)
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
