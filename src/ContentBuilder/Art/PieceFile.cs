using Newtonsoft.Json;

namespace ContentBuilder.Art;

/// <summary>
/// A file of "objects": a piece's data apart from its drawing. Positions are world units from the north corner of the footprint, x right
/// and y up, while the piece faces "SE".
/// </summary>
[JsonObject(MissingMemberHandling = MissingMemberHandling.Error)]
internal sealed record PieceFile
{
    /// <summary>What plans look for, such as "TVFurn"; for fixtures it is set by the scene.</summary>
    public string Type { get; init; } = "";

    /// <summary>Its length toward south-east and toward south-west.</summary>
    [JsonRequired]
    public float[] Footprint { get; init; } = [];

    public float Height { get; init; }

    public bool OnWall { get; init; }

    /// <summary>Whether one sees through it but can't reach through, so that a press on its gaps takes it too.</summary>
    public bool Net { get; init; }

    /// <summary>Whether its top keeps the snow off all that is below.</summary>
    public bool Roof { get; init; }

    public Seat[] Seats { get; init; } = [];

    public Spot[] Stand { get; init; } = [];

    /// <summary>Names of the slots, each usable by one person at a time. Defaults to "Seat0" and so on, one per seat.</summary>
    public string[]? Slots { get; init; }

    /// <summary>Named points on the piece.</summary>
    public Dictionary<string, float[][]> Points { get; init; } = [];

    /// <summary>In the order that the game reads them; each is a hidden group of the drawing.</summary>
    public State[] States { get; init; } = [];

    /// <summary>The state that means "switched on".</summary>
    public string On { get; init; } = "";

    public Light[] Lights { get; init; } = [];

    /// <summary>A fixture that is placed at each of this piece's seats, cycling through the given colours.</summary>
    public string Chair { get; init; } = "";

    public string[] ChairColours { get; init; } = [];

    [JsonObject(MissingMemberHandling = MissingMemberHandling.Error)]
    internal record Spot
    {
        [JsonRequired]
        public float[] At { get; init; } = [];

        [JsonRequired]
        public string Facing { get; init; } = "";
    }

    [JsonObject(MissingMemberHandling = MissingMemberHandling.Error)]
    internal sealed record Seat : Spot
    {
        /// <summary>The height of its top above the ground.</summary>
        public float Height { get; init; }

        public string Pose { get; init; } = "sit";

        /// <summary>A quilt hides legs and lower arms.</summary>
        public bool Covered { get; init; }

        public bool HidesLegs { get; init; }

        /// <summary>The layer behind the person.</summary>
        public string After { get; init; } = "back";

        /// <summary>The same for the back drawing, if it differs.</summary>
        public string? AfterFromBehind { get; init; }
    }

    [JsonObject(MissingMemberHandling = MissingMemberHandling.Error)]
    internal sealed record State
    {
        [JsonRequired]
        public string Id { get; init; } = "";

        /// <summary>The name shared by all states of this kind, if it differs from the state's own.</summary>
        public string Type { get; init; } = "";

        /// <summary>Frames per second, if there are several and the game doesn't choose one.</summary>
        public float Speed { get; init; }

        /// <summary>Whether the last frame stays, instead of the first following it.</summary>
        public bool Once { get; init; }

        /// <summary>Whether the state is on initially.</summary>
        public bool Shown { get; init; }

        /// <summary>Seconds until it ends by itself; 0 for never.</summary>
        public int Seconds { get; init; }

        /// <summary>For a flame, when it does: "always", "afterDark" or "whenLit".</summary>
        public string Burns { get; init; } = "never";
    }

    [JsonObject(MissingMemberHandling = MissingMemberHandling.Error)]
    internal sealed record Light
    {
        [JsonRequired]
        public float[] At { get; init; } = [];

        public float Height { get; init; }

        public float Radius { get; init; }

        public string Colour { get; init; } = "#FFE3A8";

        /// <summary>The state that lights it; always lit if left out.</summary>
        public string With { get; init; } = "";
    }
}
