namespace Engine.Text;

public enum TextAlign { Left, Centre, Right }

/// <summary>How a text is to be laid out. Lengths are in units of the interface.</summary>
public readonly record struct TextFormat(FontFace Face, float Size)
{
    /// <summary>Room for a line; without end when 0.</summary>
    public float Width { get; init; }

    /// <summary>Room for all lines; without end when 0.</summary>
    public float Height { get; init; }

    /// <summary>From one base line to the next, as a share of the size.</summary>
    public float LineHeight { get; init; } = 1.4f;

    public TextAlign Align { get; init; }

    /// <summary>Whether a long text continues on the next line.</summary>
    public bool Wraps { get; init; }

    /// <summary>Whether the lines are given a like length: for short centred texts.</summary>
    public bool IsBalanced { get; init; }

    /// <summary>A text too long shrinks by half units down to this size; 0 keeps the size.</summary>
    public float SmallestSize { get; init; }

    /// <summary>Whether what still doesn't fit ends with "…"; otherwise it stands out.</summary>
    public bool EndsWithDots { get; init; }

    /// <summary>Whether &lt;color=...&gt; marks colour parts of the text, or is shown as it stands.</summary>
    public bool HasTags { get; init; } = true;
}
