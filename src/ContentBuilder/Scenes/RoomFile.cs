extern alias Game;

using Newtonsoft.Json;

namespace ContentBuilder.Scenes;

/// <summary>A room, deck, path or garden, or its construction site. Positions are in world units.</summary>
[JsonObject(MissingMemberHandling = MissingMemberHandling.Error)]
internal sealed record RoomFile
{
    /// <summary>A comment for readers of the file.</summary>
    public string About { get; init; } = "";

    /// <summary>The building plot of which this room is one variant.</summary>
    [JsonRequired]
    public string Place { get; init; } = "";

    public string Type { get; init; } = "None";

    /// <summary>"construction" while builders are at work, "old" before the first renovation.</summary>
    public string Stage { get; init; } = "";

    /// <summary>Its id in older saves.</summary>
    public string Old { get; init; } = "";

    /// <summary>Whether a new household starts with it. Its floor is part of the scene's floor.</summary>
    public bool Starts { get; init; }

    public bool Removable { get; init; } = true;

    /// <summary>Rooms that must be built first.</summary>
    public string[] Needs { get; init; } = [];

    /// <summary>Rooms that are removed when this one is built.</summary>
    public string[] Replaces { get; init; } = [];

    /// <summary>Upgrade rooms that are removed along with the replaced ones.</summary>
    public string[] RemovesToo { get; init; } = [];

    /// <summary>The room that is shown during construction.</summary>
    public string Construction { get; init; } = "";

    /// <summary>The builders' plan; empty for rooms that appear without builders.</summary>
    public string Builders { get; init; } = "";

    /// <summary>Outside walls that it shows, and those that it hides.</summary>
    public string[] WallsShown { get; init; } = [];

    public string[] WallsHidden { get; init; } = [];

    /// <summary>Wallpaper, floor and colours: a name in "looks.json".</summary>
    public string Look { get; init; } = "";

    /// <summary>The part behind an inner wall that has a look of its own.</summary>
    public RoomPart? Bath { get; init; }

    /// <summary>Its decorative clutter: see "dressing.tsv".</summary>
    public string Dressing { get; init; } = "";

    [JsonRequired]
    public float[][] Area { get; init; } = [];

    /// <summary>Where rooms overlap, the higher one is drawn over the others.</summary>
    public int Order { get; init; }

    /// <summary>The wall switch of its lamps; without one they are on all night.</summary>
    public string LightSwitch { get; init; } = "";

    public Rug[] Rugs { get; init; } = [];

    /// <summary>Outlines of its flower beds.</summary>
    public float[][][] Beds { get; init; } = [];

    public LawnFile? Lawn { get; init; }

    /// <summary>States of the room itself.</summary>
    public RoomProp[] Props { get; init; } = [];

    public Wall[] Walls { get; init; } = [];

    public Door[] Doors { get; init; } = [];

    public FixtureFile[] Fixtures { get; init; } = [];

    /// <summary>Doorways that neighbours open: "north" and "south".</summary>
    public Entrance[] Entrances { get; init; } = [];

    /// <summary>Its cells on the walk grid.</summary>
    public CellRows? Cells { get; init; }

    /// <summary>Whether it is the way to the house, on which things may stand.</summary>
    internal bool IsPath => Place == "Room9";
}

/// <param name="Look">A file of "objects/fixtures", shown in its first state.</param>
internal sealed record RoomProp(string Id, string Look, float[] At, string? Type = null);

internal sealed record RoomPart(string Look, float[][] Area);

/// <param name="Art">A drawing of "art/rooms/rugs".</param>
/// <param name="At">Its centre.</param>
internal sealed record Rug(string Art, string Colour, float[] At);

internal sealed record LawnFile(int Rows, int Columns, float[] First, float[] Column, float[] Row);

/// <param name="Facing">The direction through it: "SE" or "SW".</param>
internal sealed record Door(string Id, string Facing, float[] Centre, float Width, string? LeadsTo = null);

internal sealed record Entrance(string Name, string[] OpenWith, CellRows Cells);

/// <summary>A built-in object. Its points are in scene coordinates.</summary>
[JsonObject(MissingMemberHandling = MissingMemberHandling.Error)]
internal sealed record FixtureFile
{
    [JsonRequired]
    public string Id { get; init; } = "";

    /// <summary>The class that implements its behaviour.</summary>
    public string Kind { get; init; } = "StationaryInteractiveObject";

    /// <summary>What plans look for; its id if left out.</summary>
    public string? Type { get; init; }

    /// <summary>A file of "objects/fixtures"; defaults to its id; empty for an invisible marker.</summary>
    public string? Look { get; init; }

    /// <summary>The north corner of its footprint.</summary>
    [JsonRequired]
    public float[] At { get; init; } = [];

    public string Facing { get; init; } = "SE";

    /// <summary>The facing that plans use, if it differs from the drawn one.</summary>
    public string PlanFacing { get; init; } = "";

    public float[][] Stand { get; init; } = [];

    public float[][] Sit { get; init; } = [];

    public string[] Slots { get; init; } = [];

    /// <summary>It is there only while the household owns this item.</summary>
    public string Item { get; init; } = "";

    /// <summary>Its own accent colour, instead of the room's.</summary>
    public string? Accent { get; init; }

    /// <summary>What it does as an attraction of a trip.</summary>
    public Game::TripNodeDesign? Node { get; init; }
}
