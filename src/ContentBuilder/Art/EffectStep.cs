using ContentBuilder.Building;
using ContentBuilder.Pictures;
using ContentBuilder.Tables;

namespace ContentBuilder.Art;

/// <summary>Short world effects and precipitation: one drawing each, with a group for every frame.</summary>
/// <param name="name">The name of the bundle and of its folder in "art".</param>
/// <param name="prefix">The prefix of the names of its sprites and its index.</param>
/// <param name="hasInk">Whether the sprites get an outline.</param>
internal sealed class EffectStep(string name, string prefix, bool hasInk = true) : IBuildStep
{
    private const float PixelsPerUnit = 3;

    private string Index => $"{prefix}Films";

    private string Folder => $"art/{name}";

    public BundleInfo Bundle { get; } = new(name);

    public IReadOnlyList<string> Inputs => [Folder];

    public void Build(BuildContext context)
    {
        var files = context.Content.Files($"{Folder}/*.svg").ToDictionary(file => Path.GetFileNameWithoutExtension(file));
        IReadOnlyList<SheetRow> speeds = Sheet.Read(context.Content, $"{Folder}/speeds.tsv", ["name", "speed", "shines"]).Rows;
        if (speeds.FirstOrDefault(row => !files.ContainsKey(row.Text("name"))) is { } lost)
            throw lost.Fault($"there is no drawing {Folder}/{lost["name"]}.svg");
        context.AddJson(Index, files.Select(file =>
        {
            SheetRow? row = speeds.FirstOrDefault(row => row["name"] == file.Key);
            return new
            {
                key = file.Key,
                framesPerSecond = row?.Number("speed") ?? 0,
                shines = row?.Flag("shines") ?? false,
                frames = Frames(context, Drawing.Read(context.Content, file.Value), file.Key),
            };
        }));
    }

    private List<string> Frames(BuildContext context, Drawing drawing, string key)
    {
        var sprites = new List<string>();
        for (int i = 0; drawing.Has($"frame-{i}"); i++)
        {
            using var painter = new SvgPainter(PixelsPerUnit);
            SvgElement frame = drawing.Group($"frame-{i}");
            sprites.Add($"{prefix}_{key}_{i}");
            context.AddSprite(sprites[^1], (hasInk ? painter.Shell(frame, SvgPainter.ThingInk) : painter).Art(frame).Finish());
        }

        return sprites.Count > 0 ? sprites : throw new ContentException(drawing.File, "", "there is no group \"frame-0\"");
    }
}
