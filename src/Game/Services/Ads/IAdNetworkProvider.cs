namespace PluginIntegration.AdNetworks;

/// <summary>Keeps ads loaded and shows them.</summary>
public interface IAdNetworkProvider
{
    string Name { get; }

    void Init();

    void Destroy();

    bool CanShowRewardedVideo();

    bool ShowRewardedVideo();

    void HandleApplicationPaused(bool paused);

    bool CanShowInterstitial();

    bool ShowInterstitial();

    /// <summary>Its state, for the developer console.</summary>
    string Describe();
}
