using ContentBuilder.Sounds.Recipes;

namespace ContentBuilder.Sounds.Synthesis;

/// <summary>Renders a tune from its recipe.</summary>
internal sealed class TuneRenderer(RecipeCatalog book)
{
    public double[] Render(string name, TuneRecipe tune)
    {
        var chance = new SeededRandom(name);
        var second = 60 / tune.Tempo;
        var made = new Dictionary<(string, int, double, int), double[]>();
        var (notes, beats) = Score.Of(tune);
        var length = (int)(beats * second * Sound.Rate);
        double[] all = new double[length], wet = new double[length];
        foreach (var note in notes)
        {
            var player = tune.Players[note.Player];
            var isOffBeat = Math.Abs(note.Beat % 1 - 0.5) < 0.1;
            var at = Math.Max(
                0,
                (int)((note.Beat + (isOffBeat ? tune.Swing : 0)) * second * Sound.Rate + chance.Spread(0.005) * Sound.Rate));
            var key = (note.Player, note.Note, note.Beats, (int)(chance.Next() * 2)); // two renderings of each note
            if (!made.TryGetValue(key, out var shape))
                made[key] = shape = Play(player, note, note.Beats * second * player.Hold, chance);

            var gain = player.Gain * note.Strength * (1 + chance.Spread(0.08));
            var end = Math.Min(shape.Length, length - at);
            for (var i = 0; i < end; i++)
            {
                all[at + i] += gain * shape[i];
                wet[at + i] += gain * player.Reverb * shape[i];
            }
        }

        var echo = Shaping.Reverb(wet, tune.Reverb[1]);
        const int Fade = Sound.Rate / 2;
        for (var i = 0; i < length; i++)
            all[i] = (all[i] + tune.Reverb[0] * echo[i]) * Math.Min(1, (length - i) / (double)Fade);
        return Finishing.Finish(all, book.Classes["music"], isWhole: true, keepEnds: true);
    }

    private double[] Play(Player player, ScoreNote note, double hold, SeededRandom chance)
    {
        var mix = new Mix();
        foreach (var layer in book.Instruments[player.As])
            mix.Add(LayerRenderer.Render(book.Speech, layer, chance, new Stroke(Pitch: 1), Pitch.Hertz(note.Note), hold), 0, 1);
        return mix.Samples.ToArray();
    }
}
