using System.Numerics;
using Metadata;

/// <summary>
/// A room, deck, path or garden of a scene. <see cref="RoomConstructionInfo"/> describes how it relates to its neighbours.
/// </summary>
public sealed record RoomDesign
{
    public required string Id { get; init; }

    /// <summary>Its id in older saves. Code and content use the present one.</summary>
    public string OldId { get; init; } = "";

    /// <summary>The building site of which it is one variant, such as "Room0".</summary>
    public string Set { get; init; } = "";

    public RoomType Type { get; init; } = RoomType.None;

    /// <summary>A new household has it.</summary>
    public bool StartsOn { get; init; }

    /// <summary>False for the stages that are only seen while builders are at work.</summary>
    public bool IsSaved { get; init; } = true;

    /// <summary>Whether it loads after all other rooms, because it removes one of their walls.</summary>
    public bool ComesLast { get; init; }

    /// <summary>Whether it comes without a purchase.</summary>
    public bool IsFree { get; init; }

    /// <summary>The plan of the builders; empty for a room that appears without them.</summary>
    public string BuildPlan { get; init; } = "";

    /// <summary>The position of its object: the middle of the cell above the upper left one of its footprint.</summary>
    public Vector2 At { get; init; }

    /// <summary>Its outline.</summary>
    public IReadOnlyList<Vector2> Area { get; init; } = [];

    /// <summary>
    /// Its walk-grid footprints: the first whose condition holds is used, else the one without a condition. Empty if the scene's
    /// floor already includes the room.
    /// </summary>
    public IReadOnlyList<FootprintDesign> Footprints { get; init; } = [];

    /// <summary>
    /// Whether neighbours open doorways into it. Its footprint then has variants ending in "_north", "_south" and "_both".
    /// </summary>
    public bool HasEntrances { get; init; }

    /// <summary>Where rooms overlap, the footprint of the lower depth wins.</summary>
    public float Depth { get; init; }

    /// <summary>Props of the room itself, such as a clogged bathroom.</summary>
    public IReadOnlyList<RoomPropDesign> Props { get; init; } = [];

    public IReadOnlyList<FixtureDesign> Fixtures { get; init; } = [];

    public IReadOnlyList<LightDesign> Lights { get; init; } = [];

    /// <summary>Centres of its windows, at the foot of their walls.</summary>
    public IReadOnlyList<Vector2> Windows { get; init; } = [];

    /// <summary>
    /// Outlines of its flower beds, beginning with the north corner;
    /// the sprites are "bed_24_" or "bed_30_" and "dry", "growing", "flowering" or "snow".
    /// </summary>
    public IReadOnlyList<IReadOnlyList<Vector2>> Beds { get; init; } = [];

    public LawnDesign? Lawn { get; init; }
}

/// <param name="Map">Data asset.</param>
/// <param name="With">At least one of these rooms must be built; empty for no condition.</param>
public sealed record FootprintDesign(string Map, IReadOnlyList<string> With);

/// <summary>A lawn of tiles; their sprites are called "lawn_" and the tile's state.</summary>
/// <param name="First">Centre of the tile in row 0 and column 0.</param>
/// <param name="Column">Offset from one column to the next.</param>
/// <param name="Row">Offset from one row to the next.</param>
public sealed record LawnDesign(int Rows, int Columns, Vector2 First, Vector2 Column, Vector2 Row)
{
    public Vector2 PlaceOf(int row, int column) => First + Row * row + Column * column;
}

/// <param name="Type">The prop's type name, if it differs from the id.</param>
/// <param name="Look">The <see cref="ObjectDesign"/> that shows it, with its first prop, as for a fixture.</param>
/// <param name="At">As for a fixture that faces "SE".</param>
public sealed record RoomPropDesign(string Id, string Type, string Look, Vector2 At);

/// <summary>A built-in object that the player can't move.</summary>
public sealed record FixtureDesign
{
    public required string Identifier { get; init; }

    /// <summary>The class that implements its behaviour, such as "HotspotFridge".</summary>
    public string Kind { get; init; } = nameof(StationaryInteractiveObject);

    public string ObjectType { get; init; } = "";

    /// <summary>
    /// Names its <see cref="ObjectDesign"/>: the text asset "fixture_" plus this name. Empty for an invisible marker, such as a
    /// room's entrance.
    /// </summary>
    public string Look { get; init; } = "";

    /// <summary>Upper left corner of its footprint's bounding box, upper right for "SW" and "NE", as for furniture.</summary>
    public Vector2 At { get; init; }

    /// <summary>Which side of it is seen.</summary>
    public string Facing { get; init; } = "SE";

    /// <summary>The facing that plans use, if it differs.</summary>
    public string PlanFacing { get; init; } = "";

    /// <summary>Offsets from <see cref="At"/>, already adjusted for its facing.</summary>
    public IReadOnlyList<Vector2> StandPoints { get; init; } = [];

    public IReadOnlyList<Vector2> SitPoints { get; init; } = [];

    /// <summary>Names of the slots that hold one user at a time.</summary>
    public IReadOnlyList<string> Slots { get; init; } = [];

    /// <summary>It is there only while the household owns this item.</summary>
    public string RequiredItem { get; init; } = "";

    public TripNodeDesign? Node { get; init; }
}
