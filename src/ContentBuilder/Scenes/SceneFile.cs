using Newtonsoft.Json;

namespace ContentBuilder.Scenes;

/// <summary>"scene.json" of a scene: everything that is not part of a room. Positions are in world units, x right and y up.</summary>
[JsonObject(MissingMemberHandling = MissingMemberHandling.Error)]
internal sealed record SceneFile
{
    /// <summary>The origin of the ground plane, from which floors and walls are measured.</summary>
    [JsonRequired]
    public float[] Ground { get; init; } = [];

    /// <summary>What the camera may show: left, bottom, right, top.</summary>
    [JsonRequired]
    public float[] View { get; init; } = [];

    /// <summary>Where the camera looks first.</summary>
    [JsonRequired]
    public float[] Start { get; init; } = [];

    /// <summary>The colour beyond the edge of a scene without sea.</summary>
    public string Background { get; init; } = "";

    /// <summary>Whether the ground is drawn with snow, which then lies on the fixtures outside too.</summary>
    public bool Snowy { get; init; }

    /// <summary>The part of a trip's map that its postcard shows: left, bottom, right, top.</summary>
    public float[] Postcard { get; init; } = [];

    /// <summary>Looks of fixtures that stand in no room, because the game places them.</summary>
    public string[] Appearing { get; init; } = [];

    /// <summary>Where the car waits for a trip: the upper left corner of its footprint's bounding box.</summary>
    public float[]? Car { get; init; }

    /// <summary>Parts of the floor where things or persons appear.</summary>
    public SpawnArea[] Spawns { get; init; } = [];

    /// <summary>Walls that are hidden when a room is built behind them.</summary>
    public OutsideWall[] OutsideWalls { get; init; } = [];
}

internal sealed record SpawnArea(string What, float[][] Area);

[JsonObject(MissingMemberHandling = MissingMemberHandling.Error)]
internal record Wall
{
    /// <summary>The direction it faces: "SE" or "SW".</summary>
    [JsonRequired]
    public string Facing { get; init; } = "";

    [JsonRequired]
    public float[] From { get; init; } = [];

    [JsonRequired]
    public float[] To { get; init; } = [];

    /// <summary>
    /// "full"; "cut" with a room behind it; "half" for a pier; "raked" rises from the corner of another room, so that it hides nothing.
    /// </summary>
    public string Height { get; init; } = "full";

    /// <summary>Centres of the windows, at the foot of the wall.</summary>
    public float[][] Windows { get; init; } = [];

    public WallPicture[] Pictures { get; init; } = [];
}

/// <summary>A framed picture.</summary>
/// <param name="Art">A drawing of "art/rooms/pictures".</param>
/// <param name="At">Its centre, at the foot of the wall.</param>
internal sealed record WallPicture(string Art, float[] At);

internal sealed record OutsideWall : Wall
{
    [JsonRequired]
    public string Id { get; init; } = "";

    [JsonRequired]
    public CellRows Cells { get; init; } = null!;
}
