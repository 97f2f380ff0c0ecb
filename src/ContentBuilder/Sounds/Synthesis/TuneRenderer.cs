using ContentBuilder.Sounds.Recipes;

namespace ContentBuilder.Sounds.Synthesis;

/// <summary>Renders a tune from its recipe.</summary>
internal sealed class TuneRenderer(RecipeCatalog catalog)
{
    public double[] Render(string name, TuneRecipe tune)
    {
        var chance = new SeededRandom(name);
        double second = 60 / tune.Tempo;
        var made = new Dictionary<(string, int, double, int), double[]>();
        (IReadOnlyList<ScoreNote> notes, double beats) = Score.Of(tune);
        int length = (int)(beats * second * Sound.Rate);
        double[] all = new double[length], wet = new double[length];
        foreach (ScoreNote note in notes)
        {
            Player player = tune.Players[note.Player];
            bool isOffBeat = Math.Abs(note.Beat % 1 - 0.5) < 0.1;
            int at = Math.Max(
                0,
                (int)((note.Beat + (isOffBeat ? tune.Swing : 0)) * second * Sound.Rate + chance.Spread(0.005) * Sound.Rate));
            (string Player, int Note, double Beats, int) key =
                (note.Player, note.Note, note.Beats, (int)(chance.Next() * 2)); // two renderings of each note
            if (!made.TryGetValue(key, out double[]? shape))
                made[key] = shape = Play(player, note, note.Beats * second * player.Hold, chance);

            double gain = player.Gain * note.Strength * (1 + chance.Spread(0.08));
            int end = Math.Min(shape.Length, length - at);
            for (int i = 0; i < end; i++)
            {
                all[at + i] += gain * shape[i];
                wet[at + i] += gain * player.Reverb * shape[i];
            }
        }

        double[] echo = Shaping.Reverb(wet, tune.Reverb[1]);
        const int Fade = Sound.Rate / 2;
        for (int i = 0; i < length; i++)
            all[i] = (all[i] + tune.Reverb[0] * echo[i]) * Math.Min(1, (length - i) / (double)Fade);
        return Finishing.Finish(all, catalog.Classes["music"], isWhole: true, keepEnds: true);
    }

    private double[] Play(Player player, ScoreNote note, double hold, SeededRandom chance)
    {
        var mix = new Mix();
        foreach (Layer layer in catalog.Instruments[player.As])
            mix.Add(LayerRenderer.Render(catalog.Speech, layer, chance, new Stroke(Pitch: 1), Pitch.Hertz(note.Note), hold), 0, 1);
        return mix.Samples.ToArray();
    }
}
