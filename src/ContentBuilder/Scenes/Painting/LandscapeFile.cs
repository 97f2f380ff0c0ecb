using Newtonsoft.Json;

namespace ContentBuilder.Scenes.Painting;

/// <summary>"landscape.json": the land around the houses. All lines are smooth curves through their points.</summary>
[JsonObject(MissingMemberHandling = MissingMemberHandling.Error)]
internal sealed record LandscapeFile
{
    /// <summary>Where land meets water.</summary>
    public float[][] Shore { get; init; } = [];

    /// <summary>Where the lawn ends and the beach begins.</summary>
    public float[][] Grass { get; init; } = [];

    /// <summary>Calm, shallow water inside the shore's bay.</summary>
    public float[][] Lagoon { get; init; } = [];

    /// <summary>Shores of small islands of sand.</summary>
    public float[][][] Islets { get; init; } = [];

    /// <summary>Outlines of paved ways and squares, which may overlap.</summary>
    public float[][][] Pavings { get; init; } = [];

    /// <summary>Outlines of wooden ways over the water, clockwise.</summary>
    public float[][][] Boardwalks { get; init; } = [];

    /// <summary>The drawings that grow behind high walls.</summary>
    public string[] Hedge { get; init; } = ["bush-0", "bush-1", "bush-2"];

    /// <summary>Lighter and darker ovals on the lawn.</summary>
    public LawnPatch[] Patches { get; init; } = [];

    /// <summary>Drifts of flowers.</summary>
    public Meadow[] Meadows { get; init; } = [];

    public float[][][] Fences { get; init; } = [];

    /// <summary>The dirt track from the house to the gate, shown until a path is built.</summary>
    public float[][] Path { get; init; } = [];

    /// <summary>Its end on the beach.</summary>
    public float[][] Track { get; init; } = [];

    /// <summary>A wooden jetty, purely decorative.</summary>
    public float[][] Jetty { get; init; } = [];

    /// <summary>Outlines of ponds. People walk round them, and no furniture is put there.</summary>
    public float[][][] Ponds { get; init; } = [];

    /// <summary>Stepping stones to places on the lawn.</summary>
    public Trail[] Trails { get; init; } = [];
}

/// <param name="Size">Half its width and half its height.</param>
internal sealed record LawnPatch(float[] At, float[] Size, bool Dark = false);

/// <param name="Size">Half its width and half its height.</param>
internal sealed record Meadow(float[] At, float[] Size, int Clumps, int Flower);

/// <param name="Places">The trail is shown while a room in one of these places is built; always if it names none.</param>
internal sealed record Trail(string[] Places, float[][] Line);
