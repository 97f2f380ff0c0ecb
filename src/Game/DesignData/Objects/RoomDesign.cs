using System.Numerics;
using Metadata;

/// <summary>A room, deck, path or garden of a scene. How it stands to its neighbours says <see cref="RoomConstructionInfo"/>.</summary>
public sealed record RoomDesign
{
    public required string Id { get; init; }

    /// <summary>What it was called in older saves and is still called by some behaviours.</summary>
    public string OldId { get; init; } = "";

    /// <summary>The place of which it is one variant, such as "Room0".</summary>
    public string Set { get; init; } = "";

    public RoomType Type { get; init; } = RoomType.None;

    /// <summary>A new household has it.</summary>
    public bool StartsOn { get; init; }

    /// <summary>False for the stages that are only seen while builders are at work.</summary>
    public bool IsSaved { get; init; } = true;

    /// <summary>Comes after all other rooms when a game is loaded, because it takes away one of their walls.</summary>
    public bool ComesLast { get; init; }

    /// <summary>Nobody buys it.</summary>
    public bool IsFree { get; init; }

    /// <summary>The plan of the builders; empty for a room that appears without them.</summary>
    public string BuildPlan { get; init; } = "";

    /// <summary>The place of its object: the middle of the cell above the upper left one of its footprint.</summary>
    public Vector2 At { get; init; }

    /// <summary>Its outline.</summary>
    public IReadOnlyList<Vector2> Area { get; init; } = [];

    /// <summary>
    /// What it lays on the walk grid: the first whose condition holds, else the one without a condition. Empty when the scene's
    /// floor has it already.
    /// </summary>
    public IReadOnlyList<FootprintDesign> Footprints { get; init; } = [];

    /// <summary>
    /// Neighbours open doorways into it. The names of its one footprint's further files end in "_north", "_south" and "_both".
    /// </summary>
    public bool HasEntrances { get; init; }

    /// <summary>Where rooms overlap, the footprint of the lower depth wins.</summary>
    public float Depth { get; init; }

    /// <summary>States of the room itself, such as a clogged bathroom.</summary>
    public IReadOnlyList<RoomPropDesign> Props { get; init; } = [];

    public IReadOnlyList<FixtureDesign> Fixtures { get; init; } = [];

    public IReadOnlyList<LightDesign> Lights { get; init; } = [];

    /// <summary>Outlines of its flower beds, beginning with the north corner; the sprites are "bed_24_" or "bed_30_" and "dry", "growing" or "flowering".</summary>
    public IReadOnlyList<IReadOnlyList<Vector2>> Beds { get; init; } = [];

    public LawnDesign? Lawn { get; init; }
}

/// <param name="Map">Data asset.</param>
/// <param name="With">Rooms of which one must stand; empty for no condition.</param>
public sealed record FootprintDesign(string Map, IReadOnlyList<string> With);

/// <summary>A lawn of tiles; their sprites are called "lawn_" and the tile's state.</summary>
/// <param name="First">Centre of the tile in row 0 and column 0.</param>
/// <param name="Column">Way from one column to the next.</param>
/// <param name="Row">Way from one row to the next.</param>
public sealed record LawnDesign(int Rows, int Columns, Vector2 First, Vector2 Column, Vector2 Row);

/// <param name="Type">What all such props are called, if that is something else than the id.</param>
/// <param name="Look">The <see cref="ObjectDesign"/> that shows it, with its first state, as for a fixture.</param>
/// <param name="At">As for a fixture that faces "SE".</param>
public sealed record RoomPropDesign(string Id, string Type, string Look, Vector2 At);

/// <summary>Something built in: the player never moves it.</summary>
public sealed record FixtureDesign
{
    public required string Identifier { get; init; }

    /// <summary>The class that knows how it behaves, such as "HotspotFridge".</summary>
    public string Kind { get; init; } = nameof(StationaryInteractiveObject);

    public string ObjectType { get; init; } = "";

    /// <summary>
    /// The <see cref="ObjectDesign"/> that it looks like: the text asset "fixture_" and this name. Empty for a mere place, such as
    /// the entrance of a room.
    /// </summary>
    public string Look { get; init; } = "";

    /// <summary>Upper left corner of the box around its ground, upper right for "SW" and "NE", as for furniture.</summary>
    public Vector2 At { get; init; }

    /// <summary>Which side of it is seen.</summary>
    public string Facing { get; init; } = "SE";

    /// <summary>What plans take for its facing, where that is something else.</summary>
    public string PlanFacing { get; init; } = "";

    /// <summary>Measured from <see cref="At"/>, as it stands.</summary>
    public IReadOnlyList<Vector2> StandPoints { get; init; } = [];

    public IReadOnlyList<Vector2> SitPoints { get; init; } = [];

    /// <summary>Names of the places that only one can have at a time.</summary>
    public IReadOnlyList<string> Slots { get; init; } = [];

    /// <summary>It is there only while the household owns this item.</summary>
    public string RequiredItem { get; init; } = "";
}
