using Newtonsoft.Json;

namespace ContentBuilder.Scenes;

/// <summary>A room, deck, path or garden, or the stage while builders are at work there. Places are world units.</summary>
[JsonObject(MissingMemberHandling = MissingMemberHandling.Error)]
internal sealed record RoomFile
{
    /// <summary>For whoever reads the file.</summary>
    public string About { get; init; } = "";

    /// <summary>The place of which it is one variant.</summary>
    [JsonRequired]
    public string Place { get; init; } = "";

    public string Type { get; init; } = "None";

    /// <summary>"construction" while builders are at work, "old" before the first renovation.</summary>
    public string Stage { get; init; } = "";

    /// <summary>What older saves call it.</summary>
    public string Old { get; init; } = "";

    /// <summary>A new household has it. Its floor is part of the scene's floor.</summary>
    public bool Starts { get; init; }

    public bool Removable { get; init; } = true;

    /// <summary>Rooms that must stand first.</summary>
    public string[] Needs { get; init; } = [];

    /// <summary>Rooms that go when this one comes.</summary>
    public string[] Replaces { get; init; } = [];

    /// <summary>Upgrades that go with it.</summary>
    public string[] RemovesToo { get; init; } = [];

    /// <summary>The room that is seen meanwhile.</summary>
    public string Construction { get; init; } = "";

    /// <summary>The builders' plan; empty for what appears by itself.</summary>
    public string Builders { get; init; } = "";

    /// <summary>Outside walls that stand with it, and those that give way to it.</summary>
    public string[] WallsShown { get; init; } = [];

    public string[] WallsHidden { get; init; } = [];

    /// <summary>Paper, floor and colours: a name of "looks.json".</summary>
    public string Look { get; init; } = "";

    /// <summary>What lies about in it: see "dressing.tsv".</summary>
    public string Dressing { get; init; } = "";

    [JsonRequired]
    public float[][] Area { get; init; } = [];

    /// <summary>Where rooms overlap, the higher one is laid over the others.</summary>
    public int Order { get; init; }

    /// <summary>The wall switch of its lamps; without one they burn all night.</summary>
    public string LightSwitch { get; init; } = "";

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

    /// <summary>What it lays on the walk grid.</summary>
    public CellRows? Cells { get; init; }
}

/// <param name="Look">A file of "objects/fixtures", seen with its first state.</param>
internal sealed record RoomProp(string Id, string Look, float[] At, string? Type = null);

internal sealed record LawnFile(int Rows, int Columns, float[] First, float[] Column, float[] Row);

/// <param name="Facing">The way through it: "SE" or "SW".</param>
internal sealed record Door(string Id, string Facing, float[] Centre, float Width, string? LeadsTo = null);

internal sealed record Entrance(string Name, string[] OpenWith, CellRows Cells);

/// <summary>Something built in. Its points are places in the scene.</summary>
[JsonObject(MissingMemberHandling = MissingMemberHandling.Error)]
internal sealed record FixtureFile
{
    [JsonRequired]
    public string Id { get; init; } = "";

    /// <summary>The class that knows how it behaves.</summary>
    public string Kind { get; init; } = "StationaryInteractiveObject";

    /// <summary>What plans look for; its id if left out.</summary>
    public string? Type { get; init; }

    /// <summary>A file of "objects/fixtures"; its id if left out, empty for a mere place.</summary>
    public string? Look { get; init; }

    /// <summary>The north corner of its ground.</summary>
    [JsonRequired]
    public float[] At { get; init; } = [];

    public string Facing { get; init; } = "SE";

    /// <summary>What plans take for its facing, where that is something else.</summary>
    public string PlanFacing { get; init; } = "";

    public float[][] Stand { get; init; } = [];

    public float[][] Sit { get; init; } = [];

    public string[] Slots { get; init; } = [];

    /// <summary>It is there only while the household owns this item.</summary>
    public string Item { get; init; } = "";
}
