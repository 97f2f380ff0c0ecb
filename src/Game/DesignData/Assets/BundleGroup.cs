using Newtonsoft.Json;

public sealed class BundleGroup
{
    /// <summary>Text key for the loading screen; in an override group the version that it is for.</summary>
    [JsonProperty("loadingMessage")]
    public string LoadingMessage { get; init; } = "";

    [JsonProperty("bundles")]
    public List<BundleDL>? Bundles { get; init; }

    public void Deconstruct(out List<BundleDL>? bundles, out string loadingMessage)
    {
        bundles = Bundles;
        loadingMessage = LoadingMessage;
    }
}
