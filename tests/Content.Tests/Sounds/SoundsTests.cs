using ContentBuilder.Building;
using ContentBuilder.Scenes;
using ContentBuilder.Sounds;
using ContentBuilder.Sounds.Recipes;
using ContentBuilder.Sounds.Synthesis;
using Engine.Audio;

namespace Content.Tests.Sounds;

public sealed class SoundsTests
{
    private static readonly ContentFolder s_content = new(Path.Combine(Root(AppContext.BaseDirectory), "content"));

    private static string Root(string folder) =>
        File.Exists(Path.Combine(folder, "Hearthvale.slnx")) ? folder : Root(Path.GetDirectoryName(folder)!);

    [Fact]
    public void Every_clip_is_as_loud_as_its_class_and_has_no_click()
    {
        var catalog = new RecipeCatalog(s_content);
        IEnumerable<(SoundRow Row, int Take)> clips = SoundTable.Read(s_content, catalog)
            .SelectMany(row => row.Ids.Select((_, take) => (Row: row, Take: take)));
        string[] faults = clips.AsParallel()
            .SelectMany(clip =>
                Faults(catalog, clip.Row.Recipe, clip.Take).Select(fault => $"{SoundTable.ClipName(clip.Row, clip.Take)}: {fault}"))
            .ToArray();
        Assert.Empty(faults);
    }

    [Fact]
    public void Whatever_answers_a_click_on_an_attraction_comes_to_its_end()
    {
        var catalog = new RecipeCatalog(s_content);
        IEnumerable<string> ending = from row in SoundTable.Read(s_content, catalog)
                                     where catalog.Sounds.GetValueOrDefault(row.Recipe) is { Loop: false }
                                     select row.Collection;
        string[] answers =
        [
            .. from file in s_content.Files("scenes/*.json")
               where file.Contains("/rooms/", StringComparison.Ordinal)
               from fixture in s_content.ReadJson<RoomFile>(file).Fixtures
               let sound = fixture.Node?.Sound ?? ""
               where sound.Length > 0
               select sound,
        ];

        Assert.NotEmpty(answers);
        Assert.Empty(answers.Except(ending));
    }

    private static IEnumerable<string> Faults(RecipeCatalog catalog, string recipe, int take)
    {
        double[] made = SoundStep.Render(catalog, recipe, take);
        double[] all = Heard(made);
        bool isTune = catalog.Tunes.ContainsKey(recipe);
        SoundRecipe? sound = catalog.Sounds.GetValueOrDefault(recipe);
        double off = Loudness.Of(all, isTune) - catalog.Classes[sound?.Class ?? "music"];
        if (Math.Abs(off) > 3)
            yield return $"{off:+0.0;-0.0} dB from its class";
        if (all.Max(Math.Abs) > 0.9)
            yield return "too near to clipping";
        if (sound?.Loop == true)
        {
            if (SeamRoughness(all) > 1.5)
                yield return "a click where the loop begins anew";
        }
        else if (Math.Max(Math.Abs(made[0]), Math.Abs(made[^1])) > 0.002)
        {
            yield return "doesn't begin and end in silence";
        }
        else if (Array.FindIndex(all, v => Math.Abs(v) > 0.003) > 0.06 * Sound.Rate)
        {
            yield return "begins late";
        }
    }

    /// <summary>The clip as players hear it, including compression artefacts.</summary>
    private static double[] Heard(double[] samples)
    {
        byte[] packed = QoaCodec.Pack(Array.ConvertAll(samples, v => (short)Math.Round(v * 32767)), 1, Sound.Rate);
        QoaCodec.Format format = QoaCodec.Read(packed);
        double[] all = new double[format.Length];
        short[] part = new short[QoaCodec.PartLength];
        for (int i = 0, done = 0; done < all.Length; i++)
        {
            int length = QoaCodec.Unpack(packed, format, i, part);
            for (int j = 0; j < length; j++)
                all[done++] = part[j] / 32768.0;
        }

        return all;
    }

    /// <summary>The curvature at the loop seam, relative to the 99.9th percentile of the rest.</summary>
    private static double SeamRoughness(double[] all)
    {
        double Bend(int i) => Math.Abs(all[i] - 2 * all[(i + all.Length - 1) % all.Length] + all[(i + all.Length - 2) % all.Length]);
        double usual = Enumerable.Range(2, all.Length - 2).Select(Bend).Order().ElementAt((int)(all.Length * 0.999) - 2);
        return Math.Max(Bend(0), Bend(1)) / (usual + 1e-4);
    }

    [Theory]
    [InlineData("", "", null)]
    [InlineData("tap\tTap", "tip\tTap", "audio/sounds.tsv, line 2: there is no recipe \"tip\"")]
    [InlineData("Tap\tTap", "Tap, Tap_2\tTap", "audio/sounds.tsv, line 2: \"tap\" has 1 takes, but 2 ids")]
    [InlineData("SC_UI", "SC_IU", "audio/sounds.tsv, line 2: there is no pool \"SC_IU\"")]
    [InlineData("note\n", "note\nplay\tDrum\t\tTap\t\n", "audio/clip-events.tsv, line 2: there is no object type \"Drum\"")]
    [InlineData("\"takes\"", "\"tokes\"", "audio/recipes/some.json, tap: Could not find member 'tokes'")]
    [InlineData("\"class\": \"small\"", "\"class\": \"smol\"", "audio/recipes/some.json, tap: classes.json has no class \"smol\"")]
    [InlineData("\"f\": \"C4\"", "\"f\": \"H4\"", "audio/recipes/some.json, tap: \"H4\" is no note")]
    [InlineData("\"osc\": \"sine\"", "\"osc\": \"sinus\"", "audio/recipes, tap: there is no \"osc\" named \"sinus\"")]
    [InlineData("C4:2 D4:2", "C4:2 D4", "audio/recipes, tune-a: the melody of \"horn\" has 3 beats")]
    public void Errors_are_reported_with_their_location(string right, string wrong, string? fault)
    {
        DirectoryInfo folder = Directory.CreateTempSubdirectory();
        try
        {
            void Write(string name, string text) =>
                File.WriteAllText(Path.Combine(folder.FullName, "audio", name), right.Length > 0 ? text.Replace(right, wrong) : text);
            Directory.CreateDirectory(Path.Combine(folder.FullName, "audio/recipes"));
            Write("classes.json", """{"small": -31, "music": -25}""");
            Write("recipes/speech.json", "{}");
            Write("clip-events.tsv", "event\tof\tonly in clips\tsounds\tnote\n");
            Write("things.tsv", "state\tof\twhile\ton\toff\n");
            Write("recipes/instruments.json", """{"horn": [{"osc": "saw"}]}""");
            Write(
                "recipes/some.json",
                """{"tap": {"class": "small", "takes": 1, "layers": [{"osc": "sine", "f": "C4", "env": [0.01, 0.1]}]}}""");
            Write("recipes/tune-a.json", """
                {"title": "A", "tempo": 120, "players": {"horn": {"as": "horn"}}, "form": ["A"],
                 "parts": {"A": {"chords": "C", "tracks": [{"play": "horn", "notes": "C4:2 D4:2"}]}}}
                """);
            Write("sounds.tsv", "recipe\tids\tcollection\tpool\tvolume\tpitch\tpriority\twhere\n"
                + "tap\tTap\tTap\tSC_UI\t0.9-1\t1\t5\tbuttons\ntune-a\tMusicA\t-\tSC_MUSIC\t1\t1\t5\thouses\n");

            BuildResult result =
                new Builder(new ContentFolder(folder.FullName), Path.Combine(folder.FullName, "built"), [new SoundStep()]).Build();
            Assert.Equal(fault is null ? 0 : 1, result.Problems.Count);
            Assert.All(result.Problems, problem => Assert.StartsWith(fault!, problem, StringComparison.Ordinal));
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }
}
