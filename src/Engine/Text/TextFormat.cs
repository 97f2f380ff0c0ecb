namespace Engine.Text;

public enum TextAlign { Left, Centre, Right }

/// <summary>How a text is to be laid out. Lengths are in units of the interface.</summary>
public readonly record struct TextFormat(FontFace Face, float Size)
{
    /// <summary>The maximum line width; 0 for unlimited.</summary>
    public float Width { get; init; }

    /// <summary>The maximum total height; 0 for unlimited.</summary>
    public float Height { get; init; }

    /// <summary>The distance between baselines, as a fraction of the font size.</summary>
    public float LineHeight { get; init; } = 1.4f;

    public TextAlign Align { get; init; }

    /// <summary>Whether a long text continues on the next line.</summary>
    public bool Wraps { get; init; }

    /// <summary>Whether the lines are given similar lengths: for short centred texts.</summary>
    public bool IsBalanced { get; init; }

    /// <summary>A text too long shrinks by half units down to this size; 0 keeps the size.</summary>
    public float SmallestSize { get; init; }

    /// <summary>Whether what still doesn't fit ends with "…"; otherwise it overflows.</summary>
    public bool UsesEllipsis { get; init; }

    /// <summary>Whether &lt;color=...&gt; tags are applied, or shown as plain text.</summary>
    public bool HasTags { get; init; } = true;
}
