using System.Numerics;

/// <summary>
/// A backdrop with positions for actors: the text asset "stage_" plus a life event's name ("wedding") or an island event's id.
/// </summary>
/// <remarks>Positions are measured from the upper left corner, y down.</remarks>
public sealed record StageDesign
{
    /// <summary>The screen that shows it; empty for island events.</summary>
    public string Screen { get; init; } = "";

    public Vector2 Size { get; init; }

    /// <summary>Sprites from back to front; the actors are drawn after the first. Later ones may be missing.</summary>
    public IReadOnlyList<string> Layers { get; init; } = [];

    /// <summary>The sprite of the confetti that falls in front of all others; empty for none.</summary>
    public string Confetti { get; init; } = "";

    public IReadOnlyList<StagePerson> People { get; init; } = [];

    /// <summary>The area for the portrait of the deceased.</summary>
    public StageRoom? Portrait { get; init; }

    /// <summary>The area to show where space is tight; it contains no actors.</summary>
    public StageRoom? CloseUp { get; init; }

    /// <summary>"day", "evening", "dark" or "night".</summary>
    public string Light { get; init; } = "day";
}

/// <param name="Role">"partner1", "guest", "pet" and so on.</param>
/// <param name="At">The feet.</param>
/// <param name="Carries">Id of an object in the person's arms; empty for none.</param>
public sealed record StagePerson(string Role, Vector2 At, float Size, string Clip, bool IsMirrored = false, string Carries = "");

/// <param name="At">The upper left corner.</param>
public sealed record StageRoom(Vector2 At, Vector2 Size);
