using SkiaSharp;

namespace ContentBuilder.Pictures;

/// <summary>One element of a drawing: a group, or an outline with its paint.</summary>
public sealed class SvgElement
{
    public required string Tag { get; init; }

    /// <summary>All attributes as written in the file.</summary>
    public required IReadOnlyDictionary<string, string> Attributes { get; init; }

    public required int Line { get; init; }

    public List<SvgElement> Children { get; } = [];

    public SKMatrix Transform { get; init; } = SKMatrix.Identity;

    /// <summary>The outline in the element's own coordinates; null for groups.</summary>
    public SKPath? Outline { get; init; }

    /// <summary>The clip path that cuts this element, already in its own coordinates.</summary>
    public SvgElement? Clip { get; internal set; }

    public SKColor? Fill { get; init; }

    public SKColor? Stroke { get; init; }

    public float StrokeWidth { get; init; }

    public SKStrokeCap Cap { get; init; }

    public SKStrokeJoin Join { get; init; }

    public float[]? Dashes { get; init; }

    public float Opacity { get; init; } = 1;

    public string Id => this["id"] ?? "";

    /// <summary>Drawn only on request, such as the group of a state.</summary>
    public bool IsHidden => this["display"] == "none";

    /// <summary>Flat decoration, glass and cut-outs get no outline.</summary>
    public bool HasShell =>
        Opacity >= 1 && Clip is null && !Attributes.ContainsKey("data-noshell") && !Attributes.ContainsKey("opacity");

    /// <summary>"data-shell": the group has its own outline of this width, in its own units, drawn directly below it.</summary>
    public float? OwnInk { get; init; }

    public string? this[string attribute] => Attributes.GetValueOrDefault(attribute);

    public IEnumerable<SvgElement> WithDescendants() => Children.SelectMany(child => child.WithDescendants()).Prepend(this);
}
