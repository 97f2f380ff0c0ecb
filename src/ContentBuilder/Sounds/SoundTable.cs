using System.Globalization;
using ContentBuilder.Building;
using ContentBuilder.Sounds.Recipes;

namespace ContentBuilder.Sounds;

/// <summary>One line of "sounds.tsv": how the game plays the takes of a recipe.</summary>
/// <param name="Ids">One for each take, in order.</param>
/// <param name="Collection">The name under which a take is picked at random; "-" for music, "own" for one collection per id.</param>
internal sealed record SoundRow(
    int Line,
    string Recipe,
    string[] Ids,
    string Collection,
    string Pool,
    (float Min, float Max) Volume,
    (float Min, float Max) Pitch,
    int Priority)
{
    public string CollectionOf(string id) => Collection switch { "-" => "", "own" => id, _ => Collection };
}

internal static class SoundTable
{
    private const string File = "audio/sounds.tsv";

    /// <summary>What is seen at the edge of the usual view is heard from there by three fifths, and by less from farther away.</summary>
    private const float DropoffPanning = 12;

    /// <summary>Farther away the middle grows until it is wider than the view; this leaves none.</summary>
    private const float DropatPanning = -10;

    private static readonly string[] s_pools = ["SC_MUSIC", "SC_UI", "SC_ALERT", "SC_NORMAL", "SC_AMBIANT"];

    public static IReadOnlyList<SoundRow> Read(ContentFolder content, RecipeCatalog catalog)
    {
        string[] lines = content.ReadText(File).TrimEnd('\n').Split('\n');
        SoundRow[] rows = lines.Skip(1).Select((line, i) => ReadRow(i + 2, line.Split('\t'))).ToArray();
        var takes = catalog.Sounds.ToDictionary(p => p.Key, p => p.Value.Takes);
        foreach (string tune in catalog.Tunes.Keys)
            takes.Add(tune, 1);

        foreach (SoundRow row in rows)
            if (!takes.TryGetValue(row.Recipe, out int count))
                throw Fault(row.Line, $"there is no recipe \"{row.Recipe}\"");
            else if (row.Ids.Length != count)
                throw Fault(row.Line, $"\"{row.Recipe}\" has {count} takes, but {row.Ids.Length} ids");
        if (rows.SelectMany(row => row.Ids, (row, id) => (row, id))
            .GroupBy(p => p.id)
            .FirstOrDefault(group => group.Count() > 1) is { } twice)
            throw Fault(twice.Last().row.Line, $"the id \"{twice.Key}\" is there twice");
        if (takes.Keys.Except(rows.Select(row => row.Recipe)).FirstOrDefault() is { } unused)
            throw new ContentException(File, "", $"the recipe \"{unused}\" has no line");
        return rows;
    }

    /// <summary>The table by which the game finds its sounds.</summary>
    public static object ForGame(RecipeCatalog catalog, IEnumerable<SoundRow> rows) => new
    {
        def = rows.SelectMany(row => row.Ids.Select((id, take) => new
        {
            id,
            name = catalog.Tunes.TryGetValue(row.Recipe, out TuneRecipe? tune) ? tune.Title : id,
            FilePath = "Audio/" + ClipName(row, take),
            Music = tune is not null,
            Collection = PoolOf(row),
            EffectCollection = row.CollectionOf(id),
            MinimumVolume = row.Volume.Min,
            MaximumVolume = row.Volume.Max,
            MinimumPitch = row.Pitch.Min,
            MaximumPitch = row.Pitch.Max,
            DropoffPanning,
            DropatPanning,
            row.Priority,
            Loop = tune is null && catalog.Sounds[row.Recipe].Loop,
        })),
    };

    /// <summary>Clips are named after recipes: some ids differ only in case.</summary>
    public static string ClipName(SoundRow row, int take) => row.Ids.Length > 1 ? $"{row.Recipe}-{take + 1}" : row.Recipe;

    private static int PoolOf(SoundRow row) => Array.IndexOf(s_pools, row.Pool);

    private static SoundRow ReadRow(int line, string[] cells)
    {
        if (cells.Length != 8)
            throw Fault(line, $"{cells.Length} columns instead of 8");
        if (!s_pools.Contains(cells[3]))
            throw Fault(line, $"there is no pool \"{cells[3]}\"; use one of {string.Join(", ", s_pools)}");
        return new SoundRow(line, cells[0], cells[1].Split(", "), cells[2], cells[3], Range(line, cells[4]), Range(line, cells[5]),
            int.TryParse(cells[6], out int priority) ? priority : throw Fault(line, $"\"{cells[6]}\" is no priority"));
    }

    private static (float, float) Range(int line, string text)
    {
        string[] ends = text.Split('-');
        return float.TryParse(ends[0], CultureInfo.InvariantCulture, out float min)
            && float.TryParse(ends[^1], CultureInfo.InvariantCulture, out float max)
            ? (min, max)
            : throw Fault(line, $"\"{text}\" is no number and no range like 0.9-1");
    }

    private static ContentException Fault(int line, string problem) => new(File, $"line {line}", problem);
}
