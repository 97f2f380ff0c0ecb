using System.Numerics;

/// <summary>
/// The layout of a house or trip: the text asset "scene_house", "scene_resort" or "scene_" plus the trip's event id. The data asset
/// of the same name is its walk-grid floor; the text asset "wpts" holds its waypoints.
/// </summary>
/// <remarks>Positions are world units, x right and y up.</remarks>
public sealed record SceneDesign
{
    /// <summary>Lower left and upper right corner of what the camera may show.</summary>
    public Vector2 ViewMin { get; init; }

    public Vector2 ViewMax { get; init; }

    /// <summary>Where the camera looks first.</summary>
    public Vector2 ViewStart { get; init; }

    /// <summary>The island and the sea; null for a scene that is made of sprites only.</summary>
    public LandDesign? Land { get; init; }

    /// <summary>The colour around a scene without sea.</summary>
    public string Background { get; init; } = "";

    /// <summary>Whether snow lies there in any weather.</summary>
    public bool IsSnowy { get; init; }

    /// <summary>Looks of things that the game places while it runs.</summary>
    public IReadOnlyList<string> Appearing { get; init; } = [];

    /// <summary>Where the car waits while a trip is on offer; null where no trips start.</summary>
    public Vector2? Car { get; init; }

    /// <summary>Non-interactive scenery, indoors and outdoors.</summary>
    public IReadOnlyList<PictureDesign> Pictures { get; init; } = [];

    public IReadOnlyList<WallDesign> OutsideWalls { get; init; } = [];

    public IReadOnlyList<RoomDesign> Rooms { get; init; } = [];

    /// <summary>The furniture that a new household starts with.</summary>
    public IReadOnlyList<PlacedDesign> StartFurniture { get; init; } = [];
}

/// <summary>A piece of furniture with its facing and position.</summary>
public sealed record PlacedDesign(string Item, string Facing, Vector2 At);

/// <summary>A scenery sprite whose visibility can depend on which rooms are built.</summary>
public sealed record PictureDesign
{
    /// <summary>Weather is drawn over lawns and decks, and under the floors of rooms, which so stay dry.</summary>
    public const int WeatherOrder = 50;

    /// <summary>One sprite, or the frames of an animation.</summary>
    public required IReadOnlyList<string> Frames { get; init; }

    public float FramesPerSecond { get; init; }

    public Vector2 At { get; init; }

    public float Scale { get; init; } = 1;

    public bool IsMirrored { get; init; }

    /// <summary>North corner of its footprint, relative to its position.</summary>
    public Vector2 Corner { get; init; }

    /// <summary>Footprint length toward south-east and south-west; zero for flat scenery such as floors and paths.</summary>
    public Vector2 Size { get; init; }

    /// <summary>Sort order among flat sprites; higher draws on top.</summary>
    public int Order { get; init; }

    /// <summary>Light that falls through a window, shown only while the sun shines.</summary>
    public bool IsSunlight { get; init; }

    /// <summary>Whether it sways in the wind.</summary>
    public bool IsTree { get; init; }

    /// <summary>Whether it is under the sky and off the beach, so that snow lies on it.</summary>
    public bool TakesSnow { get; init; }

    /// <summary>Of a deck: the height of the sides that face the viewer, which snow leaves free.</summary>
    public float Slab { get; init; }

    /// <summary>The far and the near corner of each flight of steps on it, where no furniture can stand.</summary>
    public IReadOnlyList<Vector2> Steps { get; init; } = [];

    /// <summary>A sprite that covers it at night: dark windows.</summary>
    public string AtNight { get; init; } = "";

    /// <summary>A sprite that covers it while it snows: windows with white hills.</summary>
    public string InSnow { get; init; } = "";

    /// <summary>A sprite that covers it until the household hangs something there: the pictures that belong to a wall.</summary>
    public string Hangings { get; init; } = "";

    /// <summary>The centres of those pictures, at the foot of the wall.</summary>
    public IReadOnlyList<Vector2> HangingsAt { get; init; } = [];

    /// <summary>Shown only while one of these rooms or outside walls is active; always shown if empty.</summary>
    public IReadOnlyList<string> With { get; init; } = [];

    /// <summary>Shown only while all of these rooms and outside walls are active too.</summary>
    public IReadOnlyList<string> Needs { get; init; } = [];

    /// <summary>Hidden while one of these rooms or outside walls is active.</summary>
    public IReadOnlyList<string> Without { get; init; } = [];
}

/// <summary>
/// An outer wall that is removed when a room is built behind it. Its sprites refer to it in <see cref="PictureDesign.With"/>.
/// </summary>
/// <param name="Foot">Its base line.</param>
/// <param name="At">The position of its object: the middle of the cell above the upper left one of its footprint.</param>
/// <param name="Footprint">Data asset for the walk grid.</param>
/// <param name="Windows">At the foot of the wall.</param>
public sealed record WallDesign(string Id, IReadOnlyList<Vector2> Foot, Vector2 At, string Footprint, IReadOnlyList<Vector2> Windows);
