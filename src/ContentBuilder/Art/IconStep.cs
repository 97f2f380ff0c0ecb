using ContentBuilder.Building;
using ContentBuilder.Pictures;
using ContentBuilder.Tables;

namespace ContentBuilder.Art;

/// <summary>All icons of the interface, each under every name that the game knows it by.</summary>
internal sealed class IconStep : IBuildStep
{
    private const string Folder = "art/icons", Names = $"{Folder}/names.tsv";

    /// <summary>Twice the size of the reference interface, so that icons stay sharp on large windows.</summary>
    private const float PixelsPerUnit = 2;

    private static readonly Engine.Rect s_box = new(0, -64, 64, 64);

    public BundleInfo Bundle { get; } = new("icons");

    public IReadOnlyList<string> Inputs => [Folder];

    public void Build(BuildContext context)
    {
        IReadOnlyList<string> files = context.Content.Files($"{Folder}/*.svg");
        ILookup<string, SheetRow> others = Sheet.Read(context.Content, Names, ["name", "icon"])
            .Rows.ToLookup(row => FileOf(row.Text("icon")));
        if (others.FirstOrDefault(rows => !files.Contains(rows.Key)) is { } lost)
            throw lost.First().Fault($"there is no drawing {lost.Key}");

        Parallel.ForEach(files, file =>
        {
            Picture picture = Paint(Drawing.Read(context.Content, file));
            foreach (string name in others[file].Select(row => row.Text("name")).Prepend(Path.GetFileNameWithoutExtension(file)))
                context.AddSprite(name, picture, s_box);
        });
    }

    private static string FileOf(string icon) => $"{Folder}/{icon}.svg";

    private static Picture Paint(Drawing drawing)
    {
        using var painter = new SvgPainter(PixelsPerUnit, drawingUnits: 1);
        return painter.Shell(drawing.Root, SvgPainter.IconInk).Art(drawing.Root).Finish();
    }
}
