using ContentBuilder.Sounds.Recipes;

namespace ContentBuilder.Sounds.Synthesis;

/// <summary>Makes one take of a sound from its recipe.</summary>
internal sealed class SoundRenderer(RecipeCatalog catalog)
{
    /// <summary>One trigger of a layer: its time, pitch offset in semitones, and gain.</summary>
    private readonly record struct Hit(double Second, double Steps, double Gain);

    public double[] Render(string name, SoundRecipe recipe, int take)
    {
        var chance = new SeededRandom($"{name}/{take}");
        double pitch = Math.Pow(2, chance.Spread(recipe.Vary[0]) / 12);
        double bright = 1 + chance.Spread(recipe.Vary[1]);
        double time = 1 + chance.Spread(recipe.Vary[2]);
        int period = recipe.Loop ? (int)(recipe.Len!.Value * Sound.Rate) : 0;
        var stroke = new Stroke(pitch, bright, recipe.Tone == "take" ? take * 12.0 / (recipe.Takes - 1) : 6);
        var mix = new Mix(period);
        foreach (Layer part in recipe.Layers)
        {
            Layer layer = ForTake(part, recipe, take);
            if (recipe.Loop && !layer.IsStruck)
                mix.Add(LayerRenderer.RenderLoop(layer, chance, stroke, period), 0, 1);
            else
                Strike(mix, layer, Hits(layer, recipe.Len ?? 1, chance), recipe.Loop ? 1 : time, stroke, chance);
        }

        Span<double> all = recipe.Reverb is [var share, var seconds] ? Echo(mix, share, seconds, period) : mix.Samples;
        double[] done = Finishing.Finish(all, catalog.Classes[recipe.Class], isWhole: false, recipe.Loop);
        return [.. done, .. new double[(int)(recipe.Rest * Sound.Rate)]];
    }

    private static Layer ForTake(Layer layer, SoundRecipe recipe, int take)
    {
        if (layer.Voice is not null)
            layer = layer with
            {
                Say = recipe.Say?[take % recipe.Say.Length] ?? layer.Say,
                Mood = recipe.Mood?[take % recipe.Mood.Length] ?? layer.Mood,
            };
        return recipe.Phrases is not null && layer.Steps is [0] ? layer with { Steps = recipe.Phrases[take] } : layer;
    }

    private void Strike(Mix mix, Layer layer, List<Hit> hits, double time, Stroke stroke, SeededRandom chance)
    {
        var made = new Dictionary<(int, int), double[]>(); // many hits share a few renderings
        for (int i = 0; i < hits.Count; i++)
        {
            Hit hit = hits[i];
            (int, int) key = (i % layer.Shapes, (int)Math.Round(hit.Steps * 4));
            if (!made.TryGetValue(key, out double[]? shape))
            {
                double up = Math.Pow(2, hit.Steps / 12);
                Stroke higher = stroke with { Pitch = stroke.Pitch * up, Bright = stroke.Bright * up };
                made[key] = shape = LayerRenderer.Render(catalog.Speech, layer, chance, higher);
            }

            mix.Add(shape, (int)(hit.Second * time * Sound.Rate), hit.Gain);
        }
    }

    private static List<Hit> Hits(Layer layer, double length, SeededRandom chance)
    {
        length = layer.For ?? length;
        var times = new List<double>();
        if (layer.Rate is { } rate)
        {
            for (int i = 0; i < (int)Math.Round(rate * length); i++)
                times.Add(chance.Next() * length);
        }
        else if (layer.Every is { } every)
        {
            int count = Math.Max(1, (int)Math.Round(length / every));
            for (int i = 0; i < count; i++)
                times.Add(Math.Max(0, (i + chance.Spread(layer.Jitter)) * length / count));
        }
        else
        {
            times.AddRange(layer.At ?? [0]);
        }

        return [.. times.Select((second, i) => new Hit(second + layer.From,
            layer.Steps[i % layer.Steps.Length] + chance.Spread(layer.Spread[0]),
            layer.Gains[i % layer.Gains.Length] * Math.Pow(10, chance.Spread(layer.Spread[1]) / 20)))];
    }

    /// <summary>Adds reverb. In a loop the tail wraps around to the start.</summary>
    private static Span<double> Echo(Mix mix, double share, double seconds, int period)
    {
        double[] all = period > 0 ? [.. mix.Samples, .. mix.Samples] : [.. mix.Samples, .. new double[(int)(seconds * Sound.Rate)]];
        double[] echo = Shaping.Reverb(all, seconds);
        for (int i = 0; i < all.Length; i++)
            all[i] += share * echo[i];
        return all.AsSpan(period);
    }
}
