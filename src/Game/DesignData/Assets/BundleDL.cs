using Newtonsoft.Json;

/// <summary>One bundle of the index.</summary>
public sealed class BundleDL
{
    /// <summary>Also the name of its folder.</summary>
    [JsonProperty("name")]
    public string Name { get; init; } = "";

    /// <summary>Whether it ships with the program; other bundles are under the content root.</summary>
    [JsonProperty("isLocal")]
    public bool IsLocal { get; init; }

    /// <summary>Changes with the content.</summary>
    [JsonProperty("hash")]
    public string Hash { get; init; } = "";

    /// <summary>Whether it loads at startup rather than on demand.</summary>
    [JsonProperty("autoLoad")]
    public bool AutoLoad { get; init; }

    /// <summary>Atlases whose sprites become known by their own names once the bundle is loaded.</summary>
    [JsonProperty("atlasesToReference")]
    public List<string> AtlasesToReference { get; init; } = [];

    /// <summary>A folder between the content root and the bundle. An override without one doesn't count.</summary>
    [JsonProperty("versionPath")]
    public string VersionPath { get; init; } = "";
}
