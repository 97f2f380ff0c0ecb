using Newtonsoft.Json;

namespace ContentBuilder.Art;

/// <summary>
/// Everything the game knows of a thing in the world besides its rules: pictures, seats, points, states and light.
/// Lengths are world units; x points right and y up, measured from the north corner of the footprint.
/// </summary>
[JsonObject(ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed record ThingData
{
    public required string Id { get; init; }

    /// <summary>The kind by which plans look for it, such as "TVFurn".</summary>
    public string? ObjectType { get; init; }

    public float Height { get; init; }

    /// <summary>Hangs on a wall; its north corner stands at the foot of that wall.</summary>
    public bool OnWall { get; init; }

    /// <summary>The state that means "switched on".</summary>
    public string? OnProp { get; init; }

    /// <summary>Names under which persons take their places.</summary>
    public IReadOnlyList<string> Slots { get; init; } = [];

    /// <summary>"SE" (front) and "NE" (back). "SW" and "NW" are their mirror images: negate x, swap east and west.</summary>
    public required IReadOnlyDictionary<string, ThingView> Views { get; init; }
}

[JsonObject(ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed record ThingView
{
    /// <summary>The whole thing, as long as nobody is inside.</summary>
    public required string Sprite { get; init; }

    public string? Shadow { get; init; }

    /// <summary>Its length toward south-east and toward south-west.</summary>
    public required float[] Footprint { get; init; }

    /// <summary>The parts to draw instead of the whole, with persons between them; empty if nobody can be inside.</summary>
    public IReadOnlyList<ThingLayer> Layers { get; init; } = [];

    public IReadOnlyList<ThingSeat> Seats { get; init; } = [];

    public IReadOnlyList<ThingPoint> StandPoints { get; init; } = [];

    public IReadOnlyList<ThingProp> Props { get; init; } = [];

    public IReadOnlyList<ThingLight> Lights { get; init; } = [];
}

public sealed record ThingLayer(string Name, string Sprite);

public sealed record ThingPoint(float X, float Y, string Facing);

/// <param name="Height">Of the seat's top; hips go 4 above it.</param>
/// <param name="Pose">"sit", "lie", "stand" and so on.</param>
/// <param name="After">The layer behind the person.</param>
/// <param name="Turn">Degrees by which a lying figure turns about its hips.</param>
/// <param name="Covered">A quilt hides legs, lower arms and hands.</param>
public sealed record ThingSeat(
    string Slot, float X, float Y, float Height, string Facing, string Pose, string After, float Turn = 0, bool Covered = false);

/// <param name="After">The layer it is drawn over.</param>
/// <param name="Frames">Sprites, shown in turn.</param>
/// <param name="FramesPerSecond">0: the frame stays.</param>
public sealed record ThingProp(string Id, string After, IReadOnlyList<string> Frames, float FramesPerSecond = 0, bool StartActive = false);

/// <param name="LitWith">The state that switches it on; always on if left out.</param>
[JsonObject(ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed record ThingLight(float X, float Y, float Height, float Radius, string Colour, string? LitWith = null);
