using Newtonsoft.Json;

/// <summary>The index of all bundles, as "bundles.json" has it.</summary>
public sealed class URLAssetPath
{
    /// <summary>Override entries for specific program versions.</summary>
    [JsonProperty("bundleOverrides")]
    public List<BundleGroup>? BundleOverrides { get; init; }

    /// <summary>In the order in which they load.</summary>
    [JsonProperty("bundleGroups")]
    public List<BundleGroup>? BundleGroups { get; init; }
}
