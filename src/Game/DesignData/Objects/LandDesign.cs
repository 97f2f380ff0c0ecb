using System.Numerics;

/// <summary>The land around the houses, in flat colours, as it is drawn below everything else.</summary>
public sealed record LandDesign
{
    /// <summary>Distance from the shore.</summary>
    public const float Shallows = 50;

    /// <summary>Colour of the deep water, which fills the background.</summary>
    public string Sea { get; init; } = "";

    /// <summary>Where land meets water: a closed line, clockwise.</summary>
    public IReadOnlyList<Vector2> Shore { get; init; } = [];

    /// <summary>From deep water to dry sand; each reaches inward to the next.</summary>
    public IReadOnlyList<CoastDesign> Coast { get; init; } = [];

    /// <summary>Shallow water in a bay. It covers the bands of the coast that lie farther out than <see cref="Shallows"/>.</summary>
    public IReadOnlyList<Vector2> Lagoon { get; init; } = [];

    public string LagoonColour { get; init; } = "";

    /// <summary>Further shores, which have only the bands from the shallows on, and no lawn.</summary>
    public IReadOnlyList<IReadOnlyList<Vector2>> Islets { get; init; } = [];

    /// <summary>Where the lawn ends.</summary>
    public IReadOnlyList<Vector2> Grass { get; init; } = [];

    public string Lawn { get; init; } = "";

    /// <summary>A narrow line around the lawn.</summary>
    public string LawnEdge { get; init; } = "";

    /// <summary>Ovals on the lawn.</summary>
    public IReadOnlyList<PatchDesign> Patches { get; init; } = [];

    /// <summary>Tufts, flowers, glints on the water.</summary>
    public IReadOnlyList<ScatterDesign> Details { get; init; } = [];
}

/// <param name="Distance">Distance of its outer edge from the shore; negative on land.</param>
/// <param name="Wave">Amplitude of the edge's waves; animated on water.</param>
public sealed record CoastDesign(float Distance, float Wave, string Colour);

/// <param name="Size">Half its width and half its height.</param>
public sealed record PatchDesign(Vector2 At, Vector2 Size, string Colour);

/// <summary>One small sprite in many places.</summary>
/// <param name="Places">x, y and size; a negative size mirrors it.</param>
public sealed record ScatterDesign(string Sprite, IReadOnlyList<Vector3> Places);
