using System.Numerics;

/// <summary>
/// A thing that stands in the world, as content describes it: a text asset in JSON, for furniture "item_" and the item's id.
/// The data asset of the same name is its footprint for the walk grid, one block for the front and one for the back.
/// </summary>
/// <remarks>
/// Places are offsets from the thing's own place, the upper left corner of the box around its footprint: world units,
/// x right and y up. They hold while it faces "SE"; turned things turn them along.
/// </remarks>
public sealed record ObjectDesign
{
    public required string Id { get; init; }

    /// <summary>What plans look for, such as "TVFurn".</summary>
    public string ObjectType { get; init; } = "";

    /// <summary>Its length toward south-east and toward south-west.</summary>
    public Vector2 Footprint { get; init; }

    public float Height { get; init; }

    /// <summary>Hangs on a wall, and turns to the one that it is held against.</summary>
    public bool OnWall { get; init; }

    /// <summary>The state that means "switched on"; empty for what can't be switched.</summary>
    public string OnProp { get; init; } = "";

    /// <summary>Names of the places that only one can have at a time; "Seat0" belongs to the first seat.</summary>
    public IReadOnlyList<string> Slots { get; init; } = [];

    public IReadOnlyList<SeatDesign> Seats { get; init; } = [];

    public IReadOnlyList<StandDesign> StandPoints { get; init; } = [];

    /// <summary>Places with a meaning of their own, such as "petSleep", "poolSteps" or "horses".</summary>
    public IReadOnlyDictionary<string, IReadOnlyList<Vector2>> Points { get; init; } = new Dictionary<string, IReadOnlyList<Vector2>>();

    /// <summary>In the order that the game reads them.</summary>
    public IReadOnlyList<PropDesign> Props { get; init; } = [];

    public IReadOnlyList<LightDesign> Lights { get; init; } = [];

    /// <summary>Shown facing "SE" and, mirrored, "SW".</summary>
    public required ObjectPictures Front { get; init; }

    /// <summary>Shown facing "NW" and, mirrored, "NE"; none for what always shows its front.</summary>
    public ObjectPictures? Back { get; init; }
}

/// <param name="At">On the ground, below the person's hips.</param>
/// <param name="Height">Of the seat's top above the ground.</param>
/// <param name="Facing">Where the person looks while the thing faces "SE".</param>
/// <param name="Pose">"sit", "lie", "stand", "ground", "play", "run" or "jump".</param>
/// <param name="IsCovered">A quilt hides legs, lower arms and hands.</param>
public sealed record SeatDesign(Vector2 At, float Height, string Facing, string Pose = "sit", bool IsCovered = false);

/// <param name="Facing">Where a person looks from there while the thing faces "SE".</param>
public sealed record StandDesign(Vector2 At, string Facing);

/// <param name="FramesPerSecond">0 for one picture, or for several of which the game chooses one.</param>
/// <param name="StartActive">Shown until somebody switches it off.</param>
/// <param name="Type">What all such props are called, if that is something else.</param>
/// <param name="Seconds">Until it switches itself off; 0 if it doesn't.</param>
public sealed record PropDesign(string Id, float FramesPerSecond = 0, bool StartActive = false, string Type = "", int Seconds = 0);

/// <param name="At">On the ground, below the light.</param>
/// <param name="Prop">The state that lights it; empty for one that is always lit.</param>
public sealed record LightDesign(Vector2 At, float Height, float Radius, string Colour, string Prop = "");
