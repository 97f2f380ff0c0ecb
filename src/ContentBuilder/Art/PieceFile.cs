using Newtonsoft.Json;

namespace ContentBuilder.Art;

/// <summary>
/// A file of "objects": what is true of a piece besides its drawing. Places are world units from the north corner of the
/// footprint, x right and y up, while the piece faces "SE".
/// </summary>
[JsonObject(MissingMemberHandling = MissingMemberHandling.Error)]
internal sealed record PieceFile
{
    /// <summary>What plans look for, such as "TVFurn"; the scene says it for fixtures.</summary>
    public string Type { get; init; } = "";

    /// <summary>Its length toward south-east and toward south-west.</summary>
    [JsonRequired]
    public float[] Footprint { get; init; } = [];

    public float Height { get; init; }

    public bool OnWall { get; init; }

    public Seat[] Seats { get; init; } = [];

    public Spot[] Stand { get; init; } = [];

    /// <summary>Names of the places that only one can have at a time; "Seat0" and so on, one for each seat, if left out.</summary>
    public string[]? Slots { get; init; }

    /// <summary>Places with a meaning of their own.</summary>
    public Dictionary<string, float[][]> Points { get; init; } = [];

    /// <summary>In the order that the game reads them; each is a hidden group of the drawing.</summary>
    public State[] States { get; init; } = [];

    /// <summary>The state that means "switched on".</summary>
    public string On { get; init; } = "";

    public Light[] Lights { get; init; } = [];

    /// <summary>A fixture that stands at each place to sit of this one, in these colours in turn.</summary>
    public string Chair { get; init; } = "";

    public string[] ChairColours { get; init; } = [];

    internal record Spot
    {
        [JsonRequired]
        public float[] At { get; init; } = [];

        [JsonRequired]
        public string Facing { get; init; } = "";
    }

    internal sealed record Seat : Spot
    {
        /// <summary>Of its top above the ground.</summary>
        public float Height { get; init; }

        public string Pose { get; init; } = "sit";

        /// <summary>A quilt hides legs and lower arms.</summary>
        public bool Covered { get; init; }

        /// <summary>The layer behind the person.</summary>
        public string After { get; init; } = "back";

        /// <summary>The same in the drawing from behind, if it is another.</summary>
        public string? AfterFromBehind { get; init; }
    }

    internal sealed record State
    {
        [JsonRequired]
        public string Id { get; init; } = "";

        /// <summary>What all such states are called, if that is something else.</summary>
        public string Type { get; init; } = "";

        /// <summary>Pictures a second, if there are several and the game doesn't choose one.</summary>
        public float Speed { get; init; }

        /// <summary>From the start.</summary>
        public bool Shown { get; init; }

        /// <summary>Until it ends by itself; 0 if it doesn't.</summary>
        public int Seconds { get; init; }
    }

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
