using System.Numerics;

/// <summary>
/// A house or a trip with all that belongs to its place: the text asset "scene_house", "scene_resort" or "scene_" and the trip's
/// event id. The data asset of the same name is its floor for the walk grid, the text asset "wpts" holds its waypoints.
/// </summary>
/// <remarks>Places are world units, x right and y up.</remarks>
public sealed record SceneDesign
{
    /// <summary>Lower left and upper right corner of what the camera may show.</summary>
    public Vector2 ViewMin { get; init; }

    public Vector2 ViewMax { get; init; }

    /// <summary>Where the camera looks first.</summary>
    public Vector2 ViewStart { get; init; }

    /// <summary>The island and the sea; none for a scene that is all pictures.</summary>
    public LandDesign? Land { get; init; }

    /// <summary>Everything that is only to be looked at, indoors and outdoors.</summary>
    public IReadOnlyList<PictureDesign> Pictures { get; init; } = [];

    public IReadOnlyList<WallDesign> OutsideWalls { get; init; } = [];

    public IReadOnlyList<RoomDesign> Rooms { get; init; } = [];

    /// <summary>What a new household finds there.</summary>
    public IReadOnlyList<PlacedDesign> StartFurniture { get; init; } = [];
}

/// <summary>A piece of furniture where it stands.</summary>
public sealed record PlacedDesign(string Item, string Facing, Vector2 At);

/// <summary>A picture that stands or lies in the scene while certain rooms do.</summary>
public sealed record PictureDesign
{
    /// <summary>One sprite, or the frames of a film.</summary>
    public required IReadOnlyList<string> Frames { get; init; }

    public float FramesPerSecond { get; init; }

    public Vector2 At { get; init; }

    public float Scale { get; init; } = 1;

    public bool IsMirrored { get; init; }

    /// <summary>North corner of the ground that it stands on, measured from its place.</summary>
    public Vector2 Corner { get; init; }

    /// <summary>Length of that ground toward south-east and toward south-west; none for what lies flat, such as floors and paths.</summary>
    public Vector2 Size { get; init; }

    /// <summary>Among flat pictures: higher ones cover lower ones.</summary>
    public int Order { get; init; }

    /// <summary>Shown only while one of these rooms or outside walls stands; always when there is none.</summary>
    public IReadOnlyList<string> With { get; init; } = [];

    /// <summary>Shown only while all of these rooms and outside walls stand as well.</summary>
    public IReadOnlyList<string> Needs { get; init; } = [];

    /// <summary>Hidden while one of these rooms or outside walls stands.</summary>
    public IReadOnlyList<string> Without { get; init; } = [];
}

/// <summary>A wall of the house that gives way to a room behind it. Its pictures name it in <see cref="PictureDesign.With"/>.</summary>
/// <param name="Foot">The line that it stands on.</param>
/// <param name="At">The place of its object: the middle of the cell above the upper left one of its footprint.</param>
/// <param name="Footprint">Data asset for the walk grid.</param>
public sealed record WallDesign(string Id, IReadOnlyList<Vector2> Foot, Vector2 At, string Footprint);
