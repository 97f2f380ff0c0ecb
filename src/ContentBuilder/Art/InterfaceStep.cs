using ContentBuilder.Building;
using ContentBuilder.Pictures;
using SkiaSharp;

namespace ContentBuilder.Art;

/// <summary>Larger drawings of the interface, each known by the name of its file.</summary>
internal sealed class InterfaceStep : IBuildStep
{
    private const string Folder = "art/interface";

    /// <summary>The longer side of the largest sprites, in pixels. Smaller drawings get two pixels to a unit.</summary>
    private const float LargestSide = 1900;

    public BundleInfo Bundle { get; } = new("interface");

    public IReadOnlyList<string> Inputs => [Folder];

    public void Build(BuildContext context) => Parallel.ForEach(context.Content.Files($"{Folder}/*.svg"), file =>
    {
        var drawing = Drawing.Read(context.Content, file);
        SKRect box = drawing.ViewBox;
        float scale = MathF.Min(2, LargestSide / MathF.Max(box.Width, box.Height));
        using var painter = new SvgPainter(scale, drawingUnits: 1);
        context.AddSprite(
            Path.GetFileNameWithoutExtension(file),
            painter.Crop(box).Art(drawing.Root).Finish(),
            new Engine.Rect(box.Left, -box.Bottom, box.Width, box.Height));
    });
}
