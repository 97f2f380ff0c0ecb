using ContentBuilder.Building;
using ContentBuilder.Pictures;
using ContentBuilder.Tables;
using SkiaSharp;

namespace ContentBuilder.Art;

/// <summary>
/// Sprites of small items: "Bugs1" in stores and collections, "Bugs1_lying" where it can be picked up, "Bugs1_held" in somebody's hand.
/// </summary>
internal sealed class GoodsStep : IBuildStep
{
    private const string Folder = "art/goods", World = $"{Folder}/world.tsv", Names = $"{Folder}/names.tsv";

    /// <summary>The drawings of small items fit in a box of this size.</summary>
    private const float Box = 64;

    /// <summary>Longer side of a store image, in pixels.</summary>
    private const int PicturePixels = 192;

    private const float PixelsPerUnit = 4;

    /// <summary>Large images look better with a thinner outline.</summary>
    private const float PictureInk = 1.8f;

    private static readonly string[] s_lying = ["finds", "trash"];

    public BundleInfo Bundle { get; } = new("goods");

    public IReadOnlyList<string> Inputs => [Folder];

    public void Build(BuildContext context)
    {
        var files = context.Content.Files($"{Folder}/*.svg").ToDictionary(file => Path.GetFileNameWithoutExtension(file));
        ILookup<string, SheetRow> others = Sheet.Read(context.Content, Names, ["name", "picture"])
            .Rows.ToLookup(row => Find(files, row, "picture"));
        Parallel.ForEach(files, file =>
            AddPicture(context, file.Value, others[file.Value].Select(row => row.Text("name")).Prepend(file.Key)));

        Parallel.ForEach(Sheet.Read(context.Content, World, ["thing", "width", "y", "x", "shows"]).Rows, row =>
        {
            string file = Find(files, row, row.Has("shows") ? "shows" : "thing");
            Picture picture = InWorld(Drawing.Read(context.Content, file), row);
            if (s_lying.Contains(file.Split('/')[^2]))
                context.AddThing(row["thing"] + "_lying", picture);
            context.AddSprite(row["thing"] + "_held", picture);
        });
    }

    private static string Find(Dictionary<string, string> files, SheetRow row, string column) =>
        files.GetValueOrDefault(row.Text(column)) ?? throw row.Fault($"there is no drawing \"{row[column]}.svg\" in {Folder}");

    private static void AddPicture(BuildContext context, string file, IEnumerable<string> names)
    {
        var drawing = Drawing.Read(context.Content, file);
        using var painter = new SvgPainter(PicturePixels / Math.Max(drawing.ViewBox.Width, drawing.ViewBox.Height), drawingUnits: 1);
        painter.Crop(drawing.ViewBox);
        if (!drawing.HasOwnInk)
            painter.Shell(drawing.Root, PictureInk);
        Picture picture = painter.Art(drawing.Root).Finish();
        foreach (string name in names)
            context.AddSprite(name, picture);
    }

    private static Picture InWorld(Drawing drawing, SheetRow row)
    {
        using var painter = new SvgPainter(PixelsPerUnit);
        float scale = row.Number("width") * 4 / Box;
        float x = row.Has("x") ? row.Number("x") : Box / 2;
        painter.Place(SKMatrix.CreateTranslation(-x, -row.Number("y")).PostConcat(SKMatrix.CreateScale(scale, scale)));
        return painter.Shell(drawing.Root, SvgPainter.IconInk).Art(drawing.Root).Finish();
    }
}
