using ContentBuilder.Pictures;

namespace ContentBuilder.Art;

/// <summary>
/// Bakes a thing that persons can be inside of: the whole with its ink line, its layers one by one,
/// and its states, cut so that they fit onto the whole as well as between the layers.
/// </summary>
internal sealed class LayeredThing(Drawing drawing, IReadOnlyList<string> layers, Look look, float pixelsPerUnit)
{
    /// <summary>How strongly a layer is outlined where it covers a person.</summary>
    private const float ContactOpacity = .45f, ContactInk = 2.4f;

    /// <summary>True: every layer has a line of its own, also where it touches the layer behind.</summary>
    public bool OutlinesLayers { get; init; }

    public Picture Shadow(float scale = 1) => Paint(p => p.Art(drawing.Group("shadow")), scale);

    public Picture Whole() => Paint(p =>
    {
        if (!OutlinesLayers)
            Ink(p, layers);
        foreach (var layer in layers)
            PaintLayer(p, layer);
    });

    public Picture Layer(string name) => Paint(p =>
    {
        var isLowest = name == layers[0];
        if (!OutlinesLayers && isLowest)
            Ink(p, layers);
        if (!OutlinesLayers && !isLowest)
            p.Shell(drawing.Group(name), ContactInk, look, ContactOpacity);
        PaintLayer(p, name);
    });

    /// <param name="groups">The groups that make up one frame of the state.</param>
    /// <param name="after">The layer it belongs to: later ones cover it.</param>
    public Picture State(IReadOnlyList<Shape> groups, string after)
    {
        var place = layers.ToList().IndexOf(after);
        return Paint(p =>
        {
            foreach (var group in groups)
                p.Shell(group, Painter.ThingInk, look);
            if (!OutlinesLayers)
                p.Erase(layers.Take(place + 1).Select(drawing.Group), look);
            foreach (var group in groups)
                p.Art(group, look);
            p.Erase(layers.Skip(place + 1).Select(drawing.Group), look);
        });
    }

    private void PaintLayer(Painter painter, string name)
    {
        if (OutlinesLayers)
            painter.Shell(drawing.Group(name), Painter.ThingInk, look);
        painter.Art(drawing.Group(name), look);
    }

    private void Ink(Painter painter, IEnumerable<string> names)
    {
        foreach (var name in names)
            painter.Shell(drawing.Group(name), Painter.ThingInk, look);
    }

    private Picture Paint(Action<Painter> paint, float scale = 1)
    {
        using var painter = new Painter(pixelsPerUnit * scale);
        paint(painter);
        return painter.Finish();
    }
}
