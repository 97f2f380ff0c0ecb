using SkiaSharp;

namespace ContentBuilder.Pictures;

/// <summary>Which parts of a drawing to paint, and in which colours. The default paints it unchanged.</summary>
public sealed record PaintOptions
{
    public static readonly PaintOptions AsDrawn = new();

    /// <summary>
    /// Colour by key, where a key is the element's "data-paint", followed by "." and its "data-tone" if it has one.
    /// An element whose key is unknown keeps its drawn colour.
    /// </summary>
    public IReadOnlyDictionary<string, SKColor> Paints { get; init; } = new Dictionary<string, SKColor>();

    /// <summary>Base colours by name, for elements whose "data-paint" is a name and a tone, such as "accent.shade".</summary>
    public IReadOnlyDictionary<string, SKColor> Colours { get; init; } = new Dictionary<string, SKColor>();

    /// <summary>
    /// Overrides the visibility of an element: true shows it even if it is hidden, false omits it, null keeps the drawing's setting.
    /// </summary>
    public Func<SvgElement, bool?> Shows { get; init; } = _ => null;

    /// <summary>Changes each colour that no paint replaced.</summary>
    public Func<SKColor, SKColor>? Recolour { get; init; }

    internal bool Includes(SvgElement shape) => Shows(shape) ?? !shape.IsHidden;

    internal SKColor? FillOf(SvgElement shape) => Change(shape.Fill, KeyOf(shape));

    internal SKColor? StrokeOf(SvgElement shape) => shape["data-paint-stroke"] switch
    {
        null => Change(shape.Stroke, KeyOf(shape)),
        "none" => shape.Stroke,
        var key => Change(shape.Stroke, key),
    };

    private SKColor? Change(SKColor? drawn, string? key)
    {
        if (drawn is null)
            return null;
        if (key is not null && Paints.TryGetValue(key, out SKColor colour))
            return colour;
        if (key?.LastIndexOf('.') is > 0 and var dot && Colours.TryGetValue(key[..dot], out SKColor named))
            return Tones.Of(named, key[(dot + 1)..]);
        return Recolour is null ? drawn : Recolour(drawn.Value);
    }

    private static string? KeyOf(SvgElement shape) =>
        shape["data-paint"] is not { } paint ? null : shape["data-tone"] is { } tone ? $"{paint}.{tone}" : paint;
}
