using System.Numerics;

/// <summary>
/// A picture with places for persons: the text asset "stage_" and the name of a life event ("wedding") or an island event's id.
/// </summary>
/// <remarks>Places are measured from the upper left corner, y down.</remarks>
public sealed record StageDesign
{
    /// <summary>The screen that shows it; empty for island events.</summary>
    public string Screen { get; init; } = "";

    public Vector2 Size { get; init; }

    /// <summary>Sprites from far to near; the persons come after the first. Later ones may be missing.</summary>
    public IReadOnlyList<string> Layers { get; init; } = [];

    public IReadOnlyList<StagePerson> People { get; init; } = [];

    /// <summary>Room for the picture of the one who is missed.</summary>
    public StageRoom? Portrait { get; init; }

    /// <summary>The part to show where there is little room; nobody stands there.</summary>
    public StageRoom? CloseUp { get; init; }

    /// <summary>"day", "evening", "dark" or "night".</summary>
    public string Light { get; init; } = "day";
}

/// <param name="Role">"partner1", "guest", "pet" and so on.</param>
/// <param name="At">The feet.</param>
/// <param name="Carries">Id of a thing in the person's arms; empty for none.</param>
public sealed record StagePerson(string Role, Vector2 At, float Size, string Clip, bool IsMirrored = false, string Carries = "");

/// <param name="At">The upper left corner.</param>
public sealed record StageRoom(Vector2 At, Vector2 Size);
