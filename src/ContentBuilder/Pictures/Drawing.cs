using ContentBuilder.Building;
using SkiaSharp;

namespace ContentBuilder.Pictures;

/// <summary>An SVG file, read once. Its groups can be painted one by one, all around the same origin.</summary>
public sealed class Drawing
{
    private readonly Dictionary<string, SvgElement> _byId = new(StringComparer.Ordinal);

    internal Drawing(string file, SvgElement root, SKRect viewBox)
    {
        File = file;
        Root = root;
        ViewBox = viewBox;
        foreach (SvgElement shape in root.WithDescendants().Where(shape => shape.Id.Length > 0))
            _byId.TryAdd(shape.Id, shape);
    }

    public string File { get; }

    public SvgElement Root { get; }

    public SKRect ViewBox { get; }

    /// <summary>Whether the drawing itself specifies which groups get an outline.</summary>
    public bool HasOwnInk => Root.WithDescendants().Any(shape => shape.OwnInk is not null);

    public static Drawing Read(ContentFolder content, string file) =>
        SvgReader.Read(file, content.ReadText(file));

    public bool Has(string id) => _byId.ContainsKey(id);

    public SvgElement? Find(string id) => _byId.GetValueOrDefault(id);

    /// <summary>The group of that name; a missing one stops the build.</summary>
    public SvgElement Group(string id) =>
        Find(id) ?? throw new ContentException(File, "", $"there is no group \"{id}\"");
}
