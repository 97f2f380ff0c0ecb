extern alias Game;

using ContentBuilder.Building;
using ContentBuilder.Tables;

namespace ContentBuilder.Sounds;

/// <summary>Reads "clip-events.tsv": how the events in people's and pets' clips sound.</summary>
internal static class ClipSoundTable
{
    private const string File = "audio/clip-events.tsv", Silence = "-";
    private static readonly HashSet<string> s_figures = ["persons", "pets", "Baby", .. Enum.GetNames<Game::PetType>()];

    public static object[] Read(BuildContext context) =>
        [.. Sheet.Read(context.Content, File, ["event", "of", "only in clips", "sounds", "note"]).Rows.Select(row => Read(context, row))];

    private static object Read(BuildContext context, SheetRow row)
    {
        string[] sounds = row["sounds"] == Silence ? [] : row.Text("sounds").Split(", ");
        foreach (string sound in sounds)
            context.Need("effect", sound, File, row.Place);
        if (!s_figures.Contains(row.Text("of")))
            context.Need("object type", row["of"], File, row.Place);
        return new
        {
            Event = row.Text("event"),
            Of = row.Text("of"),
            Clips = row["only in clips"],
            Sounds = sounds,
            IsSingle = row["note"].StartsWith("once", StringComparison.Ordinal),
            IsStroke = row["note"].StartsWith("each stroke", StringComparison.Ordinal),
            IsByFloor = row["note"].StartsWith("by the floor", StringComparison.Ordinal),
            NeedsHardFloor = row["note"].StartsWith("on hard floors", StringComparison.Ordinal),
            IsOfSomeAdults = row["note"].StartsWith("some adults", StringComparison.Ordinal),
        };
    }
}
