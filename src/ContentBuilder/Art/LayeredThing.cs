using ContentBuilder.Pictures;
using SkiaSharp;

namespace ContentBuilder.Art;

/// <summary>
/// The drawing of a world object. Its groups "back", "middle" and "front" are layers that persons can stand or sit between. A hidden group
/// after a layer is a state drawn over that layer; "TVOn-1" is the second frame of "TVOn".
/// </summary>
internal sealed class LayeredThing(Drawing drawing, float pixelsPerUnit)
{
    /// <summary>How strongly a layer is outlined where it covers a person.</summary>
    private const float ContactOpacity = .45f, ContactInk = 2.4f;

    /// <summary>Outline width in store images, as a fraction of their size, times the drawing units per world unit.</summary>
    private const float IconInk = 4 * .0105f;

    private static readonly string[] s_order = ["back", "middle", "front"];

    /// <summary>Each layer has its own outline, also where it touches the layer behind.</summary>
    private readonly bool _inksLayers = drawing.Root["data-ink"] == "layers";

    private readonly string[] _layers = [.. s_order.Where(drawing.Has)];

    /// <summary>Moves the drawing onto the game's origin, in drawing units.</summary>
    public SKMatrix Placement { get; init; } = SKMatrix.Identity;

    public PaintOptions Look { get; init; } = PaintOptions.AsDrawn;

    /// <summary>Width of the outline in drawing units.</summary>
    private float Ink { get; init; } = SvgPainter.ThingInk;

    public IReadOnlyList<string> Layers => _layers;

    public bool HasShadow => drawing.Has("shadow");

    /// <summary>The number of layers up to and including the named one, which need not exist itself.</summary>
    public int LayersUpTo(string layer) => _layers.Count(other => Place(other) <= Place(layer));

    /// <summary>Names of the groups that show a state; empty if it is not visible from this side.</summary>
    public IReadOnlyList<string> FramesOf(string state)
    {
        if (!drawing.Has(state))
            return [];
        IEnumerable<string> further = Enumerable.Range(1, 99).Select(number => $"{state}-{number}").TakeWhile(drawing.Has);
        return [state, .. further];
    }

    public int LayersBehind(string state)
    {
        var groups = drawing.Root.Children.Select(group => group.Id).ToList();
        return groups.Take(groups.IndexOf(state)).Count(_layers.Contains);
    }

    public Picture Shadow(float scale) => Paint(p => p.Art(drawing.Group("shadow"), Look), scale);

    public Picture Whole(float scale = 1) => Paint(PaintWhole, scale);

    public Picture Layer(string name) => Paint(p =>
    {
        bool isLowest = name == _layers[0];
        if (!_inksLayers && isLowest)
            PaintInk(p);
        if (!_inksLayers && !isLowest)
            p.Shell(drawing.Group(name), ContactInk, Look, ContactOpacity);
        PaintLayer(p, name);
    });

    /// <summary>One frame of a state, masked so that it can be drawn over the whole object as well as between its layers.</summary>
    public Picture State(string frame, int layersBehind) => Paint(p => PaintState(p, frame, layersBehind));

    /// <summary>The store image: the object in its initial states, scaled to fit a square of this size.</summary>
    public Picture Icon(IReadOnlyCollection<string> states, int pixels)
    {
        Picture size = WithStates(states);
        float scale = (float)pixels / Math.Max(size.Width, size.Height);

        // Small objects are enlarged more than big ones, but all store images get the same outline width.
        return new LayeredThing(drawing, pixelsPerUnit * scale) { Look = Look, Ink = IconInk * pixels / (pixelsPerUnit * scale) }
            .WithStates(states);
    }

    private Picture WithStates(IEnumerable<string> states) => Paint(p =>
    {
        PaintWhole(p);
        foreach (string state in states)
            PaintState(p, state, LayersBehind(state));
    });

    private void PaintWhole(SvgPainter painter)
    {
        if (!_inksLayers)
            PaintInk(painter);
        foreach (string layer in _layers)
            PaintLayer(painter, layer);
    }

    private void PaintLayer(SvgPainter painter, string name)
    {
        if (_inksLayers)
            painter.Shell(drawing.Group(name), Ink, Look);
        painter.Art(drawing.Group(name), Look);
    }

    private void PaintState(SvgPainter painter, string frame, int layersBehind) => painter.Apart(() =>
    {
        painter.Shell(drawing.Group(frame), Ink, Look);
        if (!_inksLayers)
            painter.Erase(_layers.Take(layersBehind).Select(drawing.Group), Look);
        painter.Art(drawing.Group(frame), Look).Erase(_layers.Skip(layersBehind).Select(drawing.Group), Look);
    });

    private void PaintInk(SvgPainter painter)
    {
        foreach (string name in _layers)
            painter.Shell(drawing.Group(name), Ink, Look);
    }

    private static int Place(string layer) => Array.IndexOf(s_order, layer);

    private Picture Paint(Action<SvgPainter> paint, float scale = 1)
    {
        using var painter = new SvgPainter(pixelsPerUnit * scale);
        painter.Place(Placement);
        paint(painter);
        return painter.Finish();
    }
}
