using ContentBuilder.Building;
using ContentBuilder.Tables;

namespace ContentBuilder.Sounds;

/// <summary>Reads "things.tsv": how the states of furniture and fixtures sound.</summary>
internal static class ThingSoundTable
{
    private const string File = "audio/things.tsv";
    private static readonly string[] s_sounds = ["while", "on", "off"];

    public static object[] Read(BuildContext context) =>
        [.. Sheet.Read(context.Content, File, ["state", "of", .. s_sounds]).Rows.Select(row => Read(context, row))];

    private static object Read(BuildContext context, SheetRow row)
    {
        foreach (string column in s_sounds)
            if (row.Has(column))
                context.Need("effect", row[column], File, row.Place);
        return new
        {
            State = row["state"],
            Of = row.Has("of") ? row.List("of") : [],
            While = row["while"],
            On = row["on"],
            Off = row["off"],
        };
    }
}
