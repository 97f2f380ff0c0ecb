using System.Numerics;

/// <summary>
/// The content definition of a world object: a JSON text asset, for furniture named "item_" plus the item id. The data asset of the
/// same name is its walk-grid footprint, one block for the front and one for the back.
/// </summary>
/// <remarks>
/// Positions are offsets from the object's origin, the upper left corner of its footprint's bounding box, in world units,
/// x right and y up. They apply to the facing "SE" and rotate with the object.
/// </remarks>
public sealed record ObjectDesign
{
    public required string Id { get; init; }

    /// <summary>What plans look for, such as "TVFurn".</summary>
    public string ObjectType { get; init; } = "";

    /// <summary>Its length toward south-east and toward south-west.</summary>
    public Vector2 Footprint { get; init; }

    public float Height { get; init; }

    /// <summary>Whether it hangs on a wall and turns to match the wall that it is dragged to.</summary>
    public bool OnWall { get; init; }

    /// <summary>Whether its top keeps the snow off all that is below.</summary>
    public bool HasRoof { get; init; }

    /// <summary>How high it hides what is behind it: all of a wardrobe, a bed without its headboard, nothing of a parasol.</summary>
    public float Cover { get; init; }

    /// <summary>The prop that means "switched on"; empty if the object can't be switched.</summary>
    public string OnProp { get; init; } = "";

    /// <summary>Names of the slots that hold one user at a time; "Seat0" belongs to the first seat.</summary>
    public IReadOnlyList<string> Slots { get; init; } = [];

    public IReadOnlyList<SeatDesign> Seats { get; init; } = [];

    public IReadOnlyList<StandDesign> StandPoints { get; init; } = [];

    /// <summary>Named points, such as "petSleep", "poolSteps" or "horses".</summary>
    public IReadOnlyDictionary<string, IReadOnlyList<Vector2>> Points { get; init; } = new Dictionary<string, IReadOnlyList<Vector2>>();

    /// <summary>In the order that the game reads them.</summary>
    public IReadOnlyList<PropDesign> Props { get; init; } = [];

    public IReadOnlyList<LightDesign> Lights { get; init; } = [];

    /// <summary>Shown facing "SE" and, mirrored, "SW".</summary>
    public required ObjectPictures Front { get; init; }

    /// <summary>Shown facing "NW" and, mirrored, "NE"; null if the object always shows its front.</summary>
    public ObjectPictures? Back { get; init; }

    /// <summary>Whether it is a tub of hot water or the like.</summary>
    internal bool IsSteaming => Props.Any(static state => state.Id == "steam");
}

/// <param name="At">On the ground, below the person's hips.</param>
/// <param name="Height">Height of the seat's surface above the ground.</param>
/// <param name="Facing">Where the person looks while the object faces "SE".</param>
/// <param name="Pose">"sit", "lie", "stand", "ground", "play", "run" or "jump".</param>
/// <param name="IsCovered">A quilt hides legs and arms.</param>
/// <param name="HidesLegs">The legs of whoever sits here are inside the thing; with a quilt, they don't show through it.</param>
public sealed record SeatDesign(
    Vector2 At,
    float Height,
    string Facing,
    string Pose = "sit",
    bool IsCovered = false,
    bool HidesLegs = false)
{
    /// <summary>Some places are reserved like seats, but people stand, run or jump there.</summary>
    internal bool IsToSitOn => Pose is "sit" or "lie" or "play";
}

/// <param name="Facing">Where a person looks from there while the object faces "SE".</param>
public sealed record StandDesign(Vector2 At, string Facing);

/// <param name="FramesPerSecond">0 for a single frame, or for several of which the game picks one.</param>
/// <param name="StartActive">Whether it starts switched on.</param>
/// <param name="Type">The prop's type name, if it differs from the id.</param>
/// <param name="Seconds">Until it switches itself off; 0 if it doesn't.</param>
/// <param name="PlaysOnce">The last frame stays, instead of the first following it.</param>
public sealed record PropDesign(
    string Id, float FramesPerSecond = 0, bool StartActive = false, string Type = "", int Seconds = 0, bool PlaysOnce = false,
    Burning Burns = Burning.never)
{
    internal bool NeedsNobody => Burns is Burning.always or Burning.afterDark;
}

/// <param name="At">On the ground, below the light.</param>
/// <param name="Prop">The prop that lights it; empty for one that is always lit, or as long as the thing's open fire.</param>
public sealed record LightDesign(Vector2 At, float Height, float Radius, string Colour, string Prop = "");
