using System.Collections.Concurrent;
using ContentBuilder.Building;
using ContentBuilder.Sounds.Recipes;
using ContentBuilder.Sounds.Synthesis;
using Engine.Assets;
using Engine.Audio;

namespace ContentBuilder.Sounds;

/// <summary>Makes every clip from its recipe, and the table by which the game plays them.</summary>
internal sealed class SoundStep : IBuildStep
{
    public BundleInfo Bundle { get; } = new("audio");

    public IReadOnlyList<string> Inputs { get; } = ["audio"];

    public void Build(BuildContext context)
    {
        var catalog = new RecipeCatalog(context.Content);
        IReadOnlyList<SoundRow> rows = SoundTable.Read(context.Content, catalog);
        context.AddJson("Audio", SoundTable.ForGame(catalog, rows));
        context.AddJson("ClipSounds", ClipSoundTable.Read(context));
        context.AddJson("ThingSounds", ThingSoundTable.Read(context));
        foreach (SoundRow row in rows)
            foreach (string id in row.Ids)
                context.Define("effect", row.CollectionOf(id));

        // The tunes take longest, so they come first.
        (SoundRow Row, int Take)[] clips = rows.SelectMany(row => row.Ids.Select((_, take) => (Row: row, Take: take)))
            .OrderBy(clip => !catalog.Tunes.ContainsKey(clip.Row.Recipe)).ToArray();
        Parallel.ForEach(Partitioner.Create(clips, loadBalance: true), clip =>
        {
            double[] samples = Render(catalog, clip.Row.Recipe, clip.Take);
            byte[] packed = QoaCodec.Pack(Array.ConvertAll(samples, v => (short)Math.Round(v * 32767)), 1, Sound.Rate);
            context.Add(BundleEntry.Pack(SoundTable.ClipName(clip.Row, clip.Take), AssetTypes.Sound, packed, compress: false));
        });
    }

    internal static double[] Render(RecipeCatalog catalog, string recipe, int take)
    {
        try
        {
            return catalog.Tunes.TryGetValue(recipe, out TuneRecipe? tune)
                ? new TuneRenderer(catalog).Render(recipe, tune)
                : new SoundRenderer(catalog).Render(recipe, catalog.Sounds[recipe], take);
        }
        catch (Exception error) when (error is FormatException or KeyNotFoundException or IndexOutOfRangeException)
        {
            throw new ContentException("audio/recipes", recipe, error.Message);
        }
    }
}
