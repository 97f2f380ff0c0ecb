using ContentBuilder.Pictures;
using SkiaSharp;

namespace ContentBuilder.Figures;

/// <summary>The colours and the pattern chosen for a drawing.</summary>
/// <param name="paints">Colours by paint and tone, as the drawings name them.</param>
internal sealed class ColourScheme(IReadOnlyDictionary<string, SKColor> paints, string pattern = "plain")
{
    private readonly PaintOptions _look = new()
    {
        Paints = paints,
        Shows = shape => shape["data-pattern"] is { } own ? own == pattern : null,
    };

    public PaintOptions Look => _look;

    /// <summary>A cache key that covers only the choices that affect these shapes.</summary>
    public string KeyFor(IEnumerable<SvgElement> shapes)
    {
        var used = new SortedSet<string>(StringComparer.Ordinal);
        foreach (SvgElement shape in shapes.SelectMany(shape => shape.WithDescendants()))
        {
            if (shape["data-pattern"] is not null)
                used.Add(pattern);
            if (shape["data-paint"] is { } paint && paints.TryGetValue($"{paint}.{shape["data-tone"] ?? "base"}", out SKColor colour))
                used.Add($"{paint}.{shape["data-tone"]}={colour}");
        }

        return string.Join(' ', used);
    }
}
